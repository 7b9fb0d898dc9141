/*
 * Answers for return visits: one record's detail, adding and editing, and the figures and
 * customers of visits that are due or done. What is sent passes through `read` on its way into the
 * shared `returnVisits` rows, and `told` renames those rows on the way out. The due figures go by
 * a visit's `next` day, the done figures by its `time`.
 */
import type {
  DoneVisits,
  DueCustomer,
  DueVisits,
  ReturnVisit as Told,
} from '../../../src/modules/customer-activities/records.ts'
import type { Business } from '../../business/business.ts'
import { dayText, period, within } from '../../business/calendar.ts'
import { customers } from '../../business/customers.ts'
import { type ReturnVisit, returnVisits } from '../../business/return-visits.ts'
import { type Endpoint, get, ok, post, refused } from '../../http/endpoints.ts'

const told = (one: ReturnVisit): Told => ({
  Id: one.id,
  CustCode: one.customer.id,
  STime: one.time,
  NextTime: one.next || null,
  FSType: one.kind,
  FSNo: one.about,
  FMYD: one.content,
  FBMYYY: one.complaint,
  FYLWT: one.openQuestions,
  FJY: one.wishes,
  SUser: one.by.name,
})

const sent = ['Id', 'CustCode', 'STime', 'NextTime', 'FSType', 'FSNo', 'FMYD', 'FBMYYY', 'FJY', 'FYLWT'] as const
/**
 * Covers only what an edit may change, so the id, the customer and the author stay as they were.
 * `STime` has to be a bare date: '2026-06-08' becomes '2026-06-08T00:00:00'. `next` is kept as
 * sent, and the list of due customers compares it with `dayText(today)` as it stands.
 */
const read = (one: Record<(typeof sent)[number], string>) => ({
  kind: one.FSType as ReturnVisit['kind'],
  about: one.FSNo,
  time: `${one.STime}T00:00:00`,
  next: one.NextTime,
  content: one.FMYD as ReturnVisit['content'],
  complaint: one.FBMYYY,
  openQuestions: one.FYLWT,
  wishes: one.FJY,
})

/** Return visits as the earlier screens know them. */
export const endpoints = ({ all, find, today }: Business): Endpoint[] => {
  // The spans are worked out once, when the endpoints are made, and not for each request.
  const [day, week, month] = ['1', '2', '3'].map((kind) => period(today, kind, 0)) as [never, never, never]
  // An empty `next` is falsy, so such a visit is in none of the due figures.
  const due = () => all(returnVisits).filter(({ next }) => next)
  const count = (times: string[], span: { start: string; end: string }) =>
    times.filter((time) => within(time, span)).length

  return [
    get('/revisit/getdetail', ['Id'], ({ Id }) => {
      const found = find(returnVisits, Id)
      return ok(found ? [told(found)] : [])
    }),
    post('/revisit/add', sent, (said, by) => {
      // Looked up first, as the stored visit holds the customer itself and not the code. An
      // unknown code stores nothing.
      const customer = find(customers, said.CustCode)
      if (!customer) return refused('该客户不存在！')
      all(returnVisits).unshift({
        ...read(said),
        ...{ id: `HF${Date.now()}`, customer, address: customer.address, by, opinion: '', suggestion: '', remark: '' },
        ...{ kept: [], locked: false, finished: false },
      })
      return ok()
    }),
    post('/revisit/edit', sent, (said) => {
      // For an unknown id the values land in a throwaway object, and the answer is a refusal.
      const found = find(returnVisits, said.Id)
      Object.assign(found ?? {}, read(said))
      return found ? ok() : refused('该记录不存在！')
    }),
    post('/revisit/getrevisittotal', [], () => {
      const days = due().map(({ next }) => next)
      return ok([
        { Thisday: count(days, day), Thisweek: count(days, week), Thismonth: count(days, month) } satisfies DueVisits,
      ])
    }),
    post('/revisit/getrevisitedtotal', [], () => {
      const times = all(returnVisits).map(({ time }) => time)
      return ok([
        {
          Yesterday: count(times, day),
          Thisweek: count(times, week),
          Thismonth: count(times, month),
        } satisfies DoneVisits,
      ])
    }),
    post('/revisit/getrevisitcustomer', [], () =>
      ok(
        due()
          .filter(({ next }) => next === dayText(today))
          .map(
            ({ customer }): DueCustomer => ({
              CustCode: customer.id,
              CustName: customer.name,
              CustMob: customer.mobile,
              CustAddress: customer.address,
            }),
          ),
      ),
    ),
  ]
}
