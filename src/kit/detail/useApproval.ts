import { ref, watch } from 'vue'
import { lostAs, sayWhy } from '@/server/request'
import { checkRight, refusedRight } from '@/server/rights'
import { newestOnly } from '@/server/unwanted'
import type { Action } from '../action/action'
import type { Approval } from './definition'

interface Approvable {
  number: string
  master: unknown
}

/** Whether a person may ask for a document's approval, and how they do: with a new request, or by the one that was made. */
export function useApproval({ shownBy, form, kind, guard = 1000 }: Approval, doc: () => Approvable | undefined) {
  const shown = ref(false)
  const refused = (what: string) => refusedRight(`${what}审批${kind}`)

  const question = newestOnly()
  let isKnown = false
  async function ask() {
    const answer = await checkRight(shownBy, form, 'POST', question())
    if (typeof answer === 'object') return sayWhy(answer, lostAs)
    shown.value = answer === 'granted'
    isKnown = true
  }
  // Whoever could load the document only at the second try may see the button all the same.
  watch(doc, (loaded) => loaded && !isKnown && ask())

  function approve({ number, master }: Approvable): Action<unknown> {
    const { fsuperiorbill, ComCode = '' } = master as { fsuperiorbill?: string | null; ComCode?: string }
    const begins = fsuperiorbill === '' || fsuperiorbill === null
    const extras = { SCBillNo: number, ComCode, PType: kind, hqj_li: begins }
    return [
      { guard },
      {
        right: begins ? 'M11I0101' : 'M11I01',
        form: begins ? 'frmsuperiorapply' : 'FrmMDIMain',
        method: 'POST',
        refused: refused(begins ? '申请' : '查看'),
      },
      { open: () => [begins ? 'InitiateApproval' : 'InitiateApproval_details', extras] },
    ]
  }
  return { shown, approve }
}
