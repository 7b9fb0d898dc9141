import { approvable } from './approvable.ts'
import { type Business, records } from './business.ts'
import { dayCode, daysFrom, timeText } from './calendar.ts'
import { approversOf, type Staff, staff } from './staff.ts'

/** A document that somebody has laid before their superiors, who decide one after the other. */
export interface Approval {
  id: string
  /** What kind of document it is about, and its number. */
  kind: string
  about: string
  by: Staff
  written: string
  /** What the applicant wrote, by the titles of the form's fields. */
  answers: Record<string, string>
  /** The way that it takes: past all superiors, or only the first. */
  flow: Flow
  pictures: string[]
  /** Who is told without having to decide. */
  copiedTo: Staff[]
  steps: ApprovalStep[]
}

export type Flow = '逐级审批' | '店长审批'
export const flows: Flow[] = ['逐级审批', '店长审批']

export interface ApprovalStep {
  by: Staff
  decision?: '同意' | '驳回'
  remark: string
  time: string
}

/** Whose decision a document waits for, if it does. */
export const waitsFor = ({ steps }: Approval): Staff | undefined =>
  steps.some(({ decision }) => decision === '驳回') ? undefined : steps.find(({ decision }) => !decision)?.by

export type Standing = '审核中' | '已驳回' | '已审核'
export function standingOf(approval: Approval): Standing {
  if (approval.steps.some(({ decision }) => decision === '驳回')) return '已驳回'
  return waitsFor(approval) ? '审核中' : '已审核'
}

const told: Record<Standing, string> = { 审核中: '发起审批', 已驳回: '审批驳回', 已审核: '审批通过' }

/** How the newest approval of a document stands, as the document itself tells it. */
export function approvalOf({ all }: Pick<Business, 'all'>, about: string) {
  const approval = all(approvals).find((one) => one.about === about)
  return { fsuperior: approval ? told[standingOf(approval)] : '', fsuperiorbill: approval?.id ?? '' }
}

/** The steps that something takes which somebody asks for. */
export const stepsOf = (by: Staff, flow: Flow): ApprovalStep[] =>
  approversOf(by)
    .slice(0, flow === '店长审批' ? 1 : undefined)
    .map((approver) => ({ by: approver, remark: '', time: '' }))

const earlier = (one: Date, other: Date) => (one < other ? one : other)

/** Some documents of each kind: those that are settled were approved, or refused now and then. */
export const approvals = records<Approval>('approvals', (business) => {
  const { find, photoAddress, today } = business
  const asked = Object.entries(approvable)
    .flatMap(([kind, documentsOf]) =>
      documentsOf(business)
        .filter((_, index) => index % 7 === 3)
        .slice(0, 4)
        .map((document) => ({ ...document, kind })),
    )
    .sort((one, other) => other.written.localeCompare(one.written))
  return asked.map(({ kind, id: about, by, written, settled, amount }, index): Approval => {
    const refused = settled && index % 5 === 4
    return {
      id: `SP${dayCode(new Date(written))}${String(asked.length - index).padStart(4, '0')}`,
      kind,
      about,
      by,
      written,
      flow: '逐级审批',
      answers: { 申请事由: `${kind}${about}，请审批`, 紧急程度: index % 4 ? '普通' : '加急', 涉及金额: String(amount) },
      pictures: index % 3 ? [] : [photoAddress('doc')],
      copiedTo: index % 4 ? [] : [find(staff, 'KF001') as Staff],
      steps: stepsOf(by, '逐级审批').map((step, at, { length }) => {
        const decided = settled ? !refused || at === 0 : at === 0 && index % 3 === 1 && length > 1
        if (!decided) return step
        return {
          ...step,
          decision: refused ? '驳回' : '同意',
          remark: refused ? '金额与合同不符，请核对后重新提交' : '',
          time: timeText(earlier(today, daysFrom(new Date(written), at + 1, 10 + at))),
        }
      }),
    }
  })
})
