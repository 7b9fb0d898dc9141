import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { toastText } from '@/host/toast'
import { AppWindow, windows } from '@/host/windows'
import type { Filled, FormDefinition } from './definition'
import { savingOf } from './saving'

interface Guest {
  name: string
}
const told = vi.fn()
const fetched = vi.fn()
let here: AppWindow
let filled: Filled<Guest, never>

const savingWith = (how: Partial<FormDefinition<Guest>>) =>
  savingOf<Guest, Record<never, never>, never>(
    {
      title: () => '',
      adds: () => true,
      start: () => ({ form: { name: '' } }),
      rows: [],
      checks: [({ form }) => !form.name && '请输入姓名！', ({ form }) => form.name === '某人' && '请输入真实姓名！'],
      save: ({ form }) => ({ path: '/guest/add', fields: { name: form.name } }),
      tells: () => told(here.isOpen),
      ...how,
    },
    here,
    () => filled,
  ).save

beforeEach(() => {
  localStorage.setItem('serverurl', 'tenant')
  localStorage.setItem('userinfo', '{}')
  here = new AppWindow('guest_add', {}, {})
  windows.push(here)
  filled = { form: { name: '王敏' }, lines: [], adds: true }
  fetched.mockImplementation(async () => new Response(JSON.stringify({ code: -200, message: '已保存', data: null })))
  vi.stubGlobal('fetch', fetched)
})
afterEach(() => {
  here.close()
  vi.unstubAllGlobals()
  vi.clearAllMocks()
})

test('the first check that fails has its word, and the next tap may save', async () => {
  const save = savingWith({})
  filled = { ...filled, form: { name: '某人' } }
  await save()
  expect(toastText.value).toBe('请输入真实姓名！')
  filled = { ...filled, form: { name: '' } }
  await save()
  expect(toastText.value).toBe('请输入姓名！')
  expect(fetched).not.toHaveBeenCalled()
  filled = { ...filled, form: { name: '王敏' } }
  await save()
  expect(toastText.value).toBe('已保存')
  expect(told).toHaveBeenCalledExactlyOnceWith(false)
})

test('a form that stays open adds a record once, and another one when something has changed', async () => {
  const save = savingWith({ stays: true })
  await save()
  await save()
  expect(fetched).toHaveBeenCalledTimes(1)
  filled = { ...filled, form: { name: '刘建国' } }
  await save()
  expect(fetched).toHaveBeenCalledTimes(2)
  expect(told.mock.calls).toEqual([[true], [true]])
})

test('what is not saved is asked about before it is lost', async () => {
  const save = savingWith({ stays: true, asksBeforeLeaving: true })
  here.pressBack()
  expect(here.overlays.at(-1)?.props).toMatchObject({ title: '资料未保存', message: '确认关闭当前窗口？' })
  here.overlays.at(-1)?.done(false)
  await save()
  here.pressBack()
  await vi.waitFor(() => expect(here.isOpen).toBe(false))
})
