import { type Field, field } from '@/kit/card/field'
import { documentDetail } from '@/kit/detail/documentDetail'
import { shownPictures } from '@/kit/pictures/slots'
import { isTrue } from '@/kit/values'
import type { DeliveryNote, DeliveryReply, Receipt } from '../records'

const yes = (flag: number | null | undefined) => (isTrue(flag) ? '是' : '否')

/** The rooms of a home, as far as they are known. */
export const homeOf = ({ ff, ft, fm2 }: Pick<Receipt, 'ff' | 'ft' | 'fm2'>) =>
  [ff && `${ff}房`, ft && `${ft}厅`, fm2 && `${fm2}平方`].filter(Boolean).join(' ')

export const invited = <R extends Pick<Receipt, 'fshare' | 'fAddContact'>>(
  share: string,
  contact: string,
): Field<R>[] => [field(share, ({ fshare }) => yes(fshare)), field(contact, ({ fAddContact }) => yes(fAddContact))]

type Shown = DeliveryNote & Receipt

/** A receipt that was approved: it's only read. */
export default documentDetail<Shown, DeliveryReply>({
  title: '查看回执详情',
  number: 'strStkOutNo',
  load: (strStkOutNo) => ({
    path: '/StoOut/GetStoOutItemByStkNo',
    method: 'GET',
    fields: { strStkOutNo },
  }),
  // What was remarked is the customer's word here, and not that of the note.
  master: (reply) => reply?.list?.[0] && ({ ...reply.list[0], ...reply.item2?.[0] } as Shown),
  lead: field('客户', ({ custName, CustMob }) => [custName, CustMob].filter(Boolean).join(' ')),
  fields: [
    field('地址', 'CustSendAddress', { wide: true }),
    field('送货单', 'stkOutNo'),
    field('送货日', 'TSTime', { date: true }),
  ],
  sheets: [
    {
      heading: '回执',
      fields: [
        ...invited<Shown>('发朋友圈', '加客服微信'),
        field('房产状况', homeOf, { wide: true, filled: true }),
        field('购买需求', 'fbuydemand', { wide: true }),
        field('备注', 'fremark', { wide: true }),
        field('客户建议', 'fSuggest', { wide: true }),
      ],
    },
  ],
  pictures: { caption: '配送图片', slots: ({ master }) => shownPictures(master.fSendImages) },
  leaving: () => undefined,
})
