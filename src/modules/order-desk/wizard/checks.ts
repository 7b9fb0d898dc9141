import type { OrderDraft } from '../records'

/** What an order can't go without, in the order in which it is asked for. */
const needed: [(form: OrderDraft) => string, string][] = [
  [({ store }) => store, '门店不能为空！！！'],
  [({ storePersion }) => storePersion, '销售员不能为空！！！'],
  [({ openDate }) => openDate, '开单日期不能为空！！！'],
  [({ Jx_fSCSoAsSO, manualNumber }) => (Jx_fSCSoAsSO ? 'SO' : manualNumber), '手工单号不能为空！！！'],
  [({ name }) => name, '客户姓名不能为空！！！'],
  [({ mobile }) => mobile, '手机号码不能为空！！！'],
  [({ address }) => address, '送货地址不能为空！！！'],
  [({ sendDate }) => sendDate, '预送日期不能为空！！！'],
]

/** What is still missing, if anything is. */
export const whatIsMissing = (form: OrderDraft) => needed.find(([value]) => !value(form).trim())?.[1]
