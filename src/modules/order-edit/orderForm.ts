import { authoriseDiscount } from '@/business/authorisation/authorise'
import { discountToSave, isDiscountRefusal } from '@/business/authorisation/discountRequest'
import { numberOf, priced } from '@/business/order/lineSums'
import type { OrderDetail } from '@/business/order/records'
import { isUsed, lostUses, usesOf } from '@/business/order/uses'
import type { PickedLine } from '@/business/products/pickedLine'
import { alert } from '@/host/dialogs'
import { type AppWindow, callWindow, type Extras } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import type { Filled, Lined } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { required } from '@/kit/form/required'
import { type Refusal, sayWhy, send } from '@/server/request'
import Pencil from '~icons/ph/pencil-simple'
import { goesOut, isRefused, joined, orderRequest, whatGoesOut } from './colleagues'
import { headerRows } from './headerRows'
import LineGoods from './LineGoods.vue'
import { type EditedLine, type EditedOrder, editedOrder } from './order'
import { changeTotal, isFee, withDiscount, withFees, withLines } from './prices'
import { saveOf } from './sent'

const unlessUsed = (says: string): Action<Lined<EditedOrder, EditedLine>> => [
  {
    ask: ({ form, line }) => usesOf(form.SO, String(numberOf(line.fid)), String(line.Ffgcode ?? '')),
    lost: lostUses,
  },
  { stop: (_, uses) => isUsed(uses) && says },
]

const isMissing = (text: unknown) => Number(text) === 0

const refreshPage = () => callWindow('order_details', 'refresh')

/** A discount that the person may not give alone is granted by somebody else, for the order as it was refused. */
async function leadOn(refusal: Refusal, { form }: Filled<EditedOrder>, here: AppWindow) {
  isRefused(form)
  if (!isDiscountRefusal(refusal)) {
    sayWhy(refusal)
    alert(here, refusal.message)
    // A colleague may have locked it meanwhile.
    refreshPage()
    return false
  }
  let isStored = false
  await authoriseDiscount(here, discountToSave(refusal, form), async () => {
    // It takes minutes to get a code: what a colleague has changed meanwhile is looked at first, without the dialog.
    const order = await whatGoesOut(form, here)
    if (!order) return order === false
    goesOut(order)
    const reply = await send(saveOf({ ...order, strNoCheckDiscount: 'nocheckdiscount' }))
    if (!reply.ok) sayWhy(reply)
    if (!reply.ok && !reply.failure) isRefused(order)
    // It may be saved although the reply got lost: the order's page then shows it.
    if (reply.failure) refreshPage()
    isStored = reply.ok
    return isStored
  })
  return isStored
}

export default documentForm<EditedOrder, Extras<'order_add'>, OrderDetail>({
  title: () => '修改客户订单',
  adds: () => false,
  load: ({ socode }) => orderRequest(socode),
  asides: [
    {
      request: (_, order) => order && usesOf(order.SO, 'strfid', 'strffgCode'),
      fills: (uses) => ({ isUsed: isUsed(uses) }),
      lost: lostUses,
    },
  ],
  start: (_, loaded) => loaded && editedOrder(loaded),
  facts: [field('客户', 'CustName'), field('订单号', 'SO'), field('预送日期', 'STime', { date: true })],
  rows: headerRows,
  changed(order, key) {
    // One amount for all goods has priced the lines itself.
    if (key === 'Discount') return order.Discount !== order.agreedDiscount && withDiscount(order)
    return isFee(key) && withFees(order)
  },
  /** Another name is another customer. */
  settled: (_, key) => key === 'CustLinkName' && { CustLink: '' },
  lines: [
    {
      key: 'lines',
      tab: '产品',
      sums: [field('产品金额', 'DisAmount', { look: 'strong', icon: Pencil, does: [{ does: changeTotal }] })],
      card: LineGoods,
      sources: [
        {
          text: '添加产品',
          opens: () => ['order_nav', { fromTo: 3 }],
          by: 'getCode',
          takes: (picked: PickedLine[], { agreedDiscount }) =>
            picked.map((line) => priced(line, numberOf(agreedDiscount))),
        },
      ],
      editor: {
        opens: (line) => ['GoodDetail', { productInfo: line, goodId: String(line.Ffgcode ?? ''), fromTo: 3 }],
        by: 'getData',
        // The editor knows nothing of how far a line is with purchasing.
        takes: (changed: EditedLine, { FactID, fPchStatus, fPchStatusRemark, ffgStatus }) => ({
          ...{ FactID, fPchStatus, fPchStatusRemark, ffgStatus },
          ...changed,
        }),
      },
      mayEdit: unlessUsed('该产品已做关联单据，不能修改！'),
      mayDelete: unlessUsed('该产品已做现提出货，不能删除！'),
      added: withLines,
      edited: withLines,
      deleted: withLines,
    },
  ],
  totals: [field('尾款', 'TailMoney', { look: 'red' }), field('总金额', 'TotalAmount')],
  checks: [
    required('CustName', '客户名称不能为空！！！', isMissing),
    required('CustMob', '手机号不能为空！！！', isMissing),
    required('ComName', '分店不能为空！！！', isMissing),
    required('CUser', '销售员不能为空！！！', isMissing),
    required('SCSo', '手工单号不能为空！！！', isMissing),
    required('CustSendAddress', '地址不能为空！！！', isMissing),
    { does: async ({ form }, here) => !!(await whatGoesOut(form, here)) },
  ],
  offers: { joined },
  save: ({ form }) => saveOf(form),
  onRefusal: leadOn,
  tells: refreshPage,
})
