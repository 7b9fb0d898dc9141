import type { BillPictures, Expenditure, ExpenditureLine } from '../../../src/modules/finance-office/records.ts'
import { brands } from '../../business/brands.ts'
import { type Business, records } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import type { Chance } from '../../business/chance.ts'
import { orders } from '../../business/orders.ts'
import { dayOf, monthOf } from '../../business/papers.ts'
import { partners } from '../../business/partners.ts'
import { staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { type DocumentKind, financeTabs, having } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'
import { contracts } from './contract-papers.ts'
import { expenseItems, expenseTypes, orderCosts, type Purpose, purposes } from './expenses.ts'
import { approvalOf, bills } from './finance-list.ts'

export interface ExpenditureSheet extends Expenditure, BillPictures {
  BranchCode: string
  CreateUser: string
  fsuperiorbill: string
  item: ExpenditureLine[]
}

/** Sets the names that belong to the codes. */
function name(row: ExpenditureSheet, { find }: Business) {
  const { FeiCode, WLDWCODE, JobNum, ComCode, BranchCode } = row
  row.FeiDesc = expenseTypes.find((type) => type.FeiCode === FeiCode)?.FeiDesc ?? ''
  row.WLDWNAME = find(partners, WLDWCODE)?.name ?? ''
  row.StaffName = find(staff, JobNum)?.name ?? ''
  row.ComName = find(brands, ComCode)?.name ?? ''
  row.BranchName = find(stores, BranchCode)?.name ?? ''
}

const blank = {
  SCBillNo: '',
  FeiCode: '',
  FeiDesc: '',
  PayCode: '',
  PayAmount: 0,
  fee: 0,
  WLDWCODE: '',
  WLDWNAME: '',
  JobNum: '',
  StaffName: '',
  ComCode: '',
  ComName: '',
  BranchCode: '',
  BranchName: '',
  fFCbillNo: '',
  fSOtype: '',
  so: '',
  CustCode: '',
  custName: '',
  fReceivestaff: '',
  fReceiveBank: '',
  fReceiveInfo: '',
  Remark: '',
  fBusApp: false,
  fsuperior: '',
  fsuperiorbill: '',
  fpic: '',
}

/** What a sheet of this purpose is about: an order that was written before it, a contract, or a store alone. */
function subject({ all, find }: Business, chance: Chance, { order, partner, receiver = '' }: Purpose, time: string) {
  if (order) {
    const earlier = all(orders).filter((one) => one.written < time && (one.designer || !orderCosts[order]))
    const { id: so, customer, store, designer } = chance.oneOf(earlier.slice(0, 8))
    const fReceivestaff = orderCosts[order] ? (designer?.name ?? '') : receiver
    return { fSOtype: order, so, CustCode: customer.id, custName: customer.name, BranchCode: store.id, fReceivestaff }
  }
  const contract = all(contracts).find((one) => one.WLDWCODEB === partner && one.CreateDate < time)
  const { store = chance.oneOf(all(stores)) } = find(partners, partner) ?? {}
  return {
    fReceivestaff: receiver,
    fFCbillNo: contract?.BillNo ?? '',
    BranchCode: contract?.BranchCode ?? store.id,
  }
}

export const expenditures = records<ExpenditureSheet>('expenditure sheets', (business, chance) => {
  const { today, all, find, photoAddress } = business
  return bills(today, chance, 'ZC', 30, 2.5).map((bill, index) => {
    const purpose = purposes[index % purposes.length] as Purpose
    const item = purpose.lines.map(([FeiCode, amount, Remark]) => ({
      FeiCode,
      FeiDesc: expenseItems.find((one) => one.FeiCode === FeiCode)?.FeiDesc ?? '',
      PayAmount: amount + chance.between(0, 8) * purpose.varies,
      Remark,
    }))
    const partner = find(partners, purpose.partner)
    const slip = photoAddress('slip')
    const row: ExpenditureSheet = {
      ...blank,
      ...bill,
      ...subject(business, chance, purpose, bill.CreateDate),
      SCBillNo: index % 3 === 1 ? '' : `FP${40318 - index * 7}`,
      FeiCode: purpose.type,
      PTime: dayOf(bill.CreateDate),
      YM: monthOf(bill.CreateDate),
      PayCode: purpose.pays,
      PayAmount: item.reduce((sum, line) => sum + line.PayAmount, 0),
      fee: purpose.pays === '银行转账' && index % 4 === 0 ? 5.5 : 0,
      WLDWCODE: purpose.partner,
      JobNum: index % 5 === 3 ? 'NS001' : 'CW001',
      ComCode: chance.oneOf(all(brands)).id,
      fReceiveBank: purpose.pays === '银行转账' ? (partner?.bank ?? '') : '',
      fReceiveInfo: purpose.receives ?? '',
      Remark: purpose.remark,
      CreateUser: '吴静',
      fBusApp: bill.ifApprove || index % 3 === 0,
      ...approvalOf(bill, index),
      item,
      billnopic: index % 4 ? [{ PicName: slip, PicName1: index % 2 ? photoAddress('doc') : '', PicName2: '' }] : [],
    }
    name(row, business)
    return row
  })
})

const sent =
  'BillNo SCBillNo Feicode PTime PayCode WLDWCODE PayAmount JobNum Remark ComCode ComName CreateDate CreateUser fee BranchCode fReceiveInfo so fFCbillNo fSOtype YM fReceivestaff fReceiveBank CustName CustCode'.split(
    ' ',
  )
const saved = {
  master: 'strFeiPayBillMst',
  keys: sent,
  fills: { Feicode: 'FeiCode', CustName: 'custName' },
  lines: { strFeiPayBillItem: 'item' },
} as const

/** Money that went out. */
export const expenditure: DocumentKind<ExpenditureSheet> = {
  title: '财务支出单',
  key: 'BillNo',
  rows: expenditures,
  shows: ({ BranchCode, ...sheet }) => sheet,
  list: {
    path: '/AccFeiPayBill/GetAccFeiPayBillList',
    searches: ['BillNo', 'SCBillNo'],
    filters: {
      strtype: {
        unfbusapp: (row) => !row.fBusApp,
        unlock: financeTabs.unlock,
        lock: financeTabs.lock,
        unfacc: financeTabs.unfacc,
        facc: financeTabs.facc,
      },
      strComCode: having('BranchCode'),
    },
    counts: {
      SumunLock: { strtype: 'unlock' },
      Sumunfbusapp: { strtype: 'unfbusapp' },
      SumunFacc: { strtype: 'unfacc' },
    },
  },
  detail: { path: '/AccFeiPayBill/GetAccFeiPayBillItemByBillNo', by: 'strBillNo' },
  toggles: [
    {
      flag: 'fBusApp',
      name: '业务审核',
      by: 'strbillNo',
      does: '/AccFeiPayBill/fBussAppAccFeiPayBill',
      undoes: '/AccFeiPayBill/fUnBussAppAccFeiPayBill',
    },
    {
      flag: 'ifApprove',
      name: '锁定',
      by: 'strbillNo',
      does: '/AccFeiPayBill/ApproveLockAccFeiPayBill',
      undoes: '/AccFeiPayBill/UnApproveLockAccFeiPayBill',
    },
    {
      flag: 'fAcc',
      name: '财务核准',
      by: 'strbillNo',
      does: '/AccFeiPayBill/fAccAccFeiPayBill',
      undoes: '/AccFeiPayBill/fUnAccAccFeiPayBill',
      after: 'ifApprove',
    },
  ],
  saves: {
    fresh: (business, me) => {
      const now = timeText(business.now())
      return {
        ...blank,
        BillNo: nextNumber(
          business,
          business.all(expenditures).map((row) => row.BillNo),
          'ZC',
        ),
        PTime: dayOf(now),
        YM: monthOf(now),
        CreateDate: now,
        CreateUser: me.name,
        ifApprove: false,
        fAcc: false,
        item: [],
        billnopic: [],
      }
    },
    // The app's own mark of a chosen line comes along.
    freshLine: { FeiCode: '', FeiDesc: '', PayAmount: 0, Remark: '', Feibill: false },
    add: { path: '/AccFeiPayBill/sqlAddFeiPayBill', ...saved },
    edit: { path: '/AccFeiPayBill/sqlEditFeiPayBill', ...saved },
    completes: (row, business) => {
      const [year = '', month = '', day = ''] = row.PTime.slice(0, 10).split('-')
      row.PTime = `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}T00:00:00`
      // A line that was only chosen has neither an amount nor a remark.
      row.item = row.item.map(({ FeiCode, FeiDesc, PayAmount = 0, Remark = '' }) => ({
        FeiCode,
        FeiDesc,
        PayAmount,
        Remark,
      }))
      name(row, business)
    },
    refuses: (row) => (row.FeiCode ? (row.PayAmount ? undefined : '请输入本次支出额！') : '请选择支出类别！'),
  },
}
