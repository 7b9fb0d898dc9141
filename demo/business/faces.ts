import { receptions } from './activities.ts'
import { type Business, records } from './business.ts'
import { daysFrom } from './calendar.ts'
import type { Chance } from './chance.ts'
import { type Customer, customers } from './customers.ts'
import { isMan } from './names.ts'
import { type Staff, sellers } from './staff.ts'
import { type Store, stores } from './stores.ts'

/** A face that the cameras tell from others, and who it belongs to as far as anybody has said. */
export interface Face {
  id: string
  /** Looks like this one to the camera, by so many percent. */
  alike?: { face: Face; percent: number }
  /** In whose company they came. */
  company?: Face
  markings: FaceMarking[]
  visits: FaceVisit[]
  portrait: string
}

export interface FaceVisit {
  id: number
  store: Store
  time: Date
  place: string
}

/** What was sent when somebody said who it is, newest first. */
export interface FaceMarking {
  id: number
  by: Staff
  said: Record<string, string>
  customer?: Customer
}

const skins = ['#f2cfb0', '#e9bd97', '#f6d9c2']
const hairs = ['#2c2422', '#4a342a', '#6b4a33', '#26282c']
const clothes = ['#7d8894', '#b8736a', '#3d5263', '#8c9a6b', '#5d7f8e', '#a88f5f']

