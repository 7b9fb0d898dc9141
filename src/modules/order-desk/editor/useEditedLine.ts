import { computed, ref, shallowReactive } from 'vue'
import { type ParameterReply, parameterIn, readParameter } from '@/business/lookup/systemParameter'
import { toast } from '@/host/toast'
import { type Reply, sayWhy, tenant } from '@/server/request'
import { newestOnly } from '@/server/unwanted'
import { underway } from '../underway'
import type { EditedLine } from './line'
import { locksOf, type PriceKey, priced } from './prices'

export const settingIn = (reply: Reply<ParameterReply | null>) =>
  reply.ok ? Number(parameterIn(reply.data)) : undefined
export const mayRecolour = () => readParameter('OrderUpdateColor')

/** A line while it is edited: what follows from each change, and which prices may be changed at all. */
export function useEditedLine(start: EditedLine, code: string, listPrice: string) {
  const line = shallowReactive(start)
  const isListFree = ref(false)
  const isMadeLocked = ref(false)
  const locks = computed(() => {
    const { list, ...others } = locksOf(line)
    return { ...others, list: (list && !isListFree.value) || isMadeLocked.value }
  })
  const price = (key: PriceKey, value: string | number) => Object.assign(line, priced(line, key, value))

  /** What the line costs or is hangs on these. */
  const { add, arrived, isAwaited } = underway()
  /** Only what was asked last counts: a flag may have been set and cleared again meanwhile. */
  const newestFreedom = newestOnly()
  const newestPrice = newestOnly()
  const newestMade = newestOnly()

  /** Some businesses let list prices be changed. */
  async function askFreedom() {
    const unwanted = newestFreedom()
    const reply = await readParameter('OrderUpdatePrice', unwanted)
    if (unwanted.aborted) return
    if (!reply.ok && !reply.failure) toast(reply.message)
    isListFree.value = settingIn(reply) === 1
  }
  function flagsChanged(isCleared: boolean) {
    newestFreedom()
    isListFree.value = false
    if (isCleared) askFreedom()
  }

  /** A line that isn't special after all costs what it did before. */
  async function askPrice(): Promise<boolean> {
    const { special } = line
    const unwanted = newestPrice()
    const reply = await tenant.get<{ detail: { fSPrice: number; fStdUp: number }[] | null }>(
      '/Query/GetProductPrice',
      { ffgcode: code, fclrCode: line.colourCode, fZP: 0, fTJ: special ? 1 : 0 },
      { unwanted },
    )
    if (unwanted.aborted) return true
    if (!reply.ok) {
      sayWhy(reply, (kind) => `网络异常！（${kind}）`)
      line.special = false
      price('list', listPrice)
      return false
    }
    const found = reply.data?.detail?.[0]
    if (Number(found?.fSPrice)) price('list', (special ? found?.fSPrice : found?.fStdUp) ?? listPrice)
    return true
  }

  /** Whatever was typed goes, and the line costs what it is sold as. */
  function priceAnew() {
    newestPrice()
    line.list = listPrice
    price('deal', line.gift ? '0.00' : listPrice)
  }

  function toggleSpecialPrice() {
    Object.assign(line, { special: !line.special, gift: false })
    priceAnew()
    flagsChanged(!line.special)
    add(askPrice())
  }

  function toggleGift() {
    Object.assign(line, { gift: !line.gift, special: false })
    priceAnew()
    flagsChanged(!line.gift)
  }

  function toggleCustomMade() {
    line.made = !line.made
    flagsChanged(!line.made)
    if (line.made) return add(askMadeLock())
    newestMade()
    line.madeTo = ''
    isMadeLocked.value = false
    priceAnew()
    if (line.special) add(askPrice())
  }

  /** Some businesses fix the list prices of what is made to measure; where that isn't known, nothing is. */
  async function askMadeLock(): Promise<boolean> {
    isMadeLocked.value = true
    const unwanted = newestMade()
    const reply = await readParameter('fdzOrderNoUpdatePrice', unwanted)
    if (unwanted.aborted) return true
    if (reply.ok) isMadeLocked.value = settingIn(reply) === 1
    else {
      sayWhy(reply)
      line.made = false
    }
    return reply.ok
  }
  async function askLockAtFirst() {
    const unwanted = newestMade()
    const reply = await readParameter('fdzOrderNoUpdatePrice', unwanted)
    if (unwanted.aborted) return
    if (!reply.ok && !reply.failure) toast(reply.message)
    isMadeLocked.value = settingIn(reply) === 1 || (!reply.ok && !reply.failure)
  }
  askLockAtFirst()
  askFreedom()

  /** What somebody types counts, whatever price is still on its way. */
  function type(key: PriceKey, value: string) {
    if (key !== 'quantity') newestPrice()
    price(key, value)
    // A gift stays one, whatever it would cost.
    return key === 'list' && line.gift ? price('deal', '0.00') : line
  }

  return { line, locks, type, toggleSpecialPrice, toggleGift, toggleCustomMade, arrived, isAwaited }
}
export type LineEditing = ReturnType<typeof useEditedLine>
