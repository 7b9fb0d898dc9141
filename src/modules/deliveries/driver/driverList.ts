import { showSignOffCode } from '@/business/signOff/signOff'
import type { Action, Step } from '@/kit/action/action'
import { documentList } from '@/kit/list/documentList'
import { isTrue } from '@/kit/values'
import type { Request } from '@/server/request'
import Receipt from '~icons/ph/clipboard-text'
import Code from '~icons/ph/qr-code'
import Truck from '~icons/ph/truck'
import type { DriverDelivery } from '../records'
import DriverCard from './DriverCard.vue'

const lost = '网络异常！异常代码 IDSplit'

/** Whether the business lets this person do that to the note now. The driver is known by name alone. */
const check =
  (strOperateModule: 'SetDelivery' | 'GetReceipt' | 'GetQRCode') =>
  ({ jobNum, SJName }: DriverDelivery): Request => ({
    path: '/StoOut/fCheckMasterOperateStatus',
    fields: { strOperateModule, strSendJobNum: jobNum, strSJJobNum: SJName },
  })

const turnTo = (strSendState: 'send' | 'ready'): Action<DriverDelivery> => [
  {
    send: ({ stkOutNo: strStkOutNo }) => ({ path: '/StoOut/SetSendState', fields: { strStkOutNo, strSendState } }),
    says: '操作成功',
    lost,
  },
  { reload: true },
]
const held: Step<DriverDelivery> = { guard: 'untilReply' }
const words = { yes: '是', no: '否' }

const start: Action<DriverDelivery> = [
  held,
  { ask: check('SetDelivery'), lost },
  { title: '确定配送此单', confirm: ({ stkOutNo }) => `是否配送此单？${stkOutNo}`, ...words },
  ...turnTo('send'),
]
const takeBack: Action<DriverDelivery> = [
  held,
  { title: '确定取消配送', confirm: ({ stkOutNo }) => `是否取消配送？${stkOutNo}`, ...words },
  ...turnTo('ready'),
]

/** All that a driver or an installer works with: what is to be delivered, what is under way, and what was. */
export default documentList<DriverDelivery, 'strSendState'>({
  title: '配送管理',
  frame: true,
  key: 'stkOutNo',
  name: 'custName',
  pageSize: 5,
  request: ({ page, pageSize, filters }) => ({
    path: '/StoOut/GetStoOutMstListforReceipt',
    fields: { strQuery: '', pageSize, pageIndex: page, ...filters },
  }),
  filters: [
    {
      sets: 'strSendState',
      start: 'ready',
      refreshes: true,
      options: [
        { label: '待配送', value: 'ready' },
        { label: '配送中', value: 'send' },
        { label: '已配送', value: 'over' },
      ],
    },
  ],
  titleButtons: [{ text: '我的', does: [{ guard: 1000 }, { open: () => ['mycenter'] }] }],
  card: [],
  row: DriverCard,
  rowActions: [
    { text: '撤销', when: (_, { strSendState }) => strSendState === 'send', does: takeBack },
    { text: '配送', icon: Truck, when: (_, { strSendState }) => strSendState === 'ready', does: start },
    {
      text: '扫一扫',
      icon: Code,
      when: (_, { strSendState }) => strSendState === 'send',
      does: [
        held,
        {
          does: (row, here) =>
            showSignOffCode(here, 'STKOUT', row.stkOutNo, { request: check('GetQRCode')(row), lost }),
        },
      ],
    },
    {
      text: '回执',
      icon: Receipt,
      when: (_, { strSendState }) => strSendState === 'send',
      does: [
        held,
        { ask: check('GetReceipt'), lost },
        { open: ({ stkOutNo: strStkOutNo }) => ['DeliveryMaster_details2', { strStkOutNo }] },
      ],
    },
    {
      text: '修改回执',
      icon: Receipt,
      when: ({ RecifApprove }, { strSendState }) => strSendState === 'over' && !isTrue(RecifApprove),
      does: [held, { open: ({ stkOutNo: strStkOutNo }) => ['DeliveryMaster_details3', { strStkOutNo, hqj_li: 1 }] }],
    },
    {
      text: '查看回执',
      icon: Receipt,
      when: ({ RecifApprove }, { strSendState }) => strSendState === 'over' && isTrue(RecifApprove),
      does: [held, { open: ({ stkOutNo: strStkOutNo }) => ['DeliveryMaster_details1', { strStkOutNo, hqj_li: 1 }] }],
    },
  ],
  opens: ({ stkOutNo: strStkOutNo }) => ['warehouseSendOuttryOrder_details/driver', { strStkOutNo }],
})
