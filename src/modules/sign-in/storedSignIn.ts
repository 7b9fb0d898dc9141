import { heldPassword, holdPassword, rememberedAccount } from '@/business/account'
import { checkHomeBarModel } from '@/business/homeBar'
import { checkVersion, updateTenantInterface } from '@/business/version'
import { prompt } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type AppWindow, prepareWindow } from '@/host/windows'
import { idle } from '@/phone/screen'
import { sayWhy } from '@/server/request'
import { startSignIn, storeSession } from '@/server/session'
import { readUser } from '@/server/user'
import { isDriver, login, storeRegisterIds } from './accounts'

/**
 * Signs in with the account that the phone remembers and turns the window into the home tab, or into the frame of a
 * delivery driver. Wherever it stops, the page stays for the road by captcha.
 */
export async function autoLogin(here: AppWindow) {
  const remembered = rememberedAccount()
  if (!remembered) return
  const { who, userinfo } = remembered
  idle().then(() => prepareWindow('index'))
  const isLatest = startSignIn()
  const held = await heldPassword(who)
  const password = held ?? (await askPassword(here, '输入密码'))
  if (password === undefined || !isLatest()) return

  const signedIn = await login(who, password)
  if (!isLatest()) return
  if (!signedIn.ok) return sayWhy(signedIn)
  if (held === undefined) await holdPassword(who, password)

  updateTenantInterface()
  const version = await checkVersion(here, { newer: 'updateOrStore' })
  if (!isLatest()) return
  if (version === 'lost') toast('网络异常！')
  if (version !== 'current') return
  storeSession({ ...who, token: signedIn.data.token, userinfo })
  storeRegisterIds(signedIn.data)

  const user = await readUser()
  if (!isLatest()) return
  if (!user.ok) return sayWhy(user)
  checkHomeBarModel()
  await here.become(isDriver(user.data?.[0]) ? 'DeliveryMaster' : 'index')
}

export const askPassword = (here: AppWindow, title: string) =>
  prompt(here, { title, message: '请输入您的密码', hint: '请输入您的密码', masked: true })
