import { hasInjectionContext, inject, ref, shallowRef, watchEffect } from 'vue'
import { windowKey } from '@/host/windows'
import { type Failure, type lostAs, type Refusal, type Reply, sayWhy } from '@/server/request'
import { now } from './dates'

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

/** Whatever got lost. One connection failed it all, so whoever asks for a part again asks for the rest as well. */
const lost = new Set<() => void>()

/**
 * The answer that a part of a screen shows. Its question goes out again whenever something that it reads changes, and
 * when somebody comes back from a window in which something was saved. Only the latest question counts: an earlier one is
 * called off, so that it doesn't hold up those that follow. Until the new answer is there, the former one stays and is
 * `late`. When none comes, `trouble` tells why, `again` asks once more, and the former one stays only where it answers the
 * same question. One that can't be asked yet is undefined.
 */
export function useAnswer<T>(
  ask: (unwanted: AbortSignal) => Promise<Reply<T>> | undefined,
  say: (reply: Refusal | Failure) => void = (reply) => sayWhy(reply),
) {
  const answer = shallowRef<T>()
  /** The question that it answers: servers count days from their own today. */
  let answered: string | undefined
  const late = ref(true)
  const trouble = shallowRef<Trouble>()
  const attempt = ref(0)
  const repeat = () => void attempt.value++
  const here = hasInjectionContext() ? inject(windowKey, undefined) : undefined
  watchEffect(async (onCleanup) => {
    const unwanted = new AbortController()
    onCleanup(() => {
      unwanted.abort()
      lost.delete(repeat)
    })
    void [attempt.value, here?.returns]
    const day = now()
    const asked = ask(unwanted.signal)
    late.value = true
    trouble.value = undefined
    const reply = await asked
    if (!reply || unwanted.signal.aborted) return
    const question = `${day} ${reply.question}`
    if (!reply.ok) {
      if (question !== answered) answer.value = undefined
      trouble.value = troubleOf(reply)
      if (reply.failure) lost.add(repeat)
      return say(reply)
    }
    answered = question
    answer.value = reply.data
    late.value = false
  })
  const again = () => {
    for (const ask of new Set([repeat, ...lost])) ask()
  }
  return { answer, late, trouble, again }
}

export type Asked<T> = ReturnType<typeof useAnswer<T>>
