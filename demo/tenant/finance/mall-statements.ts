import type {
  MallCashBack,
  MallDeduction,
  MallStatement,
  SettledReceipt,
} from '../../../src/modules/finance-office/records.ts'
import { type Business, records } from '../../business/business.ts'
import { daysFrom } from '../../business/calendar.ts'
import { type Bill, billsOf } from '../../business/finance/bills.ts'
import { type ContractPaper, contracts } from '../../business/finance/contracts.ts'
import { cents, total } from '../../business/money.ts'
import { dayOf, monthOf } from '../../business/papers.ts'
import { partners } from '../../business/partners.ts'
import { type Receipt, receipts } from '../../business/receipts.ts'
import type { Store } from '../../business/stores.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { financeList } from './finance-list.ts'

interface Statement extends MallStatement {
  BranchCode: string
  item: SettledReceipt[]
  itemFei: MallDeduction[]
  itemRev: MallCashBack[]
}

const sumOf = (lines: { PayAmount: number }[]) => total(lines.map(({ PayAmount }) => PayAmount))

/** The day on which a mall settles what it took in: in the middle of the month, and at its end. */
function settlingDay(time: string): Date {
  const [year = 0, month = 0, day = 0] = time.slice(0, 10).split('-').map(Number)
  return day > 15 ? new Date(year, month, 1) : new Date(year, month - 1, 16)
}

/** Each store's receipts of half a month that are settled by now, newest first. */
function halfMonths({ today, all }: Business): { day: Date; store: Store; taken: Receipt[] }[] {
  const groups = new Map<string, { day: Date; store: Store; taken: Receipt[] }>()
  for (const receipt of all(receipts)) {
    const day = settlingDay(receipt.time)
    if (day > today) continue
    const key = `${day.getTime()} ${receipt.store.id}`
    const group = groups.get(key) ?? { day: daysFrom(day, 0, 11), store: receipt.store, taken: [] }
    group.taken.push(receipt)
    groups.set(key, group)
  }
  return [...groups.values()].sort((one, other) => other.day.getTime() - one.day.getTime()).slice(0, 26)
}

const settled = (receipt: Receipt, time: string): SettledReceipt => {
  const PayFei = cents(receipt.amount * 0.006)
  const { order } = receipt
  return {
    cstBillNo: receipt.id,
    SCBillNo: receipt.paperNumber,
    ComName: receipt.store.name,
    CustName: receipt.customer.name,
    OrderBill: order?.id ?? '',
    OrderSCSO: order?.paperNumber ?? '',
    OrderCtime: order?.written ?? '',
    ManualPayFei: 0,
    PayAmount: receipt.amount,
    PayFei,
    RealAmount: cents(receipt.amount - PayFei),
    PTime: dayOf(time),
    StaffName: receipt.by.name,
    CreateUser: receipt.by.name,
    PayCode: receipt.method,
    CreateDate: receipt.written,
    Remark: receipt.remark,
  }
}

const deductions = (
  taken: number,
  lease: ContractPaper | undefined,
  BranchName: string,
  index: number,
): MallDeduction[] => {
  const fee = (FeiCode: string, FeiName: string, PayAmount: number, Remark: string): MallDeduction => ({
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

const cashBack = (lease: ContractPaper | undefined, index: number): MallCashBack[] => {
  const back = (FeiName: string, PayAmount: number, Remark: string): MallCashBack => ({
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
export const mallStatement: DocumentKind<Statement> = {
  title: '商场对账单',
  key: 'BillNo',
  rows: records('mall statements', (business) => {
    const { all, photoAddress } = business
    const halves = halfMonths(business)
    const written = billsOf(
      halves.map(({ day }) => day),
      'DZ',
    )
    return halves.map(({ store, taken }, index): Statement => {
      const bill = written[index] as Bill
      const mall = all(partners).find((partner) => partner.store === store)
      const lease = all(contracts).find((one) => one.WLDWCODEB === mall?.id && one.CreateDate < bill.CreateDate)
      const item = taken.map((receipt) => settled(receipt, bill.CreateDate))
      const CstPay = sumOf(item)
      const itemFei = deductions(CstPay, lease, store.name, index)
      const itemRev = cashBack(lease, index)
      return {
        ...bill,
        SCBillNo: index % 4 === 2 ? '' : `HT-${3061 - index}`,
        BranchCode: store.id,
        MarketName: mall?.name ?? '',
        PayCode: '银行转账',
        PTime: dayOf(bill.CreateDate),
        YM: monthOf(taken[0]?.time ?? ''),
        StaffName: taken[0]?.by.name ?? '',
        CstPay,
        OtherInPay: sumOf(itemRev),
        PayAmount: cents(CstPay + sumOf(itemRev)),
        FeiPay: sumOf(itemFei),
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
