/*
 * Describes the columns of two tables, the sums of each person in a store and the receipts behind
 * them, and narrows the rows of either to a store and a person. A column pairs its head with a
 * field name, or with a function that makes a text from the row. The filter fits both tables
 * because it needs nothing but ComName and jobNum. Heads may repeat: 定制费 stands twice among the
 * receipts, for OOtherFei and for OtherFei, so a head alone doesn't identify a column.
 */
import type { Key } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import type { Column } from '@/kit/look/ReportTable.vue'
import { amountWith } from '@/kit/report/amounts'
import { textOf } from '@/kit/values'
import type { Performance, PerformanceReceipt } from './records'

/** Which day of an order counts; the words themselves are sent. */
export const dateKinds = ['审核起止日期', '财务核准日期', '开单起止日期']
/**
 * rowsFor compares this as a whole and then doesn't look at ComName, so rows without a store stay
 * in too. Other texts are looked for within the name: 福田 finds 福田门店.
 */
export const everyStore = '全部分店'
/**
 * Does the same for jobNum; both conditions have to hold for a row to stay.
 */
export const everybody = '全部员工'

/** A person with their store below: two fixed columns would leave room for two figures. */
const person = { head: '销售员\n分店', value: 'jobNum', note: 'ComName' } as const
/**
 * Names just the field, so nothing is formatted here. Key ties the name to the row's type.
 */
const asSent = <R>(head: string, value: Key<R>): Column<R> => ({ head, value })
/**
 * A function, since the text with its two decimals has to be worked out from each row.
 */
const amount = <R>(head: string, key: Key<R>): Column<R> => ({ head, value: (row) => amountWith(row[key], 2) })
const day = <R>(head: string, key: Key<R>): Column<R> => ({ head, value: (row) => dayOf(row[key]) })

/** Of each person in each store. */
export const sumColumns: Column<Performance>[] = [
  person,
  asSent('原订单金额', 'TotalAmount'),
  asSent('净订单金额', 'SetAmount'),
  asSent('定制费', 'OOtherFei'),
  asSent('税费', 'fTaxation'),
  asSent('佣金', 'fCommission'),
  asSent('运杂费', 'OYunFei'),
  asSent('折后金额', 'DisAmount'),
  asSent('销售原价', 'OrderAmount'),
  asSent('平均折扣', 'discount'),
  asSent('订单变更(本期)', 'OrderGDNowAmount'),
  asSent('其他变更(本期)', 'OrderGDOtherAmount'),
  asSent('本期变更', 'OrderGDAmount'),
  asSent('累积变更', 'TotalOrderGDAmount'),
  asSent('订单变更(后期)', 'TotalOrderFutureGDAmount'),
  asSent('退货金额', 'ReturnAmount'),
  asSent('送货金额', 'SendTotalAmount'),
  asSent('净送金额', 'SendAmount'),
  asSent('送货定制费', 'OtherFei'),
  asSent('送货货运费', 'YunFei'),
  asSent('本期收款', 'PayedAmount'),
  asSent('订单尾款', 'RestAmount'),
  asSent('送货成本', 'SendCostAmount'),
  asSent('退货成本', 'ReturnCostAmount'),
  asSent('订单成本', 'CostAmount'),
]

/** Of each order and receipt behind them. */
export const receiptColumns: Column<PerformanceReceipt>[] = [
  person,
  asSent('原分店', 'OldComName'),
  amount('变更前折扣', 'SOGDDiscount'),
  asSent('客户订单', 'SO'),
  asSent('手工号', 'SCSo'),
  asSent('客户姓名', 'CustName'),
  day('开单日期', 'CTime'),
  day('订单审核日期', 'ApproveDate'),
  amount('原订单金额', 'TotalAmount'),
  amount('销售原价', 'OrderAmount'),
  amount('净订单金额', 'SetAmount'),
  amount('折扣', 'discount'),
  amount('收款订单折扣', 'SODiscount'),
  asSent('原销售员', 'OldJobNum'),
  amount('折后金额', 'DisAmount'),
  amount('定制费', 'OOtherFei'),
  amount('运杂费', 'OYunFei'),
  amount('佣金', 'fCommission'),
  amount('税费', 'fTaxation'),
  amount('本期变更', 'OrderGDAmount'),
  amount('后期变更', 'TotalOrderGDAmount'),
  asSent('收款单号', 'BillNo'),
  day('结算日期', 'PTime'),
  amount('本期收款', 'PayedAmount'),
  amount('订单尾款', 'RestAmount'),
  amount('净送金额', 'SendAmount'),
  amount('送货金额', 'SendTotalAmount'),
  amount('定制费', 'OtherFei'),
  amount('货运费', 'YunFei'),
  asSent('品牌', 'fBrandCode'),
  amount('退货金额', 'ReturnAmount'),
  amount('送货成本', 'SendCostAmount'),
  amount('退货成本', 'ReturnCostAmount'),
  amount('订单成本', 'CostAmount'),
]

/** The rows of a store and a person, by parts of their names. */
export const rowsFor = <R extends Pick<Performance, 'ComName' | 'jobNum'>>(rows: R[], store: string, who: string) =>
  rows.filter(
    ({ ComName, jobNum }) =>
      (store === everyStore || textOf(ComName).includes(store)) && (who === everybody || textOf(jobNum).includes(who)),
  )
