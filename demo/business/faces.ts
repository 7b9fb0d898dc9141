import { type Business, records } from './business.ts'
import { daysBefore } from './calendar.ts'
import type { Chance } from './chance.ts'
import { type Customer, customers } from './customers.ts'
import { type Staff, staff } from './staff.ts'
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
function portrait(index: number): string {
  const [skin, hair, shirt] = [skins, hairs, clothes].map((colours, at) => colours[(index * (at + 3)) % colours.length])
  const long = index % 2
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

function face({ all, address, uploads }: Business, chance: Chance, index: number, today: Date): Face {
  const watched = all(stores).filter(({ camera }) => camera)
  const store = watched[index % 3 ? 0 : 1] as Store
  const worker = all(staff).find((one) => one.store === store && one.role === 'sales')
  const customer = all(customers).filter((one) => one.store === store && one.seller && !one.lost)[index * 2]
  // One in three hasn't been marked, and some work there.
  const marker = customer?.seller ?? worker
  const isStaff = index % 11 === 7
  const said: Record<string, string> | undefined =
    isStaff && worker
      ? { UserType: 'JOB', CustName: worker.name, CustMob: worker.phone }
      : index % 3 !== 1 && customer
        ? saidOf(customer)
        : undefined
  const name = `face${index}.svg`
  uploads.set(name, { type: 'image/svg+xml', content: Buffer.from(portrait(index)) })
  const visits = Array.from({ length: 1 + (index % 4) }, (_, at): FaceVisit => {
    const days = at * 3 + (index % 2 ? 0 : Math.floor(index / 8))
    return { id: index * 10 + at + 1, store, time: daysBefore(today, days, chance.between(18, 40) / 2), place: '' }
  })
  return {
    id: `F${String(index + 1).padStart(4, '0')}`,
    markings: said && marker ? [{ id: index + 1, by: marker, said, customer: isStaff ? undefined : customer }] : [],
    visits: visits.map((visit) => ({ ...visit, place: `${store.name}${chance.oneOf(places)}` })),
    portrait: `http://${address}/upload/${name}`,
  }
}

export const faces = records<Face>('faces', (business, chance) => {
  const known = Array.from({ length: 40 }, (_, index) => face(business, chance, index, business.today))
  for (const [index, one] of known.entries()) {
    const other = known[index - 2] ?? known[2]
    // The camera takes some for people whom it has seen before, more or less rightly.
    if (!one.markings.length && other?.markings.length) one.alike = { face: other, percent: 35 + ((index * 13) % 56) }
    if (index === 12 || index === 15) one.company = known[0]
  }
  return known
})
