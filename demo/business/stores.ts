import { records } from './business.ts'

/** A store of the business; documents name it by `ComCode`. */
export interface Store {
  ComCode: string
  ComName: string
  ComAddress: string
  /** Has cameras that recognise visitors. */
  camera: boolean
}

export const stores = records<Store>('stores', () => [
  { ComCode: 'NS01', ComName: '南山旗舰店', ComAddress: '深圳市南山区海德三道 88 号 2 楼', camera: true },
  { ComCode: 'FT01', ComName: '福田门店', ComAddress: '深圳市福田区莲花路 16 号', camera: true },
  { ComCode: 'LG01', ComName: '龙岗门店', ComAddress: '深圳市龙岗区龙翔大道 209 号', camera: false },
])

export const warehouses = records<{ ComCode: string; ComName: string }>('warehouses', () => [
  { ComCode: 'CK01', ComName: '南山中心仓' },
  { ComCode: 'CK02', ComName: '龙岗周转仓' },
  { ComCode: 'CK03', ComName: '福田门店仓' },
])

export const brands = records<{ ComCode: string; ComName: string }>('brands', () => [
  { ComCode: 'MJ', ComName: '慕居' },
  { ComCode: 'SM', ComName: '拾木' },
  { ComCode: 'YZ', ComName: '云枕' },
])
