import { expect, test, vi } from 'vitest'
import { effectScope, nextTick } from 'vue'
import type { Reply } from '@/server/request'
import { useAnswer } from './answer'

test('a question that came to nothing tells why, and can be asked again', async () => {
  const replies: Reply<string>[] = [
    { ok: false, failure: 'timeout' },
    { ok: false, code: -1, message: '日报不存在！' },
    { ok: true, message: '', data: '日报' },
  ]
  const ask = vi.fn(async () => replies.shift())
  const asked = effectScope().run(() => useAnswer(ask as () => Promise<Reply<string>>, () => {}))
  if (!asked) throw new Error('Nothing was asked.')
  const settled = async () => {
    await nextTick()
    await vi.waitFor(() => expect(asked.late.value && !asked.trouble.value).toBe(false))
  }
  await settled()
  expect(asked.trouble.value).toEqual({ text: '网络异常！', lost: true })
  asked.again()
  await settled()
  expect(asked.trouble.value).toEqual({ text: '日报不存在！', lost: false })
  asked.again()
  await settled()
  expect([asked.answer.value, asked.trouble.value, ask.mock.calls.length]).toEqual(['日报', undefined, 3])
})
