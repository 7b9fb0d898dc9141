import { expect, test, vi } from 'vitest'
import { effectScope, nextTick, ref } from 'vue'
import type { Reply } from '@/server/request'
import { type Asked, useAnswer } from './answer'

const lost = { ok: false, failure: 'timeout' } as const
function asking<T>(ask: () => Promise<Reply<T>>) {
  const asked = effectScope().run(() => useAnswer(ask, () => {}))
  if (!asked) throw new Error('Nothing was asked.')
  return asked
}
async function settled({ late, trouble }: Asked<string>) {
  await nextTick()
  await vi.waitFor(() => expect(late.value && !trouble.value).toBe(false))
}

test('a question that came to nothing tells why, and can be asked again', async () => {
  const replies: Reply<string>[] = [
    lost,
    { ok: false, code: -1, message: '日报不存在！' },
    { ok: true, message: '', data: '日报' },
  ]
  const ask = vi.fn(async () => replies.shift() as Reply<string>)
  const asked = asking(ask)
  await settled(asked)
  expect(asked.trouble.value).toEqual({ text: '网络异常！', lost: true })
  asked.again()
  await settled(asked)
  expect(asked.trouble.value).toEqual({ text: '日报不存在！', lost: false })
  asked.again()
  await settled(asked)
  expect([asked.answer.value, asked.trouble.value, ask.mock.calls.length]).toEqual(['日报', undefined, 3])
})

test('an answer stands under its own question only', async () => {
  const store = ref('南山')
  let isLost = false
  const asked = asking<string>(async () => {
    const question = store.value
    return isLost ? { ...lost, question } : { ok: true, message: '', data: `${question}的业绩`, question }
  })
  await settled(asked)
  isLost = true
  asked.again()
  await settled(asked)
  expect([asked.answer.value, asked.late.value]).toEqual(['南山的业绩', true])
  store.value = '福田'
  await settled(asked)
  expect(asked.answer.value).toBeUndefined()
})

test('whoever asks for one part again gets all that were lost with it', async () => {
  let isLost = true
  const ask = async (): Promise<Reply<string>> => (isLost ? lost : { ok: true, message: '', data: '有了' })
  const parts = [asking(ask), asking(ask)] as const
  await Promise.all(parts.map(settled))
  isLost = false
  parts[0].again()
  await Promise.all(parts.map(settled))
  expect(parts.map(({ answer }) => answer.value)).toEqual(['有了', '有了'])
})
