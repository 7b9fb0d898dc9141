import { type Business, records } from './business.ts'
import { dayCode, daysFrom, timeText } from './calendar.ts'
import { customerReturns } from './customer-returns.ts'
import { factoryReturns } from './factory-returns.ts'
import { expenditures } from './finance/expenditures.ts'
import { payables } from './finance/payables.ts'
import { prepayments } from './finance/prepayments.ts'
import { orders } from './orders.ts'
import { otherGoodsOut } from './other-goods.ts'
import { approversOf, type Staff, staff } from './staff.ts'

/** What superiors are asked to approve. */
export const approvalKinds = [
  ...['客户订单', '订单变更单', '客户退货单', '工厂退货单', '其他出库单', '客户其他应收单'],
  ...['工厂付款单', '财务支出单', '工厂其他应付单', '财务预付款', '摆场申请单'],
]

/** A document that somebody has laid before their superiors, who decide one after the other. */
export interface Approval {
  id: string
  /** One of the kinds above, and the number of the document. */
  kind: string
  about: string
  by: Staff
  written: string
  /** What the form for this kind of document asked, by the titles of its fields. */
  answers: Record<string, string>
  pictures: string[]
  /** Who is told without having to decide. */
  copiedTo: Staff[]
  steps: ApprovalStep[]
}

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

interface Subject {
  kind: string
  about: string
  by: string
  written: string
  settled: boolean
  amount: number
}

/** Some of each kind: those that are settled were approved, or refused now and then. */
function subjects({ all }: Business): Subject[] {
  const some = <T>(rows: T[], every: number, tell: (row: T) => Subject) =>
    rows.filter((_, index) => index % every === 3).map(tell)
  return [
    ...all(orders)
      .filter(({ submitted, seller }) => submitted && seller.role === 'sales')
      .slice(0, 3)
      .map(({ id, seller, written, lines }) => ({
        kind: '客户订单',
        about: id,
        by: seller.id,
        written,
        settled: false,
        amount: lines.reduce((sum, { amount }) => sum + amount, 0),
      })),
    ...some(all(expenditures), 7, (one) => ({
      kind: '财务支出单',
      about: one.BillNo,
      by: one.JobNum,
      written: one.CreateDate,
      settled: one.ifApprove,
      amount: one.PayAmount,
    })),
    ...some(all(payables), 7, (one) => ({
      kind: '工厂其他应付单',
      about: one.BillNo,
      by: 'CW001',
      written: one.CreateDate,
      settled: one.ifApprove,
      amount: one.PayAmount,
    })),
    ...some(all(prepayments), 7, (one) => ({
      kind: '财务预付款',
      about: one.fpreBillNo,
      by: 'CW001',
      written: one.CreateDate,
      settled: one.ifApprove,
      amount: one.PayAmount,
    })),
    ...[
      { kind: '客户退货单', set: customerReturns },
      { kind: '工厂退货单', set: factoryReturns },
      { kind: '其他出库单', set: otherGoodsOut },
    ].flatMap(({ kind, set }) =>
      some(all(set), 6, ({ id, by, written, locked, lines }) => ({
        kind,
        about: id,
        by: by.id,
        written,
        settled: locked,
        amount: lines.reduce((sum, { product, quantity }) => sum + product.listPrice * quantity, 0),
      })),
    ),
  ]
}

const earlier = (one: Date, other: Date) => (one < other ? one : other)

export const approvals = records<Approval>('approvals', (business) => {
  const { find, photoAddress, today } = business
  const asked = subjects(business)
  return asked
    .sort((one, other) => other.written.localeCompare(one.written))
    .map(({ kind, about, by: who, written, settled, amount }, index): Approval => {
      const by = find(staff, who) as Staff
      const refused = settled && index % 5 === 4
      return {
        id: `SP${dayCode(new Date(written))}${String(asked.length - index).padStart(4, '0')}`,
        kind,
        about,
        by,
        written,
        answers: { 申请事由: `${kind}${about}，请审批`, 金额: String(amount), 说明: index % 2 ? '' : '已与客户确认' },
        pictures: index % 3 ? [] : [photoAddress('doc')],
        copiedTo: index % 4 ? [] : [find(staff, 'KF001') as Staff],
        steps: approversOf(by).map((approver, step): ApprovalStep => {
          const decided = settled ? !refused || step === 0 : step === 0 && index % 3 === 1 && approversOf(by).length > 1
          return {
            by: approver,
            decision: decided ? (refused ? '驳回' : '同意') : undefined,
            remark: decided && refused ? '金额与合同不符，请核对后重新提交' : '',
            time: decided ? timeText(earlier(today, daysFrom(new Date(written), step + 1, 10 + step))) : '',
          }
        }),
      }
    })
})
