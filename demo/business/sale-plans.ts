import { type Business, records } from './business.ts'
import { staff } from './staff.ts'

/** What somebody is to sell, in ten thousand. Who has a plan is one of the sellers. */
export interface SalePlan {
  JobNum: string
  fMonthPlan: number
  fYearPlan: number
}

export const salePlans = records<SalePlan>('sale plans', () => [
  { JobNum: 'NS001', fMonthPlan: 8, fYearPlan: 40 },
  { JobNum: 'NS002', fMonthPlan: 8, fYearPlan: 36 },
  { JobNum: 'FT002', fMonthPlan: 9, fYearPlan: 36 },
  { JobNum: 'FT003', fMonthPlan: 8, fYearPlan: 32 },
  { JobNum: 'LG001', fMonthPlan: 7, fYearPlan: 30 },
  { JobNum: 'LG002', fMonthPlan: 7, fYearPlan: 28 },
])

/** Those who sell. */
export const sellers = ({ all }: Pick<Business, 'all'>) =>
  all(staff).filter((member) => all(salePlans).some((plan) => plan.JobNum === member.UserID))
