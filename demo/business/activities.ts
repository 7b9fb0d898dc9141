import { type Business, records } from './business.ts'
import { daysBefore, daysFrom, dayText, timeText } from './calendar.ts'
import { chance } from './chance.ts'
import { type Customer, customers, stageOf } from './customers.ts'
import type { Staff } from './staff.ts'

/** What somebody did to win or keep a customer. */
export interface Activity {
  id: string
  customer: Customer
  by: Staff
  /** When it took place, and when it was written down. */
  time: string
  written: string
  /** What the next step should be. */
  suggestion: string
}

/** A visit to the store. */
export interface Reception extends Activity {
  minutes: number
  /** How likely a sale is, the discount that was talked of, in percent, and why. */
  likelihood: string
  discount: string
  discountReason: string
  concerns: string
  pictures: string[]
}

export interface FollowUp extends Activity {
  /** 微信, 电话, 短信, 其它; the system itself writes 打标, 标签, 修改, 流失 and 重启. */
  means: string
  topic: string
  said: string
  answer: string
  /** The day on which somebody will ask again. */
  next: string
  pictures: string[]
}

/** A visit to the customer's rooms to take their measures. */
export interface Measurement extends Activity {
  site: string
  drawings: string[]
  pictures: string[]
}

type Kind = 'reception' | 'follow-up' | 'measurement' | 'loss'
type Event = [kind: Kind, time: string]

/** What has happened with a customer since they first came. */
function storyOf({ today }: Business, customer: Customer, index: number): Event[] {
  const { between, percent } = chance(`story of ${customer.id}`)
  const { firstCame, lost, kind } = customer
  const stage = stageOf(index)
  if (stage === 'new' || kind === 'designer') return [['reception', firstCame]]

  const daysSince = (time: string) => Math.floor((daysFrom(today, 1).getTime() - Date.parse(time)) / 86_400_000)
  const came = daysSince(firstCame)
  // Every fourth has been neglected since.
  const until = lost ? daysSince(lost.time) : stage === 'pool' || index % 4 === 0 ? Math.ceil(came * 0.7) : 0
  const later = (what: Kind): Event => [
    what,
    timeText(daysBefore(today, between(Math.min(until, came - 1), came - 1), between(20, 36) / 2)),
  ]
  return [
    ['reception', firstCame],
    ...Array.from({ length: between(1, 4) }, () => later('follow-up')),
    ...(percent(40) ? [later('reception')] : []),
    ...(stage === 'measured' || (kind === 'buyer' && percent(60)) ? [later('measurement')] : []),
    ...(lost ? [['loss', lost.time] satisfies Event] : []),
  ]
}

/** One record for each event of these kinds in all customers' stories, newest first. */
function chronicle<T extends Activity>(
  business: Business,
  kinds: Kind[],
  tell: (activity: Activity, index: number, kind: Kind) => T,
): T[] {
  const events = business.all(customers).flatMap((customer, index) =>
    storyOf(business, customer, index)
      .filter(([kind]) => kinds.includes(kind))
      .map(([kind, time]) => ({ customer, kind, time })),
  )
  return events
    .sort((one, other) => one.time.localeCompare(other.time))
    .map(({ customer, kind, time }, index) => {
      const by = customer.seller ?? customer.registeredBy
      return tell({ id: String(index + 1), customer, by, time, written: time, suggestion: '' }, index, kind)
    })
    .reverse()
}

const followed: [means: string, topic: string, said: string, answer: string, suggestion: string][] = [
  ['微信', '邀约进店', '发了新到的布样和搭配图', '周末带家人来看', '准备同款三人位'],
  ['电话', '邀约进店', '给客户打电话', '', ''],
  ['微信', '报价跟进', '发了全屋报价单', '觉得餐桌偏贵', '换一款白蜡木的再报'],
  ['短信', '活动通知', '门店周年庆，全场 88 折，欢迎到店。', '', ''],
  ['其它', '上门送样', '送色板到小区', '选了米灰', '约量房'],
]

export const followUps = records<FollowUp>('follow-ups', (business) =>
  chronicle(business, ['follow-up', 'loss'], (activity, index, kind) => {
    const { lost } = activity.customer
    const blank = { answer: '', next: '', pictures: [] }
    if (kind === 'loss') return { ...activity, ...blank, means: '流失', topic: '', said: `客户流失：${lost?.reason}` }
    const [means, topic, said, answer, suggestion] = followed[index % followed.length] as (typeof followed)[number]
    const next = index % 3 ? '' : `${dayText(daysFrom(new Date(activity.time), 7))}T00:00:00`
    const pictures = index % 6 === 2 ? [business.photoAddress('sofa'), business.photoAddress('coffee')] : []
    return { ...activity, means, topic, said, answer, suggestion, next, pictures }
  }),
)

const talks: [concerns: string, suggestion: string][] = [
  ['担心甲醛', '下次带检测报告'],
  ['', ''],
  ['要和家里人商量', '三天后电话回访'],
  ['等新房交付', '交付后约量房'],
]

export const receptions = records<Reception>('receptions', (business) =>
  chronicle(business, ['reception'], (activity, index) => {
    const [concern, suggestion] = talks[index % talks.length] as (typeof talks)[number]
    const { minutes, likelihood, discount, discountReason } = activity.customer
    return {
      ...activity,
      minutes,
      likelihood,
      discount,
      discountReason,
      concerns: concern,
      suggestion,
      pictures: index % 8 === 3 ? [business.photoAddress('armchair')] : [],
    }
  }),
)

const sites = [
  '客厅开间 4.2 米，进深 5.6 米\n沙发墙有两个插座',
  '主卧梁下 2.65 米，飘窗深 0.6 米',
  '餐厅靠窗，地暖已装',
]

export const measurements = records<Measurement>('measurements', (business) =>
  chronicle(business, ['measurement'], (activity, index) => ({
    ...activity,
    site: sites[index % sites.length] as string,
    suggestion: index % 2 ? '出两版平面图' : '',
    drawings: index % 3 ? [business.photoAddress('doc')] : [],
    pictures: index % 4 ? [] : [business.photoAddress('tvcabinet'), business.photoAddress('table')],
  })),
)

/** When somebody last had to do with a customer. */
export function lastContact({ all }: Pick<Business, 'all'>, customer: Customer): string {
  const times = [all(followUps), all(receptions), all(measurements)].map(
    (activities) => activities.find((one) => one.customer === customer)?.time ?? '',
  )
  return times.sort().at(-1) ?? ''
}
