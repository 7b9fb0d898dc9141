import type { Key } from '@/kit/card/field'
import type { Column } from '@/kit/look/ReportTable.vue'
import { rowsIn, textOf } from '@/kit/values'
import type {
  Amount,
  BrandInStore,
  BrandOfPerson,
  BrandSales,
  PersonalSales,
  PersonInBrand,
  PersonInStore,
  StoreInBrand,
  StoreOfPerson,
  StoreSales,
} from './records'

/** What sales are summed by, as the server calls it. */
export type Grouping = 'fbranch' | 'Company' | 'staffdata'
export const groupings = [
  { text: '分店', value: 'fbranch' },
  { text: '品牌', value: 'Company' },
  { text: '员工', value: 'staffdata' },
] as const
export const groupingName = (grouping: Grouping) => groupings.find(({ value }) => value === grouping)?.text

/** Which day of an order counts. */
export const dateKinds = [
  { text: '开单日期', value: 'Ctime' },
  { text: '审核日期', value: 'ApproveDate' },
  { text: '核准日期', value: 'faccDate' },
] as const

/** What sums are asked for with; the store is a code, or "all". */
export type SalesQuestion = Record<'dateType' | 'DTStart' | 'DTEnd' | 'strComCode', string> & {
  masterType: Grouping
  /** The name of the only store that counts. */
  store?: string
}

/** A row of any of the tables. */
export type Row = Record<string, Amount>
/** What something costs, and what is earned by it, isn't for everybody. */
type Figure<Field = string> = [head: string, field: Field, cost?: 'cost']

/** A table: its first column names the rows, the others are amounts as the server sends them. */
export interface SalesTable {
  name: [head: string, field: string]
  figures: Figure[]
  /** What a chart shows of it. */
  bars: string[]
}

export const table = <R>(
  name: [head: string, field: Key<R>],
  figures: Figure<Key<R>>[],
  bars: [Key<R>, Key<R>] | [] = [],
): SalesTable => ({ name, figures, bars })

const brandFigures: Figure<Key<Omit<BrandSales, 'comname'>>>[] = [
  ['原价金额', 'fstdamount'],
  ['折后金额', 'fdisAmount'],
  ['平均折扣', 'fgdiscount'],
  ['成本金额', 'fcostAmount', 'cost'],
  ['毛利润', 'fmaolirun', 'cost'],
  ['毛利率', 'fmaolilv', 'cost'],
]

/** The sums by one grouping: where they lie in the reply, and what their details are asked for with. */
export const sums: Record<Grouping, { list: string; key: string; table: SalesTable }> = {
  fbranch: {
    list: 'list1',
    key: 'branchcode',
    table: table<StoreSales>(
      ['分店', 'branchname'],
      [
        ['折后实收', 'realamount'],
        ['订单未锁', 'disAmountUnLock'],
        ['订单已锁', 'disAmountLock'],
        ['总收款', 'payedamount'],
        ['成本金额', 'fOrdercostamount', 'cost'],
        ['毛利润', 'fMaoliRun', 'cost'],
        ['毛利率', 'fMaolilv', 'cost'],
        ['订单尾款', 'balance'],
        ['送货金额', 'sendamount'],
        ['退货金额', 'freturnamount'],
        ['订单总金额', 'totalAmount'],
        ['折后分单', 'disAmountfd'],
        ['折后金额', 'disAmount'],
        ['分单送货', 'sendamountfd'],
        ['分单送货成本', 'fsendCostAmountfd', 'cost'],
        ['分单退货金额', 'freturnamountfd'],
        ['分单退货成本', 'freturnCostAmountfd', 'cost'],
        ['分店订单成本', 'fOrderCostAmountfd', 'cost'],
      ],
    ),
  },
  Company: { list: 'list2', key: 'comname', table: table<BrandSales>(['品牌', 'comname'], brandFigures) },
  staffdata: {
    list: 'list3',
    key: 'jobnum',
    table: table<PersonalSales>(['姓名', 'staffname'], [...brandFigures, ['折后实收', 'frealamount']]),
  },
}

