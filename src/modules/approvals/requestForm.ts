import { billOf } from '@/business/pendingApprovals'
import { type Extras, findWindow } from '@/host/windows'
import { documentForm } from '@/kit/form/documentForm'
import { currentUser } from '@/server/session'
import { type BillForm, billForm, billRows, emptyBill, filledFrom } from './billForm'
import { reloadDocument } from './documents'
import type { BillWithSteps } from './records'

/** Hands a document over to its superiors, or changes how that was done. */
export default documentForm<BillForm, Extras<'InitiateApproval'>, BillWithSteps>({
  ...billForm,
  adds: ({ hqj_li }) => hqj_li,
  load: ({ PType, SCBillNo }) => billOf(PType, SCBillNo),
  start({ PType, ComCode, hqj_li }, loaded) {
    const filled = loaded && filledFrom(loaded)
    const me = hqj_li && { staffName: currentUser()?.UserName ?? '', jobnum: currentUser()?.UserID ?? '' }
    return filled && { ...emptyBill, ...filled, fmodular: PType, comcode: ComCode, ...me }
  },
  rows: billRows,
  tells({ form }) {
    reloadDocument(form.fmodular)
    findWindow('InitiateApproval_details')?.close()
  },
})
