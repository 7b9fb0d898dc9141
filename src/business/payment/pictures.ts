import type { Step } from '@/kit/action/action'
import type { Aside, Filled } from '@/kit/form/definition'
import { type Attachments, type Picture, type PictureAreas, tooMany } from '@/kit/pictures/attachments'
import { type Place, recordOf, uploadPath } from '@/kit/pictures/slots'
import { send } from '@/server/request'
import { storedAddress, upload } from '@/server/upload'
import { type ParameterReply, parameterIn, parameterRequest } from '../lookup/systemParameter'
import type { Payment } from './bill'

/** The places of a bill's pictures: a main one that is filed under its number, and three that are recorded with it. */
export const billPlaces: Place[] = [
  { route: { folder: 'paybill' } },
  ...[1, 2, 3].map((slot) => ({ slot, route: { record: '/Paybill/fpaybillUpLoadImage', number: 'strbillNo' } })),
]

/** They go up once the bill has its number. */
export const billPictures = {
  areas: [{ id: 'Images', caption: '相关图片' }],
  purpose: { camera: '用于拍照上传客户收款相关图片', gallery: '用于相册上传客户收款相关图片' },
  most: 4,
  limits: [{ most: 4, counts: 'all', says: '收款单只能上传四张照片！', fullSays: '收款单只能上传四张照片' }],
} satisfies PictureAreas<'Images'>

/** Some businesses take no new bill without a picture. */
export const pictureRule: Aside<Payment, object> = {
  request: () => parameterRequest('syspaybillHaveimagecanSave'),
  fills: (reply: ParameterReply | null) => ({ needsPicture: parameterIn(reply) === '1' }),
  refused: '',
  needed: true,
}

export const pictureChecks: Step<Filled<Payment>>[] = [
  {
    stop: ({ form, adds, attachments }) =>
      adds && form.needsPicture && !attachments.pictures.length && '上传图片后才能保存！',
    frees: true,
  },
  { stop: ({ attachments }) => tooMany(attachments, billPictures.limits), frees: true },
]

const failed = '图片上传失败,请到收款单详情重新上传！'

/** Sends pictures in one upload and records each in its place. Answers what went wrong, if anything did. */
async function store(number: string, pictures: Picture[], places: Place[], unwanted: AbortSignal): Promise<string> {
  const [first] = places
  if (!pictures.length || !first) return ''
  const files = await Promise.all(pictures.map(({ compressed }) => compressed))
  const parts = pictures.flatMap(({ part = '' }, index) => (files[index] ? { name: part, file: files[index] } : []))
  const reply = await upload(uploadPath(first.route, number), parts, unwanted)
  const addresses = storedAddress(reply)?.split('|').filter(Boolean) ?? []
  const records = addresses.flatMap((address, index) => recordOf(places[index] ?? first, number, address) ?? [])
  const lost = (await Promise.all(records.map((record) => send(record)))).find(({ ok }) => !ok)
  if (!lost && addresses.length === pictures.length) return ''
  return [lost?.message, failed].filter(Boolean).join('\n')
}

/** The first picture becomes the bill's main one; the others go up beside it. Answers what became of them. */
export async function storePictures(number: string, { pictures }: Attachments, unwanted: AbortSignal) {
  const faults = await Promise.all([
    store(number, pictures.slice(0, 1), billPlaces.slice(0, 1), unwanted),
    store(number, pictures.slice(1), billPlaces.slice(1), unwanted),
  ])
  return faults.find(Boolean) || '图片上传成功'
}
