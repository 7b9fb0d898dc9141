import type { MeasurementRow } from '../../../src/business/customer/activities.ts'
import type { Measurement as Told } from '../../../src/modules/customer-activities/records.ts'
import type { EarlierRow } from '../../../src/modules/customer-record/records.ts'
import { type Measurement, measurements } from '../../business/activities.ts'
import type { Business } from '../../business/business.ts'
import { activityEndpoints, addresses, moment } from './activities.ts'

const told = (one: Measurement): MeasurementRow & Told & EarlierRow => ({
  Id: one.id,
  JobNum: one.by.name,
  CreationDate: one.written,
  FPreCode: one.customer.opportunity,
  VTime: one.time,
  Describe: one.site,
  Suggest: one.suggestion || null,
  SizeImages: one.drawings.join('|') || null,
  HouseImages: one.pictures.join('|') || null,
  StaffName: one.by.name,
})

export const endpoints = (business: Business) =>
  activityEndpoints(business, {
    records: measurements,
    name: '量房',
    list: ['/volumeroom/getlist', '/VolumeRoom/getlist'],
    detail: '/volumeroom/getdetail',
    add: '/volumeroom/add',
    edit: '/volumeroom/edit',
    remove: '/volumeroom/delete',
    key: 'id',
    parameters: ['VTime', 'Describe', 'Suggest', 'SizeImages', 'HouseImages'],
    told,
    read: (sent) => ({
      time: moment(sent.VTime),
      site: sent.Describe ?? '',
      suggestion: sent.Suggest ?? '',
      drawings: addresses(sent.SizeImages),
      pictures: addresses(sent.HouseImages),
    }),
  })
