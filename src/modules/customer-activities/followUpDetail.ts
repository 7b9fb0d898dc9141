import { field } from '@/kit/card/field'
import { activityDetail } from './activityDetail'
import { isWritten } from './followUpForm'
import type { FollowUp } from './records'

export default activityDetail<FollowUp>({
  title: '跟进详情',
  load: (fId) => ({ path: '/precustfollow/getdetail', method: 'GET', fields: { fId } }),
  lead: field('跟进日期', 'STime', { date: true }),
  fields: [
    field('跟进人', 'StaffName'),
    field('下次跟进', 'NextTime', { date: true }),
    field('跟进方式', 'FollowType'),
    field('跟进事项', 'FollowItems'),
    field('跟进内容', 'Follow', { wide: true }),
    field('跟进结果', 'Anser', { wide: true }),
    field('跟进建议', 'FSuggest', { wide: true }),
  ],
  edits: (fId, codes) => ['track_add', { ...codes, fId }],
  deletes: (fId) => ({ path: '/precustfollow/delete', method: 'GET', fields: { fId } }),
  mayEdit: ({ FollowType }) => FollowType !== '打标',
  mayDelete: (record) => !isWritten(record),
})
