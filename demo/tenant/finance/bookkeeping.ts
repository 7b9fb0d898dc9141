/*
 * Makes up nine months of bookkeeping sheets, one a month for each bank account, and describes how
 * they are listed, opened, locked and approved. Income comes from the receipts of the account's
 * store, while opening balances and spending are drawn by chance. Months are reckoned from the
 * oldest on, each final balance opening the next month, and the sheets are then turned round so
 * that the newest come first.
 */
import type { Bookkeeping } from '../../../src/modules/finance-office/records.ts'
import { accounts } from '../../business/accounts.ts'
import { records } from '../../business/business.ts'
import { daysFrom } from '../../business/calendar.ts'
import { type Bill, billsOf } from '../../business/finance/bills.ts'
import { cents, total } from '../../business/money.ts'
import { dayOf, monthOf } from '../../business/papers.ts'
import { receipts, worth } from '../../business/receipts.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { financeList } from './finance-list.ts'

/**
 * The rows keep the remark as Remark; the list gives it out as fRemark.
 */
interface BookkeepingSheet extends Omit<Bookkeeping, 'fRemark'> {
  CreateDate: string
  BranchCode: string
}

const months = 9
const remarks = ['', '', '已与银行流水核对', '手续费 36 元计入支出\n利息 12.8 元次月入账', '']

/** What came to a bank account in a month and left it, with the balance that the next month starts with. */
export const bookkeeping: DocumentKind<BookkeepingSheet> = {
  title: '财务记账单',
  key: 'BillNo',
  rows: records('bookkeeping sheets', ({ today, all, photoAddress }, chance) => {
    // Each account opens the oldest month with 60,000 to 180,000. The map then carries its balance
    // from month to month.
    const balance = new Map(all(accounts).map((account) => [account, chance.between(60, 180) * 1000]))
    // Reckoned from the oldest month on. A month's sheets are written on its last day, or today.
    const reckoned = Array.from({ length: months }, (_, index) => index + 1 - months).flatMap((month) => {
      // Day 0 of the following month is the last day of this one: in May, month -1 gives 30 April.
      // Months run from -8 to 0, the current one.
      const last = new Date(today.getFullYear(), today.getMonth() + month + 1, 0)
      // The current month usually isn't over, so its sheet is dated today rather than in the
      // future.
      const written = last > today ? today : daysFrom(last, 0, 17)
      return all(accounts).map((account) => {
        const fInitialAmount = balance.get(account) ?? 0
        // The end is the first day of the next month and is itself excluded, so receipts from the
        // last day count in full and none falls into two months.
        const { start, end } = { start: daysFrom(last, 1 - last.getDate()), end: daysFrom(last, 1) }
        const InAmount = total(
          all(receipts)
            .filter((one) => one.store === account.store)
            .filter((one) => new Date(one.time) >= start && new Date(one.time) < end)
            .map(worth),
        )
        // Spends 30 to 80 percent of the income and a fifth of the opening balance. With 100,000
        // at the start, 50,000 received and 50 drawn, that is 35,000, and 115,000 remains.
        // Spending thus stays below what is there. Dividing by 100 after rounding turns the
        // percentage into an amount in whole cents.
        const OutAmount = Math.round((fInitialAmount * 0.2 + InAmount) * chance.between(30, 80)) / 100
        const FinalAmount = cents(fInitialAmount + InAmount - OutAmount)
        // Must happen before the next month is reckoned, which takes its opening balance from
        // here.
        balance.set(account, FinalAmount)
        return { account, written, fInitialAmount, InAmount, OutAmount, FinalAmount }
      })
    })
    // Only once the balances are settled can the order be reversed. Bills are made from the
    // reversed list, so bill and sheet share an index.
    const sheets = reckoned.reverse()
    const written = billsOf(
      sheets.map((sheet) => sheet.written),
      'JZ',
    )
    // Taking `written` out leaves just the amounts to spread; the name then refers to the bills
    // outside.
    return sheets.map(({ account, written: _, ...amounts }, index): BookkeepingSheet => {
      const bill = written[index] as Bill
      return {
        ...bill,
        SCBillNo: index % 5 === 3 ? '' : `${Number(bill.CreateDate.slice(5, 7))} 月银行对账单`,
        StaffName: '吴静',
        PTime: dayOf(bill.CreateDate),
        YM: monthOf(bill.CreateDate),
        BranchCode: account.store.id,
        BranchName: account.store.name,
        fBankName: account.bank,
        Account: `${account.name} ${account.id}`,
        ...amounts,
        Remark: remarks[index % remarks.length] as string,
        PicName: index % 3 === 1 ? '' : photoAddress('doc'),
        PicName1: index % 4 === 0 ? photoAddress('slip') : '',
        PicName2: '',
      }
    })
  }),
  list: {
    ...financeList('/AccFinancialAccountsheet/GetAccFinancialAccountsheetList', ['BillNo', 'SCBillNo']),
    // The list renames the remark and leaves out the account's name and number.
    shows: ({ Remark, Account, ...sheet }) => ({ ...sheet, fRemark: Remark }),
  },
  detail: { path: '/AccFinancialAccountsheet/GetAccFinancialAccountsheetItemByBillNo', by: 'strBillNo' },
  toggles: [
    {
      flag: 'ifApprove',
      name: '锁定',
      by: 'strbillNo',
      does: '/AccFinancialAccountsheet/ApproveLockAccFinancialAccountsheet',
      undoes: '/AccFinancialAccountsheet/UnApproveLockAccFinancialAccountsheet',
    },
    {
      flag: 'fAcc',
      name: '核准',
      by: 'strbillNo',
      does: '/AccFinancialAccountsheet/fAccAccFinancialAccountsheet',
      undoes: '/AccFinancialAccountsheet/fUnAccAccFinancialAccountsheet',
      after: 'ifApprove',
    },
  ],
  pictures: { folder: { name: 'FinancialAccountsheet', slots: { 1: 'PicName', 2: 'PicName1', 3: 'PicName2' } } },
}
