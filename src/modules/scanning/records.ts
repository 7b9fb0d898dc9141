import { type Component, h } from 'vue'
import { productPicture } from '@/business/products/picture'
import { type Field, field, type Key } from '@/kit/card/field'
import type { LineLook } from '@/kit/card/looks'
import { type PackageLabel, packageMark, saidBy } from '@/kit/scan/label'
import ScanRecords from './ScanRecords.vue'

/** A package that was submitted, as the server tells of it. */
interface ScanRecord extends PackageLabel {
  ffgName: string
  fPic: string | null
  fbrandCode: string
  fClrName: string | null
  ffgdesc: string | null
}
/** One that was counted. */
export interface CountRecord extends ScanRecord {
  SPositionName: string | null
  fScanUser: string
  fScanDate: string
  ffgCust: string | null
}
/** One that was checked for a delivery. */
export interface CheckRecord extends ScanRecord {
  ffgcode: string
  ffgcust: string | null
}

/** What packages were submitted for, and how its server is asked. */
export interface RecordKind<R> {
  title: string
  /** The name under which requests carry the document's number. */
  number: string
  /** Of a stocktaking sheet the server wants to know the kind as well. */
  counts?: true
  loads: string
  deletes: string
  search?: { hint: string; among: Key<R>[] }
  look: LineLook<R>
}

const codeWith = (code: string, record: PackageLabel) => {
  const mark = packageMark(record)
  return `${code}${mark && `（${mark}）`}`
}

/** What is seen of each; goods made to order are never marked as damaged. */
const look = <R extends ScanRecord>(code: Field<R>[], others: Field<R>[]): LineLook<R> => ({
  picture: ({ fPic }) => productPicture(fPic),
  beside: [
    ...code,
    field<R>('品牌', ({ fbrandCode }) => fbrandCode),
    field<R>('颜色', ({ fClrName }) => fClrName),
    field<R>('规格', ({ ffgdesc }) => ffgdesc),
  ],
  card: [
    field<R>('产品', ({ ffgName }) => ffgName),
    field<R>('状态', ({ I, L }) => (Number(I) === 1 ? undefined : Number(L) ? '不良品' : '良品')),
    ...others,
  ],
})

const records =
  <R extends ScanRecord>(kind: RecordKind<R>): Component =>
  () =>
    h(ScanRecords as Component, { kind })

export const countRecords = records<CountRecord>({
  title: '盘点记录',
  number: 'strfsso',
  counts: true,
  loads: '/StoCheck/GetCheckBarCodeList',
  deletes: '/StoCheck/delStoCheckBarCode',
  search: { hint: '请输入产品名称或代号查询', among: ['ffgName', 'fScanUser', 'A'] },
  look: look(
    [field('流水号', ({ D }) => saidBy(D)), field('产品代号', (record) => codeWith(saidBy(record.A), record))],
    [
      field('仓位', 'SPositionName'),
      field('盘点人', 'fScanUser'),
      field('时间', 'fScanDate'),
      field('定制内容', 'ffgCust', { wide: true }),
    ],
  ),
})

export const checkRecords = records<CheckRecord>({
  title: '扫码记录',
  number: 'strStkOutNo',
  loads: '/StoOut/GetStoOutBarCodeList',
  deletes: '/StoOut/delStoOutBarCode',
  look: look(
    [field('产品代号', (record) => codeWith(record.ffgcode, record))],
    [field('定制内容', 'ffgcust', { wide: true })],
  ),
})
