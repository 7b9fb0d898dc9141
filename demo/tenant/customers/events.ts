/*
 * Lists store events, confirms or ends them, and keeps the guests who take part. The document kind
 * covers the events themselves, and the endpoints show one event with its guests, add a guest or
 * change what a guest did there. Both saves take the same path: the sent text is read and split
 * into who the guest is and what they took, the event must exist and not be over, and then the
 * guest is looked up in it. Guests live inside their event, so the saves change it directly.
 */
import type { Attendance, EventRow, Guest as Told } from '../../../src/modules/events/records.ts'
import type { Business } from '../../business/business.ts'
import { customers } from '../../business/customers.ts'
import { events, type Guest, type StoreEvent } from '../../business/events.ts'
import type { Staff } from '../../business/staff.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'

/**
 * BranchName carries the number of guests, counted anew at each telling.
 */
const told = (event: StoreEvent): EventRow => ({
  billNo: event.id,
  ActivityName: event.name,
  begdate: event.start,
  Enddate: event.end,
  ActivityAddress: event.place,
  Remark: event.remark,
  ifApprove: event.confirmed,
  fover: event.over,
  fBuyCount: event.bookings,
  fAmount: event.price,
  CreateUser: event.writer.name,
  CreateDate: event.written,
  BranchName: event.guests.length,
})

const title = '活动'

export const event: DocumentKind<StoreEvent> = {
  title,
  key: 'id',
  rows: events,
  shows: told,
  list: {
    path: '/CustActivity/GetCustActivityMstList',
    searches: ['name', 'id'],
    filters: {
      strtype: {
        all: byStatus.all,
        // Confirmed and over are independent, so an event that is both appears under lock and
        // fover.
        unlock: ({ confirmed }) => !confirmed,
        lock: ({ confirmed }) => confirmed,
        fover: ({ over }) => over,
      },
    },
    counts: { SumunLock: { strtype: 'unlock' } },
  },
  toggles: [
    { flag: 'confirmed', name: '确认', by: 'strbillNo', does: '/CustActivity/ApproveLockCustActivity' },
    { flag: 'over', name: '结束', by: 'strbillNo', does: '/CustActivity/foverCustActivity' },
  ],
}

/**
 * Somebody who isn't a known customer has a null custCode. What they took is stored under the
 * server's own names and is therefore spread unchanged.
 */
const toldGuest = ({ customer, name, mobile, address, guide, took }: Guest): Told => ({
  custname: name,
  custmob: mobile,
  custaddress: address,
  custCode: customer?.id ?? null,
  staffname: guide?.name ?? null,
  ...took,
})

/** What a save says of a guest: its keys keep their order. */
const person = ['billNo', 'custname', 'custCode', 'custmob', 'custaddress'] as const
/**
 * The order matters here too, because read compares these keys, after those of person, with the
 * sent ones.
 */
const attendance = [
  ...['fsignin', 'fgetgifts', 'fgetgiftsInfo', 'fBringfriends', 'fBringfriendsinfo', 'fgetprize', 'fgetprizeresult'],
  ...['fgetGoldenEggs', 'fgetGoldenEggsresult', 'fgetCashback', 'fRemark', 'fsigninDate', 'fjoinDate'],
]
type Said = Record<(typeof person)[number], string>

/**
 * Parses a save and splits it into the guest's identity and the attendance, which is stored as it
 * came.
 */
function read(text: string) {
  const said = JSON.parse(text) as Said & Attendance
  // Joining the keys checks names, number and order at once: a missing, extra or misplaced key
  // makes the two texts differ and throws.
  if (Object.keys(said).join() !== [...person, ...attendance].join())
    throw new Misuse(`a guest has the keys ${Object.keys(said).join()}`)
  const { billNo, custname, custCode, custmob, custaddress, ...took } = said
  return { said: { billNo, custname, custCode, custmob, custaddress }, took }
}

/** The guest of whom a save tells: they are known by their code, or by what was written down. */
const guestIn = ({ guests }: StoreEvent, { custCode, custname, custmob }: Said) =>
  guests.find(({ customer, name, mobile }) =>
    custCode ? customer?.id === custCode : !customer && name === custname && mobile === custmob,
  )

/**
 * Guests are checked and changed through the two helpers below, so adding and editing refuse a
 * missing or ended event in the same words.
 */
export const endpoints = ({ find }: Business): Endpoint[] => {
  /** The event that still takes guests, or why there is none. */
  const open = (number: string) => {
    const event = find(events, number)
    if (!event) return refused(`${title}[${number}]不存在！`)
    // Gives either a finished refusal or an object with the event. Callers tell them apart by
    // looking for the event key, and must return the refusal as it is.
    return event.over ? refused(`${title}[${number}]已经结束，参与人不能再变更！`) : { event }
  }
  const joins = (said: Said, took: Attendance, me: Staff): Guest => {
    // A known customer is guided by their own seller. Without a customer or a seller, whoever adds
    // the guest becomes the guide.
    const customer = find(customers, said.custCode)
    return {
      customer,
      name: said.custname,
      mobile: said.custmob,
      address: said.custaddress,
      guide: customer?.seller ?? me,
      took,
    }
  }

  return [
    get(
      '/CustActivity/GetCustActivityItemByBillNo',
      ['strbillno', 'strshowmy', 'strquery'],
      ({ strbillno, strshowmy, strquery }, me) => {
        // "0" shows all guests and "1" only those whose guide is the person asking; other values
        // throw.
        if (!['0', '1'].includes(strshowmy)) throw new Misuse(`strshowmy is "${strshowmy}"`)
        const event = find(events, strbillno)
        // An empty query matches everybody. For an unknown event this stays undefined, and the
        // answer below turns into two empty lists.
        const guests = event?.guests.filter(
          ({ name, mobile, guide }) =>
            (name.includes(strquery) || mobile.includes(strquery)) && (strshowmy === '0' || guide === me),
        )
        return ok({ list: event ? [told(event)] : [], item: guests?.map(toldGuest) ?? [] })
      },
    ),
    post(
      '/CustActivity/SQLAddCustActivityItembyCust',
      ['strCustActivityItembyCust'],
      ({ strCustActivityItembyCust }, me) => {
        const { said, took } = read(strCustActivityItembyCust)
        const found = open(said.billNo)
        if (!('event' in found)) return found
        // With neither name nor mobile there is nothing to compare, so such guests skip the
        // duplicate check and several may stand side by side.
        const isNamed = said.custname || said.custmob
        // A guest with a code clashes only with the same customer; one without clashes only with
        // another uncoded guest of the same name and mobile.
        if (isNamed && guestIn(found.event, said)) return refused(`${said.custname}已经参加此活动，不能重复添加！`)
        found.event.guests.push(joins(said, took, me))
        return ok(null, '添加参与人成功！')
      },
    ),
    post('/CustActivity/SQLeditCustActivityItembyCust', ['strCustActivityItembyCust'], (fields) => {
      const { said, took } = read(fields.strCustActivityItembyCust)
      const found = open(said.billNo)
      if (!('event' in found)) return found
      // For a guest without a code, the sent name and mobile must equal the stored ones, so
      // neither can be changed through this call.
      const guest = guestIn(found.event, said)
      if (!guest) return refused(`${said.custname}没有参加此活动！`)
      // The attendance is replaced as a whole, which is sound because read insists on all its
      // keys. Name, mobile, address and guide stay as they were.
      guest.took = took
      return ok(null, '修改参与人成功！')
    }),
  ]
}
