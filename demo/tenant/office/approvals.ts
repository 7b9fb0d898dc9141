/*
 * Gathers what one person has to decide or has decided, from approval bills and from requests for
 * leave, in one common shape. The endpoint then splits these by whether they are decided and
 * returns one page. Bills come before leaves.
 */
import type { PendingApproval } from '../../../src/business/pendingApprovals.ts'
import { approvals, waitsFor } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { leaves } from '../../business/leaves.ts'
import type { Staff } from '../../business/staff.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

/**
 * OrderStatus is 0 while undecided, 1 when agreed and -1 when refused. For leaves it follows from
 * granted being undefined, true or false.
 */
interface Decision extends PendingApproval {
  IsAudited: boolean
  /** -1 when it did not pass. */
  OrderStatus: number
}

/** Everything that somebody has to approve or has approved, whatever kind of document it is. */
export const decisionsOf = ({ all }: Business, me: Staff): Decision[] => [
  ...all(approvals).flatMap((approval) => {
    const { kind, about, by, steps } = approval
    const own = steps.find((step) => step.by === me)
    if (!own?.decision && waitsFor(approval) !== me) return []
    return {
      Code: about,
      OrderType: kind,
      Title: `${about} ${by.name} 申请审批`,
      IsAudited: own?.decision !== undefined,
      OrderStatus: own?.decision === '驳回' ? -1 : own?.decision ? 1 : 0,
    }
  }),
  ...all(leaves)
    .filter(({ by }) => by.superior === me)
    .map(({ id, by, begins, kind, days, granted }) => ({
      Code: id,
      OrderType: '请假',
      Title: `${by.name} ${begins.slice(5, 10)} ${kind} ${days} 天`,
      IsAudited: granted !== undefined,
      OrderStatus: granted === undefined ? 0 : granted ? 1 : -1,
    })),
]

export const endpoints = (business: Business): Endpoint[] => [
  post('/query/getorderlist', ['pagesize', 'pageindex', 'IsAudited'], ({ pagesize, pageindex, IsAudited }, me) => {
    // The flag arrives as text, so it is checked as text and compared with the flag of each entry
    // written out.
    if (!['true', 'false'].includes(IsAudited)) throw new Misuse(`IsAudited is "${IsAudited}"`)
    const entries = decisionsOf(business, me).filter((entry) => String(entry.IsAudited) === IsAudited)
    // The total counts all matching entries, not just those on the page.
    return ok({ list: pageOf(entries, pageindex, pagesize), total: entries.length })
  }),
]
