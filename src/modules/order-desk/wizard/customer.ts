import { customersMatching, type FoundCustomer } from '@/business/lookup/customers'
import { confirm } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import { pickInto } from '@/kit/form/pickInto'
import { textOf } from '@/kit/values'
import type { OrderDraft } from '../records'
import type { HeaderForm } from './headerRows'

/**
 * What goes with the customer before, but for what was filled in since `before`. Whether there was one only the person
 * knows. How orders are numbered stays.
 */
export async function begunAnew(here: AppWindow, form: HeaderForm, before: HeaderForm): Promise<Partial<OrderDraft>> {
  const { name, mobile, Jx_fSCSoAsSO, ...begins } = form.begins
  const { fprovince, fcity, store, UserComCode } = begins
  // An address that came with the customer before goes with them, as does their store, whatever else stays.
  const gone = form.address === form.known && { address: '', fprovince, fcity, fCounty: '', store, UserComCode }
  const now = { ...form, ...gone }
  const names = Object.keys(begins) as (keyof typeof begins)[]
  const stale = names.filter((key) => now[key] === before[key] && now[key] !== begins[key])
  const question = { message: '已填的订单资料是上一位客户的吗？', yes: '是，清空', no: '不是，保留' }
  const isStale = stale.length && (await confirm(here, question))
  return { ...gone, ...(isStale && Object.fromEntries(stale.map((key) => [key, begins[key]]))) }
}

/** An address that is known tells its region itself; the one that stands there stays. */
const taken = (found: FoundCustomer, address: string): Partial<HeaderForm> => ({
  match: '',
  name: textOf(found.CustName),
  mobile: textOf(found.CustMob),
  ...(found.custaddress &&
    !address && { address: found.custaddress, known: found.custaddress, fprovince: '', fcity: '', fCounty: '' }),
  ...(found.comCode && { UserComCode: found.comCode, store: textOf(found.comName) }),
})

/** Fills in a customer whom the business knows. */
export function matchCustomer(form: HeaderForm, here: AppWindow) {
  const before = { ...form }
  const { name, mobile, address } = before
  return pickInto(here, customersMatching(before.match, 'order'), async (found): Promise<Partial<HeaderForm>> => {
    const isSame = mobile ? found.CustMob === mobile : found.CustName === name
    // Whoever stands there already was only found again: what is missing comes.
    if (isSame && address)
      return { match: '', name: name || textOf(found.CustName), mobile: mobile || textOf(found.CustMob) }
    if (isSame || !(name || mobile)) return taken(found, form.address)
    const anew = await begunAnew(here, form, before)
    return { ...anew, ...taken(found, { ...form, ...anew }.address) }
  })
}
