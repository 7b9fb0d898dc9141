import { joined, textOf } from '@/kit/values'
import { credentials } from '@/phone/credentials'
import { deviceStorage } from '@/phone/storage'
import { currentUser } from '@/server/session'

/** Who signs in where. */
export interface Identity {
  account: string
  serverurl: string
  username: string
}

export const withoutBlanks = (text: string | null | undefined) => textOf(text).replace(/\s/g, '')

/** Where the phone's protected storage holds an account's password. */
const accountPasswordKey = ({ account, serverurl, username }: Identity) =>
  `${withoutBlanks(joined`${account}${serverurl}`).toLowerCase()}${withoutBlanks(username).toUpperCase()}password`

export const heldPassword = (who: Identity) => credentials.get(accountPasswordKey(who))
/** Only one that a server has accepted. */
export const holdPassword = (who: Identity, password: string) => credentials.set(accountPasswordKey(who), password)

/** The account that the phone is signed in with, or was when the app was closed. */
export function rememberedAccount() {
  const userinfo = currentUser()
  const serverurl = deviceStorage.get('serverurl')
  if (!userinfo || !serverurl) return
  const account = deviceStorage.get('account') ?? ''
  const squeezed = (text: string) => withoutBlanks(text).toLowerCase()
  const who = { account: squeezed(account), serverurl: squeezed(serverurl), username: squeezed(userinfo.UserID) }
  return { who, userinfo, session: { account, serverurl, userinfo } }
}
