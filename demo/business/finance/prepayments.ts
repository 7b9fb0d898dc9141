/*
 * Generates advance payments to factories and settles them against the other payables. A single
 * list of open bills is shared by all prepayments, and each one removes the bills it pays. The
 * result therefore depends on the order of work: the list of prepayments is turned round for
 * settling and turned back afterwards. What the offsets cover and what is left are then summed up
 * on the sheet.
 */
import type { Offset, Prepayment } from '../../../src/modules/finance-office/records.ts'
import { records } from '../business.ts'
import { dayOf, monthOf } from '../papers.ts'
import { isFactory, type Partner, partners } from '../partners.ts'
import { stores } from '../stores.ts'
import { type Bill, bills } from './bills.ts'
import { type PayableSheet, payables } from './payables.ts'

/** The list has other names for the factory and the sums than the document itself. */
type ListOnly = 'CustName' | 'frelationAmount' | 'fbalanceAmount'

export interface PrepaymentSheet extends Omit<Prepayment, ListOnly | 'fsuperior'> {
  /** Its pictures lie under this number; users know it by `fpreBillNo`. */
  BillNo: string
  ComCode: string
  BranchCode: string
  /**
   * The bills it was used for. Their `frelationAmount` adds up to `OffsetAmount`.
   */
  item: Offset[]
}

const kinds: [attribute: string, code: string, name: string, amount: number, remark: string][] = [
  ['订金', '订金', '订货订金', 20000, '新品首批，三周内交货'],
  ['货款', '货款', '采购货款', 36000, ''],
  ['样品款', '样品', '展厅样品款', 3800, '样品五折\n一年内不退'],
  ['押金', '押金', '寄售押金', 1500, ''],
]

/**
 * `PayAmount` is the full sum of the bill, `frelationAmount` only the part that this prepayment
 * covers. The two differ when the money runs out.
 */
const offset = (fpreBillNo: string, bill: PayableSheet, frelationAmount: number): Offset => ({
  fpreBillNo,
  billTYpe: '工厂其他应付单',
  billno: bill.BillNo,
  comName: bill.ComName,
  PayCode: bill.PayCode,
  ptime: bill.PTime,
  PayAmount: bill.PayAmount,
  frelationAmount,
  StaffName: bill.StaffName,
  BranchName: bill.BranchName,
  createuser: bill.CreateUser,
  CreateDate: bill.CreateDate,
  AUser: bill.ifApprove ? '吴静' : '',
  ApproveDate: bill.ifApprove ? bill.CreateDate.replace('T', ' ') : '',
  Remark: bill.Remark,
})

/** Money that a factory got in advance. */
export const prepayments = records<PrepaymentSheet>('prepayments', ({ today, all, photoAddress }, chance) => {
  const factories = all(partners).filter(isFactory)
  // `filter` makes a new list, so reversing it here and removing bills later leaves the shared
  // payables as they are.
  const open = all(payables)
    .filter((bill) => bill.PayAmount > 0)
    .reverse()

  /** What a prepayment of this factory still can pay for; each bill is paid once. */
  const pay = (fpreBillNo: string, factory: Partner, time: string, amount: number): Offset[] => {
    const offsets: Offset[] = []
    let rest = amount
    // Takes at most three bills, all written after the prepayment. The loop runs over a copy, so
    // removing from `open` doesn't make it skip any.
    for (const bill of open.filter((one) => one.DistCode === factory.id && one.CreateDate > time).slice(0, 3)) {
      if (!rest) break
      // With 3800 to spend on bills of 1020 and 5300, the first takes 1020 and the second the
      // remaining 2780.
      const paid = Math.min(rest, bill.PayAmount)
      rest -= paid
      // A bill goes even if it was covered only in part, so no later prepayment picks up the
      // remainder.
      open.splice(open.indexOf(bill), 1)
      offsets.push(offset(fpreBillNo, bill, paid))
    }
    return offsets
  }

  const prepaid = ({ bill, index }: { bill: Bill; index: number }): PrepaymentSheet => {
    const [PayAttributes, feicode, feidesc, amount, Remark] = kinds[index % kinds.length] as (typeof kinds)[number]
    const factory = chance.oneOf(factories)
    const store = chance.oneOf(all(stores))
    // Both numbers differ only in their letters, FK for the document and YF for the number that
    // users see.
    const fpreBillNo = bill.BillNo.replace('FK', 'YF')
    const PayAmount = amount + chance.between(0, 10) * 500
    const item = pay(fpreBillNo, factory, bill.CreateDate, PayAmount)
    // Can't exceed `PayAmount`, as `pay` never spends more than it is given, so the unused rest is
    // zero or more.
    const OffsetAmount = item.reduce((sum, line) => sum + line.frelationAmount, 0)
    const slip = photoAddress('slip')
    return {
      ...bill,
      fpreBillNo,
      SCBillNo: index % 4 === 3 ? '' : `YK${7102 - index}`,
      StaffName: chance.oneOf(['吴静', '李雯', '林晓燕']),
      PTime: dayOf(bill.CreateDate),
      YM: monthOf(bill.CreateDate),
      ComCode: factory.brand?.id ?? '',
      ComName: factory.brand?.name ?? '',
      BranchCode: store.id,
      BranchName: store.name,
      payCode: '银行转账',
      DistName: factory.name,
      feicode,
      feidesc,
      PayAmount,
      OffsetAmount,
      UnOffsetAmount: PayAmount - OffsetAmount,
      fee: index % 5 === 0 ? 5.5 : 0,
      PayAttributes,
      fAppstatus: bill.ifApprove ? '已审' : '待审',
      WaitAuser: bill.ifApprove ? '' : '李雯',
      Remark,
      fBusApp: bill.fAcc || index % 5 === 4,
      fpic: index % 3 === 1 ? '' : slip,
      fImages1: index % 3 === 0 ? photoAddress('doc') : '',
      fImages2: index % 6 === 0 ? slip : '',
      fImages3: '',
      item,
    }
  }

  // The oldest are used up first.
  const written = bills(today, chance, 'FK', 22, 6).map((bill, index) => ({ bill, index }))
  // The index was attached before turning the list, so the fields that depend on it follow the
  // final order and not the order of settling.
  return written.reverse().map(prepaid).reverse()
})
