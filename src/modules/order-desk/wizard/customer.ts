import { customersMatching, type FoundCustomer } from '@/business/lookup/customers'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { pickInto } from '@/kit/form/pickInto'
import { textOf } from '@/kit/values'
import type { OrderDraft } from '../records'
import type { HeaderForm } from './headerRows'

/**
 * With the next customer an order begins anew, which is said, but for what was filled in since `before`. How orders are
 * numbered stays.
 */
export function begunAnew(form: HeaderForm, before: HeaderForm): Partial<OrderDraft> {
  const { Jx_fSCSoAsSO, ...begins } = form.begins
  const names = Object.keys(begins) as (keyof typeof begins)[]
  toast('已更换客户，上一位客户的订单资料已清空')
  return Object.fromEntries(names.flatMap((name) => (form[name] === before[name] ? [[name, begins[name]]] : [])))
}

/** An address that is known tells its region itself. */
const taken = ({ CustName, CustMob, custaddress, comCode, comName }: FoundCustomer): Partial<HeaderForm> => ({
  match: '',
  name: textOf(CustName),
  mobile: textOf(CustMob),
  ...(custaddress && { address: custaddress, fprovince: '', fcity: '', fCounty: '' }),
  ...(comCode && { UserComCode: comCode, store: textOf(comName) }),
})

/** Fills in a customer whom the business knows. */
export function matchCustomer(form: HeaderForm, here: AppWindow) {
  const before = { ...form }
  const { name, mobile, address } = before
  return pickInto(here, customersMatching(before.match, 'order'), (found): Partial<HeaderForm> => {
    const isSame = mobile ? found.CustMob === mobile : found.CustName === name
    // Whoever stands there already was only found again: what is missing comes.
    if (isSame && address)
      return { match: '', name: name || textOf(found.CustName), mobile: mobile || textOf(found.CustMob) }
    return { ...(!isSame && (name || mobile) && begunAnew(form, before)), ...taken(found) }
  })
}
