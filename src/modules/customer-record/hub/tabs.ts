import type { Component } from 'vue'
import type { Action } from '@/kit/action/action'
import { kinds } from '@/kit/customer/records'
import type { History } from '@/kit/history/look'
import Sms from '~icons/ph/chat-text'
import Coins from '~icons/ph/hand-coins'
import Notes from '~icons/ph/notepad'
import Pencil from '~icons/ph/pencil-simple'
import Phone from '~icons/ph/phone'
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
  sendSms,
  startOrder,
  takeAdvance,
} from './actions'
import CustomerCard from './CustomerCard.vue'
import CustomerTags from './CustomerTags.vue'
import DesignerCard from './DesignerCard.vue'
import type { Hub } from './hub'
import { manageTags } from './manageTags'
import { afterSales, followUps, measurements, orders, receptions, returnVisits, services } from './panels'

export interface HubButton {
  text: string | ((hub: Hub) => string)
  icon?: Component
  does: Action<Hub>
}

/** One side of a customer: what is known, or what has happened. */
export interface HubTab {
  text: string
  /** Gets `hub`, and emits `changed` when something new is to be read. */
  card?: Component
  history?: (hub: Hub) => History<unknown>
  /** Buttons at the foot; the last one is the step that the person came for. */
  bar?: HubButton[]
  /** What there is to add, by the round button. */
  adds?: HubButton
}

const reach: HubButton[] = [
  { text: '短信', icon: Sms, does: sendSms },
  { text: '电话', icon: Phone, does: callMobile },
]
const sell: HubButton[] = [
  { text: '预收款', icon: Coins, does: takeAdvance },
  { text: '跟进', icon: Notes, does: addFollowUp },
  ...reach,
]
const edit = (does: Action<Hub>): HubButton => ({ text: '修改资料', icon: Pencil, does })

const tagging: HubButton = { text: '管理标签', does: manageTags }

/** The tabs for each kind of customer. */
export const tabsOf: Record<number, HubTab[]> = {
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
  [kinds.designer]: [{ text: '资料', card: DesignerCard, bar: [edit(editDesigner), ...reach] }],
}
