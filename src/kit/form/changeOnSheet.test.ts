import { afterEach, expect, test, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { toastText } from '@/host/toast'
import WindowStack from '@/host/WindowStack.vue'
import { AppWindow, windows } from '@/host/windows'
import { changeOnSheet } from './changeOnSheet'
import { bringing } from './underWay'

afterEach(() => {
  windows.length = 0
})

test('a change that waits for what is still on its way can’t be given up and go out all the same', async () => {
  createApp(WindowStack).mount(document.body.appendChild(document.createElement('div')))
  windows.push(new AppWindow('notes', { render: () => undefined }, {}))
  const here = windows[0] as AppWindow
  let come = () => {}
  bringing(here, new Promise<void>((done) => (come = done)))
  const store = vi.fn(async () => true)
  const changing = changeOnSheet(here, { title: '派单', record: '1', rows: [], stored: {}, store })
  await nextTick()
  const tap = (word: string) =>
    [...document.querySelectorAll('button')].find((button) => button.textContent === word)?.click()
  tap('确定')
  tap('取消')
  expect([toastText.value, store.mock.calls.length]).toEqual(['正在提交，请稍候', 0])
  come()
  expect([await changing, store.mock.calls.length, here.overlays.length]).toEqual([true, 1, 0])
})
