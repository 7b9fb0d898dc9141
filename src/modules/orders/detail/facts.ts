import type { OrderHeader } from '@/business/order/records'
import { type Field, field, type Key } from '@/kit/card/field'
import { toFiexds } from '@/kit/money'
import { call } from './contact'

const fee = (label: string, key: Key<OrderHeader>, isShown = true) =>
  field<OrderHeader>(label, (order) => toFiexds(Number(order[key]), 2), {
    when: (order) => isShown && Number(order[key]) !== 0,
  })

/** What an order says besides its sums. Whoever shows it to a customer can hide the discount, and who is paid for it. */
export function factsOf(hidesDiscount: boolean): Field<OrderHeader>[] {
  const when = () => !hidesDiscount
  return [
    field('地址', 'CustSendAddress', { wide: true }),
    field('预送日期', 'STime', { date: true }),
    field('送货方式', 'SendType'),
    field('手工单号', 'SCSo', { filled: true }),
    field('合同号', 'SCON', { filled: true }),
    field('门店', 'ComName'),
    field('导购', 'CUser'),
    field('开单日期', 'CTime', { date: true }),
    field('设计师', 'SJSName', { filled: true, when }),
    field('折扣', ({ Discount }) => `${toFiexds(Discount, 2)}%`, { when }),
    field('折后金额', ({ DisAmount }) => toFiexds(DisAmount, 2), { when }),
    field('备注', 'Remark', { wide: true }),
    field('手机号', 'CustMob', { filled: true, does: call }),
    field('微信/电话', 'CustTel', { filled: true }),
    field('订单来源', 'fOrderType', { filled: true }),
    field('介绍人', 'CustLinkName', { filled: true }),
    field('配置', 'fLevel', { filled: true }),
    field('时间要求', 'SendRequest', { filled: true }),
    fee('货运费', 'YunFei'),
    fee('定制费', 'OtherFei'),
    fee('佣金', 'fCommission', !hidesDiscount),
    fee('设计师费', 'SJSfee', !hidesDiscount),
    fee('税费', 'fTaxation'),
    fee('结算费', 'SettleFee'),
    field('采购状态', 'fPchStatus', { filled: true }),
    field('采购备注', 'fPchStatusRemark', { wide: true }),
    field('送货说明', 'sendStatus', { wide: true }),
  ]
}
