// @vitest-environment node
import { expect, test } from 'vitest'
import { formatPackageLabel, parsePackageLabel } from '../../src/kit/scan/label.ts'
import { followUps, lastContact, measurements, receptions } from './activities.ts'
import { afterSalesCases } from './after-sales.ts'
import { type Approval, approvalOf, approvals, waitsFor } from './approvals.ts'
import { Business } from './business.ts'
import { customerReturns } from './customer-returns.ts'
import { customers } from './customers.ts'
import { deliveries } from './deliveries.ts'
import { factoryPayments, paidToFactory } from './factory-payments.ts'
import { factoryReturns } from './factory-returns.ts'
import { type GoodsIn, goodsIn } from './goods-in.ts'
import { labelsOf } from './labels.ts'
import { cents, total } from './money.ts'
import { orderSplits } from './order-splits.ts'
import { orders, orderTotal } from './orders.ts'
import { otherReceivables } from './other-receivables.ts'
import { products } from './products.ts'
import { purchaseChanges } from './purchase-changes.ts'
import { purchaseAmount, purchaseOrders } from './purchase-orders.ts'
import { paidFor, receipts } from './receipts.ts'
import { returnVisits } from './return-visits.ts'
import { approversOf, staff } from './staff.ts'
import { movesOf, stockOf } from './stock.ts'
import { stockCounts } from './stock-counts.ts'
import type { StockLine } from './stock-papers.ts'

const open = (today = new Date(2026, 5, 18, 9, 41)) => new Business(today)

test('two businesses that open on one day have the same records', () => {
  const told = ({ all }: Business) => [
    all(customers).map(({ id, name, firstCame, mobile }) => [id, name, firstCame, mobile]),
    all(orders).map((order) => [order.id, order.customer.id, orderTotal(order), order.locked]),
    all(receipts).map(({ id, amount, order }) => [id, amount, order?.id]),
    stockOf({ all }).map(({ product, warehouse, batch, quantity }) => [product.id, warehouse.id, batch, quantity]),
  ]
  expect(told(open())).toEqual(told(open()))
})

test.each([new Date(2026, 5, 18, 9, 41), new Date(2026, 2, 1, 8, 0), new Date(2027, 0, 31, 23, 30)])(
  'on %s the records follow from each other',
  (today) => {
    const business = open(today)
    const { all } = business
    const now = today.getTime()

    // Every set has a record of its own for each number.
    const people = [staff, customers, followUps, returnVisits, afterSalesCases]
    const sold = [products, orders, receipts, deliveries, customerReturns, otherReceivables, approvals]
    const bought = [purchaseOrders, purchaseChanges, goodsIn, factoryReturns, factoryPayments, stockCounts]
    for (const set of [...people, ...sold, ...bought]) {
      const ids = all<{ id: string }>(set).map(({ id }) => id)
      expect(new Set(ids).size, set.name).toBe(ids.length)
    }

    for (const order of all(orders)) {
      for (const line of order.lines) expect(line.amount).toBe(cents(line.price * line.quantity))
      expect(paidFor(business, order)).toBeLessThanOrEqual(orderTotal(order))
      if (order.paid) expect(paidFor(business, order)).toBe(orderTotal(order))
      expect(order.written >= order.customer.firstCame).toBe(true)
      const shared = all(orderSplits).filter((split) => split.order === order && split.kind === 'sale')
      if (shared.length) expect(total(shared.map(({ amount }) => amount))).toBe(orderTotal(order))
    }
    for (const purchase of all(purchaseOrders)) {
      expect(purchaseAmount(purchase)).toBeGreaterThan(0)
      expect(paidToFactory(business, purchase)).toBeLessThanOrEqual(purchaseAmount(purchase))
    }
    for (const { order, written, locked } of all(deliveries)) {
      expect(!order || order.written <= written).toBe(true)
      expect(!locked || Date.parse(written) <= now).toBe(true)
    }
    for (const { time } of [...all(receptions), ...all(followUps), ...all(measurements)])
      expect(Date.parse(time)).toBeLessThanOrEqual(now)

    // What has left the warehouses had come before.
    const moved = movesOf(business).reduce((sum, { quantity }) => sum + quantity, 0)
    const lying = stockOf(business).reduce((sum, { quantity }) => sum + quantity, 0)
    expect(lying).toBe(moved)
    expect(stockOf(business).filter(({ madeFor }) => madeFor).length).toBeGreaterThan(1)
    expect(stockOf(business).filter(({ place, warehouse }) => place && !warehouse.places.includes(place))).toEqual([])
  },
)

