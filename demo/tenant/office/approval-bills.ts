/*
 * Carries documents through their approval: proposes a bill for a document, saves it with its
 * answers and pictures, lists bills by tab, and records or takes back decisions. A bill is linked
 * to its document by number, and its steps hold who decides, in order. Replies are built from it
 * by told and toldSteps, and save turns the sent form back into a bill. Handlers change the
 * objects in the approvals list directly, so each change shows in the next request.
 */
import {
  type ApprovalBill,
  type BillWithSteps,
  customFields,
  type FlowStep,
} from '../../../src/modules/approvals/records.ts'
import { approvable } from '../../business/approvable.ts'
import { type Approval, approvals, type Flow, flows, standingOf, stepsOf, waitsFor } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { timeText, within } from '../../business/calendar.ts'
import type { Staff } from '../../business/staff.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, get, Misuse, ok, post, type Reply, refused } from '../../http/endpoints.ts'

/** What the form asks about every kind of document: a text, a day, or one of some words. */
const questions: [title: string, kind: 'text' | 'date' | string[]][] = [
  ['申请事由', 'text'],
  ['紧急程度', ['普通', '加急', '特急']],
  ['期望日期', 'date'],
  ['涉及金额', 'text'],
]

/**
 * The code follows from the place in the list of flows, the first being LC01. Reordering that list
 * would change the codes.
 */
const codeOf = (flow: Flow) => `LC0${flows.indexOf(flow) + 1}`
/**
 * Narrows a text from a request to one of the known flows, so that no bill is saved with a flow
 * that has no steps defined.
 */
const asFlow = (name: string) => {
  const flow = flows.find((one) => one === name)
  if (!flow) throw new Misuse(`there is no flow "${name}"`)
  return flow
}

/**
 * Needs only steps and flow, not a whole bill, so a flow can be shown before any bill exists. Name
 * and time of the decision stay null while a step is open, also after a decision was taken back,
 * because that empties the time.
 */
const toldSteps = ({ steps, flow }: Pick<Approval, 'steps' | 'flow'>): FlowStep[] =>
  steps.map(({ by, decision, remark, time }, index) => ({
    fAppNode: `第 ${index + 1} 步 ${by.job}`,
    fAppType: '审批',
    fAppWay: '单人审批',
    fstatus: decision ? `已${decision}` : '待审批',
    Auser: decision ? by.name : null,
    ApproveDate: time ? time.replace('T', ' ') : null,
    fAppUserName: by.name,
    fAppremark: remark,
    flowName: flow,
    flowCode: codeOf(flow),
  }))

/**
 * Flattens a bill into the single row that the form reads, with numbered fields for questions and
 * pictures.
 */
function told(approval: Approval): ApprovalBill {
  const { id, about, kind, by, answers, pictures, flow } = approval
  // Fields and questions belong together by position. Each field yields four properties: the
  // question, its type, the answer and an empty related value. Fields beyond the last question get
  // an empty title, by which save later leaves them out.
  const asked = customFields.map(({ value, title, kind: type, related }, index) => {
    const [name, as] = questions[index] ?? ['', '']
    return { [title]: name, [type]: Array.isArray(as) ? 'list' : as, [value]: answers[name] ?? '', [related]: '' }
  })
  // All six picture fields are filled: with two pictures, fImages1 and fImages2 hold them and the
  // other four are empty texts.
  return {
    ...Object.assign({}, ...asked),
    ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((slot) => [`fImages${slot}`, pictures[slot - 1] ?? ''])),
    billno: id,
    relationNo: about,
    fmodular: kind,
    comcode: by.store.id,
    staffName: by.name,
    jobnum: by.id,
    flowName: flow,
    flowCode: codeOf(flow),
  }
}

type Choice = (approval: Approval, me: Staff) => boolean
/**
 * Maps each tab to its test. People are compared as objects, so me has to be the same object that
 * steps and applicants refer to.
 */
const tabs: Record<string, Choice> = {
  mywaitAPP: (approval, me) => waitsFor(approval) === me,
  waitAPPALL: (approval) => waitsFor(approval) !== undefined,
  APPing: (approval) => standingOf(approval) === '审核中',
  Reject: (approval) => standingOf(approval) === '已驳回',
  APPed: (approval) => standingOf(approval) === '已审核',
  my: ({ by }, me) => by === me,
  sendmy: ({ copiedTo }, me) => copiedTo.includes(me),
  all: () => true,
}

