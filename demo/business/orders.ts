import { type Business, records } from './business.ts'
import { dayCode, daysBefore, daysFrom, dayText, timeText } from './calendar.ts'
import type { Chance } from './chance.ts'
import { buyers, type Customer, customers } from './customers.ts'
import { type Product, products } from './products.ts'
import { type Staff, staff } from './staff.ts'

export interface OrderLine {
  fid: number
  Ffgcode: string
  FfgName: string
  FfgDesc: string
  FClrCode: string
  FClrName: string
  fbrandCode: string
  fPic: string
  fUnit: string
  FStdUp: number
  FOrderUp: number
  /** In percent of the list price. */
  FgDiscount: number
  FQty: number
  famount: number
  FRemark: string
}

export interface Order {
  SO: string
  /** The number on the paper form. */
  SCSo: string
  CustCode: string
  fPreCode: string
  CustName: string
  CustMob: string
  CustSendAddress: string
  ComCode: string
  ComName: string
  JobNum: string
  StaffName: string
  /** Ordered, and to be delivered. */
  CTime: string
  Stime: string
  Remark: string
  /** The part of a public subsidy that is still to be confirmed. */
  GovPayAmount: number
  /** Locked, approved by finance, paid in full, finished, waits for a review. */
  IfApprove: boolean
  FAcc: boolean
  FAllPayed: boolean
  FOver: boolean
  ifReApprove: boolean
  item: OrderLine[]
}

export const orderTotal = ({ item }: Order) => item.reduce((sum, line) => sum + line.famount, 0)

/** How many days ago the orders were written: many in the last weeks, then ever fewer, back to fourteen months. */
const daysAgo = [
  0, 0, 0, 0, 0, 1, 1, 1, 2, 2, 3, 3, 4, 5, 5, 6, 7, 8, 8, 9, 10, 11, 12, 13, 15, 16, 17, 19, 20, 22, 24, 26, 28, 31,
  34, 37, 41, 45, 50, 55, 61, 68, 75, 83, 92, 102, 113, 125, 138, 152, 167, 183, 200, 218, 237, 257, 280, 310, 345, 375,
  400, 425,
]

/** What is bought together. */
const baskets = [
  ['MJ-SF2380', 'MJ-CJ900', 'MJ-DSG2000'],
  ['MJ-SF3200', 'MJ-XY780', 'MJ-CJ900', 'MJ-LD1650'],
  ['SM-CZ1600', 'SM-CY480'],
  ['SM-CZ1800', 'SM-CY480', 'MJ-LD1650'],
  ['YZ-C1800', 'YZ-CD1800', 'YZ-CTG500'],
  ['YZ-C1800', 'YZ-CD1800', 'YZ-CTG500', 'YZ-YG2000', 'SM-SZ1200'],
  ['MJ-SF2380', 'SM-CZ1600', 'SM-CY480', 'YZ-C1800', 'YZ-CD1800'],
]
const quantities: Record<string, number> = { 'SM-CY480': 4, 'YZ-CTG500': 2 }
const remarks = ['', '', '', '床头加宽 100 mm', '电梯房，送货前一天电话联系', '餐椅分两车到货', '桌腿加高 20 mm']

const line = (product: Product, fid: number, FgDiscount: number): OrderLine => {
  const FQty = quantities[product.ffgcode] ?? 1
  const FOrderUp = Math.round((product.fStdUp * FgDiscount) / 100)
  return {
    fid,
    Ffgcode: product.ffgcode,
    FfgName: product.ffgName,
    FfgDesc: product.ffgDesc,
    FClrCode: product.fClrCode,
    FClrName: product.fClrName,
    fbrandCode: product.fBrandCode,
    fPic: product.fPic,
    fUnit: product.fUnit,
    FStdUp: product.fStdUp,
    FOrderUp,
    FgDiscount,
    FQty,
    famount: FOrderUp * FQty,
    FRemark: '',
  }
}

