import { personalFacts, sizeFact } from '@/business/customer/card'
import { customerFact } from '@/business/customer/fields'
import { type CustomerRecord, kinds } from '@/business/customer/records'
import type { AppWindow, Opening } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import { history } from '@/kit/history/look'
import {
  addFollowUp,
  addMeasurement,
  addReception,
  callMobile,
  edit,
  lose,
  mayEdit,
  opens,
  writeMessage,
} from '../hub/actions'
import CustomerTags from '../hub/CustomerTags.vue'
import { customerHub, type HubTab } from '../hub/definition'
import { codesOf, type Hub } from '../hub/hub'
import { manageTags } from '../hub/manageTags'
import { followUps, measurements, orders, receptions, shown } from '../hub/panels'
import type { EarlierRow } from '../records'

/** The customer's page as it was in February 2019, and in May. */

const common = {
  title: () => '客户详情',
  leaving: ({ opener }: AppWindow) => opener?.call('refresh'),
}
/** The right alone was asked. */
const change = { text: '修改资料', does: edit('customer_add', mayEdit) }
const addVisit = opens((hub) => ['follow_add', codesOf(hub)])
const tagging = { text: '管理标签', does: manageTags }
const reach = [
  { text: '跟进', does: addFollowUp },
  { text: '短信', does: writeMessage },
  { text: '电话', does: callMobile },
]

/** Rows of two lines: who wrote it down and when, and the day that it is about. */
const brief = (path: string, label: string, day: keyof EarlierRow, window: string) => (hub: Hub) =>
  history<EarlierRow>({
    request: {
      path,
      method: 'GET',
      fields: path === '/revisit/getlistbycust' ? { custCode: hub.datacode } : { fPreCode: hub.datacode },
    },
    look: {
      leads: field('', ({ FAddUser, JobNum, SUser }) => FAddUser ?? JobNum ?? SUser),
      by: ({ FAddDate, CreationDate }) => dayOf(FAddDate ?? CreationDate),
      facts: [field(label, day, { date: true })],
    },
    opens: ({ FID, Id }) => [window, { fId: FID ?? Id, ...codesOf(hub), data: shown(hub) }] as Opening,
  })

const visits = brief('/revisit/getlistbycust', '回访日期', 'STime', 'follow_details')

const februaryFacts = [
  customerFact('CustZipCode'),
  customerFact('FNation'),
  customerFact('FGrade'),
  field<CustomerRecord>('电话', 'CustMob'),
  customerFact('PreDate'),
  customerFact('FImportant2'),
  customerFact('CustRelation'),
  field<CustomerRecord>('洽谈时间（分）', 'FJDTime'),
  customerFact('PreDiscount'),
  customerFact('PreDisReason'),
  customerFact('PreMaybe'),
  customerFact('Remark'),
  field<CustomerRecord>('位置', 'Position', { wide: true }),
  customerFact('CustAddress', { wide: true }),
  field<CustomerRecord>('小区', 'FXQ'),
  sizeFact,
  customerFact('FImportant1'),
  customerFact('FYXPP'),
]
const februaryCard = { text: '基本信息', facts: [{ heading: '基本信息', fields: februaryFacts }] }
const addsVisit = { text: '添加回访', does: addVisit }
const februaryBuyer: HubTab[] = [
  februaryCard,
  { text: '标签', card: CustomerTags, bar: [tagging] },
  { text: '订单', history: orders },
  { text: '回访记录', history: visits, adds: addsVisit },
]

export const february = customerHub({
  ...common,
  tabs: {
    [kinds.opportunity]: [
      { ...februaryCard, bar: [change] },
      {
        text: '面谈接待',
        history: brief('/precustlist/getlist', '接待日期', 'PreDate', 'record_details'),
        adds: { text: '添加接待', does: addReception },
      },
      {
        text: '跟踪记录',
        history: brief('/precustfollow/getlist', '下次跟踪', 'NextTime', 'track_details'),
        adds: { text: '添加跟进', does: addFollowUp },
      },
      {
        text: '上门量房',
        history: brief('/volumeroom/getlist', '量房日期', 'VTime', 'visit_details'),
        adds: { text: '新增量房', does: addMeasurement },
      },
      { text: '标签', card: CustomerTags, bar: [tagging] },
    ],
    [kinds.oldCustomer]: februaryBuyer,
    [kinds.designer]: februaryBuyer,
  },
})

const mayFacts = [
  {
    heading: '基本信息',
    fields: [
      customerFact('CustName'),
      customerFact('CustZipCode'),
      customerFact('CustMob'),
      customerFact('CustGrade'),
      customerFact('CustFrom'),
      customerFact('PreDate'),
      customerFact('FJDTime'),
    ],
  },
  {
    heading: '房产信息',
    fields: [
      customerFact('FXQ'),
      customerFact('CustAddress', { wide: true }),
      sizeFact,
      customerFact('FHouseStatus'),
      customerFact('FHouseStyle'),
    ],
  },
  {
    heading: '接待信息',
    fields: [
      customerFact('PreDiscount'),
      customerFact('PreMaybe'),
      customerFact('PreDisReason', { wide: true }),
      customerFact('Remark', { wide: true }),
      customerFact('CustRelation'),
      customerFact('FJDTime'),
      field<CustomerRecord>('体验产品', 'FImportant2', { wide: true }),
      customerFact('FYXPP', { wide: true }),
      customerFact('FImportant1', { wide: true }),
    ],
  },
  { heading: '更多信息', fields: personalFacts },
]
const mayCard = { text: '资料卡', facts: mayFacts, bar: reach }

export const may = customerHub({
  ...common,
  tabs: {
    [kinds.opportunity]: [
      { ...mayCard, bar: [change, ...reach] },
      { text: '接待', history: receptions, adds: { text: '添加接待', does: addReception } },
      { text: '跟进', history: followUps, adds: { text: '添加跟进', does: addFollowUp } },
      { text: '量房', history: measurements, adds: { text: '新增量房', does: addMeasurement } },
      { text: '标签', card: CustomerTags, bar: [{ text: '客户流失', does: lose }, tagging] },
    ],
    [kinds.oldCustomer]: [
      mayCard,
      { text: '接待', history: receptions },
      { text: '跟进', history: followUps },
      { text: '量房', history: measurements },
      { text: '标签', card: CustomerTags, bar: [tagging] },
      { text: '订单', history: orders },
      { text: '回访', history: visits },
    ],
    [kinds.designer]: [
      mayCard,
      { text: '跟进', history: followUps },
      { text: '标签', card: CustomerTags, bar: [tagging] },
      { text: '回访', history: visits },
    ],
  },
})
