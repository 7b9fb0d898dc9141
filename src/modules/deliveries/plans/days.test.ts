import { expect, test } from 'vitest'
import { mondayOf } from './days'

test.each([
  ['2026-12-21', '2026/12/21'],
  ['2026-12-23', '2026/12/21'],
  ['2026-12-27', '2026/12/21'],
  ['2027-01-02', '2026/12/28'],
])('the week of %s begins on %s', (day, monday) => {
  expect(mondayOf(new Date(`${day}T12:00`))).toBe(monday)
})
