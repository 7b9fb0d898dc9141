import { type Business, records } from '../../business/business.ts'
import { daysFrom } from '../../business/calendar.ts'
import { type Contract, contracts } from '../../business/contracts.ts'
import { type Order, orders, type Receipt, receipts } from '../../business/orders.ts'
import { dayOf, monthOf, type Paper, papersOf } from '../../business/papers.ts'
import { partners } from '../../business/partners.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { financeList } from './finance-list.ts'

interface SettledReceipt {
  cstBillNo: string
  SCBillNo: string
  ComName: string
  CustName: string
  OrderBill: string
  OrderSCSO: string
  OrderCtime: string
  ManualPayFei: number
  PayAmount: number
  PayFei: number
  RealAmount: number
  PTime: string
  StaffName: string
  CreateUser: string
  PayCode: string
  CreateDate: string
  Remark: string
}

interface Deduction {
  FeiCode: string
  FeiName: string
  PayCode: string
  PayAmount: number
  BranchName: string
  fFCbillNo: string
  famount: number
  foutedAmount: number
  Remark: string
}

interface CashBack {
  FeiCode: string
  FeiName: string
  PayCode: string
  PayAmount: number
  fFCbillNo: string
  finedAmount: number
  famount: number
  Remark: string
}

interface MallStatement extends Paper {
  SCBillNo: string
  BranchCode: string
  MarketName: string
  PayCode: string
  PTime: string
  YM: string
  StaffName: string
  /** What customers paid, what the mall gave back, both together, and what it kept. */
  CstPay: number
  OtherInPay: number
  PayAmount: number
  FeiPay: number
  Remark: string
  CreateUser: string
  fImages: string
  item: SettledReceipt[]
  itemFei: Deduction[]
  itemRev: CashBack[]
}

const cents = (amount: number) => Math.round(amount * 100) / 100
const total = (lines: { PayAmount: number }[]) => cents(lines.reduce((sum, line) => sum + line.PayAmount, 0))

/** The day on which a mall settles what it took in: in the middle of the month, and at its end. */
function settlingDay(time: string): Date {
  const [year = 0, month = 0, day = 0] = time.slice(0, 10).split('-').map(Number)
  return day > 15 ? new Date(year, month, 1) : new Date(year, month - 1, 16)
}

/** Each store's receipts of half a month that are settled by now, newest first. */
function halfMonths({ today, all }: Business): { day: Date; store: string; taken: Receipt[] }[] {
  const groups = new Map<string, { day: Date; store: string; taken: Receipt[] }>()
  for (const receipt of all(receipts)) {
    const day = settlingDay(receipt.PTime)
    if (day > today) continue
    const key = `${day.getTime()} ${receipt.ComCode}`
    const group = groups.get(key) ?? { day: daysFrom(day, 0, 11), store: receipt.ComCode, taken: [] }
    group.taken.push(receipt)
    groups.set(key, group)
  }
  return [...groups.values()].sort((one, other) => other.day.getTime() - one.day.getTime()).slice(0, 26)
}

const settled = (receipt: Receipt, order: Order | undefined, time: string): SettledReceipt => {
  const PayFei = cents(receipt.PayAmount * 0.006)
  return {
    cstBillNo: receipt.BillNo,
    SCBillNo: receipt.SCBillNo,
    ComName: receipt.ComName,
    CustName: receipt.CustName,
    OrderBill: receipt.SO,
    OrderSCSO: order?.SCSo ?? '',
    OrderCtime: order?.CTime ?? '',
    ManualPayFei: 0,
    PayAmount: receipt.PayAmount,
    PayFei,
    RealAmount: cents(receipt.PayAmount - PayFei),
    PTime: dayOf(time),
    StaffName: receipt.StaffName,
    CreateUser: receipt.CreateUser,
    PayCode: receipt.PayCode,
    CreateDate: receipt.CreateDate,
    Remark: receipt.Remark,
  }
}

