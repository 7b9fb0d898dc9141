/*
 * Describes the customer receipt as a document kind and adds the two actions that the description
 * doesn't cover. Each stored receipt goes through told to become the record that the screens read,
 * while list, detail, toggles and pictures name the paths and the flags they work on. The two
 * endpoints change the same stored receipts directly: one clears approved, the other takes a
 * receipt out of the array. The locked flag ties the parts together, since approval is declared to
 * come after it and deletion is refused while it is set.
 */
import type { Receipt as ReceiptRecord } from '../../../src/modules/receipts/records.ts'
import type { Business } from '../../business/business.ts'
import { cents } from '../../business/money.ts'
import { orderTotal } from '../../business/orders.ts'
import { paidFor, type Receipt, receipts } from '../../business/receipts.ts'
import { type DocumentKind, stockTabs } from '../../documents/kind.ts'
import { type Endpoint, ok, post, refused } from '../../http/endpoints.ts'

/**
 * The category is compared as exact text, and both subsidy tabs rest on this test.
 */
const isSubsidy = ({ category }: Receipt) => category === '国补'

/**
 * A receipt need not belong to an order, so the order's fields fall back to '' and its totals to
 * 0. ActualAmount and RAmount are the same sum: with 1000 paid, 50 cashBack and 20 otherFees, both
 * give 930. The bankFee is told separately and not deducted. The picture at index 0 is absent here
 * because the detail's beside hands it over.
 */
const told = (receipt: Receipt, business: Business): ReceiptRecord => ({
  BillNo: receipt.id,
  SCBillNo: receipt.paperNumber,
  ComCode: receipt.store.id,
  ComName: receipt.store.name,
  PType: receipt.kind,
  PAType: receipt.category,
  SO: receipt.order?.id ?? '',
  CustCode: receipt.customer.id,
  CustName: receipt.customer.name,
  CustMob: receipt.customer.mobile,
  CustLink: receipt.order?.referrer?.id ?? '',
  SJSLink: receipt.order?.designer?.id ?? '',
  JobNum: receipt.by.id,
  StaffName: receipt.by.name,
  PTime: receipt.time,
  PayCode: receipt.method,
  PayAmount: receipt.amount,
  ActualAmount: cents(receipt.amount - receipt.cashBack - receipt.otherFees),
  RAmount: cents(receipt.amount - receipt.cashBack - receipt.otherFees),
  TotalAmount: receipt.order ? orderTotal(receipt.order) : 0,
  PayedAmount: receipt.order ? paidFor(business, receipt.order, true) : 0,
  fee: receipt.bankFee,
  ReplyAmount: receipt.cashBack,
  CommissionFee: receipt.otherFees,
  Remark: receipt.remark,
  CreateUser: receipt.by.name,
  CreateDate: receipt.written,
  ifApprove: receipt.locked,
  facc: receipt.approved,
  GovPayed: receipt.subsidyPaid,
  fImages1: receipt.pictures[1] ?? '',
  fImages2: receipt.pictures[2] ?? '',
  fImages3: receipt.pictures[3] ?? '',
})

export const customerReceipt: DocumentKind<Receipt> = {
  title: '收款单',
  key: 'id',
  rows: receipts,
  shows: told,
  list: {
    path: '/Paybill/GetPayBillList',
    methods: ['GET', 'POST'],
    searches: ['id', 'paperNumber', ({ customer }) => customer.name],
    filters: {
      strtype: {
        ...stockTabs('unFacc'),
        Gov: isSubsidy,
        // Together with GovPayed this splits the receipts under Gov in two, so a subsidy receipt
        // moves from one tab to the other when subsidyPaid flips.
        unGov: (receipt) => isSubsidy(receipt) && !receipt.subsidyPaid,
        // The category is tested here too, so a receipt of another category stays out of this tab
        // even if its subsidyPaid flag is set.
        GovPayed: (receipt) => isSubsidy(receipt) && receipt.subsidyPaid,
      },
      // Both '' and 'all' mean no restriction by store.
      strComCode: ({ store }, code) => code === '' || code === 'all' || store.id === code,
    },
    counts: { SumunLock: { strtype: 'unLock' }, SumunFacc: { strtype: 'unFacc' } },
  },
  detail: {
    path: '/Paybill/GetpayBillByBillNo',
    methods: ['POST'],
    by: 'strBillNo',
    // Without a first picture billnopic is an empty list, not a list with an empty name.
    beside: ({ pictures: [first] }) => ({ item: [], billnopic: first ? [{ PicName: first }] : [] }),
  },
  toggles: [
    {
      flag: 'locked',
      name: '锁定',
      by: 'strBillNo',
      does: '/Paybill/ApproveLockPayBill',
      undoes: '/Paybill/fUnApproveLockPayBill',
    },
    { flag: 'approved', name: '核准', by: 'strBillNo', does: '/Paybill/fAccPayBill', after: 'locked' },
    {
      flag: 'subsidyPaid',
      name: '核销国补',
      by: 'strBillNo',
      does: '/Paybill/GovPayedBill',
      undoes: '/Paybill/unGovPayedBill',
    },
  ],
  pictures: {
    folder: { name: 'paybill', slots: { 1: 0 } },
    record: { path: '/Paybill/fpaybillUpLoadImage', by: 'strbillNo', slots: { 1: 1, 2: 2, 3: 3 } },
  },
}

/**
 * The approved toggle above declares no path for undoing, so taking an approval back is handled
 * here.
 */
export const endpoints = ({ all, find }: Business): Endpoint[] => [
  post('/Paybill/fUnAccPayBill', ['strbillNo'], ({ strbillNo }) => {
    const receipt = find(receipts, strbillNo)
    // An unknown number and a receipt that isn't approved get the same refusal, because the
    // optional chain gives undefined for the first.
    if (!receipt?.approved) return refused(`收款单[${strbillNo}]尚未核准，不能重复操作！`)
    receipt.approved = false
    return ok(null, `收款单[${strbillNo}]取消核准成功！`)
  }),
  post('/Paybill/SQLDelPaybill', ['strPaybill'], ({ strPaybill }) => {
    const receipt = find(receipts, strPaybill)
    if (!receipt) return refused(`收款单[${strPaybill}]不存在！`)
    if (receipt.locked) return refused(`收款单[${strPaybill}]已经锁定，不能删除！`)
    // The splice changes the array that all returns, so this relies on all handing out the stored
    // array and on find returning the very object in it.
    all(receipts).splice(all(receipts).indexOf(receipt), 1)
    return ok(null, `收款单[${strPaybill}]删除成功！`)
  }),
]
