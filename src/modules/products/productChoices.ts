import type { Lookup } from '@/kit/lookup/lookup'
import { lostAs } from '@/server/request'

/** What a product is described with, each from a list of the server's. */
const words = <R>(path: string, value: Lookup<R>['value'], text: Lookup<R>['text']): Lookup<R> => ({
  request: { path, method: 'GET' },
  rows: 'detail',
  value,
  text,
  lost: lostAs,
})

export const factories = words<{ distcode: string; distname: string }>('/product/GetdistCode', 'distcode', 'distname')
export const productBrands: Lookup<{ fbrandcode: string; fbrandname: string }> = {
  ...words('/product/Getfbrandcode', 'fbrandcode', 'fbrandname'),
  lost: '获取品牌资料失败',
}
export const styles = words<{ fKitCode: string; fKitName: string }>('/product/GetffgKit', 'fKitCode', 'fKitName')
export const groups = words<{ fgroupcode: string; fgroupname: string }>(
  '/product/GetGroupCode',
  'fgroupcode',
  'fgroupname',
)
export const categories = words<{ ftypecode: string; ftypename: string }>(
  '/product/GetTypeCode',
  'ftypecode',
  'ftypename',
)
export const colours = words<{ fClrCode: string; fClrName: string }>('/product/GetfColor', 'fClrCode', 'fClrName')
export const materials = words<{ fRmTypeCode: string; fRmTypename: string }>(
  '/product/GetfRmTypeCode',
  'fRmTypeCode',
  'fRmTypename',
)
