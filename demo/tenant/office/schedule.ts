/*
 * Keeps people's own appointments: the list of one day, a single one, adding, editing and
 * deleting. An appointment either points to a known customer or carries a name and phone of its
 * own, and `written` decides which whenever a form is saved. `told` reads the same choice back, so
 * the form sees one name and one phone in both cases.
 */
import type { ScheduleItem } from '../../../src/modules/schedule/records.ts'
import type { Business } from '../../business/business.ts'
import { customers } from '../../business/customers.ts'
import { type ScheduleItem as Planned, schedule } from '../../business/schedule.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { moment } from '../customers/activities.ts'

/**
 * The appointment's own name and phone come first, then those of the customer. With a linked
 * customer the own ones are undefined, so later changes to the customer show here.
 */
const told = (item: Planned): ScheduleItem => ({
  Id: Number(item.id),
  Name: item.name ?? item.customer?.name ?? '',
  Phone: item.phone ?? item.customer?.mobile ?? '',
  Place: item.place || null,
  Title: item.title,
  BeginTime: item.begins,
  EndTime: item.ends,
  RemindTime: item.reminds,
  Remarks: item.remark || null,
})

/**
 * The type `Sent` is derived from this list, so a name added here is accepted and typed at once.
 */
const fields = ['id', 'name', 'place', 'phone', 'title', 'begintime', 'endtime', 'remindtime', 'remarks'] as const
type Sent = Record<(typeof fields)[number], string>

/** Everybody's own appointments. */
export function endpoints({ all, find }: Business): Endpoint[] {
  // Both name and phone have to match exactly; a known phone under another name does not link the
  // customer.
  const known = ({ name, phone }: Sent) => all(customers).find((one) => one.mobile === phone && one.name === name)
  // The undefined name and phone are written out because editing uses Object.assign: it copies
  // undefined over the old values, whereas absent keys would leave the old name in place of the
  // customer's.
  const written = (sent: Sent) => ({
    customer: known(sent),
    ...(known(sent) ? { name: undefined, phone: undefined } : { name: sent.name, phone: sent.phone }),
    place: sent.place,
    title: sent.title,
    begins: moment(sent.begintime),
    ends: moment(sent.endtime),
    reminds: moment(sent.remindtime),
    remark: sent.remarks,
  })
  return [
    get('/schedule/getlist', ['time'], ({ time }, me) => {
      // The list compares by the beginning of the text, so a bare year and month would match a
      // whole month.
      if (!/^\d{4}-\d\d-\d\d$/.test(time)) throw new Misuse(`time is "${time}"`)
      const items = all(schedule).filter(({ by, begins }) => by === me && begins.startsWith(time))
      // The filter has made a new array, so sorting does not disturb the table.
      return ok(items.sort((one, other) => one.begins.localeCompare(other.begins)).map(told))
    }),
    get('/schedule/getdetail', ['id'], ({ id }) => {
      const item = find(schedule, id)
      return ok(item ? [told(item)] : [])
    }),
    post('/schedule/add', fields, (sent, by) => {
      const id = String(Math.max(...all(schedule).map((item) => Number(item.id))) + 1)
      all(schedule).push({ id, by, ...written(sent) })
      return ok(null, '添加日程成功！')
    }),
    post('/schedule/edit', fields, (sent) => {
      const item = find(schedule, sent.id)
      if (!item) return refused('日程不存在！')
      // Changed in place, with id and owner kept.
      Object.assign(item, written(sent))
      return ok(null, '修改日程成功！')
    }),
    get('/schedule/delete', ['id'], ({ id }) => {
      const item = find(schedule, id)
      if (!item) return refused('日程不存在！')
      // Takes out this very object from the live table.
      all(schedule).splice(all(schedule).indexOf(item), 1)
      return ok(null, '删除日程成功！')
    }),
  ]
}
