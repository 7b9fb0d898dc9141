import type { ProductFlow } from './records'

/** A figure of a product: one that the server tells, or what can still leave the main warehouses. */
export type FigureName = Extract<keyof ProductFlow, `f${string}Qty`> | 'canLeave'

export const figureOf = (row: ProductFlow, name: FigureName): number =>
  name === 'canLeave'
    ? figureOf(row, 'fComQty') - figureOf(row, 'fStoLockQty') - figureOf(row, 'fUnAppQty')
    : Number(row[name] ?? 0)

/** Too little is red: less than nothing that could leave, or goods that customers wait for. */
export const isShort = (row: ProductFlow, name: FigureName) =>
  name === 'fRestQty' || name === 'fCustRestQty' ? figureOf(row, name) > 0 : figureOf(row, name) < 0

/** A figure with documents or goods behind it, and under which kind the server knows those. */
export interface Kind {
  label: string
  figure: FigureName
  strtype: string
}

export const kinds: Kind[] = [
  { label: '订单未锁', figure: 'fUnOrderQty', strtype: 'funorderqty' },
  { label: '常规未发', figure: 'fOrderQty', strtype: 'forderqty' },
  { label: '库存总数', figure: 'fStoQty', strtype: 'fstoqty' },
  { label: '主库数量', figure: 'fComQty', strtype: 'fstoqty' },
  { label: '库存已留', figure: 'fStoLockQty', strtype: 'fstolockqty' },
  { label: '主库待出', figure: 'fUnAppQty', strtype: 'fUnAppQty' },
  { label: '库存可出', figure: 'canLeave', strtype: 'fStoCanQty' },
  { label: '库存待入', figure: 'fUnInQty', strtype: 'fUnInQty' },
  { label: '采购未锁', figure: 'fUnPchsQty', strtype: 'funpchsqty' },
  { label: '采购未收', figure: 'fPchsQty', strtype: 'fpchsqty' },
]

/** What a customer asks about stands first. */
const heads: Record<string, FigureName> = {
  库存可出: 'canLeave',
  订单未锁: 'fUnOrderQty',
  常规未发: 'fOrderQty',
  定制未发: 'fCustQty',
  店面数量: 'fBranchQty',
  主库数量: 'fComQty',
  库存数量: 'fStoQty',
  定制数量: 'fCustStoQty',
  店面已留: 'fDKLockQty',
  主库已留: 'fZKLockQty',
  库存已留: 'fStoLockQty',
  主库待出: 'fUnAppQty',
  主库待入: 'fUnInQty',
  采购未锁: 'fUnPchsQty',
  采购未收: 'fPchsQty',
  定制未收: 'fCustPchsQty',
  常规缺货: 'fRestQty',
  定制缺货: 'fCustRestQty',
}

export const columns = Object.entries(heads).map(([head, figure]) => ({
  head,
  figure,
  /** What lies behind it, where there is something. */
  kind: kinds.find((kind) => kind.figure === figure),
}))

/** The figures that stand above what is behind one of them. */
export const summary: Pick<Kind, 'label' | 'figure'>[] = [
  ...kinds.slice(0, 4),
  { label: '常规缺货', figure: 'fRestQty' },
  ...kinds.slice(4),
]
