/*
 * Writes nine months of reports, one per store manager and month, starting with the current month.
 * The texts are drawn independently from small pools, so the parts of a report don't refer to each
 * other.
 */
import { records } from './business.ts'
import { dayCode, dayText, timeText } from './calendar.ts'
import { type Staff, staff } from './staff.ts'
import type { Store } from './stores.ts'

/** What the manager of a store writes about a month. */
export interface MonthlyReport {
  id: string
  by: Staff
  store: Store
  /** The day that stands on it, and when it was filled in. */
  day: string
  written: string
  keyWork: string
  work: string
  summary: string
  suggestions: string
  plan: string
  remark: string
}

const keyWork = [
  '1. 周末团购会：邀约 46 组，到店 31 组，成交 12 单。\n2. 客厅样板间换新，周三前完成。',
  '跟进旧改小区 3 个，登记意向客户 58 组。',
  '1. 双倍积分活动落地。\n2. 老客户回访 120 户，转介绍 9 组。',
  '新品沙发上样，全员完成产品考核。',
]
const work = [
  '日常接待、排班、样品清洁与价签核对。',
  '仓库盘点两次，差异 3 件已调账。',
  '整理客户资料，补录电话 27 条。',
]
const summaries = [
  '销售额完成计划的 104%，餐桌椅占比提高。',
  '客流比上月少一成，但成交率提高到 31%。',
  '完成计划的 92%，床垫缺货影响两单交付。',
]
const suggestions = ['希望增加一名周末兼职导购。', '建议补充岩板餐桌的小样。', '']
const plans = ['下月重点做设计师渠道，约见 8 位。', '下月上旬完成橱窗陈列，提前两周邀约。', '把交付及时率提到 95%。']

export const monthlyReports = records<MonthlyReport>('monthly reports', ({ all, today }, chance) => {
  // Found by the exact job title, so a store without such a person gets no reports.
  const managers = all(staff).filter(({ job }) => job === '店长')
  return Array.from({ length: 9 }, (_, months) => months).flatMap((months) =>
    managers.map((by, index) => {
      // Months below zero roll back into the year before: in January, one month back is December.
      // Managers follow each other by an hour, at 9:20, 10:20 and so on, and the date with the
      // manager's position makes the id unique.
      const written = new Date(today.getFullYear(), today.getMonth() - months, 1, 9 + index, 20)
      return {
        id: `YB${dayCode(written)}000${index + 1}`,
        by,
        store: by.store,
        day: dayText(written),
        written: timeText(written),
        keyWork: chance.oneOf(keyWork),
        work: chance.oneOf(work),
        summary: chance.oneOf(summaries),
        suggestions: chance.oneOf(suggestions),
        plan: chance.oneOf(plans),
        remark: '',
      }
    }),
  )
})
