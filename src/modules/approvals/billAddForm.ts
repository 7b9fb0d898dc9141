import { billOf } from '@/business/pendingApprovals'
import { withoutTaps } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type AppWindow, callWindow, type Extras } from '@/host/windows'
import type { Row } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { pickInto } from '@/kit/form/pickInto'
import type { Lookup } from '@/kit/lookup/lookup'
import { sayWhy, send } from '@/server/request'
import { currentUser } from '@/server/session'
import { type BillForm, billForm, billRows, emptyBill, filledFrom } from './billForm'
import type { BillWithSteps } from './records'

const kinds: Lookup<{ fmodular: string }> = {
  request: { path: '/superior/GetfmodularForSuperior' },
  value: 'fmodular',
  text: 'fmodular',
}

interface Candidate {
  CustName: string | null
  relationNo: string
  ComCode: string
}
const documentsLike = ({ fmodular, search }: BillForm): Lookup<Candidate> => ({
  request: {
    path: '/superior/GetRelationNoForSuperior',
    fields: { strfmodular: fmodular, strRelationBillinfo: search },
  },
  value: 'relationNo',
  text: ({ CustName, relationNo }) => `${CustName ?? ''}-${relationNo}`,
})

const me = () => ({ staffName: currentUser()?.UserName ?? '', jobnum: currentUser()?.UserID ?? '' })

/** Another document has another bill: nothing of the former one stays. */
async function chooseDocument(form: BillForm, here: AppWindow): Promise<Partial<BillForm> | undefined> {
  const { fmodular, relationNo: former } = form
  if (!fmodular) {
    toast('审批类型不能为空！！！')
    return
  }
  const chosen = await pickInto(here, documentsLike(form), ({ relationNo, ComCode }) => ({
    relationNo,
    comcode: ComCode,
    search: relationNo,
  }))
  if (!chosen || chosen.relationNo === former) return chosen
  const reply = await withoutTaps(here, send<BillWithSteps>(billOf(fmodular, chosen.relationNo)))
  if (!reply.ok) return void sayWhy(reply)
  const filled = filledFrom(reply.data)
  if (!filled) toast(billForm.missing)
  return filled && { ...filled, ...chosen, fmodular, ...me() }
}

const documentRows: Row<BillForm>[] = [
  {
    label: '审批类型',
    key: 'fmodular',
    as: 'option',
    from: kinds,
    required: true,
    fills: ({ fmodular }: { fmodular: string }) => ({ ...emptyBill, isNew: true, fmodular, ...me() }),
  },
  {
    label: '关联单据',
    key: 'search',
    as: 'text',
    hint: '单号或客户姓名',
    required: true,
    button: { text: '搜索', does: chooseDocument },
  },
]

/** An approval bill for a document that is chosen here, or the change of a stored one. */
export default documentForm<BillForm, Extras<'superiorbill_add'>, BillWithSteps>({
  ...billForm,
  adds: ({ hqj_li }) => hqj_li,
  load: ({ hqj_li, PType = '', SCBillNo = '' }) => (hqj_li ? undefined : billOf(PType, SCBillNo)),
  start({ hqj_li, billno }, loaded) {
    if (hqj_li) return { ...emptyBill, isNew: true, ...me() }
    // A document that was handed in twice has several.
    const list = (loaded?.list ?? []).filter((one) => !billno || one.billno === billno)
    const filled = loaded && filledFrom({ ...loaded, list })
    return filled && { ...emptyBill, ...filled, comcode: filled.stored?.comcode ?? '' }
  },
  rows: (form) => [...(form.isNew ? [documentRows] : []), ...(form.billno ? billRows(form) : [])],
  checks: [{ stop: ({ form }) => !form.relationNo && '请先选择关联单据！' }],
  tells() {
    callWindow('superiorbill_details', 'refresh')
    callWindow('superiorbill', 'loadtotaltotalorderlist')
  },
})
