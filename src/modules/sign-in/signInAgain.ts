import { heldPassword, rememberedAccount } from '@/business/account'
import { currentUser, storedToken, storeSession } from '@/server/session'
import { login, storeRegisterIds, wantsPassword } from './accounts'

/** The session for which the server has refused the held password: tried again and again, it could lock the account. */
let refusedFor: string | undefined

/** Renews an expired session with the password that the phone holds, in place: nothing that somebody has typed is lost. */
export async function signInAgain(): Promise<boolean> {
  const remembered = rememberedAccount()
  const expired = storedToken()
  const password = remembered && expired !== refusedFor && (await heldPassword(remembered.who))
  if (!password) return false
  const reply = await login(remembered.who, password)
  if (wantsPassword(reply)) refusedFor = expired
  // Somebody can have signed in by themselves meanwhile.
  if (!reply.ok || storedToken() !== expired || currentUser() !== remembered.userinfo) return false
  storeSession({ ...remembered.session, token: reply.data.token })
  storeRegisterIds(reply.data)
  return true
}
