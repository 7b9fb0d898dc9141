import type { Action } from '@/kit/action/action'
import { type Field, field } from '@/kit/card/field'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { shownPictures } from '@/kit/pictures/slots'
import { isTrue, textOf } from '@/kit/values'
import type { ReceiptRecord } from '../records'
import { homeOf, invited } from './receiptView'

type Reply = MasterDetail<ReceiptRecord>
type Doc = Loaded<ReceiptRecord, Reply>

const approve: Action<Doc> = [
  { guard: 'untilReply' },
  {
    send: ({ master: { stkOutNo: strStkOutNo, StkOutReNo: strStkOutReceipNo } }) => ({
      path: '/StoOut/SQLApproveReceiptStoOut',
      fields: { strStkOutNo, strStkOutReceipNo },
    }),
  },
  {
    does(_, here) {
      here.close()
      here.opener?.call('refresh')
    },
  },
]

interface Words {
  title: string
  approves: string
  facts: Field<ReceiptRecord>[]
  /** Also once it is approved. */
  always?: true
}

export const approval = ({ title, approves: text, facts, always }: Words) => {
  const when = ({ master }: Doc) => always ?? !isTrue(master.ifApprove)
  const button = { text, when, does: approve }
  return documentDetail<ReceiptRecord, Reply>({
    title,
    number: 'strStkOutNo',
    load: (strStkOutReceipNo) => ({
      path: '/StoOut/GetStoOutReceiptItemBystk',
      fields: { strStkOutReceipNo },
    }),
    titleButtons: [button],
    lead: field('客户姓名', ({ custName, custmob }) => [custName, custmob].filter(Boolean).join(' ')),
    fields: facts,
    pictures: { caption: '相关图片', slots: ({ master }) => shownPictures(master.fSendImages) },
    // Where a number has several, the others are read below.
    sections: [section(({ list }: Reply) => list.slice(1), [field('回执单号', 'StkOutReNo'), ...facts])],
    buttons: [{ text: '返回', when, does: [{ leave: true }] }],
    main: button,
    leaving: () => undefined,
  })
}

export const written = [
  field<ReceiptRecord>('建立人', 'createUser'),
  field<ReceiptRecord>('建立日期', 'CreateDate', { date: true }),
  field<ReceiptRecord>('回执单号', 'StkOutReNo'),
]
export const words = [
  field<ReceiptRecord>('客户建议', 'fSuggest', { wide: true }),
  field<ReceiptRecord>('备注', 'fremark', { wide: true }),
]

/** What a customer said of a delivery, to be approved. */
export default approval({
  title: '回执审批',
  approves: '通过',
  facts: [
    ...written,
    field('送货单号', 'stkOutNo'),
    field('送货日期', 'TSTime', { date: true }),
    field('送货地址', 'CustSendAddress', { wide: true }),
    ...invited<ReceiptRecord>('是否发朋友圈', '是否添加客服微信'),
    field('房产状况', homeOf, { wide: true, filled: true }),
    field('生日信息', ({ Birthday, fBDateType }) => Birthday && `${Birthday} ${textOf(fBDateType)}`, {
      filled: true,
    }),
    field('购买需求', 'fbuydemand', { wide: true }),
    ...words,
  ],
})
