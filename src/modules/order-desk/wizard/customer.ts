import { customersMatching } from '@/business/lookup/customers'
import type { AppWindow } from '@/host/windows'
import { pickInto } from '@/kit/form/pickInto'
import { textOf } from '@/kit/values'
import type { HeaderForm } from './headerRows'

/** Fills in a customer whom the business knows. What was typed while they were looked up is newer. */
export function matchCustomer(form: HeaderForm, here: AppWindow) {
  const { name, mobile, address } = form
  return pickInto(here, customersMatching(form.match, 'order'), (found): Partial<HeaderForm> | undefined => {
    if (form.name !== name || form.mobile !== mobile) return
    return {
      match: '',
      name: textOf(found.CustName),
      mobile: textOf(found.CustMob),
      // An address that is known tells its region itself.
      ...(form.address === address && { address: textOf(found.custaddress), fprovince: '', fcity: '', fCounty: '' }),
      store: textOf(found.comName),
      UserComCode: textOf(found.comCode),
    }
  })
}
