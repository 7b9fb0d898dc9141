/*
 * Checks the cart from the tapped piece to what the phone keeps, and the arithmetic on its lines.
 * Most cart tests go through cartOf, which hands out one lasting object per customer and reads it
 * anew from storage at each call. Changes show at once but are written a moment later, so a test
 * that looks into storage must first make the cart write. The tests at the end work on plain lines
 * and need no storage.
 */
import { beforeEach, expect, test } from 'vitest'
import type { ProductRecord } from '@/business/products/records'
import { deviceStorage } from '@/phone/storage'
import type { CartLine } from '../records'
import { cartOf, takeOverOldCart } from './cart'
import { pieceOf, sumsOf, withQuantity } from './lines'
import { withTotal } from './wholeTotal'

const product = (ffgcode: string, fStdUp: number) => ({ ffgcode, fStdUp, fPic: null }) as ProductRecord
/**
 * `more` goes in last and nothing is worked out from it: a piece given another quantity keeps the
 * amount of a single one unless updateAmount is given too.
 */
const piece = (code: string, price: number, more: Partial<CartLine> = {}): CartLine => ({
  ...pieceOf(product(code, price), { productColor: '米灰', updatefClrCode: 'C01' }),
  ...more,
})
/**
 * cartOf writes what is pending and loads it back, so this shows what was kept and not merely what
 * was in memory. Amounts are a number on a fresh piece and a string once worked out, hence String.
 */
const shape = (customer = '') =>
  cartOf(customer).groups.value.map((group) =>
    group.map(({ ffgcode, updataNumber, updateAmount }) => [ffgcode, updataNumber, String(updateAmount)]),
  )
// The cart objects outlive a test. With its storage gone, a cart comes out empty at the next
// cartOf, provided no write was still pending.
beforeEach(() => deviceStorage.clear())

// The second A joins the first, while the A in another colour gets a line of its own at the front
// of its group. That group stays behind B, as only a new product opens a group at the front. The
// sum is 50 + 100 + 200.
test('equal pieces become one line, others stand before it, and new products before all', () => {
  const cart = cartOf()
  cart.addPiece(piece('A', 100))
  cart.addPiece(piece('A', 100))
  cart.addPiece(piece('B', 50))
  cart.addPiece(piece('A', 100, { updatefClrCode: 'C02' }))
  expect(shape()).toEqual([
    [['B', 1, '50']],
    [
      ['A', 1, '100'],
      ['A', 2, '200.00'],
    ],
  ])
  expect(cart.sums.value).toMatchObject({ quantity: '4', agreed: '350.00' })
})

test('an edited line takes the latest price, and keeps to itself with another remark', () => {
  const cart = cartOf()
  cart.addLine(piece('A', 100))
  cart.addLine(piece('A', 100, { updateActualPrice: 90, updateAmount: '90.00', storeName: '东仓' }))
  cart.addLine(piece('A', 100, { updateRemark: '加急', storeName: '东仓' }))
  expect(shape()).toEqual([
    [
      ['A', 1, '100'],
      ['A', 1, '90.00'],
      ['A', 1, '100'],
    ],
  ])
  // It joins the line at 90 although price and store differ: both pieces now cost 80, which makes
  // 160.00, but the store stays the former one.
  cart.addLine(piece('A', 100, { updateActualPrice: 80, updateAmount: '80.00', storeName: '西仓' }))
  expect(cart.groups.value[0]?.[1]).toMatchObject({ updataNumber: 2, updateAmount: '160.00', storeName: '东仓' })
})

test('a changed line moves to the front, and the totals with it', () => {
  const cart = cartOf()
  const former = piece('A', 100, { updataNumber: 2, updateAmount: '200.00' })
  cart.store([[piece('B', 500, { updataNumber: 3 })], [former]])
  // What was scanned before has only just arrived.
  cart.addPiece(piece('C', 100))
  // The former line is looked up by product and likeness, not by position, because the scanned C
  // has already pushed it back.
  cart.replaceLine(former, { ...former, updataNumber: 3, updateAmount: '300.00' })
  expect(shape()).toEqual([[['A', 3, '300.00']], [['C', 1, '100']], [['B', 3, '500']]])
  // The shape() above has made the cart write. The sum adds the amounts as the lines hold them,
  // 300 + 100 + 500, so B counts 500 despite its three pieces.
  expect(JSON.parse(deviceStorage.get('extras') ?? '')).toEqual({ productNumber: 7, productAmount: '900.00' })
})

