import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { toastText } from '@/host/toast'
import { AppWindow, windows } from '@/host/windows'
import type { Action } from './action'
import { changesOf } from './changes'
import { run } from './run'
import { useActing } from './useActing'

const { rightThenQuestion, questionThenRight } = changesOf({ form: 'frmBill', number: 'no' })
const change = { right: 'M01', refused: '没有[锁定]权限', title: '锁定', confirm: '确定锁定？', path: '/bill/lock' }
const tooSoon = '点击过于频繁，请10秒后再试！！！'

let here: AppWindow
let asked: string[]
/** What the server says to each path; nothing loses the connection. */
let answers: Record<string, object | undefined>
const reload = vi.fn()
const doc = { number: 'A1' }
const start = (action: Action<{ number: string }>) => run(action, doc, { here, reload })
/** Lets everything that is ready happen. */
const settle = () => vi.advanceTimersByTimeAsync(0)
const answerQuestion = async (yes: boolean) => {
  await settle()
  here.overlays.at(-1)?.done(yes)
}

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.setItem('serverurl', 'tenant')
  localStorage.setItem('userinfo', '{}')
  here = new AppWindow('bill', {}, {})
  windows.push(here)
  asked = []
  answers = {
    '/author/checkauthor': { code: -200, data: true },
    '/bill/lock': { code: -200, message: '已锁定', data: null },
  }
  vi.stubGlobal('fetch', async (address: string) => {
    const path = new URL(address).pathname.replace('/zwapi', '')
    asked.push(path)
    if (!answers[path]) throw new TypeError('no connection')
    return new Response(JSON.stringify(answers[path]))
  })
})
afterEach(() => {
  windows.length = 0
  reload.mockReset()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('the steps follow each other in the order of the list', async () => {
  const first = start(rightThenQuestion(change))
  await settle()
  expect(asked).toEqual(['/author/checkauthor'])
  await answerQuestion(true)
  expect(await first).toBe(true)
  expect([asked.at(-1), toastText.value]).toEqual(['/bill/lock', '已锁定'])
  expect(reload).toHaveBeenCalledOnce()

  asked = []
  const second = start(questionThenRight(change))
  await answerQuestion(false)
  expect(await second).toBe(false)
  expect(asked).toEqual([])
  expect(here.taps.isRun).toBe(true)
})

test('a refused right sends nothing, and the next tap has to wait', async () => {
  answers['/author/checkauthor'] = { code: -200, data: false }
  expect(await start(rightThenQuestion(change))).toBe(false)
  expect([toastText.value, asked]).toEqual(['没有[锁定]权限', ['/author/checkauthor']])

  expect(await start(rightThenQuestion(change))).toBe(false)
  expect([toastText.value, asked.length]).toEqual([tooSoon, 1])
  await vi.advanceTimersByTimeAsync(10_000)
  start(rightThenQuestion(change))
  await settle()
  expect(asked).toHaveLength(2)
})

test.each([
  ['got lost', undefined, '网络异常！（error）'],
  ['was turned away', { code: -1, message: '服务器繁忙', data: null }, '服务器繁忙'],
])('a question for a right that %s is no refusal: the next tap asks again', async (_, answer, says) => {
  answers['/author/checkauthor'] = answer
  expect(await start(rightThenQuestion(change))).toBe(false)
  expect(toastText.value).toBe(says)
  expect(await start(rightThenQuestion(change))).toBe(false)
  expect(asked).toEqual(['/author/checkauthor', '/author/checkauthor'])
})

test('while an action runs a second one sends nothing, however long it takes', async () => {
  vi.stubGlobal('fetch', (address: string) => {
    asked.push(new URL(address).pathname)
    return new Promise(() => {})
  })
  start(rightThenQuestion(change))
  start(rightThenQuestion(change))
  expect(toastText.value).toBe(tooSoon)
  await vi.advanceTimersByTimeAsync(20_000)
  start([{ guard: 1000 }, { send: () => ({ path: '/bill/lock' }) }])
  await settle()
  expect(asked).toHaveLength(1)
})

describe('what comes late opens nothing over something else', () => {
  const opens = vi.fn()
  const pay: Action<{ number: string }> = [
    { ask: ({ number }) => ({ path: `/bill/read/${number}` }), refused: '不能收款' },
    { does: ({ number }) => opens(number) },
  ]
  const tap = (number: string) => run(pay, { number }, { here, reload })
  /** The replies that the server still owes, by what was asked. */
  let owed: Record<string, (reply: object) => void>
  beforeEach(() => {
    owed = {}
    opens.mockReset()
    toastText.value = ''
    vi.stubGlobal('fetch', (address: string) => {
      const reply = new Promise<object>((answer) => (owed[address.split('/').at(-1) ?? ''] = answer))
      return reply.then((sent) => new Response(JSON.stringify(sent)))
    })
  })
  const agreed = { code: -200, message: '', data: 'OK' }

  test('another card was tapped meanwhile: the later tap counts', async () => {
    const first = tap('A1')
    const second = tap('B2')
    owed.B2?.(agreed)
    owed.A1?.({ code: -1, message: '没有找到该单据' })
    expect([await first, await second, toastText.value]).toEqual([false, true, ''])
    expect(opens.mock.calls).toEqual([['B2']])
  })

  const visitAnother = () => {
    const other = new AppWindow('other', {}, {})
    windows.push(other)
    other.close()
  }
  const type = () => document.body.appendChild(document.createElement('input')).focus()
  afterEach(() => document.body.replaceChildren())
  test.each([
    ['another window, even if they are back by now', visitAnother],
    ['another tab of the list', () => here.turnsAway()],
    ['a field to type into', type],
  ])('the person has gone on to %s', async (_, goOn) => {
    const paying = tap('A1')
    goOn()
    owed.A1?.(agreed)
    expect([await paying, opens.mock.calls]).toEqual([false, []])
  })

  test('nor does what follows a step that asks in its own way', async () => {
    const paying = run([{ does: () => settle().then(() => here.turnsAway()) }, { does: opens }], doc, { here })
    expect([await paying, opens.mock.calls]).toEqual([false, []])
  })

  test('a change that was sent is said and shown all the same', async () => {
    const locking = run([{ send: () => ({ path: '/bill/lock' }) }, { reload: true }, ...pay], doc, { here, reload })
    windows.push(new AppWindow('other', {}, {}))
    owed.lock?.({ code: -200, message: '已锁定', data: null })
    await settle()
    expect([toastText.value, reload.mock.calls.length, Object.keys(owed)]).toEqual(['已锁定', 1, ['lock', 'A1']])
    owed.A1?.(agreed)
    await locking
  })

  test('a save that is being checked gives way to no other tap', async () => {
    const saving = run(pay, { number: 'A1' }, { here, saves: true })
    expect([await tap('B2'), toastText.value]).toEqual([false, tooSoon])
    owed.A1?.(agreed)
    expect([await saving, opens.mock.calls]).toEqual([true, [['A1']]])
  })
})

test.each([
  ['with what others have stored since', { remark: '电梯坏了' }, '', ['电梯坏了']],
  ['not at all where they have locked it', { locked: true }, '单据已锁定，不能修改！', []],
  ['not at all where it didn’t come', undefined, '', []],
])('the form of a record opens %s', async (_, now, says, opened) => {
  toastText.value = ''
  const forms: unknown[] = []
  const known: { remark?: string; locked?: boolean } = {}
  const edit: Action<typeof known> = [
    { stop: ({ locked }) => locked && '单据已锁定，不能修改！' },
    { guard: 1000 },
    { edit: async ({ remark }) => forms.push(remark) },
  ]
  const isOpened = await run(edit, known, { here, anew: async () => now })
  expect([isOpened, toastText.value, forms]).toEqual([!!opened.length, says, opened])
})

test('the record of a form is read while the right to change it is asked for', async () => {
  const anew = vi.fn(async () => doc)
  const forms = vi.fn()
  const mayChange = { right: 'M02', form: 'frmBill', refused: '没有[修改]权限' }
  const editing = run([mayChange, { edit: forms }], doc, { here, anew })
  expect(anew).toHaveBeenCalledOnce()
  expect([await editing, forms.mock.calls.length, anew.mock.calls.length]).toEqual([true, 1, 1])
})

test('a remark that was typed is there again at the next try', async () => {
  const doc = { number: 'A1', remark: '' }
  const reject: Action<typeof doc> = [{ prompt: '请输入审核说明：', into: 'remark' }, { confirm: '确定驳回？' }]
  const first = run(reject, doc, { here })
  await settle()
  here.overlays.at(-1)?.done('价格不对')
  await answerQuestion(false)
  expect([await first, doc.remark]).toEqual([false, '价格不对'])
  run(reject, doc, { here })
  await settle()
  expect(here.overlays.at(-1)?.props).toMatchObject({ value: '价格不对' })
})

test('what an action asks in a dialog can be an action itself', async () => {
  const inner = vi.fn()
  start([{ guard: 'untilReply' }, { confirm: '继续？' }])
  await settle()
  expect(await start([{ guard: 'untilReply' }, { does: inner }])).toBe(true)
  expect(inner).toHaveBeenCalledOnce()
})

test('a change without a reply may have been made: the record is read anew', async () => {
  answers['/bill/lock'] = undefined
  const locking = start(rightThenQuestion(change))
  await answerQuestion(true)
  expect([await locking, toastText.value]).toEqual([false, '网络异常！'])
  expect(reload).toHaveBeenCalledOnce()
})

test('consent is more than an answer: the server has to say OK', async () => {
  const opens = vi.fn()
  const action: Action<{ number: string }> = [
    { ask: () => ({ path: '/bill/read' }), needs: 'OK' },
    { does: (_, __, asked) => opens(asked) },
  ]
  answers['/bill/read'] = { code: -200, message: '订单未锁定', data: 'NO' }
  expect([await start(action), toastText.value]).toEqual([false, '订单未锁定'])
  answers['/bill/read'] = { code: -200, message: '', data: 'OK' }
  expect(await start(action)).toBe(true)
  expect(opens.mock.calls).toEqual([['OK']])
})

test('a refusal can lead on to what makes up for it, and is said where it does not', async () => {
  answers['/bill/lock'] = { code: -7, message: '需要授权' }
  let leads: boolean | undefined = true
  const lock: Action<{ number: string }> = [
    {
      send: () => ({ path: '/bill/lock' }),
      onRefusal: ({ code }) => (leads === undefined ? leads : Promise.resolve(leads && code === -7)),
    },
    { reload: true },
  ]
  toastText.value = ''
  expect([await start(lock), toastText.value]).toEqual([true, ''])
  leads = false
  expect([await start(lock), toastText.value]).toEqual([false, ''])
  leads = undefined
  expect(reload).toHaveBeenCalledOnce()
  expect([await start(lock), toastText.value]).toEqual([false, '需要授权'])
})

test('a refusal of the server is said, and what somebody else may have changed is read anew', async () => {
  answers['/bill/lock'] = { code: -1, message: '单据已核准，不能锁定！' }
  const locking = start(rightThenQuestion(change))
  await answerQuestion(true)
  expect(await locking).toBe(false)
  expect([toastText.value, here.taps.isRun]).toEqual(['单据已核准，不能锁定！', true])
  expect(reload).toHaveBeenCalledOnce()
})

test('an action ends with its window', async () => {
  answers['/bill/read'] = { code: -200, data: 'A1' }
  const does = vi.fn()
  const action: Action<{ number: string }> = [{ ask: () => ({ path: '/bill/read' }) }, { does }]
  expect(await start(action)).toBe(true)
  const late = start(action)
  here.close()
  expect(await late).toBe(false)
  expect(does).toHaveBeenCalledOnce()
})

test('while a list shows what was done to one record, the next one can be tapped', async () => {
  const lock: Action<{ number: string }> = [
    { guard: 'untilReply' },
    { send: () => ({ path: '/bill/lock' }) },
    { reload: true },
  ]
  const ground = { here, reload: () => new Promise(() => {}), isList: true } as const
  run(lock, doc, ground)
  await settle()
  run(lock, doc, ground)
  await settle()
  expect(asked).toHaveLength(1)
  run(lock, { number: 'B2' }, ground)
  await settle()
  expect([asked.length, toastText.value]).toEqual([2, '已锁定'])
})

test('what is done next to a record begins with what has become of it; of several taps the last one counts', async () => {
  let shown = doc
  let come = () => {}
  const { act } = useActing(() => shown, { here, reload: () => new Promise<void>((done) => (come = done)) })
  const [lock, print, approve] = [{}, {}, {}]
  const begun: string[] = []
  const note = (what: string): Action<typeof doc> => [{ does: ({ number }) => begun.push(`${what} ${number}`) }]
  act(lock, [{ guard: 'untilReply' }, { send: () => ({ path: '/bill/lock' }) }, { reload: true }])
  await settle()
  act(print, note('print'))
  act(approve, note('approve'))
  await settle()
  expect(begun).toEqual([])
  shown = { number: 'A2' }
  come()
  await settle()
  expect(begun).toEqual(['approve A2'])
})

test('a refusal that must be read is shown first and said then', async () => {
  answers['/bill/month'] = { code: -1, message: '本月已结账！' }
  toastText.value = ''
  const asking = start([{ ask: () => ({ path: '/bill/month' }), refused: 'alert' }])
  await settle()
  expect([here.overlays.at(-1)?.props, toastText.value]).toMatchObject([{ message: '本月已结账！' }, ''])
  await answerQuestion(true)
  expect([await asking, toastText.value]).toEqual([false, '本月已结账！'])
})

test('an action goes the way that is chosen, and ends where none is', async () => {
  const ways: Action<{ number: string }> = [
    {
      title: ({ number }) => `单据 ${number}`,
      choose: [
        { text: '锁定', does: [{ send: () => ({ path: '/bill/lock' }) }] },
        { text: '取走', does: [{ stop: () => '还不能取走', frees: true }] },
      ],
    },
    { reload: true },
  ]
  const chosen = start(ways)
  await settle()
  here.overlays.at(-1)?.done({ text: '锁定', value: '锁定' })
  expect([await chosen, asked]).toEqual([true, ['/bill/lock']])
  const left = start(ways)
  await settle()
  here.overlays.at(-1)?.done()
  expect(await left).toBe(false)
  expect(reload).toHaveBeenCalledOnce()
})
