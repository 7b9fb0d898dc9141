import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { AppWindow } from '@/host/windows'
import { temporaryStorage } from '@/phone/storage'
import type { Ask, ListDefinition } from './definition'
import { useList } from './useList'

interface Product {
  code: string
  name: string
}
type Sets = 'brand' | 'days'
interface Extras {
  figure?: string
}

/** What a list of products asks, one entry for each time. */
let asked: Ask<Sets, Extras>[]
function listOf(changes: Partial<ListDefinition<Product, Sets, Extras>> = {}, extras: Extras = {}) {
  asked = []
  const definition: ListDefinition<Product, Sets, Extras> = {
    title: '产品',
    searchHint: '产品',
    search: { keptAs: 'search' },
    pageSize: 2,
    request(ask) {
      asked.push(ask)
      return { path: '/products' }
    },
    filters: [{ sets: 'brand', start: ({ figure = '' }) => figure, keptAs: 'brand', options: [] }],
    panel: { button: '筛选', lines: [[{ sets: 'days', as: 'number', start: '0', label: '天' }]] },
    card: [],
    key: 'code',
    fromFigure: ({ figure }) => !!figure,
    ...changes,
  }
  const list = effectScope().run(() => useList(definition, new AppWindow('products', {}, extras)))
  if (!list) throw new Error('A scope that has just begun runs.')
  return list
}

beforeEach(() => {
  localStorage.setItem('serverurl', 'shop.example')
  localStorage.setItem('userinfo', '{}')
  const list = [
    { code: 'A1', name: '沙发' },
    { code: 'A2', name: '茶几' },
  ]
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify({ code: -200, data: { list, total: 6 } })))
})
afterEach(() => {
  temporaryStorage.clear()
  vi.unstubAllGlobals()
})

test('what other lists left behind counts, unless a figure has opened the list', async () => {
  temporaryStorage.set('search', '床')
  temporaryStorage.set('brand', 'MJ')
  await listOf().reload()
  expect(asked).toMatchObject([{ search: '床', filters: { brand: 'MJ' } }])
  await listOf({}, { figure: 'SM' }).reload()
  expect(asked).toMatchObject([{ search: '', filters: { brand: 'SM' } }])
})

test('what somebody has just done is told once; what follows asks by itself', async () => {
  const list = listOf()
  await list.reload()
  await list.find('A1', 'label')
  await list.more()
  list.choose({ sets: 'brand', start: '', options: [] }, 'MJ')
  await list.reload()
  expect(asked.map(({ search, after, page }) => [search, after, page])).toEqual([
    ['', undefined, 1],
    ['A1', 'label', 1],
    ['A1', undefined, 2],
    ['A1', 'brand', 1],
    ['A1', undefined, 1],
  ])
})

test('what was filled in since the first page makes another list', async () => {
  const list = listOf()
  await list.reload()
  list.chosen.days = '7'
  await list.more()
  await list.more()
  expect(asked.map(({ filters, page }) => [filters.days, page])).toEqual([
    ['0', 1],
    ['7', 1],
    ['7', 2],
  ])
})

test('a search on the phone asks nobody', async () => {
  const list = listOf({ search: { among: ['name'] } })
  await list.reload()
  list.find('茶')
  expect([list.rows.value.map(({ code }) => code), asked.length]).toEqual([['A2'], 1])
})

test('where the server takes no search, the phone searches whatever comes, until the panel asks for another list', async () => {
  const panel = { button: '查询', clearsSearch: true, lines: [] } as const
  const list = listOf({ search: { among: ['name'], neverAsks: true }, panel: { ...panel, lines: [] } })
  const names = () => list.rows.value.map(({ name }) => name)
  await list.reload()
  list.find('茶')
  await list.catchUp()
  expect(names()).toEqual(['茶几'])
  list.find('沙')
  expect([names(), asked.length]).toEqual([['沙发'], 2])
  list.askPanel()
  await vi.waitFor(() => expect(names()).toEqual(['沙发', '茶几']))
  expect(list.typed.value).toBe('')
})

test('a search can go out as it stands in the box, also with another question', async () => {
  const list = listOf({ search: { as: 'row', asTyped: true } })
  list.typed.value = ' 沙 '
  list.askPanel()
  list.find('沙')
  expect(asked.map(({ search }) => search)).toEqual([' 沙 ', ' 沙 '])
})
