import { type FailureKind, tenant } from './request'
import { currentUser } from './session'

/** The tenant's answer to "may this person do that?"; "odd" is a reply that answers something else. */
export type Right = 'granted' | 'refused' | 'odd' | FailureKind
export type Power = 'true' | 'false' | FailureKind

/**
 * Asks whether the signed-in person holds a right. `objform` is the form of the tenant's desktop program that the right
 * belongs to; whole modules belong to its main window. Only a reply that succeeds and says true grants it.
 */
export async function checkRight(authorid: string, objform: string, method: 'GET' | 'POST' = 'GET'): Promise<Right> {
  const ask = method === 'GET' ? tenant.get : tenant.post
  const reply = await ask<boolean>('/author/checkauthor', { authorid, objform })
  if (reply.failure) return reply.failure
  if (!reply.ok) return 'odd'
  return reply.data === true ? 'granted' : 'refused'
}

/** The same for whoever only wants to know yes, no, or how the question got lost. */
export async function power(authorid: string, objform = 'FrmMDIMain'): Promise<Power> {
  const answer = await checkRight(authorid, objform)
  if (answer === 'granted') return 'true'
  return answer === 'refused' || answer === 'odd' ? 'false' : answer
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
