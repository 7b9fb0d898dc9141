import { payMethods } from '@/business/payment/methods'
import { billPictures, pictureChecks, pictureRule } from '@/business/payment/pictures'
import { savePayBill } from '@/business/payment/save'
import type { Extras } from '@/host/windows'
import { documentForm } from '@/kit/form/documentForm'
import { textOf } from '@/kit/values'
import { mayWrite } from './mayWrite'
import { follows, type OrderForm, paymentOf } from './orderPayment'
import { paymentRows } from './orderPaymentRows'
import { showPaid } from './showPaid'

const edits = ({ hqj_fromTo }: Extras<'gathering_add'>) => hqj_fromTo === true

export default documentForm<OrderForm, Extras<'gathering_add'>>({
  title: (_, form) => (form?.PType === '退款' ? '客户退款单' : '客户收款单'),
  adds: (extras) => !edits(extras),
  start(extras) {
    const { productInfo, strComCode, hqj_Info, unconfirmed } = extras
    const form = { ...paymentOf(productInfo, strComCode, edits(extras)), unconfirmed: textOf(unconfirmed) }
    return hqj_Info === false ? { ...form, PayAmount: '', PayCode: null } : form
  },
  asides: [payMethods, pictureRule],
  rows: (form) => (form.BillNo ? paymentRows(form) : [...paymentRows(form), 'pictures']),
  changed: follows,
  pictures: billPictures,
  checks: [...pictureChecks, mayWrite],
  ...savePayBill<OrderForm>({
    says: ({ form, adds }) => `${form.PType}${adds ? '操作' : '单修改'}成功！！！`,
    alerts: true,
  }),
  saves: '确定',
  tells: ({ form, adds }) => showPaid(form.SO, adds),
})
