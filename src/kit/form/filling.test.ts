import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { toastText } from '@/host/toast'
import { AppWindow, windows } from '@/host/windows'
import { attach } from '../pictures/attachments'
import type { FormDefinition } from './definition'
import { type Filling, fillingOf } from './filling'

let here: AppWindow
/** What somebody does while a request is on its way. */
let meanwhile: () => void

const note: FormDefinition<{ store: string; order: string; remark: string; Images: string }> = {
  title: () => '',
  start: () => ({ store: '南山', order: 'XS1', remark: '', Images: '' }),
  rows: [],
  changed: (_, key) => key === 'store' && { order: '' },
  pictures: { areas: [{ id: 'Images', caption: '' }], purpose: { camera: '', gallery: '' } },
  save: ({ form }) => ({ path: '/note/add', fields: { ...form } }),
  stays: true,
}
const filled = () => fillingOf(note as unknown as Parameters<typeof fillingOf>[0], here)

beforeEach(() => {
  localStorage.setItem('serverurl', 'tenant')
  localStorage.setItem('userinfo', '{}')
  here = new AppWindow('note_add', {}, {})
  windows.push(here)
  vi.stubGlobal('fetch', async () => {
    meanwhile()
    return new Response('{"code":-200,"message":"已保存","data":null}')
  })
})
afterEach(() => {
  here.close()
  vi.unstubAllGlobals()
})

test('only another choice clears what hangs on it, and counts as one', () => {
  const { form, fill } = filled()
  fill({ store: '南山' })
  expect([form.value, here.hasUnsavedInput]).toMatchObject([{ order: 'XS1' }, false])
  fill({ store: '福田' })
  expect([form.value, here.hasUnsavedInput]).toMatchObject([{ order: '' }, true])
})

test('what a server doesn’t know of a choice is an empty text', () => {
  const { form, fill } = filled()
  fill({ store: '福田', remark: null })
  expect(form.value?.remark).toBe('')
})

test.each<[string, (filling: Filling) => void, boolean]>([
  ['nothing', () => {}, false],
  ['a text', ({ fill }) => fill({ remark: '二楼' }, true), true],
  ['a picture', ({ attachments: all }) => (all.value = attach(all.value, 'Images', [{ address: 'A' }])), true],
])('back asks about what was put in while a save was on its way: %s', async (_, putIn, asks) => {
  const filling = filled()
  filling.fill({ remark: '一楼' }, true)
  expect(here.wouldLose).toBe(true)
  meanwhile = () => putIn(filling)
  await filling.save()
  expect(here.wouldLose).toBe(asks)
  expect(toastText.value).toBe(asks ? '已保存\n之后修改的内容尚未保存' : '已保存')
  here.pressBack()
  expect(here.overlays).toHaveLength(asks ? 1 : 0)
})

test('what got lost as the form opened is asked for again as soon as somebody chooses something', async () => {
  const ways = vi.fn(() => ({ remark: '可以入库' }))
  const withWays = { ...note, asides: [{ request: () => ({ path: '/note/ways' }), fills: ways }] }
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError()))
  const { form, fill } = fillingOf(withWays as unknown as Parameters<typeof fillingOf>[0], here)
  await new Promise((resolve) => setTimeout(resolve))
  vi.stubGlobal('fetch', async () => new Response('{"code":-200,"message":"","data":null}'))
  fill({ remark: '二' }, true)
  await new Promise((resolve) => setTimeout(resolve))
  expect(ways).not.toHaveBeenCalled()
  fill({ store: '福田' })
  await vi.waitFor(() => expect(form.value?.remark).toBe('可以入库'))
  expect(ways).toHaveBeenCalledOnce()
})
