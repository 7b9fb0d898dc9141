import { useAnswer } from '@/kit/answer'
import type { Figure } from '@/kit/look/Figures.vue'
import type { PeriodSelector } from '@/kit/period/period'
import { tenant } from '@/server/request'
import type { FollowChannelCounts, GradeCounts, ReceptionTimeCounts } from './records'

/** What the whole business comes to in a period. */
export const useSummary = <T>(path: string, period: () => PeriodSelector) =>
  useAnswer((unwanted) => {
    const { iTabNavDataID: DtdType, ipageIndex: pageIndex } = period()
    return tenant.get<T[] | null>(path, { DtdType, pageIndex }, { unwanted })
  })

type Column<T> = [label: string, key: keyof T]
export const grades: Column<GradeCounts>[] = [
  ['重要', 'CustGradeACount'],
  ['意向', 'CustGradeBCount'],
  ['潜在', 'CustGradeCCount'],
]
export const receptionTimes: Column<ReceptionTimeCounts>[] = [
  ['30分钟以上', 'CstfJDThirtyUp'],
  ['10-30分钟', 'CstfJDTenAlsoThirty'],
  ['10分钟以下', 'CstfJDTenDown'],
]
export const channels: Column<FollowChannelCounts>[] = [
  ['电话', 'DHFollowCount'],
  ['短信', 'DXFollowCount'],
  ['微信', 'WXFollowCount'],
  ['其它', 'QTFollowCount'],
]

/** Counts of the first row; none are there before it came. */
export const figuresOf = <T>(columns: Column<T>[], rows: T[] | null | undefined): Figure[] =>
  columns.map(([label, key]) => ({ label, value: rows === undefined ? undefined : Number(rows?.[0]?.[key] ?? 0) }))
