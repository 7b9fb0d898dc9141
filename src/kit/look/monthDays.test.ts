import { expect, test } from 'vitest'
import { monthDays } from './monthDays'

test('a month fills whole weeks and names the lunar days', () => {
  const days = monthDays('2026-06')
  expect(days).toHaveLength(35)
  expect(days[0]).toEqual({ key: '2026-05-31', day: 31, lunar: '十五', other: true })
  expect(days.find(({ key }) => key === '2026-06-15')?.lunar).toBe('五月')
  expect(days.slice(15, 28).map(({ lunar }) => lunar)).toEqual(
    '五月 初二 初三 初四 初五 初六 初七 初八 初九 初十 十一 十二 十三'.split(' '),
  )
  expect(days.slice(0, 15).map(({ lunar }) => lunar)).toEqual(
    '十五 十六 十七 十八 十九 二十 廿一 廿二 廿三 廿四 廿五 廿六 廿七 廿八 廿九'.split(' '),
  )
  expect(days.at(-1)?.key).toBe('2026-07-04')
})

test('a month can begin on a Sunday and end on a Saturday', () => {
  expect(monthDays('2015-02').map(({ other }) => other)).toEqual(Array(28).fill(false))
})
