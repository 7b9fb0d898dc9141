import type { AppWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import type { AnyForm, FormDefinition } from '@/kit/form/definition'
import type { PictureAreas } from '@/kit/pictures/attachments'
import { comesInOrder } from './activityForm'
import { addedFollowUp, type FollowUpForm, newFollowUp, sentFollowUp } from './followUpForm'
import {
  addedMeasurement,
  type MeasurementForm,
  measurementPictures,
  measurementRows,
  newMeasurement,
  noSite,
  saveMeasurement,
} from './measurementForm'
import {
  addedReception,
  newReception,
  noLength,
  type ReceptionForm,
  receptionRows,
  saveReception,
} from './receptionForm'
import type { PickedCustomer } from './records'

/** For whom an activity is written down, and the moment at which that began: 2026-06-18 09:41. */
export interface Entry {
  customer: PickedCustomer
  begun: string
}

const codes = ({ customer }: Entry) => [customer.fPreCode ?? '', customer.CustCode ?? ''] as const
const isLater = (time: string, { begun }: Entry) => dayOf(time) > dayOf(begun)
const tells = (_: unknown, opener?: AppWindow) => opener?.call('refresh')

/** Receptions and follow-ups share their pictures' place. */
const pictures = (says: string): PictureAreas<'Images'> => ({
  areas: [{ id: 'Images', caption: '跟进图片' }],
  upload: '/upfileload/UploadImg3',
  most: 5,
  purpose: { camera: '用于拍照上传接待和跟进相关图片', gallery: '用于相册选择上传接待和跟进相关图片' },
  limits: [{ most: 9, counts: 'new', says }],
})

/** A new reception keeps the time of the one that was begun before it. */
const reception = (entry: Entry, before?: ReceptionForm): FormDefinition<ReceptionForm> => ({
  title: () => '接待',
  start: () => ({ ...newReception(...codes(entry)), PreDate: before?.PreDate ?? entry.begun }),
  rows: [[{ label: '接待日期', key: 'PreDate', as: 'minute' }, ...receptionRows]],
  pictures: pictures('接待图单次上传图片数量不能大于9！'),
  checks: [
    { stop: ({ form }) => isLater(form.PreDate, entry) && '接待日期不能大于今天', frees: true },
    { stop: noLength, frees: true },
  ],
  save: saveReception,
  findsAdded: addedReception,
  lost: '添加接待出现错误，请查看！',
  stays: true,
  tells,
})

const followUp = (entry: Entry): FormDefinition<FollowUpForm> => ({
  title: () => '跟进',
  start: () => ({ ...newFollowUp(...codes(entry)), STime: entry.begun }),
  rows: [
    [
      { label: '跟进时间', key: 'STime', as: 'minute' },
      { label: '跟进方式', key: 'FollowType', as: 'option', from: ['微信', '电话', '短信', '其它'] },
      { label: '跟进内容', key: 'Follow', as: 'area', hint: '请输入跟进内容', required: true },
      { label: '跟进结果', key: 'Anser', as: 'area', hint: '请输入跟进结果' },
      { label: '跟进建议', key: 'FSuggest', as: 'area', hint: '请输入跟进建议' },
      { label: '下次跟进', key: 'NextTime', as: 'date' },
    ],
  ],
  pictures: pictures('跟进图单次上传图片数量不能大于9！'),
  checks: [
    { stop: ({ form }) => isLater(form.STime, entry) && '跟进日期不能大于今天', frees: true },
    { stop: ({ form }) => !form.Follow.trim() && '跟进内容不能为空！', frees: true },
    {
      does: ({ form }, here) =>
        comesInOrder(here, dayOf(form.STime), form.NextTime, '下次跟进日期不能早于本次跟进日期！'),
    },
  ],
  save({ form, adds }) {
    const { FollowItems: _, ...fields } = sentFollowUp(form)
    return { path: adds ? '/precustfollow/add' : '/precustfollow/edit', fields }
  },
  findsAdded: addedFollowUp,
  tells,
})

const measurement = (entry: Entry, before?: MeasurementForm): FormDefinition<MeasurementForm> => ({
  title: () => '量房',
  start: () => ({
    ...newMeasurement(entry.customer.fPreCode ?? ''),
    VTime: dayOf(entry.begun) + (before?.VTime ?? entry.begun).slice(10),
  }),
  rows: [[{ label: '量房日期', key: 'VTime', as: 'minute' }, ...measurementRows]],
  pictures: {
    ...measurementPictures,
    limits: [
      { most: 9, counts: 'new', area: 'SizeImages', says: '尺寸图单次上传数量不能大于9张！' },
      { most: 9, counts: 'new', area: 'HouseImages', says: '房屋图单次上传数量不能大于9张！' },
    ],
  },
  checks: [
    { stop: ({ form }) => isLater(form.VTime, entry) && '量房日期不能大于今天', frees: true },
    { stop: noSite, frees: true },
  ],
  save: saveMeasurement,
  findsAdded: addedMeasurement,
  tells,
})

interface LossForm {
  FPreCode: string
  CustCode: string
  CustName: string
  CustZipCode: string
  CustMob: string
  CustTel: string
  FLoseDate: string
  FLosePP: string
  FLoseReason: string
}

const loss = (entry: Entry): FormDefinition<LossForm> => ({
  title: () => '流失',
  // It changes the customer: another one isn't added by a second save.
  adds: () => false,
  start() {
    const { CustName, CustMob, CustTel } = entry.customer
    const [FPreCode, CustCode] = codes(entry)
    return {
      FPreCode,
      CustCode,
      CustName: CustName ?? '',
      CustZipCode: '',
      CustMob: CustMob ?? '',
      CustTel: CustTel ?? '',
      FLoseDate: dayOf(entry.begun),
      FLosePP: '',
      FLoseReason: '',
    }
  },
  facts: [field('姓名', 'CustName'), field('手机', 'CustMob'), field('微信', 'CustTel')],
  rows: [
    [
      { label: '流失日期', key: 'FLoseDate', as: 'date' },
      { label: '流失品牌', key: 'FLosePP', as: 'text', hint: '请输入流失品牌' },
      { label: '流失原因', key: 'FLoseReason', as: 'area', hint: '请输入客户流失原因', required: true },
    ],
  ],
  checks: [
    { stop: ({ form }) => isLater(form.FLoseDate, entry) && '流失日期不能大于今天', frees: true },
    { stop: ({ form }) => !form.FLoseReason.trim() && '请填写流失原因！', frees: true },
  ],
  save: ({ form }) => ({ path: '/precustomer/lose', fields: { ...form } }),
  stays: true,
  tells,
})

/** The form of each tab. It may go on from the one that stood there before. */
export type EntryForm = (entry: Entry, before?: AnyForm) => FormDefinition<AnyForm, object, unknown>
export const entries = { 接待: reception, 跟进: followUp, 量房: measurement, 流失: loss } as unknown as Record<
  '接待' | '跟进' | '量房' | '流失',
  EntryForm
>
