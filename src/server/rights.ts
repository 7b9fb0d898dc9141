import { type FailureKind, type Reply, tenant } from './request'
import { currentUser } from './session'

/** The tenant's answer to "may this person do that?": yes, no, or how the question got lost. */
export type Power = 'true' | 'false' | FailureKind

/** A right is granted by a reply that succeeds and says true, and by nothing else. */
export const powerOf = (reply: Reply<unknown>): Power =>
  reply.failure ?? (reply.ok && reply.data === true ? 'true' : 'false')

/**
 * Asks whether the signed-in person holds a right. `objform` is the form of the tenant's desktop program that the right
 * belongs to; whole modules belong to its main window.
 */
export async function power(authorid: string, objform = 'FrmMDIMain', method: 'get' | 'post' = 'get'): Promise<Power> {
  return powerOf(await tenant[method]<boolean>('/author/checkauthor', { authorid, objform }))
}

export const refusedRight = (name: string) => `没有[${name}]权限,请联系管理员`

/** One right of the signed-in person, as the tabs list them. */
export interface AppAuthEntry {
  AuthorID: string
}

/** The rights that decide what a tab shows. */
export function appRights(strtype: 'index' | 'work' | 'cust' | 'my', strUserID = currentUser()?.UserID) {
  return tenant.post<AppAuthEntry[]>('/User/GetAPPAuthList', { strtype, strUserID })
}
