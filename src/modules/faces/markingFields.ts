import { type Field, field } from '@/kit/card/field'
import { textOf } from '@/kit/values'
import type { Marking } from './records'

type Shown = Marking & { CustMob1?: string; CustTel1?: string }

/** Who it is, with numbers as they may be shown. */
export const whoFields: Field<Shown>[] = [
  field('姓名', 'CustName'),
  field('称呼', 'CustDesc'),
  field('手机', ({ CustMob, CustMob1 = textOf(CustMob) }) => CustMob1),
  field('微信', ({ CustTel, CustTel1 = textOf(CustTel) }) => CustTel1),
]

/** What was left empty is stored as 0. */
const layout = ({ FF, FT, FM2 }: Marking) =>
  [FF, FT, FM2].some(Number) ? `${FF ?? 0}房${FT ?? 0}厅${FM2 ?? 0}平方` : undefined
const none = { empty: '无' }

/** What was said of a customer. */
export const customerFields: Field<Shown>[] = [
  field('客户来源', 'CustFrom'),
  field('客户分类', 'CustGrade'),
  field('接待时长', ({ FJDTime }) => (Number(FJDTime) ? `${FJDTime}分` : undefined)),
  field('房产户型', layout),
  field('楼盘小区', 'FXQ', none),
  field('体验产品', 'FImportant2', none),
]
export const moreFields: Field<Shown>[] = [
  field('装修进度', 'FHouseStatus', none),
  field('装修风格', 'FHouseStyle', none),
  field('客户特征', 'FImportant1', none),
  field('购买同伴', 'CustRelation', none),
]
