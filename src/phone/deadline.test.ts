import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { deadline } from './deadline'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('what stands still ends; what moves on may take its time', () => {
  const { signal, putOff } = deadline(1000)
  for (const _ of [1, 2, 3]) {
    vi.advanceTimersByTime(900)
    putOff()
  }
  vi.advanceTimersByTime(999)
  expect(signal.aborted).toBe(false)
  vi.advanceTimersByTime(1)
  expect(signal.reason.name).toBe('TimeoutError')
})

test('what nobody wants ends at once, also when that was known before', () => {
  const off = new AbortController()
  const { signal } = deadline(1000, off.signal)
  off.abort()
  expect([signal, deadline(1000, off.signal).signal].map(({ reason }) => reason.name)).toEqual([
    'AbortError',
    'AbortError',
  ])
  expect(vi.getTimerCount()).toBe(0)
})
