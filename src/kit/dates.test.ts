import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { dayKey, getDateTimeByFmt, getTime, getTimes, hs, now, nowtime, timeStamp2String } from './dates'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())
const days = [0, 1, 2, 3, 4, 5, 6]

test('this moment in every form', () => {
  vi.setSystemTime(new Date(2024, 2, 5, 8, 7, 9))
  expect([now(), nowtime(), hs(), dayKey()]).toEqual(['2024-03-05', '2024-03-05 08:07:09', ' 08:07', '2024-3-5'])
  expect(timeStamp2String(String(Date.now() / 1000))).toBe('2024-03-05  08:07:09')
})

test.each([
  ['a Sunday', new Date(2023, 11, 31), '2023-12-31', '2024-01-06'],
  ['a Saturday', new Date(2024, 1, 3, 23, 59), '2024-01-28', '2024-02-03'],
  ['a Wednesday in a leap year', new Date(2024, 1, 28), '2024-02-25', '2024-03-02'],
])('the week of %s runs from Sunday to Saturday', (_, today, sunday, saturday) => {
  vi.setSystemTime(today)
  const week = days.map((day) => getTimes(1 - day))
  expect([week[0], week[6], week[today.getDay()]]).toEqual([sunday, saturday, now()])
  expect(days.map((day) => getTime(1 - day))).toEqual(week.map((date) => date.slice(-2)))
})

test.each([
  ['2024-03-05 18:07:09', 'yyyy-MM-dd hh:mm', '2024-03-05 18:07'],
  ['2024-03-05T08:07:09.123', 'hh:mm', '08:07'],
  ['2024/3/5 8:07:09', 'yyyy/MM/dd', '2024/03/05'],
  ['2024-3-5', 'MM-dd', '03-05'],
  ['2024-03-05', 'hh:mm', '00:00'],
  ['', 'yyyy-MM-dd', ''],
  [null, 'yyyy-MM-dd', ''],
  ['昨天', 'yyyy-MM-dd', ''],
])('%s as %s is "%s"', (value, format, text) => {
  expect(getDateTimeByFmt(value, format)).toBe(text)
})
