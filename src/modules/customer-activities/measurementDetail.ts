import { field } from '@/kit/card/field'
import { activityDetail } from './activityDetail'
import type { Measurement } from './records'

export default activityDetail<Measurement>({
  title: '量房详情',
  load: (id) => ({ path: '/volumeroom/getdetail', method: 'GET', fields: { id } }),
  lead: field('量房日期', 'VTime', { date: true }),
  fields: [
    field('量房人', 'StaffName', { wide: true }),
    field('装修现场', 'Describe', { wide: true }),
    field('跟进建议', 'Suggest', { wide: true }),
  ],
  edits: (ids, codes) => ['visit_add', { ...codes, ids }],
  deletes: (id) => ({ path: '/volumeroom/delete', method: 'GET', fields: { id } }),
})
