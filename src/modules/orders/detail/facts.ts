import { field, type Key } from '@/kit/card/field'
import { toFiexds } from '@/kit/money'
import type { OrderHeader } from '@/kit/order/records'
import { call } from './contact'

/** Isn't there as long as nobody has filled it in. */
const filled = (key: Key<OrderHeader>) => (order: OrderHeader) => (order[key] ? String(order[key]) : undefined)
const fee = (key: Key<OrderHeader>) => (order: OrderHeader) =>
  Number(order[key]) ? toFiexds(Number(order[key]), 2) : undefined

/** What an order says besides its sums. Whoever shows it to a customer can hide what was agreed on with others. */
export const factsOf = (hidesDiscount: boolean) => {
  const unlessHidden = (value: (order: OrderHeader) => string | undefined) => (order: OrderHeader) =>
    hidesDiscount ? undefined : value(order)
  return [
    field<OrderHeader>('地址', 'CustSendAddress', { wide: true }),
    field<OrderHeader>('预送日期', 'STime', { date: true }),
    field<OrderHeader>('送货方式', 'SendType'),
    field<OrderHeader>('手工单号', filled('SCSo')),
    field<OrderHeader>('合同号', filled('SCON')),
    field<OrderHeader>('门店', 'ComName'),
    field<OrderHeader>('导购', 'CUser'),
    field<OrderHeader>('开单日期', 'CTime', { date: true }),
    field<OrderHeader>('设计师', unlessHidden(filled('SJSName'))),
    field<OrderHeader>(
      '折扣',
      unlessHidden(({ Discount }) => `${toFiexds(Discount, 2)}%`),
    ),
    field<OrderHeader>(
      '折后金额',
      unlessHidden(({ DisAmount }) => toFiexds(DisAmount, 2)),
    ),
    field<OrderHeader>('备注', 'Remark', { wide: true }),
    field<OrderHeader>('客户电话', filled('CustMob'), { does: call }),
    field<OrderHeader>('其他电话', filled('CustTel')),
    field<OrderHeader>('订单来源', filled('fOrderType')),
    field<OrderHeader>('介绍人', filled('CustLinkName')),
    field<OrderHeader>('配置', filled('fLevel')),
    field<OrderHeader>('时间要求', filled('SendRequest')),
    field<OrderHeader>('货运费', fee('YunFei')),
    field<OrderHeader>('定制费', fee('OtherFei')),
    field<OrderHeader>('佣金', fee('fCommission')),
    field<OrderHeader>('设计师费', fee('SJSfee')),
    field<OrderHeader>('税费', fee('fTaxation')),
    field<OrderHeader>('结算费', fee('SettleFee')),
    field<OrderHeader>('采购状态', filled('fPchStatus')),
    field<OrderHeader>('采购备注', 'fPchStatusRemark', { wide: true }),
    field<OrderHeader>('送货说明', 'sendStatus', { wide: true }),
  ]
}
