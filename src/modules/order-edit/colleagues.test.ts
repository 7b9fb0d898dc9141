import { expect, test } from 'vitest'
import type { OrderDetail } from '@/business/order/records'
import { goesOut, isRefused, joined } from './colleagues'
import { type EditedLine, editedOrder } from './order'
import { withDiscount, withLines } from './prices'

const line = (fid: number, famount: number) => ({ fid, Ffgcode: `P${fid}`, FStdUp: famount, FQty: 1, famount })
const read = (item: object[], how: object = {}) => {
  const order = editedOrder({ list: [{ SO: 'XS1', Discount: 100, YunFei: 50, ...how }], item } as OrderDetail)
  if (!order) throw new Error('An order has a header.')
  return order
}

test('what a colleague has changed meanwhile joins what was changed here', () => {
  const order = read([line(1, 100), line(2, 200), line(3, 300)], { Remark: '', TotalAmount: 650 })
  const [first, , third] = order.lines as [EditedLine, EditedLine, EditedLine]
  const lines = [{ ...first, famount: 90 }, third, line(0, 40)]
  const here = { ...order, Remark: '电梯房', lines, ...withLines({ ...order, lines }) }
  const now = read([line(1, 100), line(2, 200), line(3, 310), line(4, 400)], { YunFei: 80, TotalAmount: 1090 })
  const both = joined(here, now)
  expect(both).toMatchObject({ Remark: '电梯房', YunFei: '80', TotalAmount: '920.00', DisAmount: '840.00' })
  expect(both.lines.map(({ fid, famount }) => [fid, famount])).toEqual([
    [1, 90],
    [3, 310],
    [4, 400],
    [0, 40],
  ])
  expect(joined(order, now)).toMatchObject({ TotalAmount: '1090.00', lines: now.lines })
})

test('a line that two people have changed has the price of one and the pieces of the other', () => {
  const table = { ...line(1, 100), FOrderUp: 100 }
  const order = read([table])
  const here = { ...order, ...withDiscount({ ...order, Discount: '85' }) }
  const now = read([{ ...table, FQty: 3, famount: 300 }])
  expect(joined(here, now).lines).toMatchObject([{ FQty: 3, FOrderUp: '85.00', famount: '255.00' }])
})

test('goods that a save without an answer has added are there once, beside those of a colleague', () => {
  const order = read([line(1, 100)])
  const here = { ...order, lines: [...order.lines, line(0, 40)] }
  const now = read([line(1, 100), { ...line(0, 40), fid: 2 }, line(3, 300)])
  const idsOf = ({ lines }: typeof order) => lines.map(({ fid }) => fid)
  goesOut(here)
  expect(idsOf(joined(here, now))).toEqual([1, 2, 3])
  isRefused(here)
  expect(idsOf(joined(here, now))).toEqual([1, 2, 3, 0])
})
