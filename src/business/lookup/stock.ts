import type { Lookup } from '@/kit/lookup/lookup'
import { sayWhy, send } from '@/server/request'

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

/** A brand brings the factory along that usually makes for it. */
export async function usualFactory(strcomCode: string, method?: 'GET') {
  const reply = await send<{ Distlist?: Factory[] | null }>(supplyOf(strcomCode, method))
  if (!reply.ok) return void sayWhy(reply)
  const usual = reply.data.Distlist?.[0]
  return usual && { DistCode: usual.distcode, DistName: usual.distName }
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
