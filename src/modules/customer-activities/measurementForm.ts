import type { MeasurementRow } from '@/business/customer/activities'
import type { Extras } from '@/host/windows'
import { dayOf, givenTime, now } from '@/kit/dates'
import { type Filled, type FormDefinition, type Row, saysSame, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import type { PictureAreas } from '@/kit/pictures/attachments'
import { rowsIn } from '@/kit/values'
import { activityForm, isOwn } from './activityForm'
import type { Measurement } from './records'

/** A measurement while it is filled in. */
export interface MeasurementForm {
  id: string
  FPreCode: string
  VTime: string
  Describe: string
  Suggest: string
  /** Addresses of drawings, and of pictures. */
  SizeImages: string
  HouseImages: string
}

export const newMeasurement = (FPreCode: string): MeasurementForm => ({
  id: '',
  FPreCode,
  VTime: now(),
  Describe: '',
  Suggest: '',
  SizeImages: '',
  HouseImages: '',
})

export const measurementRows: Row<MeasurementForm>[] = [
  { label: '装修现场', key: 'Describe', as: 'area', hint: '请输入装修现场', required: true },
  { label: '跟踪建议', key: 'Suggest', as: 'area', hint: '请输入跟踪建议' },
]

const drawings = { camera: '用于拍照上传量房尺寸图', gallery: '用于相册选择上传量房尺寸图' }
const house = { camera: '用于拍照上传量房房屋图', gallery: '用于相册选择上传量房房屋图' }
export const measurementPictures: PictureAreas<'SizeImages' | 'HouseImages'> = {
  areas: [
    { id: 'SizeImages', caption: '尺寸图', purpose: drawings },
    { id: 'HouseImages', caption: '房屋图', purpose: house },
  ],
  upload: '/upfileload/UploadImg3',
  most: 5,
  purpose: house,
}

export const noSite = ({ form }: { form: MeasurementForm }) => !form.Describe.trim() && '装修现场不能为空！'

export const saveMeasurement = ({ form, adds }: Filled<MeasurementForm>) => ({
  path: adds ? '/volumeroom/add' : '/volumeroom/edit',
  fields: {
    id: form.id,
    FPreCode: form.FPreCode,
    VTime: form.VTime,
    Describe: form.Describe,
    Suggest: form.Suggest,
    SizeImages: form.SizeImages,
    HouseImages: form.HouseImages,
  },
})

/** What is corrected after a measurement was added goes into that one. */
export const addedMeasurement: FormDefinition<MeasurementForm>['findsAdded'] = {
  isDistinct: () => true,
  request: ({ FPreCode: fPreCode }) => ({ path: '/volumeroom/getlist', method: 'GET', fields: { fPreCode } }),
  fills(reply, added) {
    const told = rowsIn<MeasurementRow>(reply).find(
      (row) =>
        isOwn(row) &&
        dayOf(row.VTime) === dayOf(added.VTime) &&
        saysSame(row, added, ['Describe', 'Suggest', 'SizeImages', 'HouseImages']),
    )
    return told && { id: String(told.Id) }
  },
}

export default documentForm<MeasurementForm, Extras<'visit_add'>, Measurement[] | null>({
  ...activityForm,
  title: (adds) => (adds ? '新增量房' : '修改量房'),
  adds: ({ ids }) => !ids,
  load: ({ ids }) => (ids ? { path: '/volumeroom/getdetail', method: 'GET', fields: { id: ids } } : undefined),
  start({ ids, FPreCode }, found) {
    const record = found?.[0]
    if (ids && !record) return
    return {
      ...newMeasurement(record?.FPreCode || FPreCode || ''),
      ...(record && {
        ...textsOf(record, ['Describe', 'Suggest', 'SizeImages', 'HouseImages']),
        VTime: givenTime(record.VTime),
      }),
      id: String(ids ?? ''),
    }
  },
  rows: [[{ label: '量房日期', key: 'VTime', as: 'date', hint: '请选择日期', required: true }, ...measurementRows]],
  pictures: measurementPictures,
  checks: [
    { stop: ({ form }) => !form.VTime && '量房日期不能为空！', frees: true },
    { stop: noSite, frees: true },
  ],
  save: saveMeasurement,
  findsAdded: addedMeasurement,
})
