// @vitest-environment node
import { expect, test } from 'vitest'
import { tenantEndpoints } from '../../areas.ts'
import { Business } from '../../business/business.ts'
import { type Order, orders, orderTotal } from '../../business/orders.ts'
import { paidFor, receipts } from '../../business/receipts.ts'
import { type Staff, staff } from '../../business/staff.ts'

function open() {
  const business = new Business(new Date(2026, 5, 18, 9, 41))
  const endpoints = tenantEndpoints(business)
  const ask = (who: string, path: string, fields: Record<string, string>) => {
    const fits = endpoints.find(
      (one) => one.path.includes(path) && Object.keys(fields).every((name) => `${one.parameters}`.includes(name)),
    )
    // biome-ignore lint/suspicious/noExplicitAny: whatever the endpoint answers
    return fits?.answer(fields, business.find(staff, who) as Staff, []) as { code: number; message: string; data: any }
  }
  return { business, ask }
}
const lock = (order: Order) => ({ orderno: order.id, strnocheckdiscount: '' })

test('an order goes one step after the other, and back in the opposite order, whoever takes them', () => {
  const { business, ask } = open()
  const order = business.all(orders).find((one) => !one.locked && !one.submitted) as Order
  const approve = (isacc: boolean) => ask('CW001', '/order/approveorder', { orderNo: order.id, isacc: String(isacc) })
  const unlock = () =>
    ask('NS001', '/order/UnApproveLockOrder', { strOrderNo: order.id, strCustCode: order.customer.id })

  expect(approve(false).message).toMatch('尚未锁定')
  expect(ask('NS001', '/order/lockorder', lock(order)).code).toBe(-200)
  expect(ask('FT001', '/order/lockorder', lock(order)).message).toMatch('已经锁定')
  expect(approve(false).code).toBe(-200)
  expect(unlock().message).toMatch('已经财务核准')
  expect(approve(true).code).toBe(-200)
  expect(unlock().code).toBe(-200)
  expect(order.locked).toBe(false)
})

test('an order is paid once its receipts cover it', () => {
  const { business, ask } = open()
  const order = business.all(orders).find((one) => !one.paid) as Order
  const pay = () => ask('CW001', '/order/AllPayedOrder', { orderno: order.id, isallpay: 'false' })
  const list = () =>
    ask('CW001', '/Paybill/GetPayBillListBySO', { strSO: order.id, pageSize: '', pageIndex: '' }).data.list
  const before = list().length
  expect(pay().message).toMatch('还有尾款')
  const [receipt] = business.all(receipts)
  if (!receipt) throw new Error('Nobody has paid anything.')
  business.all(receipts).push({ ...receipt, id: 'SK1', order, amount: orderTotal(order) - paidFor(business, order) })
  expect(list()).toHaveLength(before + 1)
  expect(pay().code).toBe(-200)
})
