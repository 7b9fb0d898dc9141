import { computed, shallowRef } from 'vue'
import { deviceStorage, storedRecord } from '@/phone/storage'
import type { Cart, CartLine, CartTotals } from '../records'
import { isSameLine, isSamePiece, withLine, withMore, withoutLine } from './lines'

const nothing: CartTotals = { productNumber: 0, productAmount: '0.00' }

/** A line that is changed, by its places in the cart. */
export interface LinePlace {
  group: number
  line: number
}

/**
 * A cart that outlives the app. Each customer has one, and so has the desk where nobody was chosen. Every change is stored
 * at once, and every window follows it.
 */
function makeCart(customer: string) {
  const keyOf = (name: string) => (customer ? `${customer}:${name}` : name)
  const groups = shallowRef<Cart>([])
  const totals = shallowRef<CartTotals>(nothing)

  /** Signing in and out empties carts behind the app's back. */
  function read() {
    groups.value = storedRecord<Cart>(keyOf('shoppingCar')) ?? []
    totals.value = storedRecord<CartTotals>(keyOf('extras')) ?? nothing
  }
  function store(cart: Cart, comesTo: CartTotals) {
    groups.value = cart
    totals.value = comesTo
    deviceStorage.set(keyOf('shoppingCar'), JSON.stringify(cart))
    deviceStorage.set(keyOf('extras'), JSON.stringify(comesTo))
    // Whoever has emptied it starts another order.
    if (!cart.length) deviceStorage.remove(keyOf('orderSent'))
  }
  const withAdded = (line: CartLine) => withMore(totals.value, line.updataNumber, line.updateAmount)

  return {
    customer,
    keyOf,
    groups,
    totals,
    lines: computed(() => groups.value.flat()),
    read,
    store,
    /** Puts in a piece that was tapped or scanned. */
    addPiece: (line: CartLine) => store(withLine(groups.value, line, isSamePiece), withAdded(line)),
    /** Puts in a line that was edited. */
    addLine: (line: CartLine) => store(withLine(groups.value, line, isSameLine), withAdded(line)),
    /** Puts a line in anew, in place of what it was. */
    replaceLine(place: LinePlace, former: CartLine, line: CartLine) {
      const known = groups.value[place.group]?.[place.line]
      const rest = known ? withoutLine(groups.value, place.group, place.line) : groups.value
      const without = withMore(totals.value, -former.updataNumber, -former.updateAmount)
      store(withLine(rest, line, isSameLine), withMore(without, line.updataNumber, line.updateAmount))
    },
    /** The order has gone out, and may have been saved as long as no answer has come: also when the app is closed. */
    sending: {
      start: () => deviceStorage.set(keyOf('orderSent'), '1'),
      over: () => deviceStorage.remove(keyOf('orderSent')),
      isOpen: () => deviceStorage.get(keyOf('orderSent')) !== undefined,
    },
    /** Its order is saved. */
    clear() {
      deviceStorage.remove(...['shoppingCar', 'extras', 'newCustomerInformation', 'orderSent'].map(keyOf))
      read()
    },
  }
}
export type OrderCart = ReturnType<typeof makeCart>

const carts = new Map<string, OrderCart>()

/** The cart of a customer, or that of the desk, as the phone holds it now. */
export function cartOf(customer = ''): OrderCart {
  const cart = carts.get(customer) ?? makeCart(customer)
  carts.set(customer, cart)
  cart.read()
  return cart
}

/** Takes over a cart that a former version of the app has left, with a record for each product. */
export function takeOverOldCart(cart: OrderCart) {
  const codes = deviceStorage.get('aryfg')
  if (codes === undefined) return
  for (const code of codes.split(',')) {
    const line = storedRecord<CartLine>(`ffgcode${code}`)
    if (line) cart.addPiece({ ...line, ischecked: false, titlechecked: false })
    deviceStorage.remove(`ffgcode${code}`)
  }
  deviceStorage.remove('aryfg')
}
