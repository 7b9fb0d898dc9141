import type { BillPictures } from '../../../src/business/finance/bills.ts'
import type { Transfer } from '../../../src/modules/finance-office/records.ts'
import { brands } from '../../business/brands.ts'
import { records } from '../../business/business.ts'
import { bills } from '../../business/finance/bills.ts'
import { dayOf, monthOf } from '../../business/papers.ts'
import { stores } from '../../business/stores.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { financeList } from './finance-list.ts'

interface TransferSheet extends Transfer, BillPictures {
  BranchCode: string
}

interface Route {
  store: string
  from: string
  to: string
  amount: number
  /** In percent. */
  fee: number
  remark: string
}

const routes: Route[] = [
  { store: 'NS01', from: '南山微信商户', to: '公司基本户', amount: 48600, fee: 0.1, remark: '' },
  { store: 'FT01', from: '福田支付宝商户', to: '福田结算户', amount: 32150, fee: 0.1, remark: '上周货款提现' },
  { store: 'LG01', from: '龙岗现金', to: '龙岗结算户', amount: 6800, fee: 0, remark: '' },
  {
    store: 'FT01',
    from: '福田结算户',
    to: '公司基本户',
    amount: 120000,
    fee: 0,
    remark: '归集到基本户，用于支付工厂货款：\n慕居家具厂 80000\n云枕床垫厂 40000',
  },
  { store: 'LG01', from: '公司基本户', to: '龙岗备用金', amount: 5000, fee: 0, remark: '补足门店备用金' },
]

export const transfer: DocumentKind<TransferSheet> = {
  title: '内部转账单',
  key: 'BillNo',
  rows: records('internal transfers', ({ today, all, find, photoAddress }, chance) =>
    bills(today, chance, 'ZZ', 24, 3).map((bill, index): TransferSheet => {
      const route = routes[index % routes.length] as Route
      const store = find(stores, route.store)
      const PayAmount = route.amount + chance.between(0, 40) * 50
      return {
        ...bill,
        SCBillNo: index % 3 === 1 ? '' : `HD${88120 - index * 11}`,
        StaffName: '吴静',
        PTime: dayOf(bill.CreateDate),
        YM: monthOf(bill.CreateDate),
        ComName: chance.oneOf(all(brands)).name,
        BranchCode: route.store,
        BranchName: store?.name ?? '',
        OutCode: route.from,
        InCode: route.to,
        PayAmount,
        fee: Math.round(PayAmount * route.fee) / 100,
        Remark: route.remark,
        CreateUser: '吴静',
        fpic: index % 3 === 1 ? photoAddress('slip') : '',
        // Names in the photo folder, not addresses.
        billnopic: index % 3 === 0 ? [{ PicName: 'slip.jpg' }] : [],
      }
    }),
  ),
  list: financeList('/AccInOutBill/GetAccInOutBillList', ['BillNo', 'SCBillNo']),
  detail: { path: '/AccInOutBill/GetAccInOutBillItemByBillNo', by: 'strBillNo' },
  toggles: [
    { flag: 'ifApprove', name: '锁定', by: 'strbillNo', does: '/AccInOutBill/ApproveLockAccInOutBill' },
    { flag: 'fAcc', name: '核准', by: 'strbillNo', does: '/AccInOutBill/fAccAccInOutBill', after: 'ifApprove' },
  ],
}
