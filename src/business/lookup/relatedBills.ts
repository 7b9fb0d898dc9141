import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import type { Fills } from '@/kit/form/definition'
import { joined } from '@/kit/values'

/** An order, a delivery or the like that something else is about, with the customer whom it belongs to. */
export interface RelatedBill {
  BillNo: string
  CustName: string
  CustCode: string | null
  CustMob: string
  ComName: string | null
  ComCode: string | null
  StaffName: string | null
  CustAddress: string | null
  CTime: string | null
}

/** A sheet with the documents that fit a kind of return visit; all kinds where there is none. */
export const relatedBills = <F>(
  kindOf: (form: F) => string,
  fills: (bill: RelatedBill) => Fills<F>,
  chosen: (form: F) => string,
): FieldChooser<RelatedBill, F> => ({
  request: (form) => ({ path: '/CustRevisit/GetCustRevisitFSNo', fields: { strtype: kindOf(form) } }),
  rows: ({ item, list }: { item?: RelatedBill[]; list?: RelatedBill[] }) => item ?? list,
  card: [
    field('关联单据', 'BillNo'),
    field('客户名称', ({ CustName, CustMob }) => joined`${CustName} (${CustMob})`),
    field('分店', 'ComName'),
    field('销售员', 'StaffName'),
    field('单据时间', 'CTime', { date: true }),
  ],
  searchHint: '请输入关联单号搜索',
  searches: ['BillNo', 'StaffName', 'CustName', 'CustMob', 'ComName'],
  marked: ({ BillNo }, form) => BillNo === chosen(form),
  fills,
})
