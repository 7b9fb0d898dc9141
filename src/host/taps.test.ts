import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TapGuard } from './taps'
import { toastText } from './toast'

const tooSoon = '点击过于频繁，请10秒后再试！！！'
let guard: TapGuard
beforeEach(() => {
  vi.useFakeTimers()
  guard = new TapGuard()
  toastText.value = ''
})
afterEach(() => vi.useRealTimers())

test('of two quick taps the first opens something; a while later the next one does', () => {
  expect(guard.opens()).toBe(true)
  expect(guard.opens()).toBe(false)
  vi.advanceTimersByTime(999)
  expect(guard.opens()).toBe(false)
  vi.advanceTimersByTime(1)
  expect(guard.opens(1500)).toBe(true)
  expect(toastText.value).toBe('')
})

test('an action is not begun again before it has ended, whatever the timers do', () => {
  guard.opens()
  vi.advanceTimersByTime(900)
  guard.opens()
  vi.advanceTimersByTime(100)
  const saving = guard.hold()
  vi.advanceTimersByTime(900)
  expect(guard.hold()).toBeUndefined()
  expect(toastText.value).toBe(tooSoon)
  vi.advanceTimersByTime(30_000)
  expect(guard.hold()).toBeUndefined()
  saving?.release()
  expect(guard.hold()).toBeDefined()
})

test('an action may leave the guard down: the next tap is told to wait, and ten seconds later all is well', () => {
  guard.hold()?.leaveDown()
  vi.advanceTimersByTime(60_000)
  expect(guard.hold()).toBeUndefined()
  expect(toastText.value).toBe(tooSoon)
  vi.advanceTimersByTime(9_999)
  expect(guard.isRun).toBe(false)
  vi.advanceTimersByTime(1)
  expect(guard.hold()).toBeDefined()
})

test('what a page had begun before it was loaded anew no longer moves the guard', () => {
  const old = guard.hold()
  guard.reset()
  const saving = guard.hold()
  old?.release()
  expect(guard.hold()).toBeUndefined()
  saving?.release()
  expect(guard.isRun).toBe(true)
})
