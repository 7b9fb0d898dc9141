import { field } from '@/kit/card/field'
import { activityDetail } from './activityDetail'
import type { Reception } from './records'

export default activityDetail<Reception>({
  title: '接待详情',
  load: (fId) => ({ path: '/precustlist/getdetail', method: 'GET', fields: { fId } }),
  lead: field('接待日期', 'PreDate', { date: true }),
  fields: [
    field('接待人', 'StaffName'),
    field('接待时长（分）', 'FJDTime'),
    field('签单几率（%）', 'PreMaybe'),
    field('已谈折扣（%）', 'PreDiscount'),
    field('购买顾虑', 'Remark', { wide: true }),
    field('跟踪建议', 'FSuggest', { wide: true }),
    field('打折原因', 'PreDisReason', { wide: true }),
  ],
  edits: (ids, codes) => ['record_add', { ...codes, ids }],
  deletes: (fId) => ({ path: '/precustlist/delete', method: 'GET', fields: { fId } }),
})
