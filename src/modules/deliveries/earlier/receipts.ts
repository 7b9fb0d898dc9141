import { field } from '@/kit/card/field'
import { isOff } from '@/kit/values'
import { approval, words, written } from '../receipts/receiptApproval'
import { invitations, office, picturesOf, receiptOf, words as said } from '../receipts/receiptForm'
import { receipts, states, toApproval } from '../receipts/receiptList'
import { invited } from '../receipts/receiptView'
import type { ReceiptRecord } from '../records'

/** A list with a tab for one's own, which could still be changed there. */
export const earlierReceipts = receipts([...states, { label: '我的', value: 'all' }], (row, at) =>
  at.filters.strtype === 'all' && isOff(row.ifApproveRe)
    ? ['Delivery_details', { strStkOutNo: row.stkOutNo, hqj_li: 1 }]
    : (toApproval?.(row, at) ?? ['DeliveryReceipt']),
)

/** What a customer said of a service, to be approved. */
export const serviceApproval = approval({
  title: '售后单回执审批详情',
  approves: '同意',
  always: true,
  facts: [
    ...written,
    field('售后单号', 'stkOutNo'),
    field('售后日期', 'TSTime', { date: true }),
    field('地址', 'CustSendAddress', { wide: true }),
    ...invited<ReceiptRecord>('是否发朋友圈', '是否添加客户微信'),
    ...words,
  ],
})

/** The forms of the office asked for less. */
const receipt = (contact: string) =>
  receiptOf({
    ...office,
    title: (adds) => (adds ? '送货回执单' : '修改送货回执单'),
    rows: [invitations('朋友圈', contact), said, 'pictures'],
    pictures: picturesOf('相关图片', {
      purpose: { camera: '用于拍照上传送货回执相关图片', gallery: '用于相册上传送货回执相关图片' },
    }),
    saves: '确认发起审批',
  })
export const earlierReceipt = receipt('客服微信')
export const earliestReceipt = receipt('老板微信')
