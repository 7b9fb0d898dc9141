import type { Lookup } from '@/kit/lookup/lookup'
import { textOf } from '@/kit/values'
import { sayWhy, send } from '@/server/request'
import type { CodeName } from './organisation'

export interface Factory {
  distcode: string
  distName: string
}
/** What is known of the factories that make for a brand's company, and of who brings their goods. */
export const supplyOf = (strcomCode: string, method?: 'GET') => ({
  path: '/StoIn/getdisctComCode',
  method,
  fields: { strcomCode },
})
export const factoriesOf = (strcomCode: string): Lookup<Factory> => ({
  request: supplyOf(strcomCode, 'GET'),
  rows: 'DistItemlist',
  value: 'distcode',
  text: 'distName',
})

interface Supply {
  /** The factory that usually makes for the brand comes first. */
  Distlist?: Factory[] | null
  DistItemlist?: Factory[] | null
}
/** Another brand brings its usual factory along. The one that stands there stays only if it makes for that brand, too. */
export const usualFactory =
  (method?: 'GET') =>
  async ({ ComCode }: CodeName, { DistCode }: { DistCode: string }) => {
    const reply = await send<Supply | null>(supplyOf(ComCode, method))
    if (!reply.ok) sayWhy(reply)
    const { Distlist, DistItemlist } = (reply.ok && reply.data) || {}
    const factory = Distlist?.[0] ?? DistItemlist?.find(({ distcode }) => distcode === DistCode)
    return { DistCode: textOf(factory?.distcode), DistName: textOf(factory?.distName) }
  }

export interface StoragePosition {
  SPositionCode: string
  SPositionName: string
}
/** Where goods lie in a warehouse; the first entry is none. */
export const positionsIn = (storecode: string): Lookup<StoragePosition> => ({
  request: { path: '/StoCheck/GetStorePosition', method: 'GET', fields: { storecode } },
  value: 'SPositionCode',
  text: 'SPositionName',
  first: { text: ' ', value: '' },
})

/** The batches of a product in one colour that a warehouse holds. */
export const batchesOf = (
  strStoCode: string,
  strffgCode: string,
  strfclrCode: string,
): Lookup<{ fBatchNo: string }> => ({
  request: { path: '/StoOut/GetStorefBatchNo', method: 'GET', fields: { strStoCode, strffgCode, strfclrCode } },
  value: 'fBatchNo',
  text: 'fBatchNo',
  none: '当前产品没有批次号',
})
