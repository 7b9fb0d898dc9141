import { heldPassword, holdPassword, type Identity, rememberedAccount } from '@/business/account'
import { checkHomeBarModel } from '@/business/homeBar'
import { askVersion, checkVersion, updateTenantInterface } from '@/business/version'
import { prompt } from '@/host/dialogs'
import { prepareWindow } from '@/host/pages'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { idle } from '@/phone/screen'
import { sayWhy } from '@/server/request'
import { startSignIn, storeSession } from '@/server/session'
import { readUser } from '@/server/user'
import { isDriver, login, type SignedIn, storeRegisterIds, wantsPassword } from './accounts'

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
  // Both answers are needed before the app opens: one needn't wait for the other.
  const asked = askVersion()
  const signedIn = await enterPassword(here, who, isLatest)
  if (!signedIn) return

  updateTenantInterface()
  const version = await checkVersion(here, { newer: 'updateOrStore', asked })
  if (!isLatest()) return
  if (version === 'lost') toast('网络异常！')
  if (version !== 'current') return
  storeSession({ ...who, token: signedIn.token, userinfo })
  storeRegisterIds(signedIn)

  const user = await readUser()
  if (!isLatest()) return
  if (!user.ok) return sayWhy(user)
  checkHomeBarModel()
  await here.become(isDriver(user.data?.[0]) ? 'DeliveryMaster' : 'index')
}

/** Signs in with the held password. Where none is held, or it was changed elsewhere, the person is asked for it. */
async function enterPassword(here: AppWindow, who: Identity, isLatest: () => boolean): Promise<SignedIn | undefined> {
  const held = await heldPassword(who)
  let password = held ?? (await askPassword(here, '输入密码'))
  while (password !== undefined && isLatest()) {
    const reply = await login(who, password)
    if (!isLatest()) return
    if (reply.ok) {
      if (password !== held) await holdPassword(who, password)
      return reply.data
    }
    sayWhy(reply)
    password = wantsPassword(reply) ? await askPassword(here, '密码错误') : undefined
  }
}

export const askPassword = (here: AppWindow, title: string) =>
  prompt(here, { title, message: '请输入您的密码', hint: '请输入您的密码', masked: true })
