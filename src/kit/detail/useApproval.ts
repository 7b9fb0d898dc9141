import { ref, watch } from 'vue'
import { lostAs, sayWhy } from '@/server/request'
import { checkRight, refusedRight } from '@/server/rights'
import { signedInAs } from '@/server/session'
import { untilGone } from '@/server/unwanted'
import type { Action } from '../action/action'
import { once } from '../once'
import type { Approval } from './definition'

interface Approvable {
  number: string
  master: unknown
}

/** What the server said last of somebody's right stands there at once: a button that came late would move the others. */
const answered = new Map<string, boolean>()

/** Whether a person may ask for a document's approval, and how they do: with a new request, or by the one that was made. */
export function useApproval({ shownBy, form, kind, guard = 1000 }: Approval, doc: () => Approvable | undefined) {
  const whose = `${signedInAs()} ${shownBy}`
  const shown = ref(answered.get(whose) ?? false)

  const unwanted = untilGone()
  const ask = once(async () => {
    const answer = await checkRight(shownBy, form, 'POST', unwanted)
    if (typeof answer === 'object') {
      if (doc()) sayWhy(answer, lostAs)
      return
    }
    shown.value = answer === 'granted'
    answered.set(whose, shown.value)
    return answer
  })
  ask()
  // Whoever could load the document only at the second try may see the button all the same.
  watch(doc, (loaded) => loaded && ask())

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
        refused: refusedRight(`${begins ? '申请' : '查看'}审批${kind}`),
      },
      { open: () => [begins ? 'InitiateApproval' : 'InitiateApproval_details', extras] },
    ]
  }
  return { shown, approve }
}
