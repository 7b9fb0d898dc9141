import { checkVersion, updateTenantInterface } from '@/business/version'
import { withoutTaps } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type AppWindow, openAlone } from '@/host/windows'
import { appVersion } from '@/phone/device'
import { expired, sayWhy } from '@/server/request'
import { refreshUserInfo } from '@/server/user'

/** Looks for a newer app, whenever somebody wants to know. */
export async function checkForUpdate(here: AppWindow, recorded: 'before' | 'never' = 'before') {
  updateTenantInterface()
  const found = await withoutTaps(
    here,
    checkVersion(here, { newer: 'update', recorded, sayRefusal: (reply) => sayWhy(reply) }),
  )
  if (found === 'current') toast(`已经是最新 ${appVersion} 版本，不需要更新。`)
  if (found === 'lost') toast('网络异常！')
}

/** Reads the person's record anew. A session that the server no longer knows leads back to the sign-in. */
export async function loadUser() {
  const reply = await refreshUserInfo()
  if (reply.ok || reply.failure) return
  if (reply.code === expired) openAlone('login')
  else sayWhy(reply)
}