function order(business: Business, chance: Chance, days: number, index: number): Order {
  const { today, all } = business
  const buying = all(customers).slice(0, buyers)
  const customer = buying[index % buying.length] as Customer
  const seller = all(staff).find((member) => member.UserID === customer.JobNum) as Staff
  const written = daysBefore(today, days, chance.between(19, 40) / 2)
  const delivered = daysFrom(today, Math.min(25 - days, 40) + chance.between(-6, 12), 14)
  const FgDiscount = chance.oneOf([100, 95, 92, 90, 88, 85])
  const finished = days > 45
  const IfApprove = finished || (days > 1 && chance.percent(75))
  const FAcc = finished || (IfApprove && chance.percent(60))
  return {
    SO: `XS${dayCode(written)}${String(daysAgo.length - index).padStart(4, '0')}`,
    SCSo: `SG${String(60231 - index)}`,
    CustCode: customer.CustCode,
    fPreCode: customer.fPreCode,
    CustName: customer.CustName,
    CustMob: customer.CustMob,
    CustSendAddress: customer.CustAddress,
    ComCode: seller.UserComCode,
    ComName: seller.UserAdress,
    JobNum: seller.UserID,
    StaffName: seller.UserName,
    CTime: timeText(written),
    Stime: timeText(delivered),
    Remark: chance.oneOf(remarks),
    GovPayAmount: !finished && index % 5 === 2 ? 2000 : 0,
    IfApprove,
    FAcc,
    FAllPayed: finished,
    FOver: finished,
    ifReApprove: !IfApprove && FgDiscount < 88,
    item: chance
      .oneOf(baskets)
      .map((code, at) => line(all(products).find((one) => one.ffgcode === code) as Product, at + 1, FgDiscount)),
  }
}

export const orders = records<Order>('orders', (business, chance) =>
  daysAgo
    .map((days, index) => order(business, chance, days, index))
    .sort((one, other) => other.CTime.localeCompare(one.CTime)),
)

/** What a customer paid for an order. */
export interface Receipt {
  BillNo: string
  SCBillNo: string
  SO: string
  CustCode: string
  CustName: string
  CustMob: string
  ComCode: string
  ComName: string
  JobNum: string
  StaffName: string
  PType: string
  PAType: string
  PayCode: string
  PTime: string
  PayAmount: number
  fee: number
  Remark: string
  CreateUser: string
  CreateDate: string
  ifApprove: boolean
  facc: boolean
}

export const receipts = records<Receipt>('receipts', ({ today, all }, chance) => {
  const receipt = (order: Order, PType: string, PayAmount: number, time: string): Receipt => ({
    BillNo: '',
    SCBillNo: '',
    SO: order.SO,
    CustCode: order.CustCode,
    CustName: order.CustName,
    CustMob: order.CustMob,
    ComCode: order.ComCode,
    ComName: order.ComName,
    JobNum: order.JobNum,
    StaffName: order.StaffName,
    PType,
    PAType: '销售收款',
    PayCode: chance.oneOf(['微信', '支付宝', '刷卡', '现金', '银行转账']),
    PTime: time,
    PayAmount,
    fee: 0,
    Remark: '',
    CreateUser: order.StaffName,
    CreateDate: time,
    ifApprove: order.FAcc,
    facc: order.FAcc,
  })
  return all(orders)
    .flatMap((order) => {
      const total = orderTotal(order)
      const deposit = order.FAllPayed ? Math.round(total * 0.3) : Math.round((total * chance.oneOf([30, 50, 60])) / 100)
      const first = receipt(order, '定金', deposit, order.CTime)
      if (!order.FAllPayed) return [first]
      const later = order.Stime.slice(0, 10) < dayText(today) ? order.Stime : timeText(today)
      return [first, receipt(order, '尾款', total - deposit, later)]
    })
    .sort((one, other) => other.PTime.localeCompare(one.PTime))
    .map((one, index, { length }) => {
      const BillNo = `SK${one.PTime.slice(2, 10).replaceAll('-', '')}${String(length - index).padStart(4, '0')}`
      return { ...one, BillNo }
    })
})

export const paidFor = ({ all }: Business, SO: string) =>
  all(receipts)
    .filter((receipt) => receipt.SO === SO)
    .reduce((sum, receipt) => sum + receipt.PayAmount, 0)
