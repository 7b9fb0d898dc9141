import { type Business, records } from './business.ts'
import { daysBefore, daysFrom, dayText, timeText } from './calendar.ts'
import type { Chance } from './chance.ts'
import { isMan, namesOf } from './names.ts'
import { buyers, firstOrderOf } from './order-days.ts'
import { type Staff, sellers } from './staff.ts'
import type { Store } from './stores.ts'
import { type Tag, tags } from './tags.ts'

export const grades = ['重要', '意向', '潜在'] as const
export const sources = ['自然进店', '老客户介绍', '设计师介绍', '小区推广', '线上预约', '电话邀约', '异业带单'] as const
export const decorationStages = ['毛坯', '水电', '泥木', '油漆', '安装', '已完工'] as const
export const houseStyles = ['现代简约', '奶油风', '新中式', '北欧', '轻奢', '日式'] as const

/** A day that returns each year, and whether it goes by the sun or by the moon. */
export interface Anniversary {
  date: string
  calendar: '公历' | '农历'
}

/** Somebody whom the business wants to sell to, has sold to, or who designs for its customers. */
export interface Customer {
  /** The customer's code, and that of the sales opportunity that they began as. */
  id: string
  opportunity: string
  kind: 'opportunity' | 'buyer' | 'designer'
  name: string
  title: string
  mobile: string
  wechat: string
  qq: string
  email: string
  portrait: string
  age: string
  nation: string
  employer: string
  hobbies: string
  traits: string

  store: Store
  /** Whose customer they are; those of the public pool are nobody's. */
  seller?: Staff
  assistants: Staff[]
  registeredBy: Staff
  grade: (typeof grades)[number]
  source: (typeof sources)[number]
  referrer?: Customer
  designer?: Customer
  tags: Tag[]

  estate: string
  address: string
  /** Where on the map they live. */
  position?: { text: string; longitude: string; latitude: string }
  rooms: number
  livingRooms: number
  /** In square metres. */
  area: number
  decoration: string
  style: string

  /** When they first came, and for how many minutes. */
  firstCame: string
  minutes: number
  /** What the first talk was about. */
  narrative: string
  wants: string
  concerns: string
  sway: string
  companions: string
  rivals: string
  /** The discount that was talked of, why, and how likely a sale is, in percent. */
  discount: string
  discountReason: string
  likelihood: string
  /** What others wrote about the first talk, the newest first. */
  comments: { by: Staff; time: string; text: string }[]

  birthday?: Anniversary
  movedIn?: Anniversary
  wedding?: Anniversary
  /** When and to whom the business lost them. */
  lost?: { time: string; rival: string; reason: string }
}

/** How far those have got who haven't bought yet. Each seller has customers in every stage. */
export type Stage = 'new' | 'followed' | 'measured' | 'lost' | 'pool'
const stages = [
  ...['new', 'followed', 'measured', 'followed', 'lost', 'new', 'followed', 'measured', 'pool', 'followed'],
  ...['new', 'measured', 'followed', 'new', 'lost', 'followed', 'measured', 'new', 'followed', 'lost'],
  ...['pool', 'followed', 'new', 'measured', 'lost', 'new', 'followed', 'pool', 'measured', 'lost'],
] as Stage[]

const everybody = 300
const designers = 12

/** The stage of a customer by their place in the book; buyers and designers have none. */
export const stageOf = (index: number): Stage | undefined =>
  index >= buyers && index < everybody - designers
    ? stages[Math.floor((index - buyers) / 6) % stages.length]
    : undefined

/** How many days ago somebody first came: from…to. */
const arrivals: Record<Stage, [from: number, to: number]> = {
  new: [0, 6],
  followed: [7, 55],
  measured: [12, 50],
  lost: [25, 120],
  pool: [60, 150],
}

const estates: Record<string, string[]> = {
  南山区: ['云海花园', '翡翠湾', '前海时代', '蛇口湾畔', '香山里'],
  福田区: ['星河丹堤', '莲花北村', '锦绣江南', '景田雅居', '梅林一村'],
  龙岗区: ['公园大地', '龙城华府', '大运新城', '万科翰林城', '龙翔花园'],
}
const concerns = ['', '', '担心甲醛', '预算五万以内', '怕送货晚于入住', '要和家里人商量']
const narratives = [
  '',
  '进店先看沙发，坐了十多分钟。\n对云朵系列满意，觉得颜色偏浅。',
  '带着户型图来的，客厅开间 4.2 米。\n建议三人位加单椅，已发搭配图。',
  '主要看床和床垫，试躺后倾向偏硬的一款。约周末带家人复看。',
]
/** Most walk in or come because of others. */
const usualSources = [
  ...(['自然进店', '自然进店', '自然进店', '老客户介绍', '老客户介绍', '设计师介绍'] as const),
  ...(['线上预约', '线上预约', '小区推广', '电话邀约', '异业带单'] as const),
]
const losses: [rival: string, reason: string][] = [
  ['宜居家', '价格低两成'],
  ['木语', '喜欢原木色，我们没有现货'],
  ['', '房子暂时不装修了'],
  ['雅筑', '朋友在那边上班'],
]

