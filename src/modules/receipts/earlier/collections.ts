import type { CodeName } from '@/business/lookup/organisation'
import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import type { Column } from '@/kit/look/ReportTable.vue'
import { shortAmount } from '@/kit/report/amounts'

/** What a store has sold and received, in ten thousand. */
export interface StoreSales {
  StrComName: string | null
  BillCount: number | string | null
  FDisAmount: number | string | null
  FPayedAmount: number | string | null
}
/** Who came to a store. */
export interface StoreVisitors {
  ComName: string | null
  FIncst: number | null
  FOldCst: number | null
  FPreCst: number | null
}

export const salesColumns: Column<StoreSales>[] = [
  { head: '门店', value: 'StrComName' },
  { head: '单量', value: ({ BillCount }) => BillCount || 0 },
  { head: '销售(万)', value: ({ FDisAmount }) => shortAmount(FDisAmount) },
  { head: '已收(万)', value: ({ FPayedAmount }) => shortAmount(FPayedAmount) },
]

export const visitorColumns: Column<StoreVisitors>[] = [
  { head: '门店', value: 'ComName' },
  { head: '进店', value: 'FIncst' },
  { head: '老客', value: 'FOldCst' },
  { head: '意向', value: 'FPreCst' },
]

/** The figures are always those of all stores: a choice is only looked at. */
export const storeChoice: FieldChooser<CodeName, object> = {
  title: '请选择分店：',
  request: () => ({ path: '/query/GetBranchList', method: 'GET' }),
  rows: (stores: CodeName[] | null) => stores,
  card: [field('分店名称', 'ComName'), field('分店代号', 'ComCode')],
  refused: '获取分店数据失败，请稍后再试。',
  fillsAll: () => ({}),
}
