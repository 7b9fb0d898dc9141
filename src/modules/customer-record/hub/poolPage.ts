import { assign, mayAssign } from '@/business/customer/assign'
import { homeFacts, personalFacts, pointFacts, talkFacts } from '@/business/customer/card'
import { kinds } from '@/business/customer/records'
import { callWindow } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import { part } from '@/kit/action/run'
import { basicFacts, lossFact } from './basics'
import CustomerTags from './CustomerTags.vue'
import { customerHub } from './definition'
import type { Hub } from './hub'
import { followUps, measurements, receptions } from './panels'

const handOver: Action<Hub> = [
  mayAssign,
  part(assign, ({ datacode: fPreCode }) => ({ fPreCode, strJobNum: '', who: '' })),
  {
    does(_, here) {
      here.close()
      callWindow('HighSeasCustomers', 'pulldownRefresh')
    },
  },
]

const facts = [
  { heading: '基本信息', fields: [...basicFacts(), lossFact] },
  { heading: '房产信息', fields: homeFacts },
  { heading: '接待信息', fields: talkFacts },
  { heading: '更多信息', fields: [...personalFacts, ...pointFacts] },
]

/** Somebody of the pool: all that is known of them, and a salesperson to take them on. */
export default customerHub({
  title: () => '客户详情',
  tabs: {
    [kinds.opportunity]: [
      { text: '资料', facts, bar: [{ text: '分配', does: handOver }] },
      { text: '接待', history: receptions },
      { text: '跟进', history: followUps },
      { text: '量房', history: measurements },
      { text: '标签', card: CustomerTags },
    ],
  },
  leaving: () => {},
})
