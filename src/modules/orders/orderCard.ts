import type { CustomerCallee } from '@/business/contact'
import { type Field, field } from '@/kit/card/field'
import { approved, finished, locked, paid, submitted } from '@/kit/card/marks'
import { subtract, toFiexds } from '@/kit/money'
import { isOff } from '@/kit/values'
import type { OrderRow } from './records'

const yuan = (amount: number | string) => `¥${toFiexds(amount, 2)}`

export const calleeOf = ({ CustName, CustMob, fPreCode, CustCode }: OrderRow): CustomerCallee => ({
  name: CustName,
  mobile: CustMob,
  FPreCode: fPreCode,
  CustCode,
})

/** What lists tell of an order: whose it is first, and what a tap on their number does. */
export const orderCard: Field<OrderRow>[] = [
  field('', 'CustName'),
  field('流水单', 'SO'),
  field('分　店', 'ComName'),
  field('手工单', 'SCSo'),
  field('导　购', 'StaffName'),
  field('预送日', 'Stime', { date: true }),
  field('开单日', 'CTime', { date: true }),
  field('国补未核', 'GovPayAmount', { when: ({ GovPayAmount }) => GovPayAmount > 0 }),
  field('地　址', 'CustSendAddress', { empty: '(无)', wide: true }),
  field('备　注', 'Remark', { empty: '(无)', wide: true }),
]

const due = ({ TotalAmount, PayedAmount }: OrderRow) => subtract(TotalAmount, PayedAmount)
/** What it costs, what has come in, and what is still to come. */
export const orderSums: Field<OrderRow>[] = [
  field('总金额', ({ TotalAmount }) => toFiexds(TotalAmount, 2)),
  field('收款', ({ PayedAmount }) => yuan(PayedAmount)),
  field('未确认', ({ PayAmount }) => yuan(PayAmount), {
    when: ({ sysPayBillNeedLock }) => !isOff(sysPayBillNeedLock),
  }),
  field('尾款', (order) => yuan(due(order)), { look: 'red', when: (order) => Number(due(order)) > 0 }),
  field('尾款', (order) => yuan(due(order)), { when: (order) => Number(due(order)) <= 0 }),
]

export const orderMarks = [
  locked('IfApprove', '锁定', '锁定'),
  approved('FAcc', '财务', '财务'),
  paid('FAllPayed'),
  finished('FOver', '结束', '结束'),
  submitted('ifReApprove'),
]
