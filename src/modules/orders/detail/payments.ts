import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import type { RecordLook } from '@/kit/card/looks'
import { toFiexds } from '@/kit/money'
import { isTrue } from '@/kit/values'
import type { OrderOffset, OrderReceipt } from '../records'
import type { Order } from './order'

/** A receipt with the order that it pays, and the name of its picture. */
export interface PaidReceipt extends OrderReceipt {
  order: Order
  fpic?: string
}

const editReceipt: Action<PaidReceipt> = [
  { stop: ({ order }) => isTrue(order.master.FOver) && '客户订单已经结束不能收款！！！' },
  { guard: 1000 },
  {
    edit: ({ order: _, fpic, ...productInfo }) => [
      'gathering_add',
      { productInfo, strComCode: productInfo.ComCode, hqj_fromTo: true, fpic },
    ],
  },
]

const isRefund = ({ PType }: PaidReceipt) => PType === '退款'

export const receiptLook: RecordLook<PaidReceipt> = {
  card: [
    field('', (receipt) =>
      isRefund(receipt) ? `退款 -${toFiexds(Math.abs(receipt.PayAmount), 2)}` : toFiexds(receipt.PayAmount, 2),
    ),
    field('收款单号', 'BillNo'),
    field('收款日期', 'PTime', { date: true }),
    field('类型', ({ PType, PAType }) => [PType, PAType].filter(Boolean).join(' ')),
    field('收款方式', 'PayCode'),
    field('收款人', 'StaffName'),
    field('单据号', ({ SCBillNo }) => SCBillNo || undefined),
    field('备注', 'Remark', { wide: true }),
  ],
  rowActions: [{ text: '修改', does: editReceipt }],
}

export interface PaidOffset extends OrderOffset {
  order: Order
}

const editOffset: Action<PaidOffset> = [
  { stop: ({ order }) => isTrue(order.master.FOver) && '客户订单已经结束不能预收款冲账！！！' },
  { right: 'M06I06I02', form: 'frmPaybill', refused: '没有[预收款冲账]权限,请联系管理员' },
  {
    open: ({ SO, custcode, ID }) => [
      'AdvancePayment_add',
      { orderNo: SO, CustCode: custcode, strid: ID, hqj_Info: true },
    ],
  },
]

export const offsetLook: RecordLook<PaidOffset> = {
  card: [
    field('', ({ SoAmount }) => toFiexds(SoAmount, 2)),
    field('冲账日期', 'CreateDate', { date: true }),
    field('冲账人', 'CreateUser'),
    field('备注', 'Remark', { wide: true }),
  ],
  rowActions: [{ text: '修改', does: editOffset }],
}
