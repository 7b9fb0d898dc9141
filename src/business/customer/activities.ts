import { field } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import { type HistoryLook, picturesIn } from '@/kit/history/look'
import Sms from '~icons/ph/chat-text'
import Phone from '~icons/ph/phone'
import Chat from '~icons/ph/wechat-logo'

type Text = string | null

/** A visit to the store, as lists tell of it. */
export interface ReceptionRow {
  FID: string | number
  PreDate: Text
  StaffName: Text
  /** Minutes. */
  FJDTime: string | number | null
  /** How likely a sale is, and the discount that was talked of, in percent. */
  PreMaybe: Text
  PreDiscount: Text
  PreDisReason: Text
  Remark: Text
  FSuggest?: Text
  fSuggest?: Text
  Images: Text
}

/** A contact with a customer, as lists tell of it. */
export interface FollowUpRow {
  FID: string | number
  STime: Text
  FollowType: string
  FollowItems?: Text
  FAddDate: Text
  Follow: Text
  Anser: Text
  FSuggest: Text
  followImages: Text
  NextTime: Text
}

/** A visit to a customer's rooms, as lists tell of it. */
export interface MeasurementRow {
  Id: string | number
  VTime: Text
  StaffName?: Text
  Describe: Text
  Suggest: Text
  SizeImages: Text
  HouseImages: Text
}

/** An order of one customer, as lists tell of it. */
export interface CustomerOrder {
  SO: string
  CustName: string
  CustMob: Text
  /** When it was written, and when the goods are due. */
  CTime: Text
  Stime: Text
  ComName: Text
  StaffName: Text
  TotalAmount: number | string
  CustSendAddress: Text
  Remark: Text
}

/** A figure with its unit; no line without one. */
const measured = (value: string | number | null, unit: string) => (value || value === 0 ? `${value}${unit}` : undefined)

/** Some screens call the suggestion 跟踪建议. */
export const receptionLook = (suggestion = '跟进建议'): HistoryLook<ReceptionRow> => ({
  leads: field('接待日期', 'PreDate', { date: true }),
  by: 'StaffName',
  facts: [
    field('接待时长', ({ FJDTime }) => measured(FJDTime, '分钟')),
    field('签单几率', ({ PreMaybe }) => measured(PreMaybe, '%')),
    field('已谈折扣', ({ PreDiscount }) => measured(PreDiscount, '%')),
    field('打折原因', 'PreDisReason', { wide: true }),
    field('购买顾虑', 'Remark', { wide: true }),
    field(suggestion, ({ fSuggest, FSuggest }) => fSuggest ?? FSuggest, { wide: true }),
  ],
  pictures: [{ label: '相关图片', value: ({ Images }) => picturesIn(Images) }],
})

const means: Record<string, typeof Chat> = { 微信: Chat, 电话: Phone, 短信: Sms }

export const followUpLook: HistoryLook<FollowUpRow> = {
  leads: field('', 'STime'),
  by: 'FollowType',
  icon: ({ FollowType }) => means[FollowType],
  facts: [
    field('跟进事项', 'FollowItems', { wide: true }),
    field('创建时间', 'FAddDate', { wide: true }),
    field('跟进内容', 'Follow', { wide: true }),
    field('跟进结果', 'Anser', { wide: true }),
    field('跟进建议', 'FSuggest', { wide: true }),
  ],
  /** Those of a loss aren't shown, only that there are some. */
  pictures: [
    {
      label: '相关图片',
      value: ({ followImages, FollowType }) => (followImages && FollowType === '流失' ? [] : picturesIn(followImages)),
    },
  ],
  next: field('下次跟进', ({ NextTime }) => dayOf(NextTime), { wide: true, look: 'strong' }),
}

export const measurementLook: HistoryLook<MeasurementRow> = {
  leads: field('量房日期', 'VTime', { date: true }),
  by: 'StaffName',
  facts: [field('装修现场', 'Describe', { wide: true }), field('跟进建议', 'Suggest', { wide: true })],
  pictures: [
    { label: '尺寸图', value: ({ SizeImages }) => picturesIn(SizeImages) },
    { label: '房屋图', value: ({ HouseImages }) => picturesIn(HouseImages) },
  ],
}
