import { rowsIn } from '@/kit/values'
import type { Fields, Request } from '@/server/request'

/** What a lost answer to the question says. */
export const lostUses = '网络异常！异常代码 IsUsed'

/** Which other documents refer to an order, or to one of its lines; `fields` say what is to be done with it. */
export const usesOf = (strSONo: string, strfid: string, strffgCode: string, fields?: Fields): Request => ({
  path: '/order/fCheckOrderIsUsed',
  fields: { strSONo, strfid, strffgCode, ...fields },
})
export const isUsed = (uses: unknown) => rowsIn(uses, 'torderUsed').length > 0
