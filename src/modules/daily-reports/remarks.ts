import { dayOf } from '@/kit/dates'
import type { Request } from '@/server/request'
import type { DailyReport } from './records'

/** The store manager's review of a report: it takes the place of the one before. */
export const reviewOf =
  ({ FBranchCode, JobNum, FDate }: DailyReport) =>
  (fDianPin: string): Request => ({
    path: '/Daily/DianPin',
    fields: { fBranchCode: FBranchCode, JobNum, fDate: dayOf(FDate), fDianPin },
  })

/** What colleagues say about a report. */
export interface Comment {
  HeadPortrait: string | null
  UserName: string
  CreationDate: string
  Contents: string
}

/** Comments on daily reports among all that can be commented on. */
const TargetType = 5

export const commentsOn = (TargetId: number): Request => ({
  path: '/comment/getlist',
  method: 'GET',
  fields: { TargetId, TargetType },
})

export const commentOn =
  (TargetId: number, { JobNum }: DailyReport) =>
  (Contents: string): Request => ({
    path: '/comment/add',
    fields: { TargetId, TargetCreater: JobNum, TargetType, Contents },
  })
