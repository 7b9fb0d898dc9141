import { computed, ref, shallowReactive } from 'vue'
import { toast } from '@/host/toast'
import { type Reply, sayWhy, tenant } from '@/server/request'
import { newestOnly } from '@/server/unwanted'
import type { EditedLine } from './line'
import { locksOf, type PriceKey, priced } from './prices'

interface Parameters {
  tSystemParamsList: { fValue: number | string | null }[] | null
}
const readParameter = (strfKey: string, unwanted?: AbortSignal) =>
  tenant.get<Parameters>('/Query/GetSysParameter', { strfKey }, { unwanted })
export const settingIn = (reply: Reply<Parameters>) =>
  reply.ok ? Number(reply.data?.tSystemParamsList?.[0]?.fValue ?? 0) : undefined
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

  async function toggleSpecialPrice() {
    const special = !line.special
    Object.assign(line, { special, gift: false })
    price('list', special ? line.list : listPrice)
    flagsChanged(!special)
    const unwanted = newestPrice()
    const reply = await tenant.get<{ detail: { fSPrice: number; fStdUp: number }[] | null }>(
      '/Query/GetProductPrice',
      { ffgcode: code, fclrCode: line.colourCode, fZP: 0, fTJ: special ? 1 : 0 },
      { unwanted },
    )
    if (unwanted.aborted) return
    if (!reply.ok) return sayWhy(reply, (kind) => `网络异常！（${kind}）`)
    const found = reply.data?.detail?.[0]
    if (Number(found?.fSPrice)) price('list', (special ? found?.fSPrice : found?.fStdUp) ?? listPrice)
  }

  function toggleGift() {
    const gift = !line.gift
    newestPrice()
    Object.assign(line, { gift, special: false, list: listPrice })
    price('deal', gift ? '0.00' : listPrice)
    flagsChanged(!gift)
  }

  async function toggleCustomMade() {
    const unwanted = newestMade()
    if (line.made) {
      Object.assign(line, { made: false, madeTo: '' })
      isMadeLocked.value = false
      price('list', listPrice)
      return flagsChanged(true)
    }
    isMadeLocked.value = true
    const reply = await readParameter('fdzOrderNoUpdatePrice', unwanted)
    if (unwanted.aborted) return
    if (!reply.ok) return sayWhy(reply)
    isMadeLocked.value = settingIn(reply) === 1
    line.made = true
    flagsChanged(false)
  }

  async function askMadeLock() {
    const unwanted = newestMade()
    const reply = await readParameter('fdzOrderNoUpdatePrice', unwanted)
    if (unwanted.aborted) return
    if (!reply.ok && !reply.failure) toast(reply.message)
    isMadeLocked.value = settingIn(reply) === 1 || (!reply.ok && !reply.failure)
  }
  askMadeLock()
  askFreedom()

  return { line, locks, price, toggleSpecialPrice, toggleGift, toggleCustomMade }
}
export type LineEditing = ReturnType<typeof useEditedLine>