/** The same day in another year: so many days from today. */
const anniversary = (today: Date, year: number, days: number, calendar: Anniversary['calendar']): Anniversary => ({
  date: `${year}${dayText(daysFrom(today, days)).slice(4)}`,
  calendar,
})

function customer({ today, all }: Business, chance: Chance, selling: Staff[], name: string, index: number): Customer {
  const seller = selling[index % selling.length] as Staff
  const stage = stageOf(index)
  const designer = index >= everybody - designers
  const bought = index < buyers
  const [from, to] = stage ? arrivals[stage] : [200, 400]
  const came = bought ? firstOrderOf(index) + chance.between(1, 20) : chance.between(from, to)
  const firstCame = timeText(daysBefore(today, came, chance.between(20, 40) / 2))
  const code = String(index + 1).padStart(4, '0')
  const estate = chance.oneOf(estates[seller.store.district] ?? [''])
  const [rival, reason] = chance.oneOf(losses)
  const rooms = chance.between(2, 4)
  const mobile = `137${20001000 + index * 3717}`
  const man = isMan(name)
  const birthday = index % 3 === 2 ? undefined : anniversary(today, 1965 + (index % 35), birthdayIn(index), '公历')
  const year = today.getFullYear()
  const age = birthday ? year - Number(birthday.date.slice(0, 4)) : chance.between(26, 62)
  const discount = chance.oneOf(['', '', '95', '90', '88'])
  const manager = selling.find((one) => one.store === seller.store && one.role === 'manager')
  return {
    id: `KH${code}`,
    opportunity: `YX${code}`,
    kind: designer ? 'designer' : bought ? 'buyer' : 'opportunity',
    name,
    title: man ? '先生' : chance.oneOf(['女士', '女士', '太太']),
    mobile,
    wechat: index % 4 ? `wx${mobile.slice(3)}` : '',
    qq: index % 7 ? '' : String(240_010_000 + index * 771),
    email: '',
    portrait: '',
    age: index % 3 ? String(age) : '',
    nation: '汉族',
    employer: designer ? '一方软装设计工作室' : index % 5 ? '' : '深圳湾科技',
    hobbies: chance.oneOf(['', '', '健身', '烘焙', '钓鱼', '看展']),
    traits: chance.oneOf(['', '说话直接', '看重细节', '决定快']),
    store: seller.store,
    seller: stage === 'pool' ? undefined : seller,
    assistants: manager && manager !== seller && index % 5 === 1 ? [manager] : [],
    registeredBy: seller,
    grade: chance.oneOf(['重要', '意向', '意向', '潜在']),
    source: chance.oneOf(usualSources),
    tags: all(tags).filter(() => chance.percent(12)),
    estate,
    address: `深圳市${seller.store.district}${estate} ${chance.between(1, 18)} 栋 ${chance.between(2, 31)}0${chance.between(1, 6)}`,
    rooms,
    livingRooms: rooms > 2 ? 2 : 1,
    area: rooms * 28 + chance.between(8, 30),
    decoration: bought ? '已完工' : chance.oneOf(decorationStages),
    style: chance.oneOf(houseStyles),
    firstCame,
    minutes: chance.between(1, 18) * 5,
    narrative: chance.oneOf(narratives),
    wants: chance.oneOf(['客厅一套', '主卧床和床垫', '餐桌椅', '全屋', '']),
    concerns: chance.oneOf(concerns),
    sway: chance.oneOf(['', '', '邻居家也买了我们的沙发']),
    companions: chance.oneOf(['', man ? '太太' : '先生', '父母', '朋友', '设计师']),
    rivals: chance.oneOf(['', '', '宜居家', '木语', '雅筑']),
    discount,
    discountReason: discount && chance.oneOf(['', '老客户介绍', '整套购买']),
    likelihood: chance.oneOf(['', '30', '50', '70', '90']),
    comments:
      manager && manager !== seller && stage && index % 3 === 0
        ? [{ by: manager, time: firstCame, text: '接待细致，下次约量房时带上布样。' }]
        : [],
    birthday,
    movedIn: bought && index % 4 === 0 ? anniversary(today, year - 1, index, '公历') : undefined,
    wedding:
      index % 8 === 1 ? anniversary(today, Math.min(year - 1, year - age + 27), (index * 3) % 90, '农历') : undefined,
    lost: stage === 'lost' ? { time: timeText(daysBefore(today, Math.floor(came / 3), 18)), rival, reason } : undefined,
  }
}

/** Every twelfth has their birthday today or within a week, the others some time in the year. */
const birthdayIn = (index: number) => (index % 12 ? (index * 29) % 365 : (index / 12) % 8)

export const customers = records<Customer>('customers', (business, chance) => {
  const selling = sellers(business)
  const known = namesOf(everybody).map((name, index) => customer(business, chance, selling, name, index))
  const designing = known.filter(({ kind }) => kind === 'designer')
  for (const [index, one] of known.entries()) {
    // Whoever hardly came in has told nothing.
    if (one.minutes < 15) one.narrative = ''
    if (one.source === '设计师介绍') one.designer = designing[index % designing.length]
    if (one.source === '老客户介绍') one.referrer = known[(index * 7) % buyers]
  }
  return known
})
