import type { OrderDetail, StaffSplit } from '@/business/order/records'
import { callWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { LineSource } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import {
  amountEditor,
  amountField,
  amountRow,
  asksBeforeDeleting,
  leftFor,
  type SplitExtras,
  type StaffShare,
  sharesOf,
  staffRow,
  staffShareFault,
  sumOfShares,
  sums,
  toldTotal,
} from './shares'

interface ChannelSplit {
  /** The order as it is handed on and goes back. */
  order: string
  DisAmount: number
  channels: StaffShare[]
  channelsTotal: string
  designers: StaffShare[]
  designersTotal: string
}

const whose = ({ JobNum, StaffName }: StaffSplit) => ({ JobNum, StaffName })
const newShare = (others: (form: ChannelSplit) => StaffShare[]): LineSource<ChannelSplit, StaffShare> => ({
  text: '添加分单',
  title: '添加分单信息',
  rows: [staffRow, amountRow],
  start: (form) => ({ JobNum: '', StaffName: '', fFDAmount: leftFor(form.DisAmount, others(form)) }),
  refuses: staffShareFault,
})

/** Who gets the credit for an order besides those who sold it: whoever brought the customer, and whoever designed. */
export default documentForm<ChannelSplit, SplitExtras, OrderDetail>({
  title: (adds) => (adds ? '添加渠道/设计师分单' : '修改渠道/设计师分单'),
  adds: ({ orderNo }) => !orderNo,
  load: ({ orderNo }) => (orderNo ? { path: '/order/getdetail', method: 'GET', fields: { orderNo } } : undefined),
  start({ datacodeB: [known] }, loaded) {
    const { list, Marketset, jobSJset } = loaded ?? {}
    const order = list?.[0] ?? known
    return {
      order: JSON.stringify(order),
      DisAmount: order?.DisAmount ?? 0,
      channels: sharesOf(Marketset, whose),
      channelsTotal: toldTotal(Marketset),
      designers: sharesOf(jobSJset, whose),
      designersTotal: toldTotal(jobSJset),
    }
  },
  rows: [],
  lines: [
    {
      key: 'channels',
      tab: '渠道分单',
      sums: sums(({ channelsTotal }) => channelsTotal),
      card: [field('销售员', 'StaffName')],
      amount: amountField,
      sources: [newShare(({ channels }) => channels)],
      editor: amountEditor,
      mayDelete: asksBeforeDeleting,
      edited: ({ channels }) => ({ channelsTotal: sumOfShares(channels) }),
      added: ({ channels }) => ({ channelsTotal: sumOfShares(channels) }),
      deleted: ({ channels }) => ({ channelsTotal: sumOfShares(channels) }),
    },
    {
      key: 'designers',
      tab: '设计师分单',
      sums: sums(({ designersTotal }) => designersTotal),
      card: [field('设计师', 'StaffName')],
      amount: amountField,
      sources: [newShare(({ designers }) => designers)],
      editor: amountEditor,
      mayDelete: asksBeforeDeleting,
      edited: ({ designers }) => ({ designersTotal: sumOfShares(designers) }),
      added: ({ designers }) => ({ designersTotal: sumOfShares(designers) }),
      deleted: ({ designers }) => ({ designersTotal: sumOfShares(designers) }),
    },
  ],
  save: ({ form: { order, channels, designers } }) => ({
    path: '/Order/SQLModifyMarketSJFDOrder',
    fields: {
      strOrder: order,
      strOrderMarketfdItem: JSON.stringify(channels.map(({ JobNum, fFDAmount }) => ({ JobNum, fFDAmount }))),
      strOrderSJfdItem: JSON.stringify(
        designers.map(({ JobNum, fFDAmount }) => ({ JobNum2: JobNum, fFDAmount2: fFDAmount })),
      ),
      strtype: 'all',
    },
  }),
  tells: () => callWindow('order_details', 'refresh'),
})
