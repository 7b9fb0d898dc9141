import { type Business, records } from './business.ts'
import { daysFrom, dayText } from './calendar.ts'

/** A store of the business. */
export interface Store {
  id: string
  name: string
  address: string
  /** The part of the city that its customers live in. */
  district: string
  /** Has cameras that recognise visitors. */
  camera: boolean
  /** The day on which it was given up. */
  closed?: string
}

export const stores = records<Store>('stores', () => [
  {
    id: 'NS01',
    name: '南山旗舰店',
    address: '深圳市南山区海德三道 88 号 2 楼',
    district: '南山区',
    camera: true,
  },
  { id: 'FT01', name: '福田门店', address: '深圳市福田区莲花路 16 号', district: '福田区', camera: true },
  { id: 'LG01', name: '龙岗门店', address: '深圳市龙岗区龙翔大道 209 号', district: '龙岗区', camera: false },
])

/** Nobody can go there any more, but what they sold still counts. */
export const closedStores = records<Store>('closed stores', ({ today }) => [
  {
    id: 'BA01',
    name: '宝安体验馆',
    address: '深圳市宝安区新湖路 99 号',
    district: '宝安区',
    camera: false,
    closed: dayText(daysFrom(today, -7)),
  },
])

export const everyStore = ({ all }: Pick<Business, 'all'>) => [...all(stores), ...all(closedStores)]
