import { type FailureKind, type Reply, tenant } from './request'
import { currentUser } from './session'

/** The tenant's answer to "may this person do that?"; "odd" is a reply that answers something else. */
export type Right = 'granted' | 'refused' | 'odd' | FailureKind
export type Power = 'true' | 'false' | FailureKind

/** Some servers write 1 for true, or either as text. */
const isYes = (answer: unknown) => /^(1|true)$/i.test(String(answer))

/**
 * Asks whether the signed-in person holds a right. `objform` is the form of the tenant's desktop program that the right
 * belongs to; whole modules belong to its main window. Only a reply that succeeds and says yes grants it.
 */
export async function checkRight(
  authorid: string,
  objform: string,
  method: 'GET' | 'POST' = 'GET',
  unwanted?: AbortSignal,
): Promise<Right> {
  const ask = method === 'GET' ? tenant.get : tenant.post
  const reply = await ask<unknown>('/author/checkauthor', { authorid, objform }, { unwanted })
  if (reply.failure) return reply.failure
  if (!reply.ok) return 'odd'
  return isYes(reply.data) ? 'granted' : 'refused'
}

/** The same for whoever only wants to know yes, no, or how the question got lost. */
export async function power(authorid: string, objform = 'FrmMDIMain', unwanted?: AbortSignal): Promise<Power> {
  const answer = await checkRight(authorid, objform, 'GET', unwanted)
  if (answer === 'granted') return 'true'
  return answer === 'refused' || answer === 'odd' ? 'false' : answer
}

export const refusedRight = (name: string) => `没有[${name}]权限,请联系管理员`

/** The rights that decide what a tab shows, by their ids. */
export async function appRights(
  strtype: 'index' | 'work' | 'cust' | 'my',
  unwanted?: AbortSignal,
): Promise<Reply<Set<string>>> {
  const fields = { strtype, strUserID: currentUser()?.UserID }
  const reply = await tenant.post<{ AuthorID: string }[] | null>('/User/GetAPPAuthList', fields, { unwanted })
  return reply.ok ? { ...reply, data: new Set(reply.data?.map(({ AuthorID }) => AuthorID)) } : reply
}
