import type { Contract, ContractPayment } from '../../../src/modules/finance-office/records.ts'
import type { Business } from '../../business/business.ts'
import { type ContractPaper, contracts } from '../../business/finance/contracts.ts'
import { expenditures } from '../../business/finance/expenditures.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { financeList } from './finance-list.ts'

/** The expenditure sheets that name a contract. */
const paidFor = ({ all }: Business, { BillNo }: ContractPaper) =>
  all(expenditures).filter((sheet) => sheet.fFCbillNo === BillNo)

export const contract: DocumentKind<ContractPaper> = {
  title: '财务合同单',
  key: 'BillNo',
  rows: contracts,
  shows: (row, business): Contract => {
    const foutedAmount = paidFor(business, row).reduce((sum, sheet) => sum + sheet.PayAmount, 0)
    return { ...row, foutedAmount, foutAmount: row.fAmount - foutedAmount }
  },
  list: financeList('/AccFinancialContract/GetAccFinancialContractList', ['BillNo', 'SCBillNo']),
  detail: {
    path: '/AccFinancialContract/GetAccFinancialContractItemByBillNo',
    by: 'strBillNo',
    beside: (row, business) => ({
      Item: paidFor(business, row).map(
        (sheet): ContractPayment => ({
          billno: sheet.BillNo,
          StaffName: sheet.StaffName,
          ptime: sheet.PTime,
          PayAmount: sheet.PayAmount,
          billTYpe: '财务支出单',
          FeiDesc: sheet.FeiDesc,
          remark: sheet.Remark,
        }),
      ),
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
