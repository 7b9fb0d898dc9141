import { field } from '@/kit/card/field'
import { documentDetail } from '@/kit/detail/documentDetail'
import ActivityHead from '../ActivityHead.vue'
import type { ReturnVisit } from '../records'

export default documentDetail<ReturnVisit, ReturnVisit[] | null>({
  title: '回访详情',
  number: 'fId',
  load: (Id) => ({ path: '/revisit/getdetail', method: 'GET', fields: { Id } }),
  master: (found) => found?.[0],
  strip: ActivityHead,
  lead: field('回访日期', 'STime', { date: true }),
  fields: [
    field('导购', 'SUser'),
    field('下次回访', 'NextTime', { date: true }),
    field('回访类型', 'FSType'),
    field('关联单号', 'FSNo'),
    field('满意度', 'FMYD'),
    field('不满意原因', 'FBMYYY', { wide: true }),
    field('遗留问题', 'FYLWT', { wide: true }),
    field('客户建议', 'FJY', { wide: true }),
  ],
  leaving: () => undefined,
})
