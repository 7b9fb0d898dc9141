import { expect, test } from 'vitest'
import { daysSince } from './daysSince'

test.each([
  ['2024-05-07T23:50:00', 0],
  ['2024-05-06 00:10:00', 1],
  ['2024-02-29', 68],
  ['2024-05-10', 3],
  [null, undefined],
  ['', undefined],
])('on 7 May 2024, %s is %s days away', (time, days) => {
  expect(daysSince(time, new Date(2024, 4, 7, 0, 5))).toBe(days)
})
