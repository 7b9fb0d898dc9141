import type { FollowUpRow } from '../../../src/business/customer/activities.ts'
import type { FollowUp as Told } from '../../../src/modules/customer-activities/records.ts'
import type { EarlierRow } from '../../../src/modules/customer-record/records.ts'
import { type FollowUp, followUps } from '../../business/activities.ts'
import type { Business } from '../../business/business.ts'
import { faces } from '../../business/faces.ts'
import { activityEndpoints, addresses, moment } from './activities.ts'

const toTheMinute = (time: string) => time.replace('T', ' ').slice(0, 16)

const told = (one: FollowUp): FollowUpRow & Told & EarlierRow => ({
  FID: one.id,
  FAddUser: one.by.name,
  FPreCode: one.customer.opportunity,
  CustCode: one.customer.id,
  STime: toTheMinute(one.time),
  FollowType: one.means,
  FollowItems: one.topic || null,
  FAddDate: toTheMinute(one.written),
  Follow: one.said || null,
  Anser: one.answer || null,
  FSuggest: one.suggestion || null,
  NextTime: one.next || null,
  followImages: one.pictures.join('|') || null,
  StaffName: one.by.name,
})

export const endpoints = (business: Business) =>
  activityEndpoints(business, {
    records: followUps,
    name: '跟踪',
    list: ['/precustfollow/getlist', '/PreCustFollow/getlist'],
    detail: '/precustfollow/getdetail',
    add: '/precustfollow/add',
    edit: '/precustfollow/edit',
    remove: '/precustfollow/delete',
    key: 'fId',
    parameters: [
      ...['CustCode', 'STime', 'FollowType', 'Follow', 'Anser', 'FSuggest'],
      ...['NextTime?', 'FollowItems?', 'followImages?'],
    ],
    told,
    // Whoever is new has no code yet when their marking is noted: both were written at the same moment.
    about: ({ FollowType, STime }, me) =>
      FollowType === '打标'
        ? business
            .all(faces)
            .flatMap(({ markings }) => markings)
            .find(({ by, said }) => by === me && said.CreateDate === STime)?.customer
        : undefined,
    read: (sent) => ({
      time: moment(sent.STime),
      means: sent.FollowType ?? '',
      topic: sent.FollowItems ?? '',
      said: sent.Follow ?? '',
      answer: sent.Anser ?? '',
      suggestion: sent.FSuggest ?? '',
      next: moment(sent.NextTime),
      pictures: addresses(sent.followImages),
    }),
  })
