import { type Field, field } from '@/kit/card/field'
import type { Contract } from './records'

/** What the list and the detail of contracts show alike. */
export const contractFields: Field<Contract>[] = [
  field('合同编号', 'SCBillNo'),
  field('合同类别', 'ftype'),
  field('合同日期', 'Ctime', { date: true }),
  field('合同标题', 'fTitle'),
  field('甲方单位', 'WLDWCODEAName'),
  field('乙方单位', 'WLDWCODEBName'),
  field('合同金额', 'fAmount', { look: 'red' }),
  field('已支出金额', 'foutedAmount', { look: 'red' }),
  field('收支说明', 'FeiDesc'),
  field('待支出金额', 'foutAmount', { look: 'red' }),
  field('付款人', 'StaffName'),
  field('合同说明', 'fContractinfo', { wide: true }),
  field('备注', 'Remark', { wide: true }),
]
