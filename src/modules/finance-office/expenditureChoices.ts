import { field } from '@/kit/card/field'
import type { FieldChooser, LineChooser } from '@/kit/form/chooser'
import type { Lookup } from '@/kit/lookup/lookup'
import { textOf } from '@/kit/values'
import type { Sheet } from './expenditureSheet'
import type { ExpenditureLine } from './records'

interface ExpenseType {
  FeiCode: string
  FeiDesc: string
}
export const expenseTypes: Lookup<ExpenseType> = {
  request: { path: '/AccFeiPayBill/GetFeiType', fields: { strType: '' } },
  rows: 'list',
  value: 'FeiCode',
  text: 'FeiDesc',
}

export const partners: Lookup<{ WLDWCODE: string; WLDWNAME: string }> = {
  request: { path: '/AccFeiPayBill/GetWLDW' },
  rows: 'list',
  value: 'WLDWCODE',
  text: 'WLDWNAME',
}

export const paymentMethods: Lookup<{ PayCode: string }> = {
  request: { path: '/AccFeiPayBill/GetPayCode' },
  rows: 'list',
  value: 'PayCode',
  text: 'PayCode',
}

const searchHint = '请输入关联单号搜索'

interface Contract {
  billNo: string
  BranchName: string
  WLDWNameA: string
  WLDWNameB: string
  fTitle: string
}
export const contracts: FieldChooser<Contract, Sheet> = {
  request: ({ BranchCode }) => ({
    path: '/AccFeiPayBill/GetfcbillnoForFeibill',
    fields: { strbranchcode: BranchCode },
  }),
  card: [
    field('单号', 'billNo'),
    field('分店', 'BranchName', { wide: true }),
    field('甲方单位', 'WLDWNameA', { wide: true }),
    field('乙方单位', 'WLDWNameB', { wide: true }),
    field('合同标题', 'fTitle', { wide: true }),
  ],
  searchHint,
  searches: ['billNo', 'fTitle'],
  marked: ({ billNo }, { fFCbillNo }) => billNo === fFCbillNo,
  lastTapCounts: true,
  fills: ({ billNo }) => ({ fFCbillNo: billNo }),
}

interface Order {
  so: string
  ComName: string
  SCSo: string
  custname: string
  CustMob: string
  SJSLink: string
  CustCode: string
}
export const orders: FieldChooser<Order, Sheet> = {
  request: ({ fSOtype, BranchCode }) => ({
    path: '/AccFeiPayBill/GetSOForFeibill',
    fields: { strordertype: fSOtype, strbranchcode: BranchCode },
  }),
  card: [
    field('客户订单', 'so'),
    field('分店', 'ComName'),
    field('手工单号', 'SCSo'),
    field('客户', 'custname'),
    field('客户手机', 'CustMob'),
    field('推荐设计师', 'SJSLink', { wide: true }),
  ],
  searchHint,
  searches: ['so', 'SCSo'],
  marked: (order, { so }) => order.so === so,
  lastTapCounts: true,
  fills: ({ so, custname, CustCode }) => ({ so, CustName: textOf(custname), CustCode: textOf(CustCode) }),
}

interface Customer {
  CustName: string
  CustMob: string
  CustCode: string
  ComName: string
}
export const customers: FieldChooser<Customer, Sheet> = {
  request: (_, search) => ({ path: '/AccFeiPayBill/GetCust', fields: { strCustInfo: search } }),
  card: [
    field('客户姓名', 'CustName'),
    field('手机号', 'CustMob'),
    field('客户代号', 'CustCode'),
    field('分店', 'ComName', { wide: true }),
  ],
  searchHint,
  marked: (customer, { CustCode }) => customer.CustCode === CustCode,
  guard: 2000,
  lastTapCounts: true,
  // The order belongs to the customer that stood there before.
  fills: ({ CustName, CustCode }) => ({ CustName, CustCode, so: '' }),
}

export const expenseItems: LineChooser<ExpenseType, Sheet, ExpenditureLine> = {
  request: () => ({ path: '/AccFeiPayBill/GetFeiType', fields: { strType: 'Item' } }),
  card: [field('支出类别代号', 'FeiCode'), field('支出类别说明', 'FeiDesc', { wide: true })],
  searchHint,
  searches: ['FeiCode', 'FeiDesc'],
  // The server is used to the mark that its own program leaves on a chosen item.
  becomes: (item) => ({ ...item, Feibill: false }),
}
