/*
 * Makes up the demo's store patrols from a fixed list of points to look at. The points become
 * records first, and each of the 14 patrols then scores all of them. Everything follows from a
 * patrol's index, 0 being the newest, so the scores and remarks come out the same each time.
 */
import { records } from './business.ts'
import { daysBefore, dayText, timeText } from './calendar.ts'
import { total } from './money.ts'
import { type Staff, staff } from './staff.ts'
import { type Store, stores } from './stores.ts'

/** What every patrol looks at. */
export interface CheckPoint {
  id: string
  kind: string
  name: string
  explains: string
}

/**
 * The order counts: a row's position gives its id, XM01 to XM12, and the patrols' remark on
 * missing price tags belongs to the second row.
 */
const points: [kind: string, name: string, explains: string][] = [
  ['门店形象', '门头与橱窗', '灯箱全亮，玻璃无手印，海报不过期。'],
  ['门店形象', '样板间陈列', '饰品按陈列图摆放，价签朝外。'],
  ['门店形象', '地面与通道', '无杂物，通道能并排走两人。'],
  ['门店形象', '床品与抱枕', '平整无尘，颜色与陈列图一致。'],
  ['门店氛围', '灯光与音乐', '营业时间灯光全开，音乐不盖过交谈。'],
  ['门店氛围', '接待与茶水', '进店一分钟内有人招呼，茶水台干净。'],
  ['门店氛围', '气味与温度', '无异味，室温 24 至 26 度。'],
  ['员工', '仪容仪表', '统一工装，佩戴工牌。'],
  ['员工', '产品知识', '随机问两款在售产品的面料和尺寸。'],
  ['员工', '客户登记', '当天进店客户都已登记。'],
  ['安全', '消防器材', '灭火器在有效期内，出口不堵。'],
  ['安全', '用电', '无私拉电线，闭店后总闸关闭。'],
]
export const checkPoints = records<CheckPoint>('check points', () =>
  points.map(([kind, name, explains], index) => ({
    id: `XM${String(index + 1).padStart(2, '0')}`,
    kind,
    name,
    explains,
  })),
)

/** An inspection of a store. */
export interface Patrol {
  id: string
  store?: Store
  /** Who went. */
  by?: Staff
  day: string
  /** Given by hand, beside the scores of what was looked at. */
  overall: string
  remark: string
  scores: { point: CheckPoint; score: string; remark: string }[]
  locked: boolean
  writer: Staff
  written: string
  editor?: Staff
  edited?: string
}

/**
 * A score that is blank or no number counts as 0, so it can't turn the sum into NaN.
 */
export const totalScore = ({ scores }: Patrol) => total(scores.map(({ score }) => Number(score) || 0))

export const patrols = records<Patrol>('patrols', ({ all, find, now }) =>
  Array.from({ length: 14 }, (_, index): Patrol => {
    const places = all(stores)
    const time = daysBefore(now(), index * 6, 16)
    // Scores run from 7 to 10. The first patrol gets 7, 10, 9, 8 and so on, so twelve points
    // always add up to 102.
    const scores = all(checkPoints).map((point, place) => ({
      point,
      score: String(7 + ((index * 5 + place * 3) % 4)),
      remark: place === 1 && index % 3 === 0 ? '二楼软床区缺两张价签' : '',
    }))
    return {
      id: `XD${dayText(time).replaceAll('-', '').slice(2)}0001`,
      store: places[index % places.length],
      by: find(staff, ['NS001', 'FT001', 'LG001'][index % 3]),
      day: dayText(time),
      overall: String(80 + ((index * 7) % 18)),
      remark: index % 3 ? '' : '整体比上月好，二楼软床区要补价签。',
      scores,
      locked: index > 2,
      writer: find(staff, 'NS001') as Staff,
      written: timeText(time),
    }
  }),
)
