/*
 * Generates the expenditure sheets by going through the list of purposes in turn. A purpose fixes
 * the type, the partner and the lines, while chance varies the amounts and the brand. Depending on
 * the purpose, a sheet is tied to a customer's order or to a contract and store. The row is first
 * filled with codes only, and the names are looked up from them at the end.
 */
import type { BillPictures } from '../../../src/business/finance/bills.ts'
import type { Expenditure, ExpenditureLine } from '../../../src/modules/finance-office/records.ts'
import { brands } from '../brands.ts'
import { type Business, records } from '../business.ts'
import type { Chance } from '../chance.ts'
import { orders } from '../orders.ts'
import { dayOf, monthOf } from '../papers.ts'
import { partners } from '../partners.ts'
import { staff } from '../staff.ts'
import { stores } from '../stores.ts'
import { bills } from './bills.ts'
import { contracts } from './contracts.ts'
import { expenseItems, expenseTypes, orderCosts, type Purpose, purposes } from './expenses.ts'

/** Money that went out. How its approval stands is told by the approvals. */
export interface ExpenditureSheet extends Omit<Expenditure, 'fsuperior'>, BillPictures {
  BranchCode: string
  CreateUser: string
  /**
   * In generated sheets `PayAmount` is the sum of these lines, without the `fee`.
   */
  item: ExpenditureLine[]
}

/** Sets the names that belong to the codes. */
export function nameCodes(row: ExpenditureSheet, { find }: Business) {
  // Changes the row in place. A code that isn't found sets its name to an empty text, so no name
  // of an earlier code is left behind.
  const { FeiCode, WLDWCODE, JobNum, ComCode, BranchCode } = row
  row.FeiDesc = expenseTypes.find((type) => type.FeiCode === FeiCode)?.FeiDesc ?? ''
  row.WLDWNAME = find(partners, WLDWCODE)?.name ?? ''
  row.StaffName = find(staff, JobNum)?.name ?? ''
  row.ComName = find(brands, ComCode)?.name ?? ''
  row.BranchName = find(stores, BranchCode)?.name ?? ''
}

/**
 * Spread first into each new row, so that fields which a purpose doesn't fill, such as `so` or
 * `fFCbillNo`, are empty texts and not undefined.
 */
export const blankExpenditure = {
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
  fpic: '',
}

/** What a sheet of this purpose is about: an order that was written before it, a contract, or a store alone. */
function subject({ all, find }: Business, chance: Chance, { order, partner, receiver = '' }: Purpose, time: string) {
  if (order) {
    // Costs that go to a designer need an order that has one: 订单佣金费 skips orders without, 订单货运费
    // takes either. Times are compared as text, so both must have the same sortable format.
    const earlier = all(orders).filter((one) => one.written < time && (one.designer || !orderCosts[order]))
    const { id: so, customer, store, designer } = chance.oneOf(earlier.slice(0, 8))
    const fReceivestaff = orderCosts[order] ? (designer?.name ?? '') : receiver
    return { fSOtype: order, so, CustCode: customer.id, custName: customer.name, BranchCode: store.id, fReceivestaff }
  }
  const contract = all(contracts).find((one) => one.WLDWCODEB === partner && one.CreateDate < time)
  // A store is drawn only if the partner is unknown or has none of its own. The store of a
  // contract still goes before it.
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
    // A line of 260 that varies by 10 becomes 290 when 3 is drawn. Where `varies` is 0, as for
    // rent, the amount stays exact.
    const item = purpose.lines.map(([FeiCode, amount, Remark]) => ({
      FeiCode,
      FeiDesc: expenseItems.find((one) => one.FeiCode === FeiCode)?.FeiDesc ?? '',
      PayAmount: amount + chance.between(0, 8) * purpose.varies,
      Remark,
    }))
    const partner = find(partners, purpose.partner)
    const slip = photoAddress('slip')
    const row: ExpenditureSheet = {
      ...blankExpenditure,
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
      item,
      billnopic: index % 4 ? [{ PicName: slip, PicName1: index % 2 ? photoAddress('doc') : '', PicName2: '' }] : [],
    }
    // Has to come after the row is complete, as it reads the codes, among them the `BranchCode`
    // that `subject` chose.
    nameCodes(row, business)
    return row
  })
})
