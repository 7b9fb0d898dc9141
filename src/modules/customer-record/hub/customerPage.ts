import { kinds } from '@/business/customer/records'
import { callWindow, type Extras } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import Sms from '~icons/ph/chat-text'
import Coins from '~icons/ph/hand-coins'
import Notes from '~icons/ph/notepad'
import Pencil from '~icons/ph/pencil-simple'
import Phone from '~icons/ph/phone'
import { designerFacts } from '../designerCard'
import {
  addAfterSales,
  addFollowUp,
  addMeasurement,
  addReception,
  addReturnVisit,
  addService,
  callMobile,
  editDesigner,
  editOldCustomer,
  editOpportunity,
  lose,
  startOrder,
  takeAdvance,
  writeMessage,
} from './actions'
import CustomerCard from './CustomerCard.vue'
import CustomerTags from './CustomerTags.vue'
import { customerHub, type HubButton } from './definition'
import type { Hub } from './hub'
import { manageTags } from './manageTags'
import { afterSales, events, followUps, measurements, orders, receptions, returnVisits, services } from './panels'

const reach: HubButton[] = [
  { text: '短信', icon: Sms, does: writeMessage },
  { text: '电话', icon: Phone, does: callMobile },
]
const sell: HubButton[] = [
  { text: '预收款', icon: Coins, does: takeAdvance },
  { text: '跟进', icon: Notes, does: addFollowUp },
  ...reach,
]
const edit = (does: Action<Hub>): HubButton => ({ text: '修改资料', icon: Pencil, does })

const tagging: HubButton = { text: '管理标签', does: manageTags }

export default customerHub({
  title: (custtype) => (custtype === kinds.designer ? '设计师资料' : '客户详情'),
  tabs: {
    [kinds.opportunity]: [
      { text: '资料', card: CustomerCard, bar: [edit(editOpportunity), ...sell] },
      { text: '接待', history: receptions, adds: { text: '添加接待', does: addReception } },
      { text: '跟进', history: followUps, adds: { text: '添加跟进', does: addFollowUp } },
      { text: '量房', history: measurements, adds: { text: '新增量房', does: addMeasurement } },
      {
        text: '标签',
        card: CustomerTags,
        bar: [{ text: ({ isLost }) => (isLost ? '取消流失' : '客户流失'), does: lose }, tagging],
      },
    ],
    [kinds.oldCustomer]: [
      { text: '资料', card: CustomerCard, bar: [edit(editOldCustomer), ...sell] },
      { text: '接待', history: receptions },
      { text: '跟进', history: followUps, bar: [{ text: '添加跟进', does: addFollowUp }] },
      { text: '标签', card: CustomerTags, bar: [tagging] },
      { text: '订单', history: orders, bar: [{ text: '销售开单', does: startOrder }] },
      { text: '服务', history: services, bar: [{ text: '添加服务', does: addService }] },
      { text: '售后', history: afterSales, bar: [{ text: '添加售后', does: addAfterSales }] },
      { text: '回访', history: returnVisits, bar: [{ text: '添加回访', does: addReturnVisit }] },
    ],
    [kinds.designer]: [{ text: '资料', facts: designerFacts, bar: [edit(editDesigner), ...reach] }],
  },
  /** The business's own events that the customer came to. */
  aside: { kind: kinds.oldCustomer, tab: { text: '活动详情', history: events } },
  leaving({ extras, opener }) {
    const { hqj_li } = extras as Extras<'customer_details'>
    if (hqj_li === false) callWindow('customer_listbydealloss', 'refresh')
    else opener?.call('pulldownRefresh')
  },
})
