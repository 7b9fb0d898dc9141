import { computed, shallowRef } from 'vue'
import { deviceStorage, storedRecord } from '@/phone/storage'
import { heldFor } from '@/server/session'
import type { Cart, CartLine } from '../records'
import { underway } from '../underway'
import { isSameLine, isSamePiece, sumsOf, withLine, withoutLines } from './lines'

/**
 * A cart that outlives the app. Each customer has one, and so has the desk where nobody was chosen. Every change is kept,
 * and every window follows it.
 */
function makeCart(customer: string, owner: string | undefined) {
  const keyOf = (name: string) => (customer ? `${customer}:${name}` : name)
  const groups = shallowRef<Cart>([])
  const lines = computed(() => groups.value.flat())
  const sums = computed(() => sumsOf(lines.value))

  /** With many lines it takes a while to write them: a change shows first, and is kept a moment later. */
  let writing: ReturnType<typeof setTimeout> | undefined
  function write() {
    if (writing === undefined) return
    clearTimeout(writing)
    writing = undefined
    // A piece may arrive when somebody else has signed in.
    if (heldFor() !== owner) return
    const { quantity, agreed } = sums.value
    deviceStorage.set(keyOf('shoppingCar'), JSON.stringify(groups.value))
    deviceStorage.set(keyOf('extras'), JSON.stringify({ productNumber: Number(quantity), productAmount: agreed }))
  }
  addEventListener('pagehide', write)

  function show(cart: Cart) {
    groups.value = cart
    // Whoever has emptied it starts another order.
    if (!cart.length) deviceStorage.remove(keyOf('orderSent'))
  }
  /** Signing in and out empties carts behind the app's back. */
  function read() {
    write()
    show(storedRecord<Cart>(keyOf('shoppingCar')) ?? [])
  }
  function store(cart: Cart) {
    show(cart)
    writing ??= setTimeout(write, 50)
  }

  return {
    customer,
    keyOf,
    groups,
    lines,
    sums,
    read,
    write,
    store,
    /** Pieces that were tapped or scanned, and aren't in it yet. */
    pieces: underway(),
    addPiece: (line: CartLine) => store(withLine(groups.value, line, isSamePiece)),
    /** Puts in a line that was edited. */
    addLine: (line: CartLine) => store(withLine(groups.value, line, isSameLine)),
    /** Puts a line in anew, in place of what it was: a scan that has just arrived may have moved it. */
    replaceLine(former: CartLine, line: CartLine) {
      const known = lines.value.find((one) => one.ffgcode === former.ffgcode && isSameLine(one, former))
      store(withLine(withoutLines(groups.value, new Set([known])), line, isSameLine))
    },
    /** The order has gone out, and may have been saved as long as no answer has come: also when the app is closed. */
    sending: {
      start: () => deviceStorage.set(keyOf('orderSent'), '1'),
      over: () => deviceStorage.remove(keyOf('orderSent')),
      isOpen: () => deviceStorage.get(keyOf('orderSent')) !== undefined,
    },
    /** Its order is saved. */
    clear() {
      write()
      deviceStorage.remove(...['shoppingCar', 'extras', 'newCustomerInformation'].map(keyOf))
      read()
    },
  }
}
export type OrderCart = ReturnType<typeof makeCart>

const carts = new Map<string, OrderCart>()

/** The cart of a customer, or that of the desk, as the phone holds it now. */
export function cartOf(customer = ''): OrderCart {
  const owner = heldFor()
  const key = JSON.stringify([owner, customer])
  const cart = carts.get(key) ?? makeCart(customer, owner)
  carts.set(key, cart)
  cart.read()
  return cart
}

/** Takes over a cart that a former version of the app has left, with a record for each product. */
export function takeOverOldCart(cart: OrderCart) {
  const codes = deviceStorage.get('aryfg')
  if (codes === undefined) return
  const keys = codes.split(',').map((code) => `ffgcode${code}`)
  // A code stands there once for each piece.
  for (const key of keys) {
    const line = storedRecord<CartLine>(key)
    if (line) cart.addPiece({ ...line, ischecked: false, titlechecked: false })
  }
  cart.write()
  deviceStorage.remove('aryfg', ...keys)
}
