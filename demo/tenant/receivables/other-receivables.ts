import type { OtherReceivable as Told } from '../../../src/modules/receivables/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { cents } from '../../business/money.ts'
import { type OtherReceivable, otherReceivables } from '../../business/other-receivables.ts'
import { monthOf } from '../../business/papers.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { counts, tabs } from './tabs.ts'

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
}
