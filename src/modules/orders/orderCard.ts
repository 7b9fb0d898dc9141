import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, finished, locked, paid, submitted } from '@/kit/card/marks'
import type { CustomerCallee } from '@/kit/contact'
import { toFiexds } from '@/kit/money'
import type { OrderRow } from './records'

const yuan = (amount: number) => `¥${toFiexds(amount, 2)}`

export const calleeOf = ({ CustName, CustMob, fPreCode, CustCode }: OrderRow): CustomerCallee => ({
  name: CustName,
  mobile: CustMob,
  FPreCode: fPreCode,
  CustCode,
})

/** What lists tell of an order: whose it is first, and what a tap on their number does. */
export const orderCard = (rings: Action<OrderRow>) => [
  field<OrderRow>('', 'CustName'),
  field<OrderRow>('电　话', 'CustMob', { does: rings }),
  field<OrderRow>('流水单：', 'SO'),
  field<OrderRow>('分　店：', 'ComName'),
  field<OrderRow>('手工单：', 'SCSo'),
  field<OrderRow>('导　购：', 'StaffName'),
  field<OrderRow>('预送日：', 'Stime', { date: true }),
  field<OrderRow>('开单日：', 'CTime', { date: true }),
  field<OrderRow>('总金额：', ({ TotalAmount }) => toFiexds(TotalAmount, 2), { look: 'red' }),
  field<OrderRow>('收款:', ({ PayedAmount }) => yuan(PayedAmount), { look: 'red' }),
  field<OrderRow>('未确认:', ({ sysPayBillNeedLock, PayAmount }) => (sysPayBillNeedLock ? yuan(PayAmount) : undefined)),
  field<OrderRow>('尾款:', ({ TotalAmount, PayedAmount }) => yuan(TotalAmount - PayedAmount), { look: 'red' }),
  field<OrderRow>('国补未核：', ({ GovPayAmount }) => (GovPayAmount > 0 ? GovPayAmount : undefined)),
  field<OrderRow>('地　址：', 'CustSendAddress', { empty: '(无)', wide: true }),
  field<OrderRow>('备　注：', 'Remark', { empty: '(无)', wide: true }),
]

export const orderMarks = [
  locked('IfApprove', '锁定', '锁定'),
  approved('FAcc', '财务', '财务'),
  paid('FAllPayed'),
  finished('FOver', '结束', '结束'),
  submitted('ifReApprove'),
]