/** A row of one grouping, summed by another. */
export const details: Record<Grouping, Partial<Record<Grouping, SalesTable>>> = {
  fbranch: {
    Company: table<BrandInStore>(
      ['品牌', 'comName'],
      [
        ['原金额', 'fStdAmount'],
        ['订单金额', 'fOrderAmount'],
        ['平均折扣', 'fgDiscount'],
        ['成本金额', 'fPchsAmount', 'cost'],
        ['毛利润', 'fMaoliRun', 'cost'],
        ['毛利率', 'fMaolilv', 'cost'],
      ],
      ['fStdAmount', 'fOrderAmount'],
    ),
    staffdata: table<PersonInStore>(
      ['员工', 'staffname'],
      [
        ['原金额', 'fStdAmount'],
        ['订单金额', 'realamount'],
        ['平均折扣', 'fgDiscount'],
        ['成本金额', 'fPchsAmount', 'cost'],
        ['毛利润', 'fMaoliRun', 'cost'],
        ['毛利率', 'fMaolilv', 'cost'],
        ['已收款', 'fPayedAmount'],
      ],
      ['realamount', 'fPayedAmount'],
    ),
  },
  Company: {
    fbranch: table<StoreInBrand>(
      ['分店', 'branchname'],
      [
        ['原金额', 'fstdamount'],
        ['平均折扣', 'fgDiscount'],
        ['折后金额', 'forderamount'],
        ['订单金额', 'realamount'],
        ['已收款', 'fPayedAmount'],
        ['成本金额', 'fPchsAmount', 'cost'],
        ['毛利润', 'fMaoliRun', 'cost'],
        ['毛利率', 'fMaolilv', 'cost'],
      ],
      ['realamount', 'fPayedAmount'],
    ),
    staffdata: table<PersonInBrand>(
      ['员工', 'staffname'],
      [
        ['原金额', 'fstdamount'],
        ['平均折扣', 'fgDiscount'],
        ['折后金额', 'fdisAmount'],
        ['订单金额', 'realamount'],
        ['成本金额', 'fPchsAmount', 'cost'],
        ['毛利润', 'fMaoliRun', 'cost'],
        ['毛利率', 'fMaolilv', 'cost'],
      ],
      ['fstdamount', 'realamount'],
    ),
  },
  staffdata: {
    fbranch: table<StoreOfPerson>(
      ['分店', 'comname'],
      [
        ['原金额', 'fstdamount'],
        ['平均折扣', 'fgDiscount'],
        ['订单金额', 'realamount'],
        ['已收款', 'fpayedamount'],
        ['成本金额', 'fPchsAmount', 'cost'],
        ['毛利润', 'fMaoliRun', 'cost'],
        ['毛利率', 'fMaolilv', 'cost'],
      ],
      ['realamount', 'fpayedamount'],
    ),
    Company: table<BrandOfPerson>(
      ['品牌名称', 'comname'],
      [
        ['品牌区域', 'comcode'],
        ['原金额', 'fstdamount'],
        ['平均折扣', 'fgDiscount'],
        ['订单金额', 'forderamount'],
        ['成本金额', 'fPchsAmount', 'cost'],
        ['毛利润', 'fMaoliRun', 'cost'],
        ['毛利率', 'fMaolilv', 'cost'],
      ],
      ['fstdamount', 'forderamount'],
    ),
  },
}

/** The other groupings, by which a row can be summed; the first one is shown unless somebody chooses. */
export const detailsOf = (grouping: Grouping) => groupings.filter(({ value }) => details[grouping][value])

/** The columns of a table, for somebody who may see costs or not. */
export const columnsOf = ({ name: [head, field], figures }: SalesTable, seesCosts: boolean): Column<Row>[] => [
  { head, value: field },
  ...figures
    .filter(([, , cost]) => !cost || seesCosts)
    .map(([title, figure], at) => ({
      head: title,
      value: figure,
      ...(at ? {} : { look: () => 'strong' as const }),
    })),
]

/** What a chart shows of a table: the names, and two amounts for each. */
export function barsOf({ name: [, field], figures, bars }: SalesTable, rows: Row[]) {
  const values = (key: string) => rows.map((row) => row[key])
  return {
    names: values(field).map(textOf),
    series: bars.map((key) => ({ name: figures.find(([, figure]) => figure === key)?.[0] ?? '', values: values(key) })),
  }
}

export const rowsOf = (data: unknown, grouping: Grouping) => rowsIn<Row>(data, sums[grouping].list)
