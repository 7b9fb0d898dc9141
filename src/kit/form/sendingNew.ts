import { confirm, withoutTaps } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import { type Reply, type Request, send } from '@/server/request'

export const perhapsStored = '上次提交没有收到回复，可能已经保存成功。确定再次提交吗？'
/** After a new record without an answer, another one goes out only when somebody wants it to. */
export const askAgain = (here: AppWindow) => confirm(here, { message: perhapsStored })

/**
 * Sends what somebody adds to what a page shows, such as a comment. Where a reply got lost, the server may have it:
 * the next one waits for a question, and nothing is answered where that is declined.
 */
export function sendingNew(here: AppWindow) {
  let isUnsure = false
  return async (request: Request): Promise<Reply<unknown> | undefined> => {
    if (isUnsure && !(await askAgain(here))) return
    const reply = await withoutTaps(here, here.staysFor(send(request)))
    // A refusal says nothing of the one before it.
    isUnsure = !reply.ok && (isUnsure || (!!reply.failure && !reply.undone))
    return reply
  }
}
