import { followUps } from '../../business/activities.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { customers } from '../../business/customers.ts'
import { type Endpoint, ok, post, refused } from '../../http/endpoints.ts'

const always = ['FPreCode', 'CustCode', 'STime', 'FollowType', 'Follow', 'Anser', 'FSuggest'] as const

export const endpoints = ({ all, now }: Business): Endpoint[] => [
  post('/precustfollow/add', [...always, 'fId?', 'NextTime?', 'FollowItems?', 'followImages?'], (sent, me) => {
    // An old customer's code may stand in place of that of their opportunity.
    const codes = [sent.FPreCode, sent.CustCode]
    const customer = all(customers).find(({ id, opportunity }) => codes.includes(opportunity) || codes.includes(id))
    if (!customer) return refused('该客户不存在！')
    all(followUps).unshift({
      id: String(all(followUps).length + 1),
      customer,
      by: me,
      time: sent.STime.replace(' ', 'T'),
      written: timeText(now()),
      means: sent.FollowType,
      topic: sent.FollowItems ?? '',
      said: sent.Follow,
      answer: sent.Anser,
      suggestion: sent.FSuggest,
      next: sent.NextTime ?? '',
      pictures: sent.followImages ? sent.followImages.split('|') : [],
    })
    return ok(null, '添加跟踪记录成功！')
  }),
]
