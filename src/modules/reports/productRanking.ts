/*
 * Defines the ranking of products: its search fields, its groups with their codes, and columns
 * that depend on the rows shown. Ticked groups become a single code through a lookup, and the
 * brand column goes when rows are there but none has a brand.
 */
import type { Column } from '@/kit/look/ReportTable.vue'
import { shareOf } from '@/kit/money'
import { amountWith } from '@/kit/report/amounts'
import { numberIn, textOf } from '@/kit/values'
import { ranking } from './ranking'
import type { RankedProduct } from './records'

/** Also in 万 and 亿, so that long amounts fit. */
export function scaledAmount(value: unknown) {
  const amount = numberIn(value)
  if (amount === undefined) return ''
  // The bounds themselves still belong to the smaller unit: 100,000 is written as 100000.0, while
  // 234,567 becomes 23.5万.
  if (amount > 100_000_000) return `${shareOf(amount, 1, 100_000_000, 1)}亿`
  return amount > 100_000 ? `${shareOf(amount, 1, 10_000, 1)}万` : amountWith(value, 1)
}

/**
 * Each key lists its names in the order of groups, with one space between them; in another order
 * it would never be found.
 */
const codes: Record<string, string> = {
  按品牌: '12',
  按分店: '13',
  按类别: '14',
  按组别: '15',
  按风格: '16',
  '按品牌 按分店': '4',
  '按品牌 按产品': '5',
  '按品牌 按类别': '6',
  '按品牌 按组别': '9',
  '按分店 按产品': '7',
  '按分店 按类别': '8',
  '按产品 按类别': '10',
  '按产品 按组别': '11',
  '按品牌 按分店 按产品': '1',
  '按品牌 按分店 按类别': '2',
  '按品牌 按分店 按组别': '3',
}
const groups = ['按品牌', '按分店', '按产品', '按类别', '按组别', '按风格']
/** Whatever else is ticked is counted by product. */
export const groupingCode = (ticked: string[]) => codes[groups.filter((name) => ticked.includes(name)).join(' ')] ?? ''

/**
 * Kept as one object because columnsFor leaves it out by identity; a copy in columns would stay.
 */
const brand: Column<RankedProduct> = { head: '品牌', value: 'FBrandCode' }
/**
 * Amounts sort by the field, since texts in 万 and 亿 don't compare as numbers.
 */
const columns: Column<RankedProduct>[] = [
  { head: '产品名称', value: 'FfgName' },
  brand,
  { head: '数量', value: 'fqty', sorts: { by: 'fqty' } },
  { head: '金额', value: ({ fAmount }) => scaledAmount(fAmount), look: () => 'strong', sorts: { by: 'fAmount' } },
  { head: '毛利率', value: ({ ffgRate }) => amountWith(ffgRate, 2), sorts: { by: 'ffgRate', highestFirst: true } },
]
/** Not everything that is put together has a brand. */
export const columnsFor = (shown: Pick<RankedProduct, 'FBrandCode'>[]) =>
  !shown.length || shown.some(({ FBrandCode }) => textOf(FBrandCode)) ? columns : columns.filter((one) => one !== brand)

export default ranking<RankedProduct>({
  title: '产品销售排名',
  hint: '产品搜索',
  caption: '产品销售排名',
  path: '/QuerydataStatistics/GetProductRankingList',
  among: ['FfgName', 'Ffgcode'],
  groups: { names: groups, codeOf: groupingCode },
  columns: columnsFor,
})
