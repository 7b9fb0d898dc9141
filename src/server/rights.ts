import { type Failure, type Refusal, type Reply, tenant } from './request'
import { currentUser } from './session'

/** The tenant's answer to "may this person do that?", or why it couldn't be asked: that is no refusal. */
export type Right = 'granted' | 'refused' | Refusal | Failure

/** Some servers write 1 for true, or either as text. */
const isYes = (answer: unknown) => /^(1|true)$/i.test(String(answer))

/**
 * Asks whether the signed-in person holds a right. `objform` is the form of the tenant's desktop program that the right
 * belongs to; whole modules belong to its main window.
 */
export async function checkRight(
  authorid: string,
  objform = 'FrmMDIMain',
  method: 'GET' | 'POST' = 'GET',
  unwanted?: AbortSignal,
): Promise<Right> {
  const ask = method === 'GET' ? tenant.get : tenant.post
  const reply = await ask<unknown>('/author/checkauthor', { authorid, objform }, { unwanted })
  if (!reply.ok) return reply
  return isYes(reply.data) ? 'granted' : 'refused'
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
