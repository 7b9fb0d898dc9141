import type { Column } from '@/kit/look/ReportTable.vue'
import { shareOf } from '@/kit/money'
import type { PeriodKind } from '@/kit/period/period'
import { numberIn, textOf } from '@/kit/values'
import type { ClassedVisitors, VisitorCount } from './records'

/** The stores whose visitors are counted: as they are asked for, and by their names. */
export interface ChosenStores {
  comCode: string
  names: string
}
/** The stores that figures are asked for: their codes in one pair of quotes, or all. */
export const storeSelection = (ticked: string[], all: boolean) => (all ? 'all' : `"${ticked.join(',')}"`)

/** A fraction as a whole percentage; a small fall is still one. */
export function changeText(fraction: VisitorCount['CountHB']) {
  const change = numberIn(fraction) ?? 0
  const percent = shareOf(Math.abs(change), 100, 1, 0)
  return change < 0 ? `↓ -${percent}%` : `↑ ${percent}%`
}

const periods: Record<PeriodKind, [current: string, before: string]> = {
  1: ['今日', '昨日'],
  2: ['本周', '上周'],
  3: ['本月', '上月'],
  4: ['今年', '去年'],
}
/** How a period stands against the one before. The heads go by its kind alone. */
export const indicatorColumns = (kind: PeriodKind): Column<VisitorCount>[] => [
  { head: '指标', value: 'RowName' },
  { head: periods[kind][0], value: 'CountQty', look: () => 'strong' },
  { head: periods[kind][1], value: 'PreCountQty' },
  {
    head: '同期对比',
    value: ({ CountHB }) => changeText(CountHB),
    look: ({ CountHB }) => ((numberIn(CountHB) ?? 0) < 0 ? 'green' : 'red'),
  },
]

/** Visitors of each class, and how many of them bought or were lost. */
export const classColumns: Column<VisitorCount>[] = [
  { head: '客户类别', value: 'RowName' },
  { head: '进店量', value: 'CountQty', look: () => 'strong' },
  { head: '成交量', value: 'PreCountQty' },
  { head: '流失量', value: 'CountHB' },
]
export const classes = [
  'A类客户：留电话或微信，且为重要客户',
  'B类客户：留电话或微信，且为意向客户',
  'C类客户：留电话或微信，且为潜在客户',
  'D类客户：只打标，没有留电话或微信',
  '未打标：客户进店，没有打标',
]

const counts = ['AQty', 'BQty', 'CQty', 'DQty', 'EQty', 'ALLQty'] as const
const heads = ['A类', 'B类', 'C类', 'D类', '未打标', '总进店']
const isEmpty = (row: ClassedVisitors) => counts.every((count) => !numberIn(row[count]))
/** Where nobody came nothing stands. */
export const storeColumns: Column<ClassedVisitors>[] = [
  { head: '分店', value: 'StrComName' },
  ...counts.map(
    (count, at): Column<ClassedVisitors> => ({
      head: heads[at] ?? '',
      value: (row) => (isEmpty(row) ? '' : textOf(row[count])),
    }),
  ),
]
/** What several stores come to; one needs no sum. */
export function visitorTotal(rows: ClassedVisitors[]): ClassedVisitors | undefined {
  if (rows.length < 2) return
  const sum = (count: (typeof counts)[number]) => rows.reduce((all, row) => all + (numberIn(row[count]) ?? 0), 0)
  return {
    StrComName: '总计',
    ...(Object.fromEntries(counts.map((count) => [count, sum(count)])) as Omit<ClassedVisitors, 'StrComName'>),
  }
}
