import { field } from '@/kit/card/field'
import { replaceEmpty } from '@/kit/texts'
import { customerFact, told } from './fields'
import type { CustomerRecord } from './records'

/** What cards tell of everybody who buys, or may buy one day. */
export const pointFacts = [
  field<CustomerRecord>('总积分', 'TotalPoints'),
  field<CustomerRecord>('当前积分', 'Points'),
  field<CustomerRecord>('消费积分', 'TotalPoints1'),
  field<CustomerRecord>('推荐积分', 'TotalPoints2'),
  field<CustomerRecord>('赠送积分', 'TotalPoints3'),
  field<CustomerRecord>('兑换积分', 'TotalExPoints'),
]

const size = (record: CustomerRecord) =>
  [told(record, 'FF'), told(record, 'FT'), told(record, 'FM2')].filter(Boolean).join(' ')

export const sizeFact = field('房产状况', size, { wide: true })

export const homeFacts = [
  customerFact('CustFrom'),
  customerFact('FXQ'),
  customerFact('CustDept', { wide: true }),
  customerFact('CustAddress', { wide: true }),
  sizeFact,
  customerFact('FHouseStatus'),
  customerFact('FHouseStyle'),
]

export const talkFacts = [
  customerFact('PreDiscount'),
  customerFact('PreMaybe'),
  customerFact('PreDisReason', { wide: true }),
  customerFact('Remark', { wide: true }),
  customerFact('CustInstrest', { wide: true }),
  customerFact('FImportant3', { wide: true }),
  customerFact('CustRelation'),
  customerFact('FJDTime'),
  customerFact('FImportant2', { wide: true }),
  customerFact('FYXPP', { wide: true }),
  customerFact('FImportant1', { wide: true }),
]

/** What the first talk was about. */
export const narrative = field<CustomerRecord>('接待过程', ({ fJdProcess }) => replaceEmpty(fJdProcess), { wide: true })

export const personalFacts = [
  customerFact('FNation'),
  customerFact('FGrade'),
  customerFact('Birthday', { wide: true }),
  customerFact('HomeDay', { wide: true }),
  customerFact('MerryDay', { wide: true }),
]
