import { expect, test, vi } from 'vitest'
import { toast, toastText } from '@/host/toast'
import type { Reply } from '@/server/request'
import { pagedRows, type Wanted } from './pagedRows'

type Answer = Reply<unknown>
const page = (total: number, ...list: string[]): Answer => ({ ok: true, message: '', data: { list, total, late: 3 } })

/** A list whose replies come when the test sends them, in whatever order. */
function listOf(pageSize = 2) {
  const asked: { wanted: Wanted; unwanted: AbortSignal; answer: (reply: Answer) => Promise<void> }[] = []
  const list = pagedRows<string>({
    pageSize,
    keyOf: (row) => row,
    load: (wanted, unwanted) =>
      new Promise((resolve) =>
        asked.push({
          wanted,
          unwanted,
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
  expect(list.reply.value.late).toBe(3)
  list.more()
  list.more()
  expect(asked.map(({ wanted }) => wanted.page)).toEqual([1, 2])
  await asked[1]?.answer(page(3, 'c'))
  expect([list.rows.value, list.atEnd.value]).toEqual([['a', 'b', 'c'], true])
  list.more()
  expect(asked).toHaveLength(2)
})

test('an earlier question is called off, and its late reply dropped', async () => {
  const { list, asked } = listOf()
  list.reload()
  list.restart()
  expect(asked.map(({ unwanted }) => unwanted.aborted)).toEqual([true, false])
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
  expect([list.rows.value, list.trouble.value?.text, toastText.value]).toEqual([['a', 'b'], '服务器正忙', '服务器正忙'])
  list.more()
  expect(asked[2]?.wanted.page).toBe(2)
})

test('a list that is empty says why in its place, and nowhere else', async () => {
  toastText.value = ''
  const { list, asked } = listOf()
  list.reload()
  await asked[0]?.answer({ ok: false, failure: 'timeout' })
  expect(list.trouble.value).toEqual({ text: '网络异常！', lost: true })
  expect([list.loaded.value, toastText.value]).toEqual([false, ''])
  list.restart()
  await asked[1]?.answer(page(0))
  expect([list.trouble.value, list.loaded.value, list.atEnd.value]).toEqual([undefined, true, true])
})

test('whoever comes back finds as many rows as before, and the pages go on from there', async () => {
  const { list, asked } = listOf()
  list.reload()
  await asked[0]?.answer(page(6, 'a', 'b'))
  list.more()
  await asked[1]?.answer(page(6, 'c', 'd'))
  list.catchUp()
  expect(list.rows.value).toEqual(['a', 'b', 'c', 'd'])
  expect(asked[2]?.wanted).toEqual({ page: 1, pageSize: 4, more: false })
  await asked[2]?.answer(page(5, 'a', 'c', 'd', 'e'))
  expect(list.rows.value).toEqual(['a', 'c', 'd', 'e'])
  list.more()
  expect(asked[3]?.wanted).toEqual({ page: 3, pageSize: 2, more: true })
})

test('a row is changed from what it has become, and only while it stands there', async () => {
  toastText.value = ''
  const { list, asked } = listOf()
  list.reload()
  await asked[0]?.answer(page(2, 'a', 'b'))
  const kept = list.anew('a')
  await asked[1]?.answer(page(1, 'a'))
  expect([await kept, toastText.value]).toEqual(['a', ''])
  const gone = list.anew('b')
  await asked[2]?.answer(page(1, 'a'))
  expect([await gone, toastText.value]).toEqual([undefined, '没有找到该单据'])
  toastText.value = ''
  const lost = list.anew('a')
  await asked[3]?.answer({ ok: false, failure: 'timeout' })
  expect([await lost, toastText.value]).toEqual([undefined, '网络异常！'])
})

test('that something was saved is read before the list behind it says that it got lost', async () => {
  const { list, asked } = listOf()
  list.reload()
  await asked[0]?.answer(page(1, 'a'))
  vi.useFakeTimers()
  toast('添加成功！')
  list.catchUp()
  asked[1]?.answer({ ok: false, failure: 'timeout' })
  await vi.advanceTimersByTimeAsync(1)
  expect([list.trouble.value?.lost, toastText.value]).toEqual([true, '添加成功！'])
  await vi.advanceTimersByTimeAsync(2000)
  expect(toastText.value).toBe('网络异常！')
  vi.useRealTimers()
})

test('a row that has moved to the next page meanwhile doesn’t stand there twice', async () => {
  const { list, asked } = listOf()
  list.reload()
  await asked[0]?.answer(page(4, 'a', 'b'))
  list.more()
  await asked[1]?.answer(page(5, 'b', 'c'))
  expect(list.rows.value).toEqual(['a', 'b', 'c'])
})
