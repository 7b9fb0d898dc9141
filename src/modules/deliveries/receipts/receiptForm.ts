import { h } from 'vue'
import { type Field, field } from '@/kit/card/field'
import { asJson, type FormDefinition, type Group } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import type { PictureAreas } from '@/kit/pictures/attachments'
import { isTrue } from '@/kit/values'
import type { Request } from '@/server/request'
import type { DeliveryReply } from '../records'
import Invitations from './Invitations.vue'
import { type Invited, type ReceiptForm, receiptForm, sentReceipt } from './receipt'

interface Extras {
  strStkOutNo: string
}
type Definition = FormDefinition<ReceiptForm, Extras, DeliveryReply>
type Rows = Group<ReceiptForm>

export const invitations = (fshare: string, fAddContact: string, heading?: string): Rows => ({
  component: (props: { form: Invited }, { emit }: { emit: (event: 'fill', fields: Partial<Invited>) => void }) =>
    h(Invitations, {
      ...{ form: props.form, words: { fshare, fAddContact }, heading },
      onFill: (fields) => emit('fill', fields),
    }),
})

const home: Rows = [
  {
    label: '房产状况',
    key: 'ff',
    as: 'text',
    unit: '房',
    and: [
      { label: '', key: 'ft', as: 'text', unit: '厅' },
      { label: '', key: 'fm2', as: 'text', unit: '平方' },
    ],
  },
  { label: '购买需求', key: 'fbuydemand', as: 'text' },
]

export const headOf = (name: string, address: string, number: string, day: string): Field<ReceiptForm>[] => [
  field(name, ({ about: { custName, CustMob } }) => [custName, CustMob].filter(Boolean).join(' ')),
  field(address, ({ about }) => about.CustSendAddress, { wide: true }),
  field(number, ({ about }) => about.stkOutNo),
  field(day, ({ about }) => about.TSTime, { date: true }),
]

const camera = '用于拍照上传配送回执相关图片'
export const picturesOf = (
  caption: string,
  more: Omit<Partial<PictureAreas<'Images'>>, 'areas'> & { note?: string } = {},
): PictureAreas<'Images'> => ({
  areas: [{ id: 'Images', caption, note: more.note }],
  upload: '/upfileload/UploadImg3',
  most: 5,
  purpose: { camera, gallery: '用于相册选择上传配送回执相关图片' },
  ...more,
})

const load = (strStkOutNo: string): Request => ({
  path: '/StoOut/GetStoOutItemByStkNo',
  method: 'GET',
  fields: { strStkOutNo },
})

/**
 * The receipt of a delivery. A note has one: whoever opens the form, the note as it is loaded decides whether a receipt is
 * added or changed.
 */
export const receiptOf = (definition: Omit<Definition, 'load' | 'adds' | 'start' | 'save'>) =>
  documentForm<ReceiptForm, Extras, DeliveryReply>({
    adds: (_, note) => !note?.item2?.length,
    load: ({ strStkOutNo }) => load(strStkOutNo),
    start(_, reply) {
      const note = reply?.list?.[0]
      return note && receiptForm(note, reply?.item2?.[0])
    },
    missing: '没有找到该送货单',
    save: ({ form, adds }) =>
      definition.finishes && form.isApproved
        ? undefined
        : {
            path: adds ? '/StoOut/SQLAddReceiptStoOut' : '/StoOut/SQLEditReceiptStoOut',
            fields: {
              strStkOutNo: form.about.stkOutNo,
              ...(!adds && { strStkOutReceipNo: form.StkOutReNo }),
              ...asJson({ strReceiptItem: sentReceipt(form) }),
            },
          },
    // The office may have written one since the form was opened.
    readsAgain: {
      request: ({ form }) => load(form.about.stkOutNo),
      fills: ({ item2 }: DeliveryReply) =>
        item2?.[0] && { StkOutReNo: item2[0].StkOutReNo, isApproved: isTrue(item2[0].ifApprove) },
      evenRefused: true,
    },
    ...definition,
  })

const driversRows: Rows[] = [
  invitations('发朋友圈', '加客服微信', '请勾选邀约客户事项'),
  home,
  'pictures',
  [
    { label: '备注', key: 'fremark', as: 'text', hint: '请输入备注' },
    { label: '客户建议', key: 'fSuggest', as: 'text', hint: '请填写客户建议' },
  ],
]
const driver = {
  facts: headOf('客户', '地址', '送货单', '送货日'),
  rows: driversRows,
  savesInTitle: '提交',
  tells: (_, opener) => opener?.call('pulldownRefresh'),
} satisfies Partial<Definition>

/** What a driver brings back: with it the delivery is over. One that the office has approved already stays as it is. */
export const finishingReceipt = receiptOf({
  ...driver,
  rows: ({ isApproved }) =>
    isApproved ? [{ facts: [field('', () => '回执已由办公室审批，提交后只完成配送。')], rows: [] }] : driversRows,
  title: () => '配送回执',
  pictures: picturesOf('配送图片', {
    note: '单次上传最多九张图片',
    most: 9,
    limits: [{ most: 9, counts: 'new', says: '单次上传照片不能大于9张！' }],
  }),
  saves: '提交回执',
  finishes: [
    {
      request: ({ form }) => ({
        path: '/StoOut/SetSendState',
        fields: { strStkOutNo: form.about.stkOutNo, strSendState: 'over' },
      }),
      lost: '网络异常！异常代码 IDSplit',
    },
  ],
  says: ({ form }) => (form.isApproved ? '配送已完成，已审批的回执没有改动' : '操作成功'),
})

/** The same, changed later on. */
export const changedReceipt = receiptOf({
  ...driver,
  title: () => '修改回执',
  pictures: picturesOf('配送图片'),
  saves: '确认回执',
})

export const office = {
  facts: headOf('客户姓名', '送货地址', '送货单号', '送货日期'),
  tells: (_, opener) => opener?.call('refresh'),
} satisfies Partial<Definition>
export const words: Rows = [
  { label: '客户建议', key: 'fSuggest', as: 'text', hint: '客户建议描述' },
  { label: '备注', key: 'fremark', as: 'text', hint: '备注描述' },
]

/** The same, written down in the office. It leaves the delivery as far as it has got. */
export const officeReceipt = receiptOf({
  ...office,
  title: (adds) => (adds ? '配送回执' : '修改送货回执单'),
  rows: [invitations('朋友圈', '客服微信', '请勾选邀约客户事项'), home, 'pictures', words],
  pictures: picturesOf('相关图片', { purpose: { camera, gallery: '用于相册上传配送回执相关图片' } }),
  saves: '提交回执',
})
