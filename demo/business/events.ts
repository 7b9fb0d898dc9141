import type { Attendance } from '../../src/modules/events/records.ts'
import { type Business, records } from './business.ts'
import { dayCode, daysFrom, dayText, timeText } from './calendar.ts'
import type { Chance } from './chance.ts'
import { type Customer, customers } from './customers.ts'
import { type Staff, staff } from './staff.ts'
import { type Store, stores } from './stores.ts'

/** Somebody who takes part in an event: a customer, or whoever was only written down there. */
export interface Guest {
  customer?: Customer
  name: string
  mobile: string
  address: string
  /** Who looks after them. */
  guide?: Staff
  /** What they took part in, as the app writes it. */
  took: Attendance
}

/** Something to which a store invites its customers. */
export interface StoreEvent {
  id: string
  name: string
  place: string
  start: string
  end: string
  remark: string
  /** What taking part costs, and how often somebody can book it. */
  price: number
  bookings: number
  /** Some are shown to customers with a picture. */
  picture: string
  guests: Guest[]
  confirmed: boolean
  over: boolean
  writer: Staff
  written: string
}

type Listed = [
  name: string,
  /** The days from today on which it begins and ends. */
  from: number,
  to: number,
  guests: number,
  remark?: string,
  price?: number,
  bookings?: number,
  picture?: string,
]

const listed: Listed[] = [
  ['全屋搭配课：把客厅布置得大一倍', 9, 9, 6, '每组限 12 人，先到先得', 99, 1, 'room-living'],
  ['以旧换新：旧沙发抵 1000 元', -3, 24, 34, '', 0, 1, 'sofa'],
  ['设计师上门量房', -20, 10, 12, '只限南山、福田两区', 199, 2, 'room-study'],
  ['床垫试睡会', -41, -40, 18, '自带枕头\n提供早餐', 29.9, 1, 'room-bedroom'],
  ['老客户答谢下午茶', 16, 16, 0],
  ['云海花园小区团购夜', -6, -6, 21, '物业提供场地'],
  ['亲子木工课：做一只小板凳', -13, -13, 9],
  ['新品沙发品鉴会', -27, -26, 26],
  ['餐桌换新周', -55, -49, 15],
  ['设计师沙龙：小户型收纳', -69, -69, 11],
  ['书房专场', -90, -80, 24],
]

const gifts = ['收纳箱一个', '抱枕 2 个', '保温杯', '']
const prizes = ['三等奖 电热毯', '谢谢参与', '二等奖 床头灯']
const remarks = ['', '', '带了户型图\n约周六量房', '', '想看岩板餐桌']

/** What the guests of an event come to do; before it begins they have only said that they will come. */
function attendance(day: string, hasBegun: boolean, index: number, chance: Chance): Attendance {
  const took = (percent: number) => (hasBegun && chance.percent(percent) ? 1 : 0)
  const [fsignin, fgetgifts, fgetGoldenEggs, fBringfriends, fgetprize] = [85, 60, 20, 12, 30].map(took)
  return {
    ...{ fsignin, fgetgifts, fgetGoldenEggs, fBringfriends, fgetprize },
    fgetgiftsInfo: fgetgifts ? (gifts[index % gifts.length] ?? '') : '',
    fgetGoldenEggsresult: fgetGoldenEggs ? '现金券 200 元' : '',
    fBringfriendsinfo: fBringfriends ? '邻居一家' : '',
    fgetprizeresult: fgetprize ? (prizes[index % prizes.length] ?? '') : '',
    fgetCashback: index % 9 ? '' : '200 元',
    fRemark: remarks[index % remarks.length] ?? '',
    fsigninDate: fsignin ? `${day}T10:${10 + (index % 50)}:00` : null,
    fjoinDate: `${day}T00:00:00`,
  } as Attendance
}

export const guestOf = (customer: Customer, took: Attendance): Guest => ({
  customer,
  name: customer.name,
  mobile: customer.mobile,
  address: customer.address,
  guide: customer.seller,
  took,
})

/** The first week of the last October. */
function autumn(today: Date) {
  const year = today.getFullYear() - (today.getMonth() > 9 ? 0 : 1)
  return [new Date(year, 9, 1, 9), new Date(year, 9, 7, 21)] as const
}

export const events = records<StoreEvent>('events', (business, chance) => {
  const { all, find, today } = business
  const known = all(customers).filter(({ kind }) => kind !== 'designer')
  const writer = find(staff, 'NS001') as Staff
  const event = (
    [name, , , invited, remark = '', price = 0, bookings = 0, picture = '']: Listed,
    start: Date,
    end: Date,
    index: number,
  ): StoreEvent => {
    const { address } = all(stores)[index % 3] as Store
    const written = daysFrom(start < today ? start : today, -5 - index, 10)
    return {
      id: `HD${dayCode(written)}${String(index + 1).padStart(4, '0')}`,
      ...{ name, remark, price, bookings, picture, writer },
      place: address,
      start: timeText(start),
      end: timeText(end),
      guests: Array.from({ length: invited }, (_, place) => {
        const guest = known[(index * 31 + place * 7) % known.length] as Customer
        return guestOf(guest, attendance(dayText(start < today ? start : today), start < today, place, chance))
      }),
      confirmed: start < today,
      over: end < today,
      written: timeText(written),
    }
  }
  const [from, to] = autumn(today)
  return [
    ...listed.map((one, index) => event(one, daysFrom(today, one[1], 10), daysFrom(today, one[2], 20), index)),
    event(['金秋家装节', 0, 0, 72, '老客户带新客有礼'], from, to, listed.length),
  ].sort((one, other) => other.written.localeCompare(one.written))
})

/** The events that a customer came to, each with what they took part in. */
export const attendedBy = ({ all }: Pick<Business, 'all'>, customer: Customer | undefined) =>
  all(events).flatMap((event) =>
    event.guests.flatMap((guest) => (customer && guest.customer === customer ? { event, took: guest.took } : [])),
  )
