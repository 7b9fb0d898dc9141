import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { type ReceiptForm, receiptForm, sentReceipt } from '../receipts/receipt'
import { headOf, invitations, picturesOf } from '../receipts/receiptForm'

/** An after-sales order, as far as its receipt names it. */
interface Service {
  fSSO: string
  fCstName: string | null
  fCstMobile: string | null
  fRequestDate: string | null
  fCstAddress: string | null
}

/** What a customer says of a service. Each save adds another one. */
export default documentForm<ReceiptForm, { strStkOutNo: string }, { list: Service[] | null }>({
  title: () => '售后回执单',
  load: ({ strStkOutNo: strfsso }) => ({
    path: '/SaleService/GetSaleServiceItemByfsso',
    method: 'GET',
    fields: { strfsso },
  }),
  start(_, reply) {
    const service = reply?.list?.[0]
    return (
      service &&
      receiptForm({
        stkOutNo: service.fSSO,
        custName: service.fCstName,
        CustMob: service.fCstMobile,
        CustSendAddress: service.fCstAddress ?? '',
        TSTime: service.fRequestDate,
      })
    )
  },
  facts: headOf('客户姓名', '地址', '服务单号', '服务日期'),
  rows: [
    invitations('朋友圈', '老板微信'),
    [
      { label: '客户建议', key: 'fSuggest', as: 'text', hint: '客户建议描述' },
      { label: '备注', key: 'fremark', as: 'text', hint: '备注描述' },
    ],
    'pictures',
  ],
  pictures: picturesOf('相关图片', {
    purpose: { camera: '用于拍照上传售后回执相关图片', gallery: '用于相册上传售后回执相关图片' },
  }),
  save: ({ form }) => ({
    path: '/StoOut/SQLAddReceiptStoOut',
    fields: { strStkOutNo: form.about.stkOutNo, ...asJson({ strReceiptItem: sentReceipt(form, true) }) },
  }),
  saves: '确认发起审批',
  tells: (_, opener) => opener?.call('refresh'),
})
