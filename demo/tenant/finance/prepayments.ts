import type { Offset } from '../../../src/modules/finance-office/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { balanceOf, offsetsOf } from '../../business/factory-payments.ts'
import { type PrepaymentSheet, prepayments } from '../../business/finance/prepayments.ts'
import { cents } from '../../business/money.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { financeList } from './finance-list.ts'

/** With what factory payments have taken from it since. */
function current(sheet: PrepaymentSheet, business: Business): PrepaymentSheet {
  const UnOffsetAmount = balanceOf(business, sheet)
  const taken = offsetsOf(business, sheet).map(
    ({ payment, purchase, offset }): Offset => ({
      fpreBillNo: sheet.fpreBillNo,
      billTYpe: '工厂付款单',
      billno: payment.id,
      comName: purchase.brand.name,
      PayCode: payment.method,
      ptime: payment.time,
      PayAmount: payment.amount,
      frelationAmount: offset,
      StaffName: payment.by.name,
      BranchName: payment.store?.name ?? '',
      createuser: payment.by.name,
      CreateDate: payment.written,
      AUser: payment.approved ? '吴静' : '',
      ApproveDate: payment.approved ? payment.written.replace('T', ' ') : '',
      Remark: payment.remark,
    }),
  )
  return {
    ...sheet,
    UnOffsetAmount,
    OffsetAmount: cents(sheet.PayAmount - UnOffsetAmount),
    item: [...sheet.item, ...taken],
  }
}

/** Money that a factory got in advance. */
export const prepayment: DocumentKind<PrepaymentSheet> = {
  title: '财务预付单',
  key: 'fpreBillNo',
  rows: prepayments,
  shows: (sheet, business) => ({ ...current(sheet, business), ...approvalOf(business, sheet.fpreBillNo) }),
  list: {
    ...financeList('/AccPrePayForPayout/GetAccPrePayForPayoutList', ['fpreBillNo', 'SCBillNo']),
    shows: (row, business) => {
      const { DistName, OffsetAmount, UnOffsetAmount, BillNo, ...sheet } = current(row, business)
      return { ...sheet, CustName: DistName, frelationAmount: OffsetAmount, fbalanceAmount: UnOffsetAmount }
    },
  },
  detail: { path: '/AccPrePayForPayout/GetAccPrePayForPayoutItemByBillNo', by: 'strBillNo' },
  toggles: [
    {
      flag: 'ifApprove',
      name: '锁定',
      by: 'strbillNo',
      does: '/AccPrePayForPayout/ApproveLockPrePayForPayout',
      undoes: '/AccPrePayForPayout/UnApproveLockPrePayForPayout',
    },
    {
      flag: 'fAcc',
      name: '核准',
      by: 'strbillNo',
      does: '/AccPrePayForPayout/fAccPrePayForPayout',
      undoes: '/AccPrePayForPayout/UnfAccPrePayForPayout',
      after: 'ifApprove',
    },
  ],
  pictures: {
    by: 'BillNo',
    folder: { name: 'pchspaybill', slots: { 1: 'fpic' } },
    record: {
      path: '/pchsPaybill/fpchspayUpLoadImage',
      by: 'strBillNo',
      slots: { 1: 'fImages1', 2: 'fImages2', 3: 'fImages3' },
    },
  },
}
