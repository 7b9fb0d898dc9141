import { type Reply, tenant } from './request'
import { currentUser, type StaffUser, storedToken, storeUser } from './session'
import { newestOnly } from './unwanted'

/** The signed-in person's record on their own server. */
export const readUser = (unwanted?: AbortSignal) => tenant.post<StaffUser[]>('/user/getuserinfo', {}, { unwanted })

const newest = newestOnly()

/** Takes over what the server knows by now of the signed-in person, unless somebody else has signed in meanwhile. */
export async function refreshUserInfo(): Promise<Reply<StaffUser[]>> {
  const asker = storedToken()
  const reply = await readUser(newest())
  const user = reply.ok ? reply.data?.[0] : undefined
  const me = currentUser()?.UserID
  // An odd record would end the next start of the app.
  if (user?.UserID && (!me || user.UserID === me) && asker === storedToken()) storeUser(user)
  return reply
}
