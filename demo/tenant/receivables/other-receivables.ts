/*
 * Describes the other receivables of customers as a document kind that can be listed, locked,
 * approved and also written through a form. For a new one, fresh supplies the starting values,
 * takes copies the form's fields into it and refuses judges the result. In the other direction
 * told turns a stored row into the record that the screens read. The endpoints at the end feed the
 * form's choices, and the case ids they give out are the ones that takes looks up again.
 */
import type { OtherReceivable as Told } from '../../../src/modules/receivables/records.ts'
import { afterSalesCases } from '../../business/after-sales.ts'
import { approvalOf } from '../../business/approvals.ts'
import { brands } from '../../business/brands.ts'
import type { Business } from '../../business/business.ts'
import { stillOn, timeText } from '../../business/calendar.ts'
import { customers } from '../../business/customers.ts'
import { cents } from '../../business/money.ts'
import { type OtherReceivable, otherReceivables } from '../../business/other-receivables.ts'
import { monthOf } from '../../business/papers.ts'
import { payMethods } from '../../business/receipts.ts'
import { staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import type { DocumentKind, Sent } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, ok, post } from '../../http/endpoints.ts'
import { counts, tabs } from './tabs.ts'

/**
 * The approval fields are spread first, so any field of the same name below wins. ComCode and
 * ComName carry the brand here, and the store goes into BranchCode and BranchName. UnPayedAmount
 * is worked out on each telling: 800 due with 300 received gives 500.
 */
const told = (one: OtherReceivable, business: Business): Told => ({
  ...approvalOf(business, one.id),
  BillNo: one.id,
  SCBillNo: one.paperNumber,
  StaffName: one.by.name,
  JobNum: one.by.id,
  CreateUser: one.by.name,
  CreateDate: one.written,
  PTime: one.time,
  YM: monthOf(one.time),
  CustCode: one.customer.id,
  CustName: one.customer.name,
  CustMob: one.customer.mobile,
  ComCode: one.brand.id,
  ComName: one.brand.name,
  BranchCode: one.store.id,
  BranchName: one.store.name,
  payCode: one.method,
  PayAmount: one.amount,
  PayedAmount: one.received,
  UnPayedAmount: cents(one.amount - one.received),
  fsso: one.about?.id ?? '',
  feicode: '其他',
  feidesc: one.reason,
  Remark: one.remark,
  fpic: one.pictures[0] ?? '',
  ifApprove: one.locked,
  fAcc: one.approved,
  GovPayed: one.subsidyPaid,
})

/**
 * The string is split at single spaces, so a doubled space would add an empty key. Adding and
 * editing share the list, and editing appends two keys of its own.
 */
const sent =
  'BillNo SCBillNo PayCode PTime CustCode PayAmount PayedAmount JobNum Remark ComCode ComName CreateDate CreateUser BranchCode fsso'.split(
    ' ',
  )

/**
 * Writes the form into the row in place. An unknown store or staff code keeps the former value,
 * but customer, brand and about have no fallback: a code that isn't found overwrites them, which
 * lets refuses notice a missing customer or brand. Amounts arrive as text; an empty one becomes 0
 * and an unreadable one NaN.
 */
function takes(one: OtherReceivable, { master }: Sent, { find }: Business) {
  Object.assign(one, {
    paperNumber: master.SCBillNo,
    customer: find(customers, master.CustCode),
    store: find(stores, master.BranchCode) ?? one.store,
    brand: find(brands, master.ComCode),
    by: find(staff, master.JobNum) ?? one.by,
    about: find(afterSalesCases, master.fsso),
    method: master.PayCode,
    time: stillOn(master.PTime, one.time),
    amount: Number(master.PayAmount),
    received: Number(master.PayedAmount),
    remark: master.Remark,
  })
}

export const otherReceivable: DocumentKind<OtherReceivable> = {
  title: '客户其他应收单',
  key: 'id',
  rows: otherReceivables,
  shows: told,
  list: {
    path: '/AccOtherPayBill/GetAccOtherPayBillList',
    searches: ['id', 'paperNumber'],
    filters: {
      strtype: tabs,
      // Unlike the advances, a receivable is not tested for an order here; an empty code means
      // every store.
      strComCode: ({ store }, code) => code === '' || store.id === code,
    },
    counts,
  },
  detail: { path: '/AccOtherPayBill/GetAccOtherPayBillItemByBillNo', by: 'strBillNo' },
  toggles: [
    { flag: 'locked', name: '锁定', by: 'strbillNo', does: '/AccOtherPayBill/ApproveLockAccOtherPayBill' },
    {
      flag: 'approved',
      name: '核准',
      by: 'strbillNo',
      does: '/AccOtherPayBill/fAccAccOtherPayBill',
      after: 'locked',
    },
    {
      flag: 'subsidyPaid',
      name: '核销',
      by: 'strbillNo',
      does: '/AccOtherPayBill/fGovPayed',
      undoes: '/AccOtherPayBill/fUnGovPayed',
    },
  ],
  saves: {
    // The first stored row serves as a template, so fields not overridden here, such as customer
    // or amount, hold its values until takes replaces them. The new pictures array matters,
    // because the spread would otherwise share the template's. The flags start as false so that
    // nothing is inherited as locked or approved.
    fresh: (business, me) => {
      const now = timeText(business.now())
      const numbers = business.all(otherReceivables).map(({ id }) => id)
      return {
        ...(business.all(otherReceivables)[0] as OtherReceivable),
        id: nextNumber(business, numbers, 'QS'),
        by: me,
        reason: '',
        written: now,
        pictures: [],
        locked: false,
        approved: false,
        subsidyPaid: false,
      }
    },
    takes,
    // The first failing check gives the message, and undefined means that the form is accepted.
    // With 500 due, 500 received passes and 600 is refused; an amount of 0 is refused as well. NaN
    // fails these comparisons, so unreadable amounts end in the last message.
    refuses: ({ customer, brand, method, amount, received }) => {
      if (!customer) return '请选择客户！'
      if (!brand) return '请选择归属品牌！'
      if (!method) return '请选择收款方式！'
      return amount > 0 && received <= amount ? undefined : '请输入正确的应收金额和已收金额！'
    },
    add: { path: '/AccOtherPayBill/SQLAddOtherPayBill', master: 'strOtherPayBillItem', by: 'BillNo', keys: sent },
    edit: {
      path: '/AccOtherPayBill/SQLEditOtherPayBill',
      master: 'strOtherPayBillItem',
      by: 'BillNo',
      keys: [...sent, 'EUser', 'EditDate'],
    },
  },
}

/** What the form asks besides: ways to pay, and the customer's after-sales cases. */
export const endpoints = ({ all }: Business): Endpoint[] => [
  post('/AccOtherPayBill/GetPayCode', [], () => ok({ list: payMethods.map((PayCode) => ({ PayCode })) })),
  post('/AccOtherPayBill/getSaleServicebill', ['strcustcode'], ({ strcustcode }) => {
    // A customer without cases gets an empty list, not a refusal.
    const cases = all(afterSalesCases).filter(({ customer }) => customer.id === strcustcode)
    return ok({
      list: cases.map(({ id, customer }) => ({ fsso: id, fCstName: customer.name, fCstMobile: customer.mobile })),
    })
  }),
]
