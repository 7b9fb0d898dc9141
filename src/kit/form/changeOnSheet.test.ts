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
  const changing = changeOnSheet(here, { title: '派单', rows: [], stored: {}, store })
  await nextTick()
  tap('确定')
  tap('取消')
  expect([toastText.value, store.mock.calls.length]).toEqual(['正在提交，请稍候', 0])
  come()
  expect([await changing, store.mock.calls.length, here.overlays.length]).toEqual([true, 1, 0])
})

test('back asks before a choice goes, and what is gone doesn’t come back', async () => {
  const change = async () => {
    const row = { label: '司机', key: 'driver', as: 'text' } as const
    const changing = changeOnSheet(here, {
      title: '派单',
      rows: [row],
      stored: { driver: '' },
      store: async () => true,
    })
    await nextTick()
    return { changing, field: [...document.querySelectorAll('input')].at(-1) as HTMLInputElement }
  }
  const { changing, field } = await change()
  field.value = '罗师傅'
  field.dispatchEvent(new Event('input'))
  here.pressBack()
  expect(here.overlays).toHaveLength(2)
  here.front?.done(true)
  expect(await changing).toBe(false)
  expect((await change()).field.value).toBe('')
})
