import { payMethods } from '@/business/payment/methods'
import { savePayBill } from '@/business/payment/save'
import { bringForward, callWindow, type Extras } from '@/host/windows'
import { documentForm } from '@/kit/form/documentForm'
import { mayWrite } from './mayWrite'
import { follows, type OrderForm, paymentOf } from './orderPayment'
import { paymentRows } from './orderPaymentRows'

/** Changes a receipt or a refund, of an order or in advance. */
export default documentForm<OrderForm, Extras<'receipt_add'>>({
  title: (_, form) => (form?.PType === '退款' ? '修改客户退款单' : '修改客户收款单'),
  adds: () => false,
  start: ({ productInfo, strComCode }) => paymentOf(productInfo, strComCode, true),
  asides: [payMethods],
  rows: paymentRows,
  changed: follows,
  checks: [mayWrite],
  ...savePayBill<OrderForm>({
    says: ({ form }) => (form.SO ? `${form.PType}单修改成功！！！` : '客户预收款单修改成功！！！'),
    alerts: true,
  }),
  saves: '确定',
  tells() {
    bringForward('receipt_detail')
    callWindow('receipt_detail', 'refresh')
  },
})
