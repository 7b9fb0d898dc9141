import type { Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { textOf } from '@/kit/values'
import { sayWhy, tenant } from '@/server/request'
import AdvanceHead from './AdvanceHead.vue'
import type { ListedAdvance, OpenAdvance } from './records'
import { showPaid } from './showPaid'

type Reply = { list: OpenAdvance[] | null }

export interface OffsetForm {
  orderNo: string
  CustCode: string
  /** The offset that is changed. */
  strid?: string
  /** Empty as long as none is chosen. */
  BillNo: string
  SOAmount: string
  advance?: OpenAdvance
}

const taken = ({ list }: Reply): Partial<OffsetForm> => {
  const [advance] = list ?? []
  return advance ? { advance, BillNo: advance.BillNo, SOAmount: textOf(advance.SoAmount) } : {}
}

const noneChosen = '没有选中预收款冲账单号'
const otherAdvance: FieldChooser<ListedAdvance, OffsetForm> = {
  title: '匹配',
  request: ({ CustCode, orderNo }) => ({
    path: '/Paybill/GetPrePaybillListBystrCustcode',
    fields: { strcustcode: CustCode, strSO: orderNo },
  }),
  card: [
    field('收款单号', 'BillNo'),
    field('收款金额', 'PrePayAmount'),
    field('已冲账金额', 'SOAmounted'),
    field('分店', 'comname'),
    field('收款人', 'payStaffname'),
  ],
  marked: ({ BillNo }, form) => BillNo === form.BillNo,
  noneSays: noneChosen,
  async fills({ BillNo }, { orderNo }) {
    const reply = await tenant.post<Reply>('/paybill/GetPrePaybillItemBybillnoSO', {
      strbillno: BillNo,
      strSo: orderNo,
    })
    if (reply.ok) return taken(reply.data)
    sayWhy(reply)
  },
}

/** A part of what a customer has paid in advance goes to one of their orders, or another part than before. */
export default documentForm<OffsetForm, Extras<'AdvancePayment_add'>, Reply>({
  title: () => '预收款冲账',
  adds: ({ hqj_Info }) => !hqj_Info,
  load: ({ hqj_Info, orderNo, strid }) =>
    hqj_Info ? { path: '/paybill/GetPrePaybillOffsetItemBySO', fields: { strso: orderNo, strid } } : undefined,
  start({ orderNo, CustCode, strid }, loaded) {
    const form = { orderNo, CustCode, strid, BillNo: '', SOAmount: '' }
    if (!loaded) return form
    return loaded.list?.length ? { ...form, ...taken(loaded) } : undefined
  },
  asides: [
    {
      request: ({ hqj_Info, orderNo }) =>
        hqj_Info ? undefined : { path: '/paybill/GetPrePaybillByCustcode', fields: { strso: orderNo } },
      // Somebody can have chosen another one by then.
      fills: (reply: Reply, { advance }) => (advance ? {} : taken(reply)),
    },
  ],
  rows: [
    [
      {
        label: '收款单号',
        key: 'BillNo',
        as: 'sheet',
        from: otherAdvance,
        hint: '选择收款单号',
        fixed: ({ strid }) => !!strid,
      },
    ],
    { component: AdvanceHead },
    [
      {
        label: '本次冲账',
        key: 'SOAmount',
        as: 'money',
        leads: true,
        unit: '元',
        hint: '本次冲账金额',
        when: ({ advance }) => !!advance,
      },
    ],
  ],
  checks: [{ stop: ({ form }) => !form.advance && noneChosen, frees: true }],
  save: ({ form: { advance, SOAmount, strid }, adds }) => ({
    path: adds ? '/paybill/SQLAddPrePaybillOffset' : '/paybill/SQLEditPrePaybillOffset',
    fields: asJson({
      strPrePaybillOffset: {
        BillNo: advance?.BillNo,
        so: advance?.SO,
        SOAMount: SOAmount,
        ComCode: advance?.comCode,
        ComName: advance?.comName,
        ID: strid,
      },
    }),
  }),
  saves: '确定',
  says: '',
  tells: ({ form, adds }) => showPaid(form.orderNo, adds),
})
