import type { Column } from '@/kit/look/ReportTable.vue'
import { isOff } from '@/kit/values'
import type { EarlierStoreSales } from '../records'
import { type Row, type SalesTable, table } from '../salesSummary'

/** An earlier page shows the stores in another order. Whoever may not see what a row costs finds those cells empty. */
export const storeTable = table<EarlierStoreSales>(
  ['分店', 'branchname'],
  [
    ['订单未锁', 'disAmountUnLock'],
    ['订单已锁', 'disAmountLock'],
    ['总收款', 'payedamount'],
    ['成本金额', 'fOrdercostamount', 'cost'],
    ['分店订单成本', 'fOrderCostAmountfd', 'cost'],
    ['毛利润', 'fMaoliRun', 'cost'],
    ['毛利率', 'fMaolilv', 'cost'],
    ['订单尾款', 'balance'],
    ['送货金额', 'sendamount'],
    ['分单送货', 'sendamountfd'],
    ['分单送货成本', 'fsendCostAmountfd', 'cost'],
    ['退货金额', 'freturnamount'],
    ['分单退货金额', 'freturnamountfd'],
    ['分单退货成本', 'freturCostAmountfd', 'cost'],
    ['订单总金额', 'totalAmount'],
    ['折后分单', 'disAmountfd'],
  ],
)
export const costOf = (row: Row, field: string) => (isOff(row.bfPchsUP) ? '' : row[field])
export const columnsOf = ({ name: [head, field], figures }: SalesTable): Column<Row>[] => [
  { head, value: field },
  ...figures.map(
    ([title, figure, cost]): Column<Row> => ({
      head: title,
      value: cost ? (row) => costOf(row, figure) : figure,
    }),
  ),
]
