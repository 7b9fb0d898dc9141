/*
 * Serves the receptions of customers by handing `activityEndpoints` the paths, the parameters and
 * two conversions. `told` turns a stored reception into the row that is answered, and `read` turns
 * what was sent back into stored values. Both have to agree on each field, or saving a form again
 * would alter the record.
 */
import type { ReceptionRow } from '../../../src/business/customer/activities.ts'
import type { Reception as Told } from '../../../src/modules/customer-activities/records.ts'
import type { EarlierRow } from '../../../src/modules/customer-record/records.ts'
import { type Reception, receptions } from '../../business/activities.ts'
import type { Business } from '../../business/business.ts'
import { activityEndpoints, addresses, moment } from './activities.ts'

/**
 * An empty text is told as null, and so is an empty list of pictures, since joining nothing gives
 * ''. `FJDTime` has no such fallback, so 0 minutes stays 0.
 */
const told = (one: Reception): ReceptionRow & Told & EarlierRow => ({
  FID: one.id,
  FAddUser: one.by.name,
  FAddDate: one.written,
  FPreCode: one.customer.opportunity,
  CustCode: one.customer.id,
  PreDate: one.time,
  PreMaybe: one.likelihood || null,
  PreDiscount: one.discount || null,
  FJDTime: one.minutes,
  Remark: one.concerns || null,
  FSuggest: one.suggestion || null,
  PreDisReason: one.discountReason || null,
  Images: one.pictures.join('|') || null,
  StaffName: one.by.name,
})

export const endpoints = (business: Business) =>
  activityEndpoints(business, {
    records: receptions,
    name: '接待',
    list: ['/precustlist/getlist', '/PreCustList/getlist'],
    detail: '/precustlist/getdetail',
    add: '/precustlist/add',
    edit: '/precustlist/edit',
    remove: '/precustlist/delete',
    key: 'fId',
    parameters: [
      ...['CustCode', 'PreDate', 'PreMaybe', 'PreDiscount', 'FJDTime', 'Remark', 'FSuggest', 'PreDisReason', 'Images'],
    ],
    told,
    // An optional field that wasn't sent is stored as '', which `told` gives back as null.
    read: (sent) => ({
      time: moment(sent.PreDate),
      minutes: Number(sent.FJDTime),
      likelihood: sent.PreMaybe ?? '',
      discount: sent.PreDiscount ?? '',
      discountReason: sent.PreDisReason ?? '',
      concerns: sent.Remark ?? '',
      suggestion: sent.FSuggest ?? '',
      pictures: addresses(sent.Images),
    }),
  })
