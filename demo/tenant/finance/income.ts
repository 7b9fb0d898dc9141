import { records } from '../../business/business.ts'
import { dayCode, daysBefore, timeText } from '../../business/calendar.ts'
import { stores } from '../../business/stores.ts'
import { type DocumentKind, financeTabs, having } from '../../documents/kind.ts'

interface Income {
  BillNo: string
  SCBillNo: string
  ComCode: string
  ComName: string
  PTime: string
  YM: string
  FeiCode: string
  FeiDesc: string
  WLDWNAME: string
  PayCode: string
  PayAmount: number
  fee: number
  StaffName: string
  Remark: string
  CreateUser: string
  CreateDate: string
  fpic: string
  ifApprove: boolean
  fAcc: boolean
}

const reasons: [code: string, name: string, partner: string, amount: number, remark: string][] = [
  ['样品处理', '样品沙发处理', '零散客户', 4200, '展厅换季，样品折价'],
  ['工厂返利', '季度返利', '慕居家具厂', 18600, ''],
  ['安装费', '上门安装费', '零散客户', 380, '客户自购灯具代装'],
  ['废品收入', '包装纸箱回收', '绿源回收站', 265.5, ''],
  ['活动补贴', '商场活动补贴', '海岸家居广场', 6000, '国庆活动分摊'],
]

/** Money that came in beside the customers' orders. */
export const income: DocumentKind<Income> = {
  title: '财务收入单',
  key: 'BillNo',
  rows: records('income sheets', ({ today, all }, chance) =>
    Array.from({ length: 23 }, (_, index) => {
      const [FeiCode, FeiDesc, WLDWNAME, amount, Remark] = reasons[index % reasons.length] as (typeof reasons)[number]
      const store = chance.oneOf(all(stores))
      const day = daysBefore(today, index * 3, chance.between(9, 18))
      const ifApprove = index > 5 || index % 3 === 1
      return {
        BillNo: `SR${dayCode(day)}${String(23 - index).padStart(4, '0')}`,
        SCBillNo: index % 4 ? `SJ${3120 - index}` : '',
        ComCode: store.ComCode,
        ComName: store.ComName,
        PTime: timeText(day),
        YM: timeText(day).slice(0, 7),
        FeiCode,
        FeiDesc,
        WLDWNAME,
        PayCode: chance.oneOf(['银行转账', '微信', '现金']),
        PayAmount: amount + chance.between(0, 9) * 20,
        fee: 0,
        StaffName: '吴静',
        Remark,
        CreateUser: '吴静',
        CreateDate: timeText(day),
        fpic: '',
        ifApprove,
        fAcc: ifApprove && index > 8,
      }
    }),
  ),
  list: {
    path: '/AccInPayBill/GetAccInPayBillList',
    searches: ['BillNo', 'SCBillNo'],
    filters: { strtype: financeTabs, strComCode: having('ComCode') },
    counts: { SumunLock: { strtype: 'unlock' }, SumunFacc: { strtype: 'unfacc' } },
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
