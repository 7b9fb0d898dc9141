import { beforeEach, expect, test, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { toastText } from '@/host/toast'
import WindowStack from '@/host/WindowStack.vue'
import { AppWindow, windows } from '@/host/windows'
import { changeOnSheet } from './changeOnSheet'
import { bringing } from './underWay'

let here: AppWindow
beforeEach(() => {
  document.body.innerHTML = '<div></div>'
  createApp(WindowStack).mount('div')
  windows.splice(0, windows.length, new AppWindow('notes', { render: () => undefined }, {}))
  here = windows[0] as AppWindow
})
/** A former sheet may still slide away. */
const tap = (word: string) =>
  [...document.querySelectorAll('button')]
    .filter((button) => button.textContent === word)
    .at(-1)
    ?.click()

test('a change that waits for what is still on its way can’t be given up and go out all the same', async () => {
  let come = () => {}
  bringing(here, new Promise<void>((done) => (come = done)))
  const store = vi.fn(async () => true)
  const changing = changeOnSheet(here, { title: '派单', record: '1', rows: [], stored: {}, store })
  await nextTick()
  tap('确定')
  tap('取消')
  expect([toastText.value, store.mock.calls.length]).toEqual(['正在提交，请稍候', 0])
  come()
  expect([await changing, store.mock.calls.length, here.overlays.length]).toEqual([true, 1, 0])
})

test('what was typed stands there again after back, but for what others have changed since; after 取消 nothing does', async () => {
  const change = (stored: { driver: string; car: string }) =>
    changeOnSheet(here, {
      ...{ title: '派单', record: '1', stored, store: async () => true },
      rows: [
        { label: '司机', key: 'driver', as: 'text' },
        { label: '车牌', key: 'car', as: 'text' },
      ],
    })
  /** Those of the newest sheet. */
  const fields = () => [...document.querySelectorAll('input')].slice(-2)
  const first = change({ driver: '', car: '' })
  await nextTick()
  fields().forEach((field, index) => {
    field.value = ['罗师傅', '粤B1'][index] ?? ''
    field.dispatchEvent(new Event('input'))
  })
  here.pressBack()
  expect(await first).toBe(false)
  const second = change({ driver: '郑师傅', car: '' })
  await nextTick()
  expect(fields().map(({ value }) => value)).toEqual(['郑师傅', '粤B1'])
  tap('取消')
  await second
  change({ driver: '郑师傅', car: '' })
  await nextTick()
  expect(fields().map(({ value }) => value)).toEqual(['郑师傅', ''])
})
