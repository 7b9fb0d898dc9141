import { type Reply, tenant } from './request'
import { currentUser, type StaffUser, storedToken, storeUser } from './session'
import { newestOnly } from './unwanted'

/** The signed-in person's record on their own server. */
export const readUser = (unwanted?: AbortSignal) => tenant.post<StaffUser[]>('/user/getuserinfo', {}, { unwanted })

const newest = newestOnly()

/** Servers spell a staff id as they like. */
const idOf = (user: Partial<StaffUser> | null | undefined) => user?.UserID?.toString().trim().toUpperCase()

/**
 * Takes over what the server knows by now of the signed-in person, unless somebody else has signed in meanwhile. What isn't
 * about that person counts for nothing: the next start would know nobody.
 */
export async function refreshUserInfo(): Promise<Reply<StaffUser[]>> {
  const asker = storedToken()
  const reply = await readUser(newest())
  const user = reply.ok ? reply.data?.[0] : undefined
  if (user && idOf(user) && idOf(user) === idOf(currentUser()) && asker === storedToken()) storeUser(user)
  return reply
}