const deductions = (taken: number, lease: Contract | undefined, BranchName: string, index: number): Deduction[] => {
  const fee = (FeiCode: string, FeiName: string, PayAmount: number, Remark: string): Deduction => ({
    FeiCode,
    FeiName,
    PayCode: '货款抵扣',
    PayAmount,
    BranchName,
    fFCbillNo: lease?.BillNo ?? '',
    famount: lease?.fAmount ?? 0,
    foutedAmount: cents(PayAmount * (index + 1)),
    Remark,
  })
  if (index % 6 === 5) return []
  const share = fee('扣点', '商场销售扣点', cents(taken * 0.03), '按合同 3%')
  return index % 4 === 1 ? [share, fee('推广', '联合活动分摊', 600, '')] : [share]
}

const cashBack = (lease: Contract | undefined, index: number): CashBack[] => {
  const back = (FeiName: string, PayAmount: number, Remark: string): CashBack => ({
    FeiCode: '返现',
    FeiName,
    PayCode: '随货款结算',
    PayAmount,
    fFCbillNo: lease?.BillNo ?? '',
    finedAmount: PayAmount,
    famount: PayAmount * 2,
    Remark,
  })
  if (index % 3) return []
  const voucher = back('商场满减券返现', 1200, '满 10000 减 300，共 4 张')
  return index % 2 ? [voucher, back('周年庆补贴', 800, '')] : [voucher]
}

const remarks = ['', '', '本期扣点已按合同核对', '商场少结一笔，已补：\n订单尾款次日到账']

/** What a mall that takes the customers' money hands over to the store in it. */
export const mallStatement: DocumentKind<MallStatement> = {
  title: '商场对账单',
  key: 'BillNo',
  rows: records('mall statements', (business) => {
    const { all, photoAddress } = business
    const halves = halfMonths(business)
    const written = papersOf(
      halves.map(({ day }) => day),
      'DZ',
    )
    return halves.map(({ store, taken }, index) => {
      const paper = written[index] as Paper
      const mall = all(partners).find((partner) => partner.kind === '商场' && partner.of === store)
      const lease = all(contracts).find((one) => one.WLDWCODEB === mall?.WLDWCODE && one.CreateDate < paper.CreateDate)
      const item = taken.map((receipt) =>
        settled(
          receipt,
          all(orders).find((order) => order.SO === receipt.SO),
          paper.CreateDate,
        ),
      )
      const CstPay = total(item)
      const itemFei = deductions(CstPay, lease, taken[0]?.ComName ?? '', index)
      const itemRev = cashBack(lease, index)
      return {
        ...paper,
        SCBillNo: index % 4 === 2 ? '' : `HT-${3061 - index}`,
        BranchCode: store,
        MarketName: mall?.WLDWNAME ?? '',
        PayCode: '银行转账',
        PTime: dayOf(paper.CreateDate),
        YM: monthOf(taken[0]?.PTime ?? ''),
        StaffName: taken[0]?.StaffName ?? '',
        CstPay,
        OtherInPay: total(itemRev),
        PayAmount: cents(CstPay + total(itemRev)),
        FeiPay: total(itemFei),
        Remark: remarks[index % remarks.length] as string,
        CreateUser: '吴静',
        fImages: index % 3 === 1 ? '' : photoAddress('doc'),
        item,
        itemFei,
        itemRev,
      }
    })
  }),
  list: financeList('/AccMarketPayBill/GetMarketPayBillList', ['BillNo', 'SCBillNo']),
  detail: { path: '/AccMarketPayBill/GetMarketPayBillItemByBillNo', by: 'strBillNo' },
  toggles: [
    {
      flag: 'ifApprove',
      name: '锁定',
      by: 'strbillNo',
      does: '/AccMarketPayBill/ApproveLockMarketPayBill',
      undoes: '/AccMarketPayBill/unApproveLockMarketPayBill',
    },
    {
      flag: 'fAcc',
      name: '核准',
      by: 'strbillNo',
      does: '/AccMarketPayBill/fAccMarketPayBill',
      undoes: '/AccMarketPayBill/funAccMarketPayBill',
      after: 'ifApprove',
    },
  ],
}
