import { type Field, field } from '@/kit/card/field'

/** A finance contract, which its list and its detail show alike. */
export interface Contract {
  BillNo: string
  SCBillNo: string
  ftype: string
  Ctime: string
  fTitle: string
  WLDWCODEAName: string
  WLDWCODEBName: string
  fAmount: number
  foutedAmount: number
  foutAmount: number
  FeiDesc: string
  StaffName: string
  fContractinfo: string
  Remark: string
  CreateUser: string
  CreateDate: string
  ifApprove: boolean
  fAcc: boolean
}

export const contractNumber: Field<Contract> = field('流水单号', 'BillNo')

export const contractFields: Field<Contract>[] = [
  field('合同编号', 'SCBillNo'),
  field('合同类别', 'ftype'),
  field('合同日期', 'Ctime', { date: true }),
  field('建立人', 'CreateUser'),
  field('合同标题', 'fTitle', { wide: true }),
  field('甲方单位', 'WLDWCODEAName', { wide: true }),
  field('乙方单位', 'WLDWCODEBName', { wide: true }),
  field('合同金额', 'fAmount', { look: 'red' }),
  field('已支出金额', 'foutedAmount', { look: 'red' }),
  field('待支出金额', 'foutAmount', { look: 'red' }),
  field('收支说明', 'FeiDesc'),
  field('付款人', 'StaffName'),
  field('合同说明', 'fContractinfo', { wide: true }),
  field('备注', 'Remark', { wide: true }),
]
