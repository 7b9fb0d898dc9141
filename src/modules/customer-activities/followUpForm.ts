import type { FollowUpRow } from '@/business/customer/activities'
import type { Extras } from '@/host/windows'
import { getDateTimeByFmt, hs, now } from '@/kit/dates'
import { type FormDefinition, saysSame, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { rowsIn } from '@/kit/values'
import { activityForm } from './activityForm'
import type { FollowUp } from './records'

/** A follow-up while it is filled in. */
export interface FollowUpForm {
  fId: string
  FPreCode: string
  CustCode: string
  STime: string
  FollowType: string
  FollowItems: string
  Follow: string
  Anser: string
  FSuggest: string
  NextTime: string
  /** Addresses of its pictures. */
  Images: string
}

/** What the system writes down by itself: how it came about can't be changed any more. */
const written = ['电话', '短信', '打标', '标签', '修改', '流失', '重启']
export const isWritten = ({ FollowType }: Pick<FollowUp, 'FollowType'>) => written.includes(FollowType)

export const newFollowUp = (FPreCode: string, CustCode: string): FollowUpForm => ({
  fId: '',
  FPreCode,
  CustCode,
  STime: now() + hs(),
  FollowType: '微信',
  FollowItems: '邀约进店',
  Follow: '',
  Anser: '',
  FSuggest: '',
  NextTime: '',
  Images: '',
})

const stored = (record: FollowUp) => ({
  ...textsOf(record, ['FollowType', 'FollowItems', 'Follow', 'Anser', 'FSuggest']),
  STime: getDateTimeByFmt(record.STime),
  NextTime: getDateTimeByFmt(record.NextTime, 'yyyy-MM-dd'),
  Images: record.followImages ?? '',
})

export const sentFollowUp = (form: FollowUpForm) => ({
  fId: form.fId,
  FPreCode: form.FPreCode,
  CustCode: form.CustCode,
  STime: form.STime,
  FollowType: form.FollowType,
  FollowItems: form.FollowItems,
  Follow: form.Follow,
  Anser: form.Anser,
  FSuggest: form.FSuggest,
  NextTime: form.NextTime,
  followImages: form.Images,
})

/** What is corrected after a follow-up was added goes into that one. */
export const addedFollowUp: FormDefinition<FollowUpForm>['findsAdded'] = {
  isDistinct: () => true,
  request: ({ FPreCode: fPreCode }) => ({ path: '/precustfollow/getlist', method: 'GET', fields: { fPreCode } }),
  fills(reply, added) {
    const told = rowsIn<FollowUpRow>(reply).find(
      (row) =>
        getDateTimeByFmt(row.STime) === added.STime &&
        saysSame({ ...row, Images: row.followImages }, added, ['FollowType', 'Follow', 'Anser', 'Images']),
    )
    return told && { fId: String(told.FID) }
  },
}

interface Filled extends FollowUpForm {
  isFixed: boolean
}
const fixed = ({ isFixed }: Filled) => isFixed

export default documentForm<Filled, Extras<'track_add'>, FollowUp[] | null>({
  ...activityForm,
  title: (adds) => (adds ? '添加跟进' : '修改跟进'),
  adds: ({ fId }) => !fId,
  load: ({ fId }) => (fId ? { path: '/precustfollow/getdetail', method: 'GET', fields: { fId } } : undefined),
  start({ fId, FPreCode, CustCode }, found) {
    const record = found?.[0]
    if (fId && !record) return
    const blank = newFollowUp(record?.FPreCode || FPreCode || '', record?.CustCode || CustCode || '')
    return { ...blank, ...(record && stored(record)), fId: String(fId ?? ''), isFixed: !!record && isWritten(record) }
  },
  rows: [
    [
      { label: '跟进时间', key: 'STime', as: 'minute', fixed },
      { label: '跟进方式', key: 'FollowType', as: 'option', from: ['电话', '短信', '微信', '其它'], fixed },
      {
        label: '跟进事项',
        key: 'FollowItems',
        as: 'option',
        from: ['邀约进店', '预约量房', '预约方案', '实际方案', '跟进工地', '其它事项'],
        fixed,
      },
    ],
    [
      { label: '跟进内容', key: 'Follow', as: 'area', hint: '请输入跟进内容', fixed },
      { label: '跟进结果', key: 'Anser', as: 'area', hint: '请输入跟进结果' },
      { label: '跟进建议', key: 'FSuggest', as: 'area', hint: '请输入跟进建议' },
      { label: '下次跟进', key: 'NextTime', as: 'date', hint: '请选择时间' },
    ],
  ],
  pictures: {
    areas: [{ id: 'Images', caption: '相关图片' }],
    upload: '/upfileload/UploadImg3',
    most: 5,
    purpose: { camera: '用于拍照上传跟进相关图片', gallery: '用于相册选择上传跟进相关图片' },
  },
  save: ({ form, adds }) => ({
    path: adds ? '/precustfollow/add' : '/precustfollow/edit',
    fields: sentFollowUp(form),
  }),
  findsAdded: addedFollowUp,
})