// A customer's keys start with the customer's code and the desk's have no prefix, so clearing one
// cart leaves the others' keys alone.
test('customers have carts of their own, which outlive the app', () => {
  cartOf('KH1').addPiece(piece('A', 100))
  cartOf('KH2').addPiece(piece('B', 100))
  expect([shape(), shape('KH1'), shape('KH2')]).toEqual([[], [[['A', 1, '100']]], [[['B', 1, '100']]]])
  expect(JSON.parse(deviceStorage.get('KH1:shoppingCar') ?? '')).toHaveLength(1)
  cartOf('KH1').clear()
  expect([shape('KH1'), shape('KH2')]).toEqual([[], [[['B', 1, '100']]]])
})

// A is listed twice and counts as two pieces; `gone` has no record and is passed over. The second
// call finds no list of codes and adds nothing. The old extras are overwritten by the cart's own.
test('the cart of a former version is taken over once', () => {
  deviceStorage.set('aryfg', 'A,B,gone,A')
  deviceStorage.set('extras', JSON.stringify({ productNumber: 3, productAmount: '250.00' }))
  deviceStorage.set('ffgcodeA', JSON.stringify(piece('A', 100)))
  deviceStorage.set('ffgcodeB', JSON.stringify(piece('B', 50)))
  takeOverOldCart(cartOf())
  takeOverOldCart(cartOf())
  expect(cartOf().sums.value).toMatchObject({ quantity: '3', agreed: '250.00' })
  expect(['aryfg', 'ffgcodeA', 'ffgcodeB'].map((key) => deviceStorage.get(key))).toEqual([
    undefined,
    undefined,
    undefined,
  ])
})

// A quantity never drops below 1 here, and a fraction is lost on the way: 2.5 leads to 3 or 1,
// just as 2 would.
test.each([
  [1, -1, 1],
  [2.5, 1, 3],
  [2.5, -1, 1],
  [3, 1, 4],
] as const)('from %d pieces one step of %i leads to %d', (quantity, step, becomes) => {
  expect(withQuantity(piece('A', 100, { updataNumber: quantity }), step).updataNumber).toBe(becomes)
})

// A counts with its agreed 180 against 200 at list price, so the rate is 230 of 250.
test('a cart comes to what its lines come to', () => {
  const lines = [piece('A', 100, { updataNumber: 2, updateActualPrice: 90, updateAmount: 180 }), piece('B', 50)]
  expect(sumsOf(lines)).toEqual({ quantity: '3', listed: '250.00', agreed: '230.00', rate: '92.00', saved: '20.00' })
})

const special = { AStatus: true, status: ['特价'] }
const gift = { BStatus: true, status: ['赠品'], updateActualPrice: 0, updateAmount: 0 }

// Lines that keep their price also keep their plain numbers, while repriced ones get strings. With
// a special at 50, the other 400 is spread over 500 at list price, which gives 80 %. Three pieces
// for 20 cost 6.67 each, which would make 20.01, so the amount is kept at 20.00 instead of being
// multiplied out.
test.each([
  {
    says: 'the last line takes what rounding leaves',
    cart: [piece('A', 10), piece('B', 10), piece('C', 10)],
    total: 20,
    becomes: [
      ['6.67', '6.67', '66.666667'],
      ['6.67', '6.67', '66.666667'],
      ['6.66', '6.66', '66.600000'],
    ],
  },
  {
    says: 'special prices stay',
    cart: [piece('A', 100), piece('B', 200, { updataNumber: 2 }), piece('C', 50, special)],
    total: 450,
    becomes: [
      ['80.00', '80.00', '80.000000'],
      ['160.00', '320.00', '80.000000'],
      [50, 50, 100],
    ],
  },
  {
    says: 'the amount counts where price and quantity don’t come to it',
    cart: [piece('A', 10, { updataNumber: 3 })],
    total: 20,
    becomes: [['6.67', '20.00', '66.666667']],
  },
  {
    says: 'everything can be given away',
    cart: [piece('A', 10), piece('B', 10, gift)],
    total: 0,
    becomes: [
      ['0.00', '0.00', '0.000000'],
      [0, 0, 100],
    ],
  },
])('one total for all: $says', ({ cart, total, becomes }) => {
  // Each line becomes a group of its own, and flat() brings them back in the order of `becomes`.
  const after = withTotal(
    cart.map((line) => [line]),
    total,
  ).flat()
  expect(after.map((line) => [line.updateActualPrice, line.updateAmount, line.updateDiscount])).toEqual(becomes)
})
