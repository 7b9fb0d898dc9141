import { computed, shallowRef } from 'vue'
import { type Request, sayWhy, send } from '@/server/request'
import { useAnswer } from '../answer'

/** Figures over everything that was ever written down take a server up to so long. */
const timeout = 100_000

/**
 * A question that takes long. `asked` tells what for; nothing as long as nobody has asked. The answer comes together with
 * what it answers: conditions can be changed long before somebody asks again.
 */
export function useEnquiry<Asked, Data>(request: (asked: Asked) => Request) {
  const asked = shallowRef<Asked>()
  let words = ''
  const { answer, late, trouble, again } = useAnswer(
    (unwanted) => asked.value && answerTo(asked.value, unwanted),
    (reply): void => {
      if (answer.value) sayWhy(reply)
    },
  )

  async function answerTo(question: Asked, unwanted: AbortSignal) {
    const about = words
    const reply = await send<Data>({ timeout, ...request(question) }, unwanted)
    return reply.ok ? { ...reply, data: { asked: question, about, data: reply.data } } : reply
  }

  return {
    asked,
    answer,
    trouble,
    loading: computed(() => !!asked.value && late.value && !trouble.value),
    /** Asks, also for the same once more. The answer says in words what it is about. */
    ask(question: Asked, ...about: string[]) {
      words = about.join('　')
      asked.value = { ...question }
    },
    again,
  }
}

export type Enquiry = Pick<ReturnType<typeof useEnquiry>, 'asked' | 'answer' | 'trouble' | 'loading' | 'again'>
