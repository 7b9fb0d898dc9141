import { textOf } from '@/kit/values'

/** A bill's own fields: the tenant tells for each kind of document which there are, and what they are called. */
export const customFields = [
  { value: 'fUserDesc1', title: 'fUserDescTitle1', kind: 'fColType1', related: 'frelationfield1' },
  { value: 'fUserDesc2', title: 'fUserDescTitle2', kind: 'fColType2', related: 'frelationfield2' },
  { value: 'fUserDesc3', title: 'fUserDescTitle3', kind: 'fColType3', related: 'frelationfield3' },
  { value: 'fUserDesc4', title: 'fUserDescTitle4', kind: 'fColType4', related: 'frelationfield4' },
  { value: 'fUserDesc5', title: 'fUserDescTitle5', kind: 'fColType5', related: 'frelationfield5' },
  { value: 'fUserDesc6', title: 'fUserDescTitle6', kind: 'fColType6', related: 'frelationfield6' },
  { value: 'fUserDesc7', title: 'fUserDescTitle7', kind: 'fColType7', related: 'frelationfield7' },
  { value: 'fUserDesc8', title: 'fUserDescTitle8', kind: 'fColType8', related: 'frelationfield8' },
  { value: 'fUserDesc9', title: 'fUserDescTitle9', kind: 'fColType9', related: 'frelationfield9' },
  { value: 'fUserDesc10', title: 'fUserDescTitle10', kind: 'fColType10', related: 'frelationfield10' },
] as const

type Custom = (typeof customFields)[number]
export type CustomValue = Custom['value']
const pictureFields = ['fImages1', 'fImages2', 'fImages3', 'fImages4', 'fImages5', 'fImages6'] as const

/** One document's way through its superiors, as the tenant's server tells it. */
export interface ApprovalBill
  extends Partial<
    Record<Custom['value' | 'title' | 'kind' | 'related'] | (typeof pictureFields)[number], string | null>
  > {
  billno: string
  /** The document that it is about, its kind, and its store. */
  relationNo: string
  fmodular: string
  comcode?: string | null
  staffName: string
  jobnum: string
  flowName?: string | null
  flowCode?: string | null
}

export interface FlowStep {
  fAppNode: string
  fAppType: string
  fAppWay: string
  fstatus: string
  Auser: string | null
  ApproveDate: string | null
  fAppUserName: string | null
  fAppremark: string | null
  flowName?: string
  flowCode?: string
}

export type Standing = 'done' | 'refused' | 'waiting' | 'coming'

/** How far a bill has got: the first step that is undecided is waited for, unless one before it has refused the bill. */
export function standingsOf(steps: FlowStep[]): Standing[] {
  const isRefused = ({ fstatus }: FlowStep) => /驳回|不同意|拒绝/.test(textOf(fstatus))
  const ends = steps.findIndex((step) => isRefused(step) || !step.ApproveDate)
  return steps.map((step, index) => {
    if (ends < 0 || index < ends) return 'done'
    if (index > ends) return 'coming'
    return isRefused(step) ? 'refused' : 'waiting'
  })
}

/** Whether a bill waits for somebody's decision. */
export const waitsFor = (name: string, steps: FlowStep[]) =>
  textOf(steps[standingsOf(steps).indexOf('waiting')]?.fAppUserName)
    .split(/[,，、\s]+/)
    .includes(name)

/** A bill with the steps that it takes. */
export interface BillWithSteps {
  list: ApprovalBill[] | null
  item: FlowStep[] | null
}

/** Asks for a bill by its own number. */
export const billNumbered = (strbillno: string) =>
  ({ path: '/superior/GetsuperiorItembybillno', method: 'GET', fields: { strbillno } }) as const

/** What a document's set-up tells of this bill, and not of another one of the same document. */
export function ownPart(bill: ApprovalBill, told: BillWithSteps | null) {
  const own = told?.list?.find(({ billno }) => billno === bill.billno)
  return { bill: { ...bill, ...own }, steps: (own && told?.item) || [] }
}

export const picturesOf = (bill: ApprovalBill) => pictureFields.flatMap((field) => bill[field] || [])

/** The steps know better than the bill which way it takes. */
export const flowOf = (bill: ApprovalBill, [first]: FlowStep[]) => ({
  flowName: first?.flowName ?? bill.flowName ?? '',
  flowCode: first?.flowCode ?? bill.flowCode ?? '',
})

/** Somebody may grant a discount that goes beyond another's limit: this asks them to. */
export interface AuthorisationNotice {
  fID: number
  /** The order that it is about, where there is one. */
  fbillno: string | null
  /** Holds the code that grants it. */
  fKEY: string | null
  fRemark: string
  fSendUserName: string
  fSendTime: string | null
  stype: string | null
  /** 0 when it can't be granted here. */
  bpassdisApplockorder: number | null
}

/** The code stands behind the first character of a notice's key text. */
export const codeIn = ({ fKEY }: Pick<AuthorisationNotice, 'fKEY'>) => textOf(fKEY).slice(1, 7)
export const isOverdue = ({ stype }: Pick<AuthorisationNotice, 'stype'>) => stype === '过期'
