import { expect, test } from 'vitest'
import { changeText, storeColumns, storeSelection, visitorTotal } from './visitors'

test.each([
  [0, '↑ 0%'],
  [0.25, '↑ 25%'],
  [-0.25, '↓ -25%'],
  [-0.004, '↓ -0%'],
  ['0.145', '↑ 15%'],
])('a change of %s is %s', (fraction, text) => expect(changeText(fraction)).toBe(text))

test('several stores stand in one pair of quotes', () => {
  expect(storeSelection(['NS01', 'FT01'], false)).toBe('"NS01,FT01"')
  expect(storeSelection([], false)).toBe('""')
  expect(storeSelection(['NS01'], true)).toBe('all')
})

test('stores are added up, and one where nobody came stays blank', () => {
  const store = { StrComName: '南山', AQty: 1, BQty: '2', CQty: null, DQty: 0, EQty: 3, ALLQty: 6 }
  const empty = { StrComName: '福田', AQty: 0, BQty: 0, CQty: 0, DQty: 0, EQty: 0, ALLQty: 0 }
  expect(visitorTotal([store])).toBeUndefined()
  expect(visitorTotal([store, store, empty])).toMatchObject({ StrComName: '总计', BQty: 4, CQty: 0, ALLQty: 12 })
  const shown = storeColumns.slice(1).map(({ value }) => typeof value === 'function' && value(empty))
  expect(shown).toEqual(['', '', '', '', '', ''])
})
