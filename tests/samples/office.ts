/*
 * Supplies the arguments for the office windows: reports, leave, questions, tasks and approvals.
 * Forms for something new get a bare flag, details get the first record of their set. Monthly
 * reports go through `newest`, which reads the key their kind of document names; the other sets
 * are known by a plain `id` and go through `newestOf`.
 */
import { approvals } from '../../demo/business/approvals.ts'
import type { Business } from '../../demo/business/business.ts'
import { dailyReports } from '../../demo/business/daily-reports.ts'
import { leaves } from '../../demo/business/leaves.ts'
import { questions } from '../../demo/business/questions.ts'
import { schedule } from '../../demo/business/schedule.ts'
import { monthlyReport } from '../../demo/tenant/office/monthly-reports.ts'
import { newest, newestOf, type Samples } from './sample.ts'

/** A document whose approval is under way. */
function handedOver({ all }: Business) {
  // The first approval is taken as it comes. What is passed on is the paper it is about and not
  // its own id, which `superiorbill_details` gets instead.
  const [approval] = all(approvals)
  return { SCBillNo: approval?.about ?? '', ComCode: 'NS01', PType: approval?.kind ?? '', hqj_li: false }
}

export const samples: Samples = {
  Add_Monthly_add: () => [{ hqj_li: true }],
  Add_Monthly_detail: (business) => [{ billno: newest(monthlyReport, business) }],
  // The window wants a number, so the id is converted: '12' becomes 12. Without reports the empty
  // id becomes 0.
  daily_details: (business) => [{ dataid: Number(newestOf(business, dailyReports)) }],
  daily_listbycom: () => [
    { ComCode: 'NS01', ComName: '南山旗舰店', currentTime: '本月', iTabNavDataID: 3, ipageIndex: 0 },
  ],
  InitiateApproval: (business) => [handedOver(business)],
  InitiateApproval_details: (business) => [handedOver(business)],
  leave_details: (business) => [{ leaveid: newestOf(business, leaves) }],
  questions_details: (business) => [{ getFID: newestOf(business, questions) }],
  superiorbill_add: () => [{ hqj_li: true }],
  superiorbill_details: (business) => [{ strbillno: newestOf(business, approvals) }],
  task_details: (business) => [{ dataid: newestOf(business, schedule) }],
}
