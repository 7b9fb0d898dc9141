import { expect, test } from 'vitest'
import { type PeriodKind, periodLabel } from './period'

test.each<[today: string, kind: PeriodKind, index: number, label: string]>([
  ['2024-05-07', 1, 0, '2024年05月7日'],
  ['2024-03-01', 1, -1, '2024年02月29日'],
  ['2024-05-07', 2, 0, '本周'],
  ['2024-05-07', 2, -2, '上 2 周'],
  ['2024-05-31', 3, -3, '2024年02月'],
  ['2024-01-15', 3, -1, '2023年12月'],
  ['2024-02-29', 4, 0, '2024年'],
  ['2024-02-29', 4, -1, '2023年'],
])('on %s, kind %i with index %i is %s', (today, iTabNavDataID, ipageIndex, label) => {
  expect(periodLabel({ iTabNavDataID, ipageIndex }, { today: new Date(`${today}T23:30`) })).toBe(label)
})

test('some screens write the day with two digits', () => {
  const today = new Date(2024, 4, 7)
  expect(periodLabel({ iTabNavDataID: 1, ipageIndex: 0 }, { today, twoDigitDay: true })).toBe('2024年05月07日')
})