/** How documents go through their superiors. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find, now } = business

  /** The bill of a document; one that has none yet gets its number now. */
  const billOf = (kind: string, about: string, me: Staff): Approval =>
    all(approvals).find((one) => one.about === about) ?? {
      id: nextNumber(
        business,
        all(approvals).map(({ id }) => id),
        'SP',
      ),
      kind,
      about,
      by: me,
      written: timeText(now()),
      flow: '逐级审批',
      answers: { 申请事由: '', 涉及金额: String(documentsOf(kind).find(({ id }) => id === about)?.amount ?? '') },
      pictures: [],
      copiedTo: [],
      steps: stepsOf(me, '逐级审批'),
    }

  // The documents of a kind are fetched at each call, so they reflect the present state. An
  // unknown kind is misuse.
  const documentsOf = (kind: string) => {
    const documents = approvable[kind]
    if (!documents) throw new Misuse(`there is no kind "${kind}"`)
    return documents(business)
  }

  // Serves both adding and editing, as billOf finds the existing bill or makes one. The number the
  // form sends back is not read: a new bill gets its number here, and can differ from the one
  // shown if another was saved meanwhile.
  const save = (fields: { strsuperiorbill: string; strflowName: string; strImage: string }, me: Staff): Reply => {
    const sent: ApprovalBill = JSON.parse(fields.strsuperiorbill)
    const { relationNo, fmodular } = sent
    if (!documentsOf(fmodular).some(({ id }) => id === relationNo)) return refused(`单据[${relationNo}]不存在！`)
    const bill = billOf(fmodular, relationNo, me)
    // Saving builds the steps anew, which would wipe out decisions already made, so a single
    // decision rules it out.
    if (bill.steps.some(({ decision }) => decision)) return refused(`审批单[${bill.id}]已经审批，不能修改！`)
    bill.flow = asFlow(fields.strflowName)
    // The steps start from the applicant of the bill, not from whoever saves it, and depend on the
    // flow set just before.
    bill.steps = stepsOf(bill.by, bill.flow)
    // Reverses what told does: a field titled 紧急程度 with the value 加急 becomes the answer 加急 under
    // that question. Fields without a title are dropped.
    bill.answers = Object.fromEntries(
      customFields.flatMap(({ title, value }) => (sent[title] ? [[sent[title], sent[value] ?? '']] : [])),
    )
    // Splitting an empty text would give one empty picture, hence the separate case.
    bill.pictures = fields.strImage ? fields.strImage.split('|') : []
    // An existing bill has been changed in place, and only a new one has to be added. It goes to
    // the front, so the latest come first.
    if (!all(approvals).includes(bill)) all(approvals).unshift(bill)
    return ok(null, `审批单[${bill.id}]保存成功！`)
  }

  const decide = (id: string, me: Staff, decision: '同意' | '驳回', remark: string): Reply => {
    const bill = find(approvals, id)
    if (!bill) return refused(`审批单[${id}]不存在！`)
    const step = waitsFor(bill) === me && bill.steps.find((one) => one.by === me && !one.decision)
    if (!step) return refused(`审批单[${id}]不需要您审批！`)
    // Writes into the step itself, which is what moves the bill on to the next person.
    Object.assign(step, { decision, remark, time: timeText(now()) })
    return ok(null, `审批单[${id}]${decision === '同意' ? '审核' : '驳回'}成功！`)
  }

  // The constant lists keep the field names as literal types, and requests with the same fields
  // share them.
  const saved = ['strsuperiorbill', 'strflowName', 'strImage'] as const
  const decided = ['strbillno', 'strAppremark'] as const
  return [
    post('/superior/GetfmodularForSuperior', [], () =>
      ok({ list: Object.keys(approvable).map((fmodular) => ({ fmodular })) }),
    ),
    post('/superior/GetRelationNoForSuperior', ['strfmodular', 'strRelationBillinfo'], (fields) => {
      const text = fields.strRelationBillinfo.trim()
      // Settled documents need no approval and are left out. An empty text matches all the others.
      const open = documentsOf(fields.strfmodular).filter(
        ({ id, name, settled }) => !settled && (id.includes(text) || name.includes(text)),
      )
      return ok({ list: open.map(({ id, name, by }) => ({ CustName: name, relationNo: id, ComCode: by.store.id })) })
    }),
    post('/superior/getSuperiorSetinfo', ['strfmodular', 'strrelationNo'], ({ strfmodular, strrelationNo }, me) => {
      // A bill made up here is only shown. It joins the list when it is saved, so leaving the form
      // leaves nothing behind.
      const bill = billOf(strfmodular, strrelationNo, me)
      const whole: BillWithSteps = { list: [told(bill)], item: toldSteps(bill) }
      return ok(whole)
    }),
    post('/superior/GettableUserDesc', ['strfmodular', 'strfuserno'], ({ strfuserno }) => {
      // Finds the question at the position of the named field. Unknown fields, as well as texts
      // and days, have no list of words and end as misuse.
      const [, kind] = questions[customFields.findIndex(({ value }) => value === strfuserno)] ?? []
      if (!Array.isArray(kind)) throw new Misuse(`"${strfuserno}" has nothing to choose from`)
      return ok({ list: kind.map((fUserDescColList) => ({ fUserDescColList })) })
    }),
    post('/superior/GetFlowInfo', ['strfmodular'], () =>
      ok({ list: flows.map((flowName) => ({ flowName, flowCode: codeOf(flowName) })) }),
    ),
    post('/superior/GetFlowItem', ['strfmodular', 'strflowname'], ({ strflowname }, me) => {
      const flow = asFlow(strflowname)
      // Shows the steps as they would be for the person asking, without touching a bill.
      return ok({ list: toldSteps({ flow, steps: stepsOf(me, flow) }) })
    }),
    post('/superior/sqlAddsuperiorbill', saved, save),
    post('/superior/sqlEditSuperiorbill', saved, save),
    post('/superior/sqldelSuperiorbill', ['strbillNo'], ({ strbillNo }) => {
      const bill = find(approvals, strbillNo)
      if (!bill) return refused(`审批单[${strbillNo}]不存在！`)
      // Once somebody has decided, the bill stays, so that the decision is not lost with it.
      if (bill.steps.some(({ decision }) => decision)) return refused(`审批单[${strbillNo}]已经审批，不能删除！`)
      all(approvals).splice(all(approvals).indexOf(bill), 1)
      return ok(null, `审批单[${strbillNo}]删除成功！`)
    }),

    post(
      '/superior/GetneedmychecksuperiorList',
      ['strQuery', 'strSuperiorstate', 'strbilltype', 'DTStart', 'DTEnd'],
      ({ strQuery, strSuperiorstate, DTStart, DTEnd }, me) => {
        const tab = tabs[strSuperiorstate]
        if (!tab) throw new Misuse(`strSuperiorstate is "${strSuperiorstate}"`)
        const text = strQuery.trim()
        const list = all(approvals)
          .filter((one) => tab(one, me) && within(one.written, { start: DTStart, end: DTEnd }))
          .filter(({ id, about }) => id.includes(text) || about.includes(text))
        // Counts everything that waits for me, regardless of tab, days and search text, so the
        // number stays the same while the list is narrowed.
        const waiting = all(approvals).filter((one) => waitsFor(one) === me)
        return ok({ list: list.map(told), SumUnAPP: waiting.length })
      },
    ),
    get('/superior/GetsuperiorItembybillno', ['strbillno'], ({ strbillno }) => {
      const bill = find(approvals, strbillno)
      return bill ? ok({ list: [told(bill)], item: toldSteps(bill) }) : refused(`审批单[${strbillno}]不存在！`)
    }),
    /** The next one that waits for whoever has just approved one. */
    get('/superior/GetNeedAppsuperiorItembybillno', ['strbillno'], (_, me) => {
      // The bill just approved needs no exclusion, as it no longer waits for me unless a further
      // step is mine. Where nothing waits, both lists are empty.
      const next = all(approvals).find((one) => waitsFor(one) === me)
      return ok({ list: next ? [told(next)] : [], item: next ? toldSteps(next) : [] })
    }),

    post('/superior/ApproveLocksuperiorbill', decided, ({ strbillno, strAppremark }, me) =>
      decide(strbillno, me, '同意', strAppremark),
    ),
    post('/superior/RejectLocksuperiorbill', decided, ({ strbillno, strAppremark }, me) =>
      decide(strbillno, me, '驳回', strAppremark),
    ),
    /** A decision can be taken back as long as nobody has decided after it. */
    post('/superior/UnApproveLocksuperiorbill', decided, ({ strbillno, strAppremark }, me) => {
      // The last decided step is the only one that can be reopened. After manager and accountant
      // have both approved, the manager is refused until the accountant has taken theirs back.
      const last = find(approvals, strbillno)
        ?.steps.filter(({ decision }) => decision)
        .at(-1)
      // Also covers an unknown bill and one without decisions, since last is then undefined.
      if (last?.by !== me) return refused(`审批单[${strbillno}]没有您可以反审的审批！`)
      Object.assign(last, { decision: undefined, remark: strAppremark, time: '' })
      return ok(null, `审批单[${strbillno}]反审成功！`)
    }),
  ]
}
