import type { ReceptionRow } from '@/business/customer/activities'
import type { Extras } from '@/host/windows'
import { dayOf, givenTime, now } from '@/kit/dates'
import { type Filled, type FormDefinition, type Row, saysSame, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { rowsIn } from '@/kit/values'
import { activityForm, isOwn } from './activityForm'
import type { Reception } from './records'

/** A reception while it is filled in. */
export interface ReceptionForm {
  fId: string
  FPreCode: string
  CustCode: string
  PreDate: string
  FJDTime: string
  PreMaybe: string
  PreDiscount: string
  Remark: string
  PreDisReason: string
  FSuggest: string
  /** Addresses of its pictures. */
  Images: string
}

const typed = ['FJDTime', 'PreMaybe', 'PreDiscount', 'Remark', 'PreDisReason', 'FSuggest', 'Images'] as const

export const newReception = (FPreCode: string, CustCode: string): ReceptionForm => ({
  ...textsOf({} as Reception, [...typed]),
  fId: '',
  FPreCode,
  CustCode,
  PreDate: now(),
})

export const receptionRows: Row<ReceptionForm>[] = [
  { label: '接待时长（分）', key: 'FJDTime', as: 'number', hint: '请输入数字', required: true },
  { label: '签单几率（%）', key: 'PreMaybe', as: 'number', hint: '请输入数字' },
  { label: '已谈折扣（%）', key: 'PreDiscount', as: 'number', hint: '请输入数字' },
  { label: '购买顾虑', key: 'Remark', as: 'area', hint: '请输入购买顾虑' },
  { label: '打折原因', key: 'PreDisReason', as: 'area', hint: '请输入打折原因' },
  { label: '跟踪建议', key: 'FSuggest', as: 'area', hint: '请输入跟踪建议' },
]

export const noLength = ({ form }: { form: ReceptionForm }) => !form.FJDTime.trim() && '接待时长不能为空！'

/** What is corrected after a reception was added goes into that one. */
export const addedReception: FormDefinition<ReceptionForm>['findsAdded'] = {
  /** Two visits of a day can be as long, with nothing else to say of them. */
  isDistinct: ({ Remark, PreDisReason }) => !!(Remark + PreDisReason).trim(),
  request: ({ FPreCode: fPreCode }) => ({ path: '/precustlist/getlist', method: 'GET', fields: { fPreCode } }),
  fills(reply, added) {
    const told = rowsIn<ReceptionRow>(reply).find(
      (row) =>
        isOwn(row) &&
        dayOf(row.PreDate) === dayOf(added.PreDate) &&
        saysSame(row, added, ['FJDTime', 'Remark', 'PreDisReason', 'Images']),
    )
    return told && { fId: String(told.FID) }
  },
}

export const saveReception = ({ form, adds }: Filled<ReceptionForm>) => ({
  path: adds ? '/precustlist/add' : '/precustlist/edit',
  fields: {
    fId: form.fId,
    FPreCode: form.FPreCode,
    CustCode: form.CustCode,
    PreDate: form.PreDate,
    PreMaybe: form.PreMaybe,
    PreDiscount: form.PreDiscount,
    FJDTime: form.FJDTime,
    Remark: form.Remark,
    FSuggest: form.FSuggest,
    PreDisReason: form.PreDisReason,
    Images: form.Images,
  },
})

export default documentForm<ReceptionForm, Extras<'record_add'>, Reception[] | null>({
  ...activityForm,
  title: (adds) => (adds ? '添加接待' : '修改接待'),
  adds: ({ ids }) => !ids,
  load: ({ ids }) => (ids ? { path: '/precustlist/getdetail', method: 'GET', fields: { fId: ids } } : undefined),
  start({ ids, FPreCode, CustCode }, found) {
    const record = found?.[0]
    if (ids && !record) return
    return {
      ...newReception(record?.FPreCode || FPreCode || '', record?.CustCode || CustCode || ''),
      ...(record && { ...textsOf(record, [...typed]), PreDate: givenTime(record.PreDate) }),
      fId: String(ids ?? ''),
    }
  },
  rows: [[{ label: '接待日期', key: 'PreDate', as: 'date', hint: '请选择日期' }, ...receptionRows]],
  pictures: {
    areas: [{ id: 'Images', caption: '相关图片' }],
    upload: '/upfileload/UploadImg3',
    first: 1,
    most: 5,
    purpose: { camera: '用于拍照上传接待相关图片', gallery: '用于相册选择上传接待相关图片' },
  },
  checks: [{ stop: noLength, frees: true }],
  save: saveReception,
  findsAdded: addedReception,
})
