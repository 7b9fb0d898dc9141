/*
 * Ranks sellers and stores by what they sold within a range of days and shapes the ranking for the
 * screens. Orders are grouped and summed by ranked, cut into the top three and the rest by board,
 * and poster adds the pictures as base64 text. Each ranking is served twice, plain and with
 * pictures, from the same rows.
 */
import type { LeaderboardReply, PosterReply } from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { total } from '../../business/money.ts'
import type { Order } from '../../business/orders.ts'
import { crownIn, portraitOf, rays } from '../../drawn/portraits.ts'
import { type Endpoint, ok, post } from '../../http/endpoints.ts'
import { amountOf, grouped, ordersIn, tenThousand } from './figures.ts'

interface Range {
  DTimeS: string
  DTimeE: string
}
/**
 * The least a row must have: ranked sorts and board adds up by TotalAmountSum, and both reply
 * shapes carry the portrait field.
 */
interface Ranked {
  HeadPortrait: string
  TotalAmountSum: number
}

/** Who has sold most, in ten thousand. */
export function ranked<R extends Ranked, Of>(
  business: Business,
  { DTimeS, DTimeE }: Range,
  by: (order: Order) => Of,
  told: (of: Of, TotalAmountSum: number) => R,
): R[] {
  // Amounts are rounded to ten thousands with two decimals before sorting, so 1,234,567 counts as
  // 123.46. Rows that are equal after rounding keep the order in which their groups were first
  // met. A seller or store without orders in the range has no group and so no row.
  return grouped(ordersIn(business, { start: DTimeS, end: DTimeE }), by)
    .map(([of, orders]) => told(of, tenThousand(amountOf(orders))))
    .sort((one, other) => other.TotalAmountSum - one.TotalAmountSum)
}

export const sellersRanked = (business: Business, range: Range) =>
  ranked(
    business,
    range,
    ({ seller }) => seller,
    ({ name, portrait }, TotalAmountSum) => ({ HeadPortrait: portrait, StaffName: name, TotalAmountSum }),
  )
/** A store shows whoever leads it. */
const storesRanked = (business: Business, range: Range) =>
  ranked(
    business,
    range,
    ({ store }) => store,
    ({ name }, TotalAmountSum) => ({ HeadPortrait: '', comName: name, TotalAmountSum }),
  )

/**
 * Places without a row become empty lists, since slice doesn't fail past the end. Total and
 * average are taken from the rounded rows: 5, 3 and 2 give 10 and 3.33. The check on the length
 * avoids dividing by zero when nobody sold anything.
 */
function board<R extends Ranked>(rows: R[]): LeaderboardReply<R> {
  const all = total(rows.map(({ TotalAmountSum }) => TotalAmountSum))
  return {
    list1: rows.slice(0, 1),
    list2: rows.slice(1, 2),
    list3: rows.slice(2, 3),
    list4: [{ TotalAmountAllSum: all, faverageValue: rows.length ? Math.round((all / rows.length) * 100) / 100 : 0 }],
    Item: rows.slice(3),
  }
}

/** The same with all its pictures in it. */
function poster<R extends Ranked>(rows: R[], nameOf: (row: R) => string): PosterReply<R> {
  // A picture that doesn't exist becomes an empty string, so the field is there in any case.
  const inline = (picture?: Buffer) => picture?.toString('base64') ?? ''
  // The pictures are added before board splits the rows, so the top three and the rest all carry
  // them. Portraits are looked up by the shown name, which is why the caller passes nameOf.
  return {
    ...board(rows.map((row) => ({ ...row, HeadPortraitBase64: inline(portraitOf(nameOf(row))) }))),
    strImageOne: inline(crownIn('#ffd04a')),
    strImageTwo: inline(crownIn('#cfe6f9')),
    strImagethree: inline(crownIn('#e0a070')),
    strImagebackground: inline(rays()),
  }
}

export const endpoints = (business: Business): Endpoint[] => {
  // The constant tuple keeps the literal names, so the handlers' parameter fits Range.
  const days = ['DTimeS', 'DTimeE'] as const
  return [
    post('/Query/GetjobNameRanking', days, (range) => ok(board(sellersRanked(business, range)))),
    post('/Query/GetjobNameRankingBase64', days, (range) =>
      ok(poster(sellersRanked(business, range), ({ StaffName }) => StaffName)),
    ),
    post('/Query/GetbranchNameRanking', days, (range) => ok(board(storesRanked(business, range)))),
    post('/Query/GetbranchNameRankingBase64', days, (range) =>
      ok(poster(storesRanked(business, range), ({ comName }) => comName)),
    ),
  ]
}
