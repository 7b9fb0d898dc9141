import { ref } from 'vue'
import { toast } from '@/host/toast'
import { lostAs } from '@/server/request'
import { checkRight, refusedRight } from '@/server/rights'
import type { Action } from '../action/action'
import type { Ground } from '../action/run'
import type { Approval } from './definition'

interface Approvable {
  number: string
  master: unknown
}

/** Whether a person may ask for a document's approval, and how they do: with a new request, or by the one that was made. */
export function useApproval({ shownBy, form, kind, guard = 1000 }: Approval, { here }: Ground) {
  const shown = ref(false)
  const refused = (what: string) => refusedRight(`${what}审批${kind}`)

  checkRight(shownBy, form, 'POST').then((answer) => {
    shown.value = answer === 'granted'
    if (answer !== 'granted' && answer !== 'refused' && answer !== 'odd' && here.isOpen) toast(lostAs(answer))
  })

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
