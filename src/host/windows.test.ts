import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { createApp, defineComponent, h, nextTick } from 'vue'
import { overlay, withoutTaps } from './dialogs'
import { later } from './later'
import { prepareWindow, registerWindows } from './pages'
import { toastText } from './toast'
import WindowStack from './WindowStack.vue'
import {
  type AppWindow,
  callWindow,
  listenToTabs,
  openAlone,
  openWindow,
  showWindow,
  topWindow,
  useWindow,
  type WindowRegister,
  windows,
} from './windows'

// The windows of this file are declared nowhere.
const open = openWindow as (id: string, extras?: object) => Promise<AppWindow>
const show = showWindow as (id: string) => Promise<void>
const prepare = prepareWindow as (id: string) => Promise<unknown>
const alone = openAlone as (id: string) => Promise<AppWindow>
const call = callWindow as unknown as (id: string, name: string, ...values: unknown[]) => void
const become = (window: AppWindow, id: string, extras = {}) =>
  (window.become as (id: string, extras: object) => Promise<void>)(id, extras)
const ids = () => windows.map(({ id }) => id)

/** What the pages were asked to do, and how often each was loaded. */
const heard: unknown[] = []
let loads = 0

const page = (name: string) =>
  defineComponent(() => {
    const here = useWindow()
    const load = ++loads
    here.offer({ hear: (value) => heard.push([name, here.extras, value]) })
    here.on('news' as never, (news: unknown) => heard.push(news))
    return () => h('p', `${name} ${load}`)
  })
const after = (ms: number, name: string) => () =>
  new Promise<{ default: ReturnType<typeof page> }>((done) => setTimeout(() => done({ default: page(name) }), ms))

const app = createApp(WindowStack)
beforeAll(() => {
  app.mount(document.body.appendChild(document.createElement('div')))
})
afterAll(() => app.unmount())
afterEach(() => vi.restoreAllMocks())
beforeEach(() => {
  registerWindows({
    list: after(0, 'list'),
    form: after(0, 'form'),
    slow: after(40, 'slow'),
    endless: () => new Promise(() => {}),
    broken: () => Promise.reject(new Error('no connection')),
  } as WindowRegister)
  for (const window of [...windows]) window.close()
  heard.length = 0
  toastText.value = ''
})
const pages = () =>
  [...document.querySelectorAll('[data-window] p')].map((element) => element.textContent?.split(' ')[0])

test('windows stand in the order in which they were asked for, and none waits for another', async () => {
  open('endless')
  const slow = open('slow')
  await Promise.all([open('list'), open('form')])
  expect(ids()).toEqual(['list', 'form'])
  await slow
  expect(ids()).toEqual(['slow', 'list', 'form'])
})

test('tapped again while its page still loads, a window opens once', async () => {
  await Promise.all([open('slow', { no: 1 }), open('slow', { no: 1 }), open('slow', { no: 2 })])
  expect(windows.map(({ extras }) => extras)).toEqual([{ no: 1 }, { no: 2 }])
})

test('a window whose page arrives after another tab was chosen stays away', async () => {
  const late = open('slow')
  await alone('list')
  expect(await late).toBeUndefined()
  expect(ids()).toEqual(['list'])
})

test('a page that cannot be loaded, or is still to be built, says so and holds nobody up', async () => {
  vi.spyOn(console, 'warn').mockReturnValueOnce()
  const broken = open('broken')
  await open('list')
  expect(toastText.value).toBe('页面加载失败，请检查网络后重试')
  await open('unheard-of')
  expect(toastText.value).toBe('该功能尚未开放，敬请期待')
  expect(await broken).toBeUndefined()
  expect(ids()).toEqual(['list'])
})

test('a page that was prepared opens at once; one that could not be is asked for again', async () => {
  let connected = false
  const late = after(40, 'slow')
  registerWindows({ slow: () => (connected ? late() : Promise.reject(new Error('no connection'))) } as WindowRegister)
  expect(await prepare('slow')).toBeUndefined()
  connected = true
  expect(await prepare('slow')).toBeDefined()
  expect([ids(), toastText.value]).toEqual([[], ''])
  open('slow')
  await Promise.resolve()
  expect(ids()).toEqual(['slow'])
})

test('a window opens anew each time; shown again, the open one comes to the front as it was', async () => {
  const first = await open('list', { tab: 'all' })
  await open('form')
  await open('list', { tab: 'new' })
  expect(ids()).toEqual(['list', 'form', 'list'])
  topWindow()?.close()
  const before = loads
  await show('list')
  expect(ids()).toEqual(['form', 'list'])
  expect(topWindow()).toBe(first)
  // An element that is moved forgets how far it was scrolled.
  await nextTick()
  expect(pages()).toEqual(['list', 'form'])
  expect([first.extras, loads]).toEqual([{ tab: 'all' }, before])
})

test('the newest window of an id answers calls; where window or function are missing, nothing happens', async () => {
  await open('form', { no: 1 })
  await open('form', { no: 2 })
  await open('list')
  const value = { lines: [1] }
  call('form', 'hear', value)
  value.lines.push(2)
  expect(heard).toEqual([['form', { no: 2 }, { lines: [1] }]])
  call('form', 'unheard-of')
  call('slow', 'hear')
  expect(heard).toHaveLength(1)
})

