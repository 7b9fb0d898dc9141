import { approvalOf } from '../../business/approvals.ts'
import { timeText } from '../../business/calendar.ts'
import {
  blankExpenditure,
  type ExpenditureSheet,
  expenditures,
  nameCodes,
} from '../../business/finance/expenditures.ts'
import { dayOf, monthOf } from '../../business/papers.ts'
import { type DocumentKind, financeTabs, having } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'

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
  shows: ({ BranchCode, ...sheet }, business) => ({ ...sheet, ...approvalOf(business, sheet.BillNo) }),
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
        ...blankExpenditure,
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
      nameCodes(row, business)
    },
    refuses: (row) => (row.FeiCode ? (row.PayAmount ? undefined : '请输入本次支出额！') : '请选择支出类别！'),
  },
}
