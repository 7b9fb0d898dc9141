import { isIOS, phoneModel } from '@/phone/device'
import { deviceStorage } from '@/phone/storage'
import { tenant } from '@/server/request'

/** Bars at the bottom keep clear of the phone's home bar, where the phone itself doesn't say that it has one. */
export function applyHomeBar() {
  const raised = deviceStorage.get('iPhoneModel') === 'True'
  document.documentElement.style.setProperty(
    '--safe-bottom',
    raised ? 'max(34px, env(safe-area-inset-bottom, 0px))' : 'env(safe-area-inset-bottom, 0px)',
  )
}

/** Apple's phones don't all have a home bar; the tenant's server knows which do. */
export async function checkHomeBarModel() {
  if (!isIOS) return
  const reply = await tenant.post('/Query/GetjudgeiPhoneModelHomeBar', { strPhoneModel: phoneModel() })
  if (reply.ok || !reply.failure) deviceStorage.set('iPhoneModel', reply.ok ? 'True' : 'False')
  applyHomeBar()
}