test('a form that has closed reloads the list that opened it, which keeps its extras', async () => {
  const list = await open('list', { tab: 'all' })
  const form = await open('form')
  form.close()
  const before = loads
  form.opener?.call('refresh')
  await nextTick()
  expect(loads).toBe(before + 1)
  call('list', 'hear')
  list.fire('news' as never, 'it rains' as never)
  expect(heard).toEqual([['list', { tab: 'all' }, undefined], 'it rains'])
  list.close()
  list.fire('news' as never, 'too late' as never)
  expect(heard).toHaveLength(2)
})

test('a window turns into another in its place', async () => {
  const list = await open('list', { tab: 'all' })
  await open('form')
  await become(list, 'unheard-of')
  expect(ids()).toEqual(['list', 'form'])
  await become(list, 'slow', { now: true })
  expect([ids(), list.extras]).toEqual([['slow', 'form'], { now: true }])
  expect(pages()).toEqual(['slow', 'form'])
})

test('a window can be closed from under the others, and a tab lets go of all beneath it', async () => {
  await open('list')
  const middle = await open('form')
  await open('slow')
  middle.close()
  middle.close()
  expect(ids()).toEqual(['list', 'slow'])
  const tab = await alone('form')
  expect([ids(), tab.opener]).toEqual([['form'], undefined])
})

test('back leaves what lies on top, then does what the page wants, and waits for no answer', async () => {
  const list = await open('list')
  const form = await open('form')
  const answer = overlay(form, page('dialog'))
  form.pressBack()
  expect(await answer).toBeUndefined()
  expect(ids()).toEqual(['list', 'form'])

  let asked = 0
  form.onBack(() => asked++)
  form.pressBack()
  expect([ids(), asked]).toEqual([['list', 'form'], 1])

  withoutTaps(list, new Promise(() => {}))
  list.pressBack()
  expect(ids()).toEqual(['form'])
})

test('a window stays until its save has ended, and what was typed in it goes only after a question', async () => {
  const form = await open('form')
  let stored = () => {}
  const save = form.staysFor(new Promise<void>((done) => (stored = done)))
  form.pressBack()
  expect([form.isOpen, form.wouldLose, toastText.value]).toEqual([true, true, '正在提交，请稍候'])
  stored()
  await save
  expect(form.wouldLose).toBe(false)
  let typed = '二楼'
  form.holdsInput('comment', () => typed !== '')
  expect(form.wouldLose).toBe(true)
  for (const yes of [false, true]) {
    form.pressBack()
    expect([form.isOpen, form.overlays.length]).toEqual([true, 1])
    form.overlays[0]?.done(yes)
    await Promise.resolve()
    await Promise.resolve()
    expect(form.isOpen).toBe(!yes)
  }
  typed = ''
  expect(form.wouldLose).toBe(false)
})

test('a sheet that saves stays until the server has answered; what it then asks can be left', async () => {
  const form = await open('form')
  const sheet = overlay(form, page('sheet'))
  let stored = () => {}
  const save = form.staysFor(new Promise<void>((done) => (stored = done)))
  form.pressBack()
  expect([form.overlays.length, toastText.value]).toEqual([1, '正在提交，请稍候'])
  const question = overlay(form, page('question'))
  form.pressBack()
  expect([await question, form.overlays.length]).toEqual([undefined, 1])
  stored()
  await save
  form.pressBack()
  expect([await sheet, form.overlays.length, form.isOpen]).toEqual([undefined, 0, true])
})

test('back asks before it takes a dialog that was typed into, but not for what was looked for', async () => {
  const form = await open('form')
  const answer = overlay(form, () => [h('input', { type: 'search' }), h('textarea')])
  await nextTick()
  const type = (field: string) =>
    document.querySelector(`.overlay ${field}`)?.dispatchEvent(new InputEvent('input', { bubbles: true }))
  type('input')
  expect(form.wouldLose).toBe(false)
  type('textarea')
  form.pressBack()
  expect([form.wouldLose, form.overlays.length]).toEqual([true, 2])
  form.front?.done(true)
  expect(await answer).toBeUndefined()
  expect([form.isOpen, form.overlays.length]).toEqual([true, 0])
})

test('whoever answers a dialog still waits for what comes next, until they turn to another tab', async () => {
  listenToTabs()
  const form = await open('form')
  const isWanted = form.attention()
  const answer = overlay(form, () => [h('input'), h('button', { role: 'tab' })])
  await nextTick()
  const dialog = document.querySelector('.overlay')
  dialog?.querySelector('input')?.focus()
  dialog?.querySelector('button')?.click()
  form.front?.done('二楼')
  expect([await answer, isWanted()]).toEqual(['二楼', true])
  const tab = document.querySelector('.page')?.appendChild(document.createElement('button'))
  tab?.setAttribute('role', 'tab')
  tab?.click()
  expect(isWanted()).toBe(false)
})

test('a dialog that can’t be loaded says so, and leaves the page free', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(console, 'warn').mockReturnValue()
  const form = await open('form')
  expect(
    await overlay(
      form,
      later(() => Promise.reject(new Error('no connection'))),
    ),
  ).toBeUndefined()
  expect([toastText.value, form.front]).toEqual(['页面加载失败，请检查网络后重试', undefined])
})

test('a dialog answers nothing when its window closes, or has closed before', async () => {
  const form = await open('form')
  const answer = overlay(form, page('dialog'))
  form.close()
  expect(await answer).toBeUndefined()
  expect(await overlay(form, page('dialog'))).toBeUndefined()
})
