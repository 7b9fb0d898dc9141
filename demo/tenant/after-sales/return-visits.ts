import { checks, type ReturnVisit as Told } from '../../../src/modules/return-visits/records.ts'
import { afterSalesCases } from '../../business/after-sales.ts'
import type { Business } from '../../business/business.ts'
import { stillOn, timeText } from '../../business/calendar.ts'
import { deliveries } from '../../business/deliveries.ts'
import { orders } from '../../business/orders.ts'
import { checklist, type ReturnVisit, returnVisits } from '../../business/return-visits.ts'
import { services } from '../../business/services.ts'
import { staff } from '../../business/staff.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, ok, post } from '../../http/endpoints.ts'
import { namedCustomer } from '../customers/customer-record.ts'

function told(one: ReturnVisit): Told {
  const { customer } = one
  return {
    FSO: one.id,
    FSNo: one.about || null,
    CustName: customer.name,
    CustCode: customer.id,
    CustMob: customer.mobile,
    CustAddress: one.address,
    ComName: customer.store.name,
    ComCode: customer.store.id,
    fSalesMan: customer.seller?.name ?? null,
    SUser: one.by.name,
    JobNum: one.by.id,
    STime: one.time,
    NextTime: one.next || null,
    FSType: one.kind,
    FMYD: one.content,
    FBMYYY: one.complaint,
    FMYPJ: one.opinion,
    FYLWT: one.openQuestions,
    FJY: one.wishes,
    FSuggest: one.suggestion,
    FRemark: one.remark,
    fOrderType: customer.source,
    custComName: customer.store.name,
    ...(Object.fromEntries(checks.map(({ key, label }) => [key, one.kept.includes(label) ? 1 : 0])) as Record<
      (typeof checks)[number]['key'],
      number
    >),
    FIsApproved: one.locked,
    FOver: one.finished,
  }
}

export const visit: DocumentKind<ReturnVisit> = {
  title: '回访记录',
  key: 'id',
  rows: returnVisits,
  shows: told,
  list: {
    path: '/CustRevisit/GetCustRevisitlist',
    searches: [({ customer }) => customer.mobile, ({ customer }) => customer.name],
    filters: {
      strtype: {
        ALL: byStatus.all,
        unlock: byStatus.unlocked,
        lock: byStatus.locked,
        unfover: ({ finished }) => !finished,
        fover: ({ finished }) => finished,
      },
    },
    counts: { SumunLock: { strtype: 'unlock' }, sumUnfover: { strtype: 'unfover' } },
  },
  detail: { path: '/CustRevisit/GetCustRevisitItemByfID', by: 'strfso', masterAt: 'item', unknownIsEmpty: true },
  toggles: [
    {
      flag: 'locked',
      name: '锁定',
      by: 'strfso',
      does: '/CustRevisit/ApproveLockCstRevisit',
      undoes: '/CustRevisit/UnApproveLockCstRevisit',
    },
    { flag: 'finished', name: '结束', by: 'strfso', does: '/CustRevisit/SQLfoverCstRevisit' },
  ],
  saves: {
    fresh: (business, me) => ({
      // Only what was sent tells it.
      customer: undefined as unknown as ReturnVisit['customer'],
      id: nextNumber(
        business,
        business.all(returnVisits).map(({ id }) => id),
        'HF',
      ),
      by: me,
      time: timeText(business.now()),
      ...{ kind: '销售回访', about: '', address: '', next: '', content: '满意', opinion: '', complaint: '', kept: [] },
      ...{ openQuestions: '', wishes: '', suggestion: '', remark: '' },
      locked: false,
      finished: false,
    }),
    takes(one, { master }, business) {
      const { find } = business
      Object.assign(one, {
        kind: master.FSType,
        customer: namedCustomer(business, master, one.by),
        about: master.fSNo,
        address: master.CustAddress,
        by: find(staff, master.JobNum) ?? one.by,
        time: stillOn(master.STime, one.time),
        next: master.NextTime,
        content: master.FMYD,
        opinion: master.FMYPJ,
        complaint: master.fBMYYY,
        openQuestions: master.FYLWT,
        wishes: master.FJY,
        suggestion: master.FSuggest,
        remark: master.FRemark,
        kept: checks.filter(({ key }) => Number(master[key]) === 1).map(({ label }) => label),
      })
    },
    add: { path: '/CustRevisit/SQLAddCstRevisit', master: 'strCstRevisit' },
    edit: { path: '/CustRevisit/SQLEditCstRevisit', master: 'strCstRevisit', by: 'FSO' },
  },
}

/** What a visit of each kind can be about. */
const subjects = ({
  all,
}: Business): Record<ReturnVisit['kind'], { id: string; customer: ReturnVisit['customer']; time: string }[]> => ({
  销售回访: all(orders).map(({ id, customer, written }) => ({ id, customer, time: written })),
  送装回访: all(deliveries)
    .filter(({ order, state }) => order && (state === '已配送' || state === '已安装'))
    .map(({ id, customer, agreed }) => ({ id, customer, time: agreed })),
  售后回访: all(afterSalesCases).map(({ id, customer, written }) => ({ id, customer, time: written })),
  服务回访: all(services),
})

export const endpoints = (business: Business): Endpoint[] => [
  post('/CustRevisit/GetCustRevisitItem', [], () => ok({ item: checklist.map((fItem) => ({ fItem })) })),
  post('/CustRevisit/GetCustRevisitMYD', [], () =>
    ok({ item: ['非常满意', '满意', '一般', '不满意'].map((fRemark, at) => ({ fMYD: 4 - at, fRemark })) }),
  ),
  post('/CustRevisit/GetCustRevisitFSNo', ['strtype'], ({ strtype }) =>
    ok({
      item: (subjects(business)[strtype as ReturnVisit['kind']] ?? Object.values(subjects(business)).flat())
        .slice(0, 60)
        .map(({ id, customer, time }) => ({
          BillNo: id,
          CustName: customer.name,
          CustCode: customer.id,
          CustMob: customer.mobile,
          ComName: customer.store.name,
          ComCode: customer.store.id,
          StaffName: customer.seller?.name ?? null,
          CustAddress: customer.address,
          CTime: time,
        })),
    }),
  ),
]
