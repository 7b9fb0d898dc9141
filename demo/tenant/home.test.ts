// @vitest-environment node
import { expect, test } from 'vitest'
import { Business } from '../business/business.ts'
import { dayText, period } from '../business/calendar.ts'
import { type Order, orders, orderTotal } from '../business/orders.ts'
import { paidFor, type Receipt, receipts } from '../business/receipts.ts'
import { type Staff, staff } from '../business/staff.ts'
import { endpoints } from './home.ts'
import { due, isFor } from './orders/orders.ts'

const today = new Date(2026, 5, 18, 9, 41)

function open() {
  const business = new Business(today)
  const me = business.find(staff, 'NS002') as Staff
  const asked = endpoints(business)
  const answer = (path: string, fields: Record<string, string>) =>
    // biome-ignore lint/suspicious/noExplicitAny: whatever the endpoint answers
    asked.find((endpoint) => endpoint.path === path)?.answer(fields, me, []).data as any
  return { business, answer, me }
}

test('an order of today is in the totals, the ranking and the progress of its day', () => {
  const { business, answer, me } = open()
  const day = { dtdtype: '1', pageIndex: '0', OrderStatus: 'all' }
  const plan = { DtdType: '1', pageIndex: '0', OrderStatus: 'all' }
  const [before] = answer('/order/GetOrderCollectList', day)
  const written = business.all(orders)
  const sample = written[0] as Order
  const lines = sample.lines.slice(0, 1).map((line) => ({ ...line, amount: 1_000_000 }))
  written.push({ ...sample, id: 'XS1', seller: me, store: me.store, freight: 0, locked: false, lines })

  const [after] = answer('/order/GetOrderCollectList', day)
  expect(after.SumOrderAmount).toBe(before.SumOrderAmount + 1_000_000)
  expect(after.BillCount).toBe(before.BillCount + 1)
  const [locked] = answer('/order/GetOrderCollectList', { ...day, OrderStatus: 'locked' })
  expect(locked.SumOrderAmount).toBeLessThan(1_000_000)

  const ranking = answer('/Query/GetIndexjobNameRanking', { DTimeS: dayText(today), DTimeE: dayText(today) })
  expect(ranking.list1[0]).toMatchObject({ StaffName: '周启明' })
  expect(answer('/SalePlan/GetSalePlanCollectList', plan)[0]).toMatchObject({ fsalerankingNum: '第 1 名' })
})

test('an order counts as unpaid until confirmed receipts cover it', () => {
  const { business, answer, me } = open()
  const waiting = () => answer('/Order/GetNoAllPayedSONeedSend', {})[0].fthismonth
  const order = business.all(orders).find((one) => isFor(me, one) && due(one, 'fmonth', me, business)) as Order
  const before = waiting()
  const [receipt] = business.all(receipts)
  const amount = orderTotal(order) - paidFor(business, order, true)
  const paid = { ...(receipt as Receipt), order, amount, locked: false }
  business.all(receipts).push(paid)
  expect(waiting()).toBe(before)
  paid.locked = true
  expect(waiting()).toBe(before - 1)
})

test.each([
  ['1', 0, '2026-06-18', '2026-06-18'],
  ['2', 0, '2026-06-15', '2026-06-21'],
  ['2', -3, '2026-05-25', '2026-05-31'],
  ['3', -6, '2025-12-01', '2025-12-31'],
  ['4', -1, '2025-01-01', '2025-12-31'],
])('period %s with index %i goes from %s to %s', (kind, index, start, end) => {
  expect(period(today, kind, index)).toEqual({ start, end })
})
