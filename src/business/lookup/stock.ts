import type { Lookup } from '@/kit/lookup/lookup'

export interface Factory {
  distcode: string
  distName: string
}
/** The factories that make for a brand's company; the reply's `Distlist` begins with the usual one. */
export const factoriesOf = (strcomCode: string): Lookup<Factory> => ({
  request: { path: '/StoIn/getdisctComCode', method: 'GET', fields: { strcomCode } },
  rows: 'DistItemlist',
  value: 'distcode',
  text: 'distName',
})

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
