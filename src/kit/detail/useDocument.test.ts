import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { toastText } from '@/host/toast'
import { AppWindow, windows } from '@/host/windows'
import { useDocument } from './useDocument'

interface Bill {
  state: string
}

/** The replies that the server still owes, oldest first. */
let owed: ((reply: object | undefined) => void)[]
let here: AppWindow
const page = effectScope()
const open = () =>
  page.run(() =>
    useDocument<Bill, { list: Bill[] }>(here, {
      number: 'strBillNo',
      load: (no) => ({ path: '/bill/read', fields: { no } }),
      master: ({ list }) => list[0],
      none: '无',
    }),
  )
const bill = (state: string) => ({ code: -200, message: '', data: { list: [{ state }], item: [] } })
async function answer(at: number, reply: object | undefined) {
  owed[at]?.(reply)
  await new Promise((settled) => setTimeout(settled))
}

beforeEach(() => {
  localStorage.setItem('serverurl', 'tenant')
  localStorage.setItem('userinfo', '{}')
  here = new AppWindow('bill', {}, { strBillNo: 'A1' })
  windows.push(here)
  owed = []
  toastText.value = ''
  vi.stubGlobal('fetch', () => {
    const reply = new Promise<object | undefined>((send) => owed.push(send))
    return reply.then((sent) => {
      if (sent) return new Response(JSON.stringify(sent))
      throw new TypeError('no connection')
    })
  })
})
afterEach(() => {
  windows.length = 0
  vi.unstubAllGlobals()
})

test('the newest reading counts, whatever comes late', async () => {
  const read = open()
  here.run('refresh', [])
  await answer(1, bill('locked'))
  await answer(0, bill('open'))
  expect(read?.doc.value).toMatchObject({ number: 'A1', master: { state: 'locked' } })
})

test('when nothing comes, what stands there stays only where nothing has happened to it', async () => {
  const read = open()
  await answer(0, bill('open'))
  read?.ground.reload({ whose: 'mine' })
  await answer(1, undefined)
  expect([read?.doc.value?.master.state, read?.trouble.value, toastText.value]).toEqual([
    'open',
    undefined,
    '网络异常！',
  ])
  // What is read next are the same rows again.
  expect(here.extras).toEqual({ strBillNo: 'A1' })

  read?.whole.anew()
  await answer(2, undefined)
  expect(read?.doc.value?.master.state).toBe('open')
  here.holdsInput('comment', () => true)
  read?.ground.reload()
  await answer(3, undefined)
  expect(read?.doc.value?.master.state).toBe('open')
  here.holdsInput('comment', () => false)
  // It was locked, perhaps.
  read?.ground.reload()
  await answer(4, undefined)
  expect([read?.doc.value, read?.trouble.value]).toEqual([undefined, { text: '网络异常！', lost: true }])
})

test.each([{ list: [] }, null, undefined])(
  'a number that the server answers with %j is told in the page',
  async (data) => {
    const read = open()
    await answer(0, { code: -200, message: '操作成功', data })
    expect([read?.doc.value, read?.trouble.value]).toEqual([undefined, { text: '无', lost: false }])
  },
)
