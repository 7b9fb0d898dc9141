/*
 * Translates between stored customers and the field names the server uses, and finds or creates
 * the customer that a request means. One table pairs the fields kept as plain text, and it drives
 * telling, creating and writing alike, so a pair added there reaches all three. Fields that need
 * converting are handled one by one in told and write, and must be kept in step by hand. A new
 * customer starts from somebodyNew, is filled by write and is then added to the list by the
 * caller.
 */
import type { CustomerRecord, CustomerText } from '../../../src/business/customer/records.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { type Anniversary, type Customer, customers } from '../../business/customers.ts'
import { type Staff, staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { Misuse } from '../../http/endpoints.ts'
import { pointsOf } from './points.ts'

/** What the server calls the kinds of customers. */
const kinds: Record<string, Customer['kind']> = { 0: 'opportunity', '-1': 'buyer', 2: 'designer' }

/** The customer that a code and a kind name. Whoever has bought is still known by their sales opportunity. */
export function customerBy({ all }: Pick<Business, 'all'>, code: string, custType: string) {
  // An unknown kind is a mistake in the request and throws, whereas an unknown code merely gives
  // undefined, which callers have to handle.
  const kind = kinds[custType]
  if (!kind) throw new Misuse(`custType is "${custType}"`)
  return all(customers).find((one) =>
    kind === 'opportunity' ? one.opportunity === code : one.id === code && one.kind === kind,
  )
}

/** The customer whom an activity belongs to. An old customer's code may stand in place of that of their opportunity. */
export const customerOf = ({ all }: Pick<Business, 'all'>, ...codes: string[]) =>
  all(customers).find(({ id, opportunity }) => codes.includes(opportunity) || codes.includes(id))

/** Fields that the business keeps as they are written. */
const plain = {
  CustName: 'name',
  CustZipCode: 'title',
  HeadPortrait: 'portrait',
  CustMob: 'mobile',
  CustTel: 'wechat',
  QQ: 'qq',
  Email: 'email',
  FGrade: 'age',
  FNation: 'nation',
  CustDept: 'employer',
  CustInstrest: 'hobbies',
  CustGrade: 'grade',
  CustFrom: 'source',
  FXQ: 'estate',
  CustAddress: 'address',
  FHouseStatus: 'decoration',
  FHouseStyle: 'style',
  PreDiscount: 'discount',
  PreMaybe: 'likelihood',
  PreDisReason: 'discountReason',
  Remark: 'concerns',
  FImportant1: 'traits',
  FImportant2: 'wants',
  FImportant3: 'sway',
  FYXPP: 'rivals',
  CustRelation: 'companions',
} as const satisfies Partial<Record<CustomerText, keyof Customer>>
/**
 * Object.entries loses the exact key types, so the cast restores them for the three places that
 * loop over the pairs.
 */
const plainFields = Object.entries(plain) as [keyof typeof plain, keyof Customer][]

/** Remarks travel with their white space as words. */
const words: [mark: string, word: string][] = [
  [' ', '[SPA]'],
  ['\n', '[Ent]'],
  ['\t', '[TAB]'],
]
/**
 * "a b" travels as "a[SPA]b". The narrative is encoded when told and decoded when written, so both
 * directions have to use the same table.
 */
const encoded = (text: string) => words.reduce((sent, [mark, word]) => sent.replaceAll(mark, word), text)
const decoded = (text: string) => words.reduce((read, [mark, word]) => read.replaceAll(word, mark), text)

/**
 * Adds midnight to a stored day, and gives null when the day isn't known.
 */
const day = (anniversary?: Anniversary) => (anniversary ? `${anniversary.date}T00:00:00` : null)

/** A customer as the server tells of one. */
export function told(business: Business, one: Customer): CustomerRecord {
  // Only the first comment is told; without any, its three fields are null.
  const [comment] = one.comments
  return {
    ...(Object.fromEntries(plainFields.map(([field, kept]) => [field, one[kept]])) as Record<
      keyof typeof plain,
      string
    >),
    CustCode: one.id,
    FPreCode: one.kind === 'designer' ? null : one.opportunity,
    JobNum: one.seller?.id ?? null,
    StaffName: one.seller?.name ?? null,
    Comcode: one.store.id,
    Comname: one.store.name,
    CUser: one.registeredBy.name,
    PreDate: one.firstCame,
    FJDTime: one.minutes,
    fJobLinkName: one.assistants.map(({ name }) => name).join(','),
    FJobLink: one.assistants.map(({ id }) => id).join(','),
    CustLinkName: one.referrer?.name ?? '',
    CustLink: one.referrer?.id ?? '',
    SJSName: one.designer?.name ?? '',
    SJSLink: one.designer?.id ?? '',
    Position: one.position?.text ?? '',
    Longitude: one.position?.longitude ?? null,
    Latitude: one.position?.latitude ?? null,
    FF: one.rooms,
    FT: one.livingRooms,
    FM2: one.area,
    fJdProcess: encoded(one.narrative),
    Birthday: day(one.birthday),
    FBDateType: one.birthday?.calendar ?? null,
    HomeDay: day(one.movedIn),
    FHDateType: one.movedIn?.calendar ?? null,
    MerryDay: day(one.wedding),
    FMDateType: one.wedding?.calendar ?? null,
    FLoseReason: one.lost?.reason ?? null,
    ...pointsOf(business, one),
    fDPUserName: comment?.by.name ?? null,
    fDPDate: comment?.time.replace('T', ' ') ?? null,
    fJdProcessDP: comment?.text ?? null,
  }
}

/** Somebody of whom nothing is known yet. */
export function somebodyNew({ all, now }: Business, kind: Customer['kind'], by: Staff): Customer {
  // One more than the present count, padded to four digits: with 41 customers the next gets KH0042
  // and YX0042. Two calls without adding the first customer in between would give the same code.
  const code = String(all(customers).length + 1).padStart(4, '0')
  return {
    ...(Object.fromEntries(plainFields.map(([, kept]) => [kept, ''])) as Record<
      (typeof plain)[keyof typeof plain],
      never
    >),
    id: `KH${code}`,
    opportunity: `YX${code}`,
    kind,
    store: by.store,
    seller: by,
    registeredBy: by,
    assistants: [],
    tags: [],
    rooms: 0,
    livingRooms: 0,
    area: 0,
    firstCame: timeText(now()),
    minutes: 0,
    narrative: '',
    comments: [],
  }
}

/**
 * The store's code is accepted in two spellings, and ComCode wins if both are sent.
 */
type Written = Partial<Record<CustomerText | 'fJobLink' | 'ComCode' | 'Comcode' | 'JobNum', string>>

/** Writes down what a form says of a customer; what it doesn't know stays. */
export function write({ all, find }: Business, one: Customer, said: Written) {
  // Only undefined counts as not sent. Empty text is a value, so it clears a plain field.
  const set = <K extends keyof Customer>(key: K, text: string | undefined, value: (text: string) => Customer[K]) => {
    if (text !== undefined) one[key] = value(text)
  }
  // The compiler can't match each key to its own value type within a loop, hence the cast.
  for (const [field, kept] of plainFields) set(kept, said[field], (text) => text as never)
  // Forms may send less than is stored. With 2024-05-01T14:30:00 kept, "2024-05-01" is its
  // beginning and leaves the time of day alone, while "2024-05-02" replaces it with midnight of
  // that day. Empty text also changes nothing.
  set('firstCame', said.PreDate, (text) =>
    one.firstCame.startsWith(text.replace(' ', 'T')) ? one.firstCame : `${text}T00:00:00`,
  )
  // Number turns empty text into 0, so an emptied field stores zero here and in the three lines
  // below.
  set('minutes', said.FJDTime, Number)
  set('rooms', said.FF, Number)
  set('livingRooms', said.FT, Number)
  set('area', said.FM2, Number)
  set('narrative', said.fJdProcess, decoded)
  // Replaces the whole list. Codes that match nobody drop out, the result follows the order of the
  // staff list, and empty text removes all assistants whose codes aren't empty.
  set('assistants', said.fJobLink, (codes) => all(staff).filter(({ id }) => codes.split(',').includes(id)))
  // The referrer and the designer below have no fallback, so the result of the lookup replaces the
  // old one even if it finds nobody.
  set('referrer', said.CustLink, (code) => find(customers, code))
  set('designer', said.SJSLink, (code) => find(customers, code))
  // Every customer needs a store, since told reads its id and name unguarded; an unknown code
  // therefore keeps the present one.
  set('store', said.ComCode ?? said.Comcode, (code) => find(stores, code) ?? one.store)
  set('seller', said.JobNum, (code) => find(staff, code) ?? one.seller)
  const { Position: text, Longitude: longitude, Latitude: latitude } = said
  // A position is replaced only as a whole: if the text or either coordinate is missing or empty,
  // the old one stays.
  if (text && longitude && latitude) one.position = { text, longitude, latitude }
  // An empty date removes the anniversary. The calendar is stored only together with a date, so
  // sending it alone has no effect.
  const anniversary = (calendar?: string) => (date: string) => (date ? ({ date, calendar } as Anniversary) : undefined)
  set('birthday', said.Birthday, anniversary(said.FBDateType))
  set('movedIn', said.HomeDay, anniversary(said.FHDateType))
  set('wedding', said.MerryDay, anniversary(said.FMDateType))
}

/** Whom a form names: somebody whom the business knows by their code or number, or somebody new. */
export function namedCustomer(business: Business, said: Written & { CustCode?: string | null }, by: Staff): Customer {
  const { all } = business
  // The first match in list order wins, whether by code or by mobile. A designer is found only by
  // code, and an empty mobile matches nobody, so customers without a number aren't confused with
  // each other.
  const known = all(customers).find(
    ({ id, kind, mobile }) =>
      id === said.CustCode || (kind !== 'designer' && !!said.CustMob && mobile === said.CustMob),
  )
  // Somebody known is returned as they are; the rest of the form isn't written to them, so callers
  // who want that must call write themselves.
  if (known) return known
  const added = somebodyNew(business, 'buyer', by)
  // Filled in before being added, and added at the end, unlike new designers, who go to the front.
  write(business, added, said)
  all(customers).push(added)
  return added
}