/** Nobody's photo: a head, its hair and a shirt in colours that go by a number. */
function portrait(index: number, long: boolean): string {
  const [skin, hair, shirt] = [skins, hairs, clothes].map(
    (colours, at) => colours[Math.floor(index / (3 - at)) % colours.length],
  )
  const glasses = index % 5 === 2
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><rect width="100" height="100" fill="#dde1e4"/>
${long ? `<path d="M28 78V40a22 22 0 0 1 44 0v38z" fill="${hair}"/>` : ''}
<path d="M14 100a36 30 0 0 1 72 0z" fill="${shirt}"/><rect x="43" y="58" width="14" height="16" rx="6" fill="${skin}"/>
<ellipse cx="50" cy="44" rx="17" ry="20" fill="${skin}"/>
<path d="M31 42a19 20 0 0 1 38 0c-6-1-10-5-12-10-6 6-16 9-26 10z" fill="${hair}"/>
<circle cx="43" cy="45" r="1.8"/><circle cx="57" cy="45" r="1.8"/>
${glasses ? '<g fill="none" stroke="#222"><circle cx="43" cy="45" r="6"/><circle cx="57" cy="45" r="6"/></g>' : ''}
<path d="M45 54q5 4 10 0" fill="none" stroke="#b5493f" stroke-width="1.6" stroke-linecap="round"/></svg>`
}

const places = ['正门', '一楼沙发区', '二楼软床区']
const kindOf = ({ kind }: Customer) => (kind === 'buyer' ? 'OLD' : 'NEW')

/** What a marking says of a customer whom the business knows. */
const saidOf = (customer: Customer): Record<string, string> => ({
  UserType: kindOf(customer),
  CustName: customer.name,
  CustMob: customer.mobile,
  CustTel: customer.wechat,
  CustDesc: customer.title,
  CustGrade: customer.grade,
  CustFrom: customer.source,
  FXQ: customer.estate,
  FF: String(customer.rooms),
  FT: String(customer.livingRooms),
  FM2: String(customer.area),
})

/** How long the cameras have been there: this month can be compared with the last. */
export const watchedDays = 62

const said = (kind: string, name: string, mobile = '') => ({ UserType: kind, CustName: name, CustMob: mobile })
const surnames = [...'王张刘陈杨赵黄周吴徐']
const titles = ['先生', '女士']

/** Everybody who has been seen in one store. */
function seenIn({ all, today }: Business, chance: Chance, store: Store): Omit<Face, 'id' | 'portrait'>[] {
  const workers = sellers({ all }).filter((one) => one.store === store)
  const hour = today.getHours() + today.getMinutes() / 60
  /** Newest first; a visit takes place after so many percent of the day's hours. */
  const visitsOf = (days: number[], part = () => chance.between(5, 100)) =>
    days
      .filter((day) => day >= 0 && day < watchedDays)
      .sort((one, other) => one - other)
      .map((day): FaceVisit => {
        const closing = day ? 20 : hour
        const opening = Math.min(9, closing * 0.6)
        const time = daysFrom(today, -day, opening + ((closing - opening) * part()) / 100)
        return { id: 0, store, time, place: `${store.name}${chance.oneOf(places)}` }
      })
  const daysSince = (time: string) =>
    Math.round((daysFrom(today, 0).getTime() - new Date(time).setHours(0, 0)) / 86_400_000)

  const staffFaces = workers.map((by) => ({
    markings: [{ id: 0, by, said: said('JOB', by.name, by.phone) }],
    visits: visitsOf([0, 1, 2, 3, 4, 5], () => 0),
  }))
  // Whoever has bought looks in again now and then.
  const customerFaces = all(customers)
    .filter((one) => one.store === store && one.kind !== 'designer')
    .map((customer) => {
      const received = all(receptions).filter((one) => one.customer === customer)
      const days = received.map(({ time }) => daysSince(time))
      if (customer.kind === 'buyer') days.push(chance.between(0, watchedDays * 2))
      const by = customer.seller ?? customer.registeredBy
      return { markings: [{ id: 0, by, said: saidOf(customer), customer }], visits: visitsOf([...new Set(days)]) }
    })
  // Of the others hardly anybody has left a number, and most haven't been marked.
  const strangers = Array.from({ length: watchedDays }, (_, day) => day).flatMap((day) =>
    Array.from({ length: chance.between(3, 7) }, () => {
      const again = chance.oneOf([0, 0, 0, 1, 2])
      const name = `${chance.oneOf(surnames)}${chance.oneOf(titles)}`
      return {
        markings: chance.percent(30) ? [{ id: 0, by: chance.oneOf(workers), said: said('NEW', name) }] : [],
        visits: visitsOf([day, ...[day - 3, day - 6].slice(0, again)]),
      }
    }),
  )
  return [...customerFaces, ...strangers, ...staffFaces].filter(({ visits }) => visits.length)
}

export const faces = records<Face>('faces', (business, chance) => {
  const { all, address, uploads } = business
  const latest = ({ visits }: Pick<Face, 'visits'>) => Number(visits[0]?.time)
  let visits = 0
  const known = all(stores)
    .filter(({ camera }) => camera)
    .flatMap((store) => seenIn(business, chance, store))
    .sort((one, other) => latest(other) - latest(one))
    .map((one, index): Face => {
      const file = `face${index}.svg`
      const { said = {}, by } = one.markings[0] ?? {}
      const name = said.CustName ?? ''
      const long = name ? !isMan(name) && !name.endsWith('先生') : index % 2 === 1
      uploads.set(file, { type: 'image/svg+xml', content: Buffer.from(portrait(index, long)) })
      return {
        ...one,
        id: `F${String(index + 1).padStart(4, '0')}`,
        markings: one.markings.map((marking) => ({ ...marking, id: index + 1 })),
        visits: one.visits.map((visit) => ({ ...visit, id: ++visits })),
        portrait: (said.UserType === 'JOB' && by?.portrait) || `http://${address}/upload/${file}`,
      }
    })

  const storeOf = ({ visits: [visit] }: Face) => visit?.store
  const customersSeen = known.filter(({ markings }) => markings[0]?.customer)
  for (const [index, one] of known.filter(({ markings }) => !markings.length).entries()) {
    const others = customersSeen.filter((other) => storeOf(other) === storeOf(one))
    const other = others[index % others.length]
    // The camera takes some for people whom it has seen before. Where it is sure, it's right: one person, caught twice.
    if (other && index % 3 !== 2) one.alike = { face: other, percent: 35 + ((index * 13) % 56) }
    if (one.alike && one.alike.percent >= 80) one.portrait = one.alike.face.portrait
    if (index === 5 || index === 9) one.company = others.at(-1)
  }
  return known
})

/** Visits of customers, whoever they are: those who work there don't count. */
export const customerVisits = ({ all }: Pick<Business, 'all'>) =>
  all(faces)
    .filter(({ markings }) => markings[0]?.said.UserType !== 'JOB')
    .flatMap((face) => face.visits.map((visit) => ({ face, visit, marking: face.markings[0] })))
