import type { Column } from '@/kit/look/ReportTable.vue'

/** How many people came to a store, and how many left a phone number. */
export interface StoreVisitors {
  ComCode: string | null
  ComName: string | null
  FIncst: number | null
  FOldCst: number | null
  FPreCst: number | null
  FNewCst: number | null
  FTelCst: number | null
  LiuDianRate: number | string | null
}

export const visitorColumns: Column<StoreVisitors>[] = [
  { head: '门店', value: 'ComName' },
  { head: '总数', value: ({ FIncst }) => FIncst ?? 0 },
  { head: '老客', value: ({ FOldCst }) => FOldCst ?? 0 },
  { head: '意向', value: ({ FPreCst }) => FPreCst ?? 0 },
  { head: '新客', value: ({ FNewCst }) => FNewCst ?? 0 },
  { head: '留电', value: ({ FTelCst }) => FTelCst ?? 0 },
  { head: '留电率', value: ({ LiuDianRate }) => `${LiuDianRate ?? 0}%` },
]
