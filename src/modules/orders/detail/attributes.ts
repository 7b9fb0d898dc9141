import { toast } from '@/host/toast'
import type { Action } from '@/kit/action/action'
import { changeOnSheet } from '@/kit/form/changeOnSheet'
import type { Row } from '@/kit/form/definition'
import { asChoices } from '@/kit/lookup/lookup'
import { sayWhy, tenant } from '@/server/request'
import type { Order } from './order'

/** What those who follow an order up have to know. */
interface Attributes {
  /** Travels as a single blank where there is none, which reads as (无). */
  fPchStatus: string
  status: string
  fPchStatusRemark: string
  fsendStatus: string
}

const noStatus = { text: '(无)', value: ' ' }
const statuses = [noStatus, ...asChoices(['暂不采购', '不采购', '已采购'])]

const rows: Row<Attributes>[] = [
  { label: '采购状态', key: 'status', code: 'fPchStatus', as: 'option', from: statuses },
  { label: '采购备注', key: 'fPchStatusRemark', as: 'text', hint: '请输入采购备注' },
  { label: '送货说明', key: 'fsendStatus', as: 'area', hint: '请输入送货说明' },
]

const attributesOf = ({ master }: Order): Attributes => ({
  fPchStatus: master.fPchStatus || noStatus.value,
  status: master.fPchStatus?.trim() || noStatus.text,
  fPchStatusRemark: master.fPchStatusRemark ?? '',
  fsendStatus: master.sendStatus ?? '',
})

async function store(strSO: string, { fsendStatus, fPchStatus, fPchStatusRemark }: Attributes) {
  const reply = await tenant.post('/Order/setorderPchStatus', {
    strSO,
    strOrderStatus: JSON.stringify({ fsendStatus, fPchStatus, fPchStatusRemark }),
  })
  if (reply.ok) toast(reply.message)
  else sayWhy(reply)
  return reply.ok
}

export const changeAttributes: Action<Order> = [
  {
    right: 'M04I00I33',
    form: 'frmOrder',
    refused: '没有[添加跟单属性]权限,请联系管理员',
    lost: '网络异常！异常代码 SQLunOverOrder',
  },
  {
    edit: (order, here) =>
      changeOnSheet(here, {
        title: '跟单属性',
        rows,
        stored: attributesOf(order),
        store: (attributes) => store(order.number, attributes),
      }),
  },
  { reload: true },
]
