import { expect, test } from 'vitest'
import { toastText } from '@/host/toast'
import type { Reply } from '@/server/request'
import { type Page, pagedRows } from './pagedRows'

type Answer = Reply<Page<string>>
const page = (total: number, ...list: string[]): Answer => ({ ok: true, message: '', data: { list, total, late: 3 } })

/** A list whose replies come when the test sends them, in whatever order. */
function listOf(pageSize = 2) {
  const asked: { page: number; answer: (reply: Answer) => Promise<void> }[] = []
  const list = pagedRows<string>({
    pageSize,
    load: (next) =>
      new Promise((resolve) =>
        asked.push({
          page: next,
          async answer(reply) {
            resolve(reply)
            await new Promise((done) => setTimeout(done))
          },
        }),
      ),
  })
  return { list, asked }
}

test('pages follow each other until the end that the latest reply tells', async () => {
  const { list, asked } = listOf()
  list.reload()
  await asked[0]?.answer(page(5, 'a', 'b'))
  expect(list.counts.value).toEqual({ late: 3 })
  list.more()
  list.more()
  expect(asked.map((one) => one.page)).toEqual([1, 2])
  await asked[1]?.answer(page(3, 'c'))
  expect([list.rows.value, list.atEnd.value]).toEqual([['a', 'b', 'c'], true])
  list.more()
  expect(asked).toHaveLength(2)
})

test('a late reply to an earlier question is dropped', async () => {
  const { list, asked } = listOf()
  list.reload()
  list.restart()
  await asked[1]?.answer(page(1, 'new'))
  await asked[0]?.answer(page(9, 'old'))
  expect([list.rows.value, list.atEnd.value]).toEqual([['new'], true])
})

test('a page that fails leaves the rows, and is asked for again', async () => {
  const { list, asked } = listOf()
  list.reload()
  await asked[0]?.answer(page(4, 'a', 'b'))
  list.more()
  await asked[1]?.answer({ ok: false, code: -1, message: '服务器正忙' })
  expect([list.rows.value, list.failure.value, toastText.value]).toEqual([['a', 'b'], '服务器正忙', '服务器正忙'])
  list.more()
  expect(asked[2]?.page).toBe(2)
})

test('a list that is empty says why', async () => {
  const { list, asked } = listOf()
  list.reload()
  await asked[0]?.answer({ ok: false, failure: 'timeout' })
  expect([list.failure.value, list.loaded.value]).toEqual(['网络异常！', false])
  list.restart()
  await asked[1]?.answer(page(0))
  expect([list.failure.value, list.loaded.value, list.atEnd.value]).toEqual(['', true, true])
})
