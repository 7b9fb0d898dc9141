import { records } from './business.ts'

/** Something to which a store invites its customers. */
export interface StoreEvent {
  id: string
  name: string
  /** What taking part costs, and how often somebody can book it. */
  price: number
  bookings: number
  picture: string
}

const listed: [name: string, price: number, bookings: number, picture: string][] = [
  ['周末全屋搭配课：把客厅布置得大一倍', 99, 1, 'room-living'],
  ['以旧换新：旧沙发抵 1000 元', 0, 1, 'sofa'],
  ['设计师上门量房', 199, 2, 'room-study'],
  ['夏夜床垫试睡会', 29.9, 1, 'room-bedroom'],
]

export const events = records<StoreEvent>('events', () =>
  listed.map(([name, price, bookings, picture], index) => ({
    id: `HD2606${String(index + 1).padStart(4, '0')}`,
    name,
    price,
    bookings,
    picture,
  })),
)
