import { staffOf } from '@/business/lookup/organisation'
import { amountRow } from '@/business/payment/amountRow'
import { payMethodRow } from '@/business/payment/methods'
import type { Group } from '@/kit/form/definition'
import OrderHead from './OrderHead.vue'
import type { OrderForm } from './orderPayment'

/** What is filled in of a payment for an order, whether it's a new one or not. */
export const paymentRows = ({ PType }: OrderForm): Group<OrderForm>[] => [
  { component: OrderHead },
  [
    { ...amountRow(PType === '退款' ? '本次退款' : '本次收款'), required: true },
    { label: '(含)商场返现', key: 'ReplyAmount', as: 'money', narrow: true, signed: true, hint: '0' },
    { label: '(含)其它费用', key: 'CommissionFee', as: 'money', narrow: true, signed: true, hint: '0' },
    { label: '手续费', key: 'fee', as: 'money', narrow: true, unit: '元', hint: '0' },
  ],
  [
    {
      label: '经手人',
      key: 'StaffName',
      code: 'JobNum',
      as: 'option',
      from: staffOf('all', 'GET'),
      guard: 1000,
      hint: '选择经手人',
    },
    {
      label: '款项类别',
      key: 'PAType',
      as: 'option',
      from: ['首款', '尾款', '中期款', '全款', '国补'],
      when: ({ SO }) => !!SO,
    },
    { label: '手工收款单', key: 'SCBillNo', as: 'text' },
    { label: '收款日期', key: 'PTime', as: 'date' },
    payMethodRow('结算方式'),
    { label: '备注内容', key: 'Remark', as: 'area' },
  ],
]
