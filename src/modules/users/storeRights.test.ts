import { expect, test } from 'vitest'
import {
  gridOf,
  type RightsGrid,
  rights,
  sentLines,
  toggleAllRights,
  toggleRight,
  toggleRightsColumn,
  toggleRightsRow,
} from './storeRights'

const place = { fType: '分店', ComName: '', ComCode2: null, ComName2: '' }
const start = gridOf([
  { ...place, ComCode: 'NS01', fDiscount: null, Ifselect: -1, IfAdd: true, IfUpdate: 0 },
  { ...place, ComCode: 'FT01', fDiscount: 90 },
])
/** The boxes as they stand: those of the head, then each line with the one before its name. */
const shown = ({ all, columns, lines }: RightsGrid) =>
  [{ all, ticks: columns }, ...lines]
    .map(({ all, ticks }) => [all, ...rights.map(({ key }) => ticks[key])].map(Number).join(''))
    .join(' ')

test.each<[string, ((grid: RightsGrid) => RightsGrid)[], string]>([
  ['what the server told', [], '000000 011000 000000'],
  ['a box by itself', [(grid) => toggleRight(grid, 1, 'IfAll')], '000000 011000 000001'],
  ['a line', [(grid) => toggleRightsRow(grid, 1)], '000000 011000 111111'],
  [
    'a line whose own box follows none of the others',
    [(grid) => toggleRightsRow(grid, 1), (grid) => toggleRight(grid, 1, 'IfAdd')],
    '000000 011000 110111',
  ],
  [
    'a column, and a line ticked and cleared again',
    [
      (grid) => toggleRightsColumn(grid, 'IfDelete'),
      (grid) => toggleRightsRow(grid, 0),
      (grid) => toggleRightsRow(grid, 0),
    ],
    '000010 000000 000010',
  ],
  ['everything but the boxes of the columns', [toggleAllRights], '100000 111111 111111'],
  ['nothing again', [toggleAllRights, toggleAllRights], '000000 000000 000000'],
])('the boxes show %s', (_, taps, boxes) => {
  expect(shown(taps.reduce((grid, tap) => tap(grid), start))).toBe(boxes)
})

test('lines go back as they came, with their ticks', () => {
  const ticks = { Ifselect: true, IfAdd: true, IfUpdate: false, IfDelete: false, IfAll: false }
  expect(sentLines(start)[0]).toEqual({ ...place, ComCode: 'NS01', fDiscount: null, ...ticks })
  expect(sentLines(gridOf([{ ...place, ComCode: 'NS01' }]))[0]).not.toHaveProperty('fDiscount')
})
