import { hasInjectionContext, inject, ref, shallowRef, watchEffect } from 'vue'
import { windowKey } from '@/host/windows'
import { type Failure, type lostAs, type Refusal, type Reply, sayWhy } from '@/server/request'

/** Why nothing came, and whether it was the connection. */
export interface Trouble {
  text: string
  lost: boolean
}
export const troubleOf = (
  { failure, message }: Refusal | Failure,
  whenLost: typeof lostAs = () => '网络异常！',
): Trouble => ({
  text: failure ? whenLost(failure) : message || '加载失败',
  lost: !!failure,
})

/**
 * The answer that a part of a screen shows. Its question goes out again whenever something that it reads changes, and
 * when somebody comes back from a window in which something was saved. Only the latest question counts: an earlier one is
 * called off, so that it doesn't hold up those that follow. Until the new answer is there, and when none comes, the former
 * one stays and is `late`; `trouble` tells why, and `again` asks once more. A question that can't be asked yet is
 * undefined.
 */
export function useAnswer<T>(
  ask: (unwanted: AbortSignal) => Promise<Reply<T>> | undefined,
  say: (reply: Refusal | Failure) => void = (reply) => sayWhy(reply),
) {
  const answer = shallowRef<T>()
  const late = ref(true)
  const trouble = shallowRef<Trouble>()
  const attempt = ref(0)
  const here = hasInjectionContext() ? inject(windowKey, undefined) : undefined
  watchEffect(async (onCleanup) => {
    const question = new AbortController()
    onCleanup(() => question.abort())
    void [attempt.value, here?.returns]
    const asked = ask(question.signal)
    late.value = true
    trouble.value = undefined
    const reply = await asked
    if (!reply || question.signal.aborted) return
    if (!reply.ok) {
      trouble.value = troubleOf(reply)
      return say(reply)
    }
    answer.value = reply.data
    late.value = false
  })
  return { answer, late, trouble, again: () => void attempt.value++ }
}
