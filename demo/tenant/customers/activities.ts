import type { Activity } from '../../business/activities.ts'
import type { Business, Records } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import type { Customer } from '../../business/customers.ts'
import type { Staff } from '../../business/staff.ts'
import { type Endpoint, get, ok, post, refused } from '../../http/endpoints.ts'
import { customerOf } from './customer-record.ts'

/** Activities of one kind, as the server lists them and takes them in. */
interface Kind<One extends Activity, Parameter extends string> {
  records: Records<One>
  /** What messages call them. */
  name: string
  /** Screens differ in how they spell the list. */
  list: string[]
  detail: string
  add: string
  edit: string
  remove: string
  /** The parameter that brings the record's number. */
  key: 'fId' | 'id'
  /** What else a record is sent with. */
  parameters: readonly Parameter[]
  told: (one: One) => object
  read: (sent: Record<string, string>) => Omit<One, 'id' | 'customer' | 'by' | 'written'>
  /** Whom a record is about that names nobody. */
  about?: (sent: Record<string, string>, me: Staff) => Customer | undefined
}

const noSuchRecord = refused('该记录不存在！')

export function activityEndpoints<One extends Activity, Parameter extends string>(
  { all, find, now }: Business,
  { records, name, list, detail, add, edit, remove, key, parameters, told, read, about }: Kind<One, Parameter>,
): Endpoint[] {
  const nextId = () => String(1 + Math.max(0, ...all(records).map(({ id }) => Number(id))))
  const sent = [`${key}?`, 'FPreCode', ...parameters]

  return [
    get(list, ['fPreCode'], ({ fPreCode }) => {
      const customer = customerOf({ all }, fPreCode)
      return ok(
        all(records)
          .filter((one) => one.customer === customer)
          .map(told),
      )
    }),
    get(detail, [key], (asked) => {
      const found = find(records, asked[key])
      return ok(found ? [told(found)] : [])
    }),
    post(add, sent, (said: Record<string, string>, me) => {
      const customer = customerOf({ all }, said.FPreCode ?? '', said.CustCode ?? '') ?? about?.(said, me)
      if (!customer) return refused('该客户不存在！')
      all(records).unshift({ ...read(said), id: nextId(), customer, by: me, written: timeText(now()) } as One)
      return ok(null, `添加${name}记录成功！`)
    }),
    post(edit, sent, (said: Record<string, string>) => {
      const found = find(records, said[key])
      if (!found) return noSuchRecord
      Object.assign(found, read(said))
      return ok(null, `修改${name}记录成功！`)
    }),
    get(remove, [key], (asked) => {
      const found = find(records, asked[key])
      if (!found) return noSuchRecord
      all(records).splice(all(records).indexOf(found), 1)
      return ok(null, `删除${name}记录成功！`)
    }),
  ]
}

/** Addresses as they are sent. */
export const addresses = (joined = '') => joined.split('|').filter(Boolean)
/** A point in time as it is sent: with its seconds, without them, or a day alone. */
export const moment = (text = '') => text && `${text.replace(' ', 'T')}${'T00:00:00'.slice(text.length - 10)}`
