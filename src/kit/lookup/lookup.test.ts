import { afterEach, expect, test, vi } from 'vitest'
import { confirm } from '@/host/dialogs'
import { toastText } from '@/host/toast'
import { AppWindow, openWindow, windows } from '@/host/windows'
import { deviceStorage } from '@/phone/storage'
import { type Lookup, lookUp, optionsFor } from './lookup'

interface Store {
  code: string
  name: string | null
}
const stores: Lookup<Store> = { request: { path: '/query/stores' }, value: 'code', text: 'name' }
const north = { code: 'N', name: '北门店' }
const entry = { value: 'N', text: '北门店', row: north }

function answer(reply: object | 'nothing') {
  deviceStorage.set('serverurl', 'shop.example')
  deviceStorage.set('userinfo', '{}')
  vi.stubGlobal('fetch', async () => {
    if (reply === 'nothing') throw new TypeError('Failed to fetch')
    return new Response(JSON.stringify(reply))
  })
}
afterEach(() => {
  vi.unstubAllGlobals()
  document.body.replaceChildren()
  for (const window of [...windows]) window.close()
})

test.each<[what: string, data: unknown, rows?: string]>([
  ['the reply itself', [north]],
  ['its list', { list: [north] }],
  ['another place', { torderUsed: [north] }, 'torderUsed'],
])('options come from %s', async (_, data, rows) => {
  answer({ code: -200, data })
  expect(await lookUp({ ...stores, rows })).toEqual([entry])
})

test('a name that the server lacks is empty', async () => {
  answer({ code: -200, data: [{ code: 'N', name: null }] })
  expect(await lookUp(stores)).toMatchObject([{ value: 'N', text: '' }])
})

test('an entry in front is there even when the server has none', async () => {
  answer({ code: -200, data: null })
  const first = { text: '全部', value: '' }
  expect(await lookUp({ ...stores, first })).toEqual([first])
})

test.each<[what: string, reply: object | 'nothing', lookup: Partial<Lookup<Store>>, says: string]>([
  ['nothing to choose from', { code: -200, data: null }, {}, '没有可以选择的内容'],
  ['the same in the words of the screen', { code: -200, data: [] }, { none: '没有批次号' }, '没有批次号'],
  ['a refusal', { code: -1, message: '权限不足' }, { refusedAdds: '，请选择其他分店' }, '权限不足，请选择其他分店'],
  ['a refusal without a word', { code: -1, message: null }, {}, '加载失败'],
  ['a refusal that has fixed words', { code: -1, message: '权限不足' }, { refused: '稍后再试' }, '稍后再试'],
  ['a lost connection', 'nothing', {}, '网络异常！'],
])('%s is said, and leaves no picker', async (_, reply, lookup, says) => {
  answer(reply)
  expect(await lookUp({ ...stores, ...lookup })).toBeUndefined()
  expect(toastText.value).toBe(says)
})

test('whoever has gone on to another window isn’t told that nothing came', async () => {
  answer('nothing')
  toastText.value = ''
  const asked = lookUp(stores)
  windows.push(new AppWindow('index', {}, {}))
  expect([await asked, toastText.value]).toEqual([undefined, ''])
})

/** Somebody begins to type into a field. */
function type(field: string) {
  document.body.innerHTML = field
  ;(document.body.firstElementChild as HTMLElement).focus()
}
const south = { code: 'S', name: '南山店' }
test.each<
  [meanwhile: string, (here: AppWindow) => unknown, lookup: Partial<Lookup<Store>>, found: Store[], comes: boolean]
>([
  ['nothing', () => {}, {}, [north], true],
  ['a question is asked', (here) => confirm(here, { message: '' }), {}, [north], false],
  ['another window is opened', () => openWindow('index' as never), {}, [north], false],
  ['a text is typed', () => type('<input>'), {}, [north], false],
  ['an amount is typed', () => type('<div role="textbox" tabindex="0">'), {}, [north], false],
  ['a text is typed during a search that finds one', () => type('<input>'), { isSearch: true }, [north], true],
  ['a text is typed during a search that finds two', () => type('<input>'), { isSearch: true }, [north, south], false],
])('while options are on their way, %s', async (_, meanwhile, lookup, found, comes) => {
  answer({ code: -200, data: found })
  const here = new AppWindow('list', {}, {})
  windows.push(here)
  const options = optionsFor(here, { ...stores, ...lookup })
  meanwhile(here)
  expect(!!(await options)).toBe(comes)
  if (lookup.isSearch && !comes) expect(toastText.value).toBe('找到多条记录，请重新查找')
})
