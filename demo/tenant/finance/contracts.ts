import type { Business } from '../../business/business.ts'
import { type Contract, contracts } from '../../business/contracts.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { expenditures } from './expenditure.ts'
import { financeList } from './finance-list.ts'

/** The expenditure sheets that name a contract. */
const paidFor = ({ all }: Business, { BillNo }: Contract) =>
  all(expenditures).filter((sheet) => sheet.fFCbillNo === BillNo)

export const contract: DocumentKind<Contract> = {
  title: '财务合同单',
  key: 'BillNo',
  rows: contracts,
  derives: (row, business) => {
    const foutedAmount = paidFor(business, row).reduce((sum, sheet) => sum + sheet.PayAmount, 0)
    return { foutedAmount, foutAmount: row.fAmount - foutedAmount }
  },
  list: financeList('/AccFinancialContract/GetAccFinancialContractList', ['BillNo', 'SCBillNo']),
  detail: {
    path: '/AccFinancialContract/GetAccFinancialContractItemByBillNo',
    by: 'strBillNo',
    beside: (row, business) => ({
      Item: paidFor(business, row).map((sheet) => ({
        billno: sheet.BillNo,
        StaffName: sheet.StaffName,
        ptime: sheet.PTime,
        PayAmount: sheet.PayAmount,
        billTYpe: '财务支出单',
        FeiDesc: sheet.FeiDesc,
        remark: sheet.Remark,
      })),
    }),
  },
  toggles: [
    {
      flag: 'ifApprove',
      name: '锁定',
      by: 'strbillNo',
      does: '/AccFinancialContract/ApproveLockAccFinancialContract',
    },
    {
      flag: 'fAcc',
      name: '核准',
      by: 'strbillNo',
      does: '/AccFinancialContract/fAccAccFinancialContract',
      after: 'ifApprove',
    },
  ],
}
