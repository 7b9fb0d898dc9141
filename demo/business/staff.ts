import { hasPortrait } from '../drawn/portraits.ts'
import { type Business, records } from './business.ts'
import { daysFrom, dayText } from './calendar.ts'
import type { Role } from './rights.ts'
import { everyStore, type Store } from './stores.ts'

/** Signs in on the phone alone, without asking a server: its token is fixed. */
export const testAccount = {
  phone: '13900000000',
  captcha: '246810',
  token: Buffer.from('a furniture business that is open all day '.repeat(4).slice(0, 127)).toString('base64'),
}

/** Somebody who works here and uses the business's system: `users.ts` tells what else they may do in it. */
export interface Staff {
  /** The staff id. Whoever works in two stores has one in each. */
  id: string
  /** The number of the app account. */
  account: number
  name: string
  job: string
  /** What they mostly do. */
  role: Role
  /** Whose rights they hold. */
  roles: Role[]
  store: Store
  /** Who decides on what they ask for. */
  superior?: Staff
  /** The number of their app account; none until they have registered. */
  phone: string
  password: string
  birthday: string
  /** Pictures on the maker's server, and on the tenant's. */
  avatar: string
  portrait: string
  /** Has left, and can't sign in. */
  locked: boolean
  /** The lowest discount that they may give by themselves, and the same for special prices, in percent. */
  lowestDiscount: number
  lowestSpecial: number
  /** What they are to sell, in ten thousand. Who has a plan is one of the sellers. */
  plan?: { month: number; year: number }
}

type Post = [
  account: number,
  id: string,
  name: string,
  job: string,
  role: Role,
  phone: string,
  superior?: string,
  monthPlan?: number,
  yearPlan?: number,
]

/** Asks rise from the salesperson over the manager to the accountant; hers go to the manager of the first store. */
const posts: Post[] = [
  [11, 'NS001', '李雯', '店长', 'manager', '13800000001', 'CW001', 8, 40],
  [12, 'NS002', '周启明', '家居顾问', 'sales', '13800000002', 'NS001', 8, 36],
  [13, 'CK001', '陈国栋', '仓库主管', 'warehouse', '13800000003', 'NS001'],
  [14, 'CW001', '吴静', '会计', 'accountant', '13800000004', 'NS001'],
  [15, 'SH001', '郑大力', '配送司机', 'driver', '13800000005', 'CK001'],
  [16, 'FT001', '李雯', '代理店长', 'manager', '13800000001', 'CW001'],
  [17, 'FT002', '何佳', '家居顾问', 'sales', '13800000006', 'FT001', 9, 36],
  [18, 'FT003', '孙一帆', '家居顾问', 'sales', '13800000007', 'FT001', 8, 32],
  [19, 'LG001', '林晓燕', '店长', 'manager', '13800000008', 'CW001', 7, 30],
  [20, 'LG002', '黄志远', '家居顾问', 'sales', '13800000009', 'LG001', 7, 28],
  [21, 'SH002', '罗小军', '安装师傅', 'driver', '13800000010', 'CK001'],
  [2, 'KF001', '许诺', '开发工程师', 'manager', testAccount.phone],
  [22, 'BA001', '陈静', '店长', 'manager', '13800000011', 'CW001'],
  [23, 'BA002', '赵晓峰', '家居顾问', 'sales', '13800000012', 'BA001'],
]

export const staff = records<Staff>('staff', (business) => {
  const { today } = business
  const places = everyStore(business)
  const members = posts.map(([account, id, name, job, role, phone, , month, year], index): Staff => {
    return {
      id,
      account,
      name,
      job,
      role,
      // Who stands in for a manager goes on selling.
      roles: job.startsWith('代理') ? [role, 'sales'] : [role],
      store: places.find((store) => store.id.slice(0, 2) === id.slice(0, 2)) ?? (places[0] as Store),
      phone,
      password: `${id.toLowerCase()}888`,
      birthday: `${1983 + ((index * 5) % 17)}${dayText(daysFrom(today, index * 9 - 2)).slice(4)}`,
      avatar: '',
      portrait: hasPortrait(name) ? business.photoAddress(id) : '',
      locked: id.startsWith('BA'),
      lowestDiscount: role === 'manager' ? 70 : 88,
      lowestSpecial: role === 'manager' ? 80 : 0,
      plan: month && year ? { month, year } : undefined,
    }
  })
  for (const [index, member] of members.entries()) member.superior = members.find((one) => one.id === posts[index]?.[6])
  return members
})

/** Those who work here: others have left, or only try the app. */
export const colleagues = ({ all }: Pick<Business, 'all'>) =>
  all(staff).filter(({ locked, phone }) => !locked && phone !== testAccount.phone)

/** Those who have sold for a store until it was closed. */
export const formerSellers = ({ all }: Pick<Business, 'all'>) => all(staff).filter(({ store }) => store.closed)

/** Those who sell. */
export const sellers = ({ all }: Pick<Business, 'all'>) => all(staff).filter((member) => member.plan)

/** Who decides on what somebody asks for, one after the other. It ends with the accountant. */
export function approversOf(member: Staff): Staff[] {
  const line: Staff[] = []
  for (let next = member.superior; next && next !== member && !line.includes(next); next = next.superior) {
    line.push(next)
    if (next.role === 'accountant') break
  }
  return line
}
