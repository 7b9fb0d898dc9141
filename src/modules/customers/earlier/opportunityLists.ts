import { addOpportunity } from '@/business/customer/addOpportunity'
import { field } from '@/kit/card/field'
import { codesIn } from '@/kit/list/tagSelection'
import { customerList, leavesNoTags } from '../customerList'
import { grades, tagsAs } from '../filters'
import { isDesigners, kindOf, titled } from '../kind'
import type { Outcome } from '../records'
import { contact, followUp } from '../rowActions'
import type { CustomerListExtras } from '../windows'
import { storeAlone } from './filters'

/** Sales opportunities as earlier versions listed them, with fewer filters. */
const opportunities = (has: { stores?: true; lastFollowUp?: true } = {}) =>
  customerList<Outcome, 'strCustGrade' | 'strTagCode' | 'comCode', CustomerListExtras>({
    title: titled('销售机会'),
    key: 'fPreCode',
    name: 'CustName',
    days: has.lastFollowUp && 'ringed',
    searchHint: '名称或手机查询',
    search: { as: 'row', keptAs: 'search' },
    pageSize: 10,
    request: ({ search, page, pageSize, filters, extras: { followDataType = '', folowDayType = '' } }) => ({
      path: '/precustomer/getprecustomerlist',
      method: 'GET',
      timeout: 10_000,
      fields: {
        ...filters,
        strSearchCondition: search,
        followDataType,
        folowDayType,
        CodeCount: codesIn(filters.strTagCode).length,
        PageIndex: page,
        PageSize: pageSize,
      },
    }),
    filters: [
      { sets: 'strCustGrade', start: ({ custgrade = '重要' }) => custgrade, keptAs: 'custgrade', options: grades },
      ...(has.stores ? [storeAlone] : []),
      { ...tagsAs('strTagCode'), when: (_, extras) => !isDesigners(extras) },
    ],
    card: [
      field('导购', 'StaffName'),
      field('分店', 'ComName'),
      ...(has.lastFollowUp ? [field<Outcome>('最近跟进', 'STime', { date: true })] : []),
      field('地址', 'CustAddress', { wide: true }),
    ],
    rowActions: [followUp, contact],
    remembers: ({ fPreCode }, extras) => ({ CustCode: fPreCode, custtype: kindOf(extras) }),
    opens: ({ fPreCode }, { extras }) => ['customer_details', { datacode: fPreCode, custtype: kindOf(extras) }],
    add: addOpportunity,
    leaving: leavesNoTags,
  })

export const firstOpportunities = opportunities()
export const opportunitiesOfStores = opportunities({ stores: true })
export const opportunitiesByLastFollowUp = opportunities({ stores: true, lastFollowUp: true })
