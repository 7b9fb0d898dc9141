import { computed, shallowRef } from 'vue'
import { type Request, sayWhy, send } from '@/server/request'
import { useAnswer } from '../answer'

/** Figures over everything that was ever written down take a server up to so long. */
const timeout = 100_000

interface Posed<Question> {
  question: Question
  request: Request
  /** What it is about, in words. */
  about: string
}

/**
 * A question that takes long. `asked` tells what for; nothing as long as nobody has asked. The answer comes together with
 * what it answers: conditions can be changed long before somebody asks again.
 */
export function useEnquiry<Question, Data>(request: (question: Question) => Request) {
  const posed = shallowRef<Posed<Question>>()
  const { answer, late, trouble, again } = useAnswer(
    (unwanted) => posed.value && answerTo(posed.value, unwanted),
    (reply): void => {
      if (answer.value) sayWhy(reply)
    },
  )

  async function answerTo({ question: asked, request, about }: Posed<Question>, unwanted: AbortSignal) {
    const reply = await send<Data>({ timeout, ...request }, unwanted)
    return reply.ok ? { ...reply, data: { asked, about, data: reply.data } } : reply
  }

  return {
    asked: computed(() => posed.value?.question),
    answer,
    trouble,
    loading: computed(() => !!posed.value && late.value && !trouble.value),
    /** Asks, also for the same once more. */
    ask(question: Question, ...about: string[]) {
      posed.value = { question, request: request(question), about: about.join('　') }
    },
    again,
  }
}

export type Enquiry = Pick<ReturnType<typeof useEnquiry>, 'asked' | 'answer' | 'trouble' | 'loading' | 'again'>