test('locking a delivery takes its goods from the stock', () => {
  const business = open()
  const delivery = business.all(deliveries).find(({ locked }) => !locked)
  const [line] = delivery?.lines ?? []
  const here = () => stockOf(business, line?.product).reduce((sum, { quantity }) => sum + quantity, 0)
  const before = here()
  Object.assign(delivery ?? {}, { locked: true })
  expect(here()).toBe(before - (line?.quantity ?? 0))
})

test('what somebody asks for rises from the salesperson over the manager to the accountant', () => {
  const { find } = open()
  const line = (id: string) => approversOf(find(staff, id) as never).map(({ id: superior }) => superior)
  expect(line('FT002')).toEqual(['FT001', 'CW001'])
  expect(line('SH001')).toEqual(['CK001', 'NS001', 'CW001'])
  expect(line('CW001')).toEqual(['NS001'])
})

test('some customers have their birthday this week, and some have been neglected for weeks', () => {
  const business = open()
  const known = business.all(customers)
  const week = ['06-18', '06-19', '06-20', '06-21', '06-22', '06-23', '06-24']
  expect(known.filter(({ birthday }) => week.includes(birthday?.date.slice(5) ?? '')).length).toBeGreaterThan(7)
  const waiting = known.filter(({ kind, seller }) => kind === 'opportunity' && seller)
  const days = waiting.map((one) => (business.today.getTime() - Date.parse(lastContact(business, one))) / 86_400_000)
  expect(days.filter((count) => count > 21).length).toBeGreaterThan(5)
  expect(days.filter((count) => count < 3).length).toBeGreaterThan(20)
})

test('a document tells how its approval stands, and waits for one superior after the other', () => {
  const { all, find } = open()
  const approval = all(approvals).find(({ about, by }) => about.startsWith('XS') && by.role === 'sales') as Approval
  const { about, steps } = approval
  expect(approvalOf({ all }, about)).toEqual({ fsuperior: '发起审批', fsuperiorbill: approval.id })
  for (const [index, id] of [approval.by.superior?.id, 'CW001'].entries()) {
    Object.assign(steps[index] ?? {}, { decision: undefined })
    expect(waitsFor(approval)).toBe(find(staff, id))
    Object.assign(steps[index] ?? {}, { decision: '同意' })
  }
  expect(approvalOf({ all }, about).fsuperior).toBe('审批通过')
  Object.assign(steps[1] ?? {}, { decision: '驳回' })
  expect(approvalOf({ all }, about).fsuperior).toBe('审批驳回')
})

test('the labels of a goods-in read back as they were printed', () => {
  const { all } = open()
  const paper = all(goodsIn).find(({ lines }) => lines.some(({ madeFor }) => madeFor)) as GoodsIn
  const line = paper.lines.find(({ madeFor }) => madeFor) as StockLine
  const labels = labelsOf(paper, line)
  expect(labels).toHaveLength(line.quantity * line.product.packages)
  expect(parsePackageLabel(formatPackageLabel(labels[0] ?? {}, 110))).toMatchObject({
    A: line.product.id,
    F: '1',
    G: paper.id,
    I: '1',
    J: line.madeFor?.order.id,
  })
})
