import { holdPassword, type Identity, withoutBlanks } from '@/business/account'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { maker, type Reply, sayWhy } from '@/server/request'
import { currentUser, startSignIn, storeSession } from '@/server/session'
import { rememberPhone, type SignedIn } from './accounts'

/** What a person types to get an app account, in the order of the page. */
export const registrationFields = {
  serverurl: '服务器地址',
  username: '员工账号',
  password: '密码',
  account: '手机号',
  captcha: '验证码',
}
export type RegistrationField = keyof typeof registrationFields
export type RegistrationForm = Record<RegistrationField, string>

/** A server's host and port, however the person copied them: with a scheme, full-width marks, blanks or a slash. */
export const normalizeServerAddress = (typed: string) =>
  withoutBlanks(typed.toLowerCase())
    .replaceAll('：', ':')
    .replace(/https?:/g, '')
    .replaceAll('/', '')
    .replaceAll('。', '.')

/** Whom the form means, as both servers spell them. */
export const registrant = ({ serverurl, username, account }: RegistrationForm): Identity => ({
  serverurl: normalizeServerAddress(serverurl),
  username: withoutBlanks(username).toUpperCase(),
  account: withoutBlanks(account).toLowerCase(),
})

export const checkAddress = (strCustServiceAddress: string, unwanted?: AbortSignal) =>
  maker.post('/User/CheckCustServiceAddressisCorrect', { strCustServiceAddress }, { unwanted })
export const addressUnchecked = '网络异常,判断服务器地址是否正确接口调用失败！'

/** What a registration comes to; "perhaps" when nobody knows, since its reply got lost. */
type Registered = 'yes' | 'no' | 'perhaps'

/**
 * Makes an app account and signs in with it. Whoever is signed in stays so until then. It ends with its page, but for the
 * registration itself, which the page waits for.
 */
export async function register(here: AppWindow, form: RegistrationForm, gone: AbortSignal): Promise<Registered> {
  const who = registrant(form)
  const address = await checkAddress(who.serverurl, gone)
  if (!address.ok) return failed(address, addressUnchecked)
  for (const [field, name] of Object.entries(registrationFields)) {
    if (form[field as RegistrationField]) continue
    toast(`${name}不允许为空`)
    return 'no'
  }
  const { account: phone } = who
  const captcha = { phone, captcha: form.captcha, captchaType: 1 }
  const checked = await maker.post('/user/checkcaptcha', captcha, { unwanted: gone })
  if (gone.aborted) return 'no'
  if (!checked.ok) return failed(checked, '网络异常3！')
  if (!currentUser()) rememberPhone(phone)

  const isLatest = startSignIn()
  const { password } = form
  const reply = await here.staysFor(maker.post<SignedIn>('/user/register', { ...who, password, accounttype: 2 }))
  if (!reply.ok) {
    failed(reply, '网络异常2！')
    return reply.failure && !reply.undone ? 'perhaps' : 'no'
  }
  const { token, list } = reply.data ?? {}
  if (!token || !list?.[0]) {
    toast('网络异常2！')
    return 'perhaps'
  }
  if (!isLatest() || gone.aborted) return 'no'
  storeSession({ ...who, token, userinfo: list[0] })
  await holdPassword(who, password)
  return 'yes'
}

function failed(reply: Exclude<Reply<unknown>, { ok: true }>, whenLost: string): 'no' {
  sayWhy(reply, whenLost)
  return 'no'
}
