import { heldPassword, holdPassword, type Identity } from '@/business/account'
import { checkHomeBarModel } from '@/business/homeBar'
import { unsentGoods } from '@/business/unsent'
import { confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type AppWindow, openAlone } from '@/host/windows'
import { type Reply, sayWhy } from '@/server/request'
import { isHeldFor, type StaffUser, startSignIn, storeSession } from '@/server/session'
import { readUser } from '@/server/user'
import { settings } from '@/settings'
import { type AppAccount, isDriver, login, type SignedIn, storeRegisterIds, wantsPassword } from './accounts'
import { askPassword } from './storedSignIn'

const identity = ({ Account, ServerUrl, UserName }: AppAccount): Identity => ({
  account: Account,
  serverurl: ServerUrl,
  username: UserName,
})

/** Starts a sign-in that counts only as long as its list is open: whoever leaves that stays who they are. */
function startHere(here: AppWindow) {
  const isLatest = startSignIn()
  return () => isLatest() && here.isOpen
}

/** What somebody else has begun on this phone goes with the next person: not before that was said. */
async function mayReplace(here: AppWindow, { username, serverurl }: Identity): Promise<boolean> {
  const goods = isHeldFor(username, serverurl) ? '' : unsentGoods()
  return !goods || confirm(here, { message: `${goods}，登录其他账号后将被清除。确定登录吗？` })
}

/** The sign-in of a listed account also has to tell who that is. */
async function loginAs(who: Identity, password: string): Promise<Reply<SignedIn & { userinfo: StaffUser }>> {
  const reply = await login(who, password, { userAgent: '' })
  if (!reply.ok) return reply
  const userinfo = reply.data.list?.[0]
  return userinfo ? { ...reply, data: { ...reply.data, userinfo } } : { ok: false, failure: 'parsererror' }
}

/** Signs in with the first account of the list as soon as it is there, without leaving it. */
export async function preloginthis(here: AppWindow, account: AppAccount) {
  const isWanted = startHere(here)
  const who = identity(account)
  if (!(await mayReplace(here, who))) return
  const password = (await heldPassword(who)) || (settings.defaultPasswords.first ?? '')
  const reply = await loginAs(who, password)
  if (!isWanted()) return
  if (reply.ok) {
    storeSession({ ...reply.data, ...who })
    await holdPassword(who, password)
  } else if (wantsPassword(reply)) await askAndSignIn(here, who, password)
  else if (!reply.failure) sayWhy(reply)
}

/** Signs in with the account that was tapped and opens the app for it. */
export async function signInWith(here: AppWindow, account: AppAccount) {
  const isWanted = startHere(here)
  const who = identity(account)
  if (!(await mayReplace(here, who))) return
  const password = (await heldPassword(who)) || (settings.defaultPasswords.tapped ?? '')
  if (isWanted()) await loginthis(here, who, password)
}

async function loginthis(here: AppWindow, who: Identity, password: string) {
  const isLatest = startSignIn()
  const reply = await loginAs(who, password)
  if (!isLatest() || !here.isOpen) return
  if (reply.ok) {
    storeSession({ ...reply.data, ...who })
    storeRegisterIds(reply.data)
    await holdPassword(who, password)
    if (isLatest()) await enter(isLatest, reply.message)
  } else if (wantsPassword(reply)) {
    toast('用户名或密码错误！')
    await askAndSignIn(here, who, password)
  } else sayWhy(reply, '选择账号登录失败！！')
}

async function askAndSignIn(here: AppWindow, who: Identity, refused: string) {
  const typed = await askPassword(here, refused ? '密码错误' : '输入密码')
  if (typed !== undefined) await loginthis(here, who, typed)
}

/** Where the app begins depends on who somebody is: without an answer they stay on the list, and the next tap asks again. */
async function enter(isLatest: () => boolean, welcome: string) {
  const user = await readUser()
  if (!isLatest()) return
  if (user.ok) toast(welcome)
  else sayWhy(user)
  if (user.failure) return
  checkHomeBarModel()
  await openAlone(user.ok && isDriver(user.data?.[0]) ? 'DeliveryMaster' : 'center')
}
