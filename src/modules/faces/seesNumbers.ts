import { shallowRef } from 'vue'
import { checkRight } from '@/server/rights'

/** Whether this person may see the numbers of customers whom colleagues have marked. Until that is known, they may not. */
export function useSeesNumbers(method: 'GET' | 'POST' = 'GET') {
  const sees = shallowRef(false)
  checkRight('M999708', 'frmfaceAI', method).then((answer) => {
    sees.value = answer === 'granted'
  })
  return sees
}
