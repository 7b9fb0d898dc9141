import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { quitOnSecondBack } from './back'
import { toastText } from './toast'
import { AppWindow } from './windows'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

test('only a second press within a second quits', () => {
  const tab = new AppWindow('work', {}, {})
  const quit = vi.fn()
  quitOnSecondBack(tab, quit)
  tab.pressBack()
  expect(toastText.value).toBe('再按一次退出应用')
  vi.advanceTimersByTime(1500)
  tab.pressBack()
  expect(quit).not.toHaveBeenCalled()
  vi.advanceTimersByTime(999)
  tab.pressBack()
  expect(quit).toHaveBeenCalledOnce()
})
