import { holdPassword, type Identity } from '@/business/account'
import { isOn, rowsIn } from '@/kit/values'
import { deviceStorage } from '@/phone/storage'
import { maker, type Reply } from '@/server/request'
import { endSession, type StaffUser, startSignIn, storeSession } from '@/server/session'
import { settings } from '@/settings'

/** One of the accounts that a phone number owns: a staff id on a tenant's server. */
export interface AppAccount {
  Id: number
  UserName: string
  RealName: string
  /** The phone number that owns the account. */
  Account: string
  ServerUrl: string
  AvatarUrl?: string
  IsLogin?: boolean
}

export interface SignedIn {
  token: string
  isCRM?: string
  CrmUserID?: string
  list?: StaffUser[]
}

export async function listAccounts(unwanted: AbortSignal): Promise<Reply<AppAccount[]>> {
  const fields = { accounttype: 2, account: deviceStorage.get('account') }
  const reply = await maker.post('/user/getaccountlist', fields, { unwanted })
  return reply.ok ? { ...reply, data: rowsIn(reply.data) } : reply
}

/** Signs in at the maker's server, which asks the tenant's. A reply without a token signs nobody in. */
export async function login(
  { account, serverurl, username }: Identity,
  password: string,
  more: { userAgent?: '' } = {},
): Promise<Reply<SignedIn>> {
  const fields = { serverurl, username, password, accounttype: 2, account, ...more }
  const reply = await maker.post<SignedIn>('/user/login', fields)
  return reply.ok && !reply.data?.token ? { ok: false, failure: 'parsererror' } : reply
}

export const isDriver = (user: StaffUser | undefined) => isOn(user?.fOnlyForSend)

/** A password that is wrong or missing; any other refusal has nothing to do with it. */
export const wantsPassword = (reply: Reply<unknown>) =>
  !reply.ok && reply.code === -208 && ['用户名或密码错误', '密码不能为空'].includes(reply.message.trim())

export function storeRegisterIds({ isCRM, CrmUserID }: SignedIn) {
  deviceStorage.set('isCRM', isCRM ?? '')
  deviceStorage.set('CrmUserID', CrmUserID ?? '')
}

/**
 * Remembers whose accounts are listed. What the phone held of another number's person goes, so that one person's
 * account never meets another one's server.
 */
export function rememberPhone(phone: string) {
  if (deviceStorage.get('account') !== phone) {
    startSignIn()
    endSession()
  }
  deviceStorage.set('account', phone)
}

/** The account that works without a captcha, where the settings give one. */
export function isTestAccount(phone: string, captcha: string) {
  const { testAccount } = settings
  return !!testAccount && testAccount.phone === phone && testAccount.captcha === captcha
}

export async function storeTestAccount() {
  const { testAccount, demonstrationAddress, defaultPasswords } = settings
  if (!testAccount) return
  startSignIn()
  storeSession({
    token: testAccount.token,
    serverurl: demonstrationAddress,
    account: testAccount.phone,
    userinfo: {
      Id: 2,
      UserID: testAccount.staffId,
      UserName: testAccount.staffName,
      UserJob: '开发工程师',
      UserAdress: testAccount.storeName,
      UserComCode: testAccount.storeCode,
      AvatarUrl: '',
      UserLock: false,
      FDiscount: 0,
      FAllowPchs: 80,
    },
  })
  const who = { account: testAccount.phone, serverurl: demonstrationAddress, username: testAccount.staffId }
  if (defaultPasswords.first) await holdPassword(who, defaultPasswords.first)
}
