import { toast } from '@/host/toast'
import { maker, type Reply, sayWhy } from '@/server/request'
import { currentUser, startSignIn, storeSession } from '@/server/session'
import { holdPassword, type Identity, rememberPhone, type SignedIn, withoutBlanks } from './accounts'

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

export const checkAddress = (strCustServiceAddress: string) =>
  maker.post('/User/CheckCustServiceAddressisCorrect', { strCustServiceAddress })
export const addressUnchecked = '网络异常,判断服务器地址是否正确接口调用失败！'

/** Makes an app account and signs in with it; answers whether it is there. Whoever is signed in stays so until then. */
export async function register(form: RegistrationForm): Promise<boolean> {
  const who = registrant(form)
  const address = await checkAddress(who.serverurl)
  if (!address.ok) return failed(address, addressUnchecked)
  for (const [field, name] of Object.entries(registrationFields)) {
    if (form[field as RegistrationField]) continue
    toast(`${name}不允许为空`)
    return false
  }
  const { account: phone } = who
  const checked = await maker.post('/user/checkcaptcha', { phone, captcha: form.captcha, captchaType: 1 })
  if (!checked.ok) return failed(checked, '网络异常3！')
  if (!currentUser()) rememberPhone(phone)

  const isLatest = startSignIn()
  const { password } = form
  const reply = await maker.post<SignedIn>('/user/register', { ...who, password, accounttype: 2 })
  if (!reply.ok) return failed(reply, '网络异常2！')
  const { token, list } = reply.data ?? {}
  if (!token || !list?.[0]) return failed({ ok: false, failure: 'parsererror' }, '网络异常2！')
  if (!isLatest()) return false
  storeSession({ ...who, token, userinfo: list[0] })
  await holdPassword(who, password)
  return true
}

function failed(reply: Exclude<Reply<unknown>, { ok: true }>, whenLost: string) {
  sayWhy(reply, whenLost)
  return false
}
