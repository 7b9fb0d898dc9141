import { ref } from 'vue'
import { toast } from '@/host/toast'
import { checkRight, refusedRight } from '@/server/rights'
import type { Action } from '../action/action'
import type { Ground } from '../action/run'
import type { Approval } from './definition'

interface Approvable {
  number: string
  master: unknown
}

/** Whether a person may ask for a document's approval, and how they do: with a new request, or by the one that was made. */
export function useApproval({ shownBy, form, kind, guard = 1000, lost }: Approval, { here }: Ground) {
  const shown = ref(false)
  const refused = (what: string) => refusedRight(`${what}审批${kind}`)

  async function ask() {
    const answer = await checkRight(shownBy, form, 'POST')
    shown.value = answer === 'granted'
    const isLost = !['granted', 'refused', 'odd'].includes(answer)
    if (isLost && here.isOpen) toast(`${lost ?? refused('申请')}\n${answer}`)
  }
  ask()

  function approve({ number, master }: Approvable): Action<unknown> {
    const { fsuperiorbill, ComCode = '' } = master as { fsuperiorbill?: string | null; ComCode?: string }
    const begins = fsuperiorbill === ''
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
