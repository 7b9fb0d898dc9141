import { computed } from 'vue'
import { useAnswer } from '@/kit/answer'
import { checkRight } from '@/server/rights'

/**
 * Whether this person may see the numbers of customers whom colleagues have marked. Until that is known, they may not; a
 * question that got lost goes out again with whatever else did.
 */
export function useSeesNumbers(method: 'GET' | 'POST' = 'GET') {
  const { answer } = useAnswer(
    async (unwanted) => {
      const right = await checkRight('M999708', 'frmfaceAI', method, unwanted)
      return typeof right === 'object' ? right : { ok: true, message: '', data: right === 'granted' }
    },
    () => {},
  )
  return computed(() => answer.value === true)
}
