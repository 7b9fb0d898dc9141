import { type Business, records } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { type Endpoint, ok, post } from '../../http/endpoints.ts'

/** What somebody did to win or keep a customer, such as a call. */
export interface FollowUp {
  FID: number
  FPreCode: string
  CustCode: string
  StaffName: string
  FAddUser: string
  FAddDate: string
  STime: string
  NextTime: string
  FollowType: string
  Follow: string
  Anser: string
  FSuggest: string
  followImages: string
}

export const followUps = records<FollowUp>('follow-ups', () => [])

const always = ['FPreCode', 'CustCode', 'STime', 'FollowType', 'Follow', 'Anser', 'FSuggest'] as const

export function endpoints(business: Business): Endpoint[] {
  return [
    post('/precustfollow/add', [...always, 'fId?', 'NextTime?', 'FollowItems?', 'followImages?'], (fields, me) => {
      const { fId, FollowItems, NextTime = '', followImages = '', ...written } = fields
      const known = business.all(followUps)
      known.unshift({
        ...written,
        FID: known.length + 1,
        StaffName: me.UserName,
        FAddUser: me.UserName,
        FAddDate: timeText(business.now()),
        NextTime,
        followImages,
      })
      return ok(null, '添加跟踪记录成功！')
    }),
  ]
}
