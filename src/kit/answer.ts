import { onScopeDispose, ref, shallowRef, watchEffect } from 'vue'
import { type Failure, type Refusal, type Reply, sayWhy } from '@/server/request'

/**
 * The answer that a part of a screen shows. Its question goes out again whenever something that it reads changes, and
 * only the latest question counts: what an earlier one still brings is dropped. Until the new answer is there, and when
 * none comes, the former one stays and is `late`. A question that can't be asked yet is undefined.
 */
export function useAnswer<T>(
  ask: () => Promise<Reply<T>> | undefined,
  say: (reply: Refusal | Failure) => void = (reply) => sayWhy(reply),
) {
  const answer = shallowRef<T>()
  const late = ref(true)
  let latest: Promise<Reply<T>> | undefined
  watchEffect(async () => {
    const asked = ask()
    latest = asked
    late.value = true
    const reply = await asked
    if (!reply || asked !== latest) return
    if (!reply.ok) return say(reply)
    answer.value = reply.data
    late.value = false
  })
  onScopeDispose(() => {
    latest = undefined
  })
  return { answer, late }
}
