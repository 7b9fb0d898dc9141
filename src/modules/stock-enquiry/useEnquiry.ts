import { computed, ref, shallowRef } from 'vue'
import { toast } from '@/host/toast'
import { useAnswer } from '@/kit/answer'
import { type Request, send } from '@/server/request'

/** Figures over everything that was ever written down take a server up to so long. */
const timeout = 100_000

/**
 * A question that takes long. `asked` tells what for; nothing as long as nobody has asked. The answer comes together with
 * what it answers, and stays when a later question comes to nothing.
 */
export function useEnquiry<Asked, Data>(request: (asked: Asked) => Request) {
  const asked = shallowRef<Asked>()
  const trouble = ref<{ text: string; refused: boolean }>()
  const { answer, late } = useAnswer(
    (unwanted) => {
      const question = asked.value
      trouble.value = undefined
      return question && answerTo(question, unwanted)
    },
    ({ failure, message }) => {
      trouble.value = { text: failure ? '网络异常！' : message, refused: !failure }
      if (answer.value) toast(trouble.value.text)
    },
  )

  async function answerTo(question: Asked, unwanted: AbortSignal) {
    const reply = await send<Data>({ timeout, ...request(question) }, unwanted)
    return reply.ok ? { ...reply, data: { asked: question, data: reply.data } } : reply
  }

  return {
    asked,
    answer,
    trouble,
    loading: computed(() => !!asked.value && late.value && !trouble.value),
    /** Asks, also for the same once more. */
    ask(question: Asked) {
      asked.value = { ...question }
    },
    again() {
      if (asked.value) asked.value = { ...asked.value }
    },
  }
}

export type Enquiry = Pick<ReturnType<typeof useEnquiry>, 'answer' | 'trouble' | 'loading' | 'again'>
