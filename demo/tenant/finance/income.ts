import type { Income } from '../../../src/modules/finance-office/records.ts'
import { brands } from '../../business/brands.ts'
import { records } from '../../business/business.ts'
import { bills } from '../../business/finance/bills.ts'
import { dayOf, monthOf } from '../../business/papers.ts'
import { stores } from '../../business/stores.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { financeList } from './finance-list.ts'

interface IncomeSheet extends Income {
  BranchCode: string
  BranchName: string
}

const reasons: [code: string, name: string, partner: string, amount: number, remark: string][] = [
  ['样品处理', '样品沙发处理', '零散客户', 4200, '展厅换季，样品折价'],
  ['工厂返利', '季度返利', '慕居家具厂', 18600, ''],
  ['安装费', '上门安装费', '零散客户', 380, '客户自购灯具代装'],
  ['废品收入', '包装纸箱回收', '绿源回收站', 265.5, ''],
  ['活动补贴', '商场活动补贴', '海岸家居广场', 6000, '周年庆活动分摊：\n商场承担 60%\n门店承担 40%'],
]

/** Money that came in beside the customers' orders. */
export const income: DocumentKind<IncomeSheet> = {
  title: '财务收入单',
  key: 'BillNo',
  rows: records('income sheets', ({ today, all, photoAddress }, chance) =>
    bills(today, chance, 'SR', 23, 3).map((bill, index): IncomeSheet => {
      const [FeiCode, FeiDesc, WLDWNAME, amount, Remark] = reasons[index % reasons.length] as (typeof reasons)[number]
      const store = chance.oneOf(all(stores))
      return {
        ...bill,
        SCBillNo: index % 4 ? `SJ${3120 - index}` : '',
        ComName: chance.oneOf(all(brands)).name,
        BranchCode: store.id,
        BranchName: store.name,
        PTime: dayOf(bill.CreateDate),
        YM: monthOf(bill.CreateDate),
        FeiCode,
        FeiDesc,
        WLDWNAME,
        PayCode: chance.oneOf(['银行转账', '微信', '现金']),
        PayAmount: amount + chance.between(0, 9) * 20,
        fee: 0,
        StaffName: '吴静',
        Remark,
        CreateUser: '吴静',
        fpic: index % 3 === 1 ? photoAddress('slip') : '',
      }
    }),
  ),
  list: {
    ...financeList('/AccInPayBill/GetAccInPayBillList', ['BillNo', 'SCBillNo']),
    shows: (sheet) => ({ ...sheet, ComName: sheet.BranchName }),
  },
  detail: {
    path: '/AccInPayBill/GetAccInPayBillItemByBillNo',
    by: 'strBillNo',
    beside: ({ fpic }) => ({ billnopic: fpic ? [{ PicName: fpic }] : [] }),
  },
  toggles: [
    { flag: 'ifApprove', name: '锁定', by: 'strbillNo', does: '/AccInPayBill/ApproveLockAccInPayBill' },
    { flag: 'fAcc', name: '核准', by: 'strbillNo', does: '/AccInPayBill/fAccAccInPayBill', after: 'ifApprove' },
  ],
  pictures: { bill: 'fpic' },
}
