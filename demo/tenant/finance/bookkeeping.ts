import { accounts } from '../../business/accounts.ts'
import { records } from '../../business/business.ts'
import { daysFrom } from '../../business/calendar.ts'
import { receipts } from '../../business/orders.ts'
import { dayOf, monthOf, type Paper, papersOf } from '../../business/papers.ts'
import { stores } from '../../business/stores.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { financeList } from './finance-list.ts'

interface BookkeepingSheet extends Paper {
  SCBillNo: string
  StaffName: string
  PTime: string
  YM: string
  BranchCode: string
  BranchName: string
  fBankName: string
  Account: string
  fInitialAmount: number
  InAmount: number
  OutAmount: number
  FinalAmount: number
  Remark: string
  PicName: string
  PicName1: string
  PicName2: string
}

const months = 9
const remarks = ['', '', '已与银行流水核对', '手续费 36 元计入支出\n利息 12.8 元次月入账', '']

/** What came to a bank account in a month and left it, with the balance that the next month starts with. */
export const bookkeeping: DocumentKind<BookkeepingSheet> = {
  title: '财务记账单',
  key: 'BillNo',
  rows: records('bookkeeping sheets', ({ today, all, photoAddress }, chance) => {
    const balance = new Map(all(accounts).map((account) => [account, chance.between(60, 180) * 1000]))
    // Reckoned from the oldest month on. A month's sheets are written on its last day, or today.
    const reckoned = Array.from({ length: months }, (_, index) => index + 1 - months).flatMap((month) => {
      const last = new Date(today.getFullYear(), today.getMonth() + month + 1, 0)
      const written = last > today ? today : daysFrom(last, 0, 17)
      return all(accounts).map((account) => {
        const fInitialAmount = balance.get(account) ?? 0
        const { start, end } = { start: daysFrom(last, 1 - last.getDate()), end: daysFrom(last, 1) }
        const InAmount = all(receipts)
          .filter((one) => one.ComCode === account.ComCode)
          .filter((one) => new Date(one.PTime) >= start && new Date(one.PTime) < end)
          .reduce((sum, one) => sum + one.PayAmount, 0)
        const OutAmount = Math.round((fInitialAmount * 0.2 + InAmount) * chance.between(30, 80)) / 100
        const FinalAmount = Math.round((fInitialAmount + InAmount - OutAmount) * 100) / 100
        balance.set(account, FinalAmount)
        return { account, written, fInitialAmount, InAmount, OutAmount, FinalAmount }
      })
    })
    const sheets = reckoned.reverse()
    const written = papersOf(
      sheets.map((sheet) => sheet.written),
      'JZ',
    )
    return sheets.map(({ account, written: _, ...amounts }, index) => {
      const paper = written[index] as Paper
      return {
        ...paper,
        SCBillNo: index % 5 === 3 ? '' : `${Number(paper.CreateDate.slice(5, 7))} 月银行对账单`,
        StaffName: '吴静',
        PTime: dayOf(paper.CreateDate),
        YM: monthOf(paper.CreateDate),
        BranchCode: account.ComCode,
        BranchName: all(stores).find((store) => store.ComCode === account.ComCode)?.ComName ?? '',
        fBankName: account.bank,
        Account: `${account.name} ${account.number}`,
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
    derives: ({ Remark }) => ({ fRemark: Remark, Remark: undefined, Account: undefined }),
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
