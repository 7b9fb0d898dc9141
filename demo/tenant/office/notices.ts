/*
 * Shows people the messages they have received or sent, and marks messages as read. One row in
 * `notices` belongs to one receiver and carries its own `read` mark, which the tabs filter by and
 * the second endpoint sets. That endpoint also marks discount codes as read, since they are
 * announced by the same request.
 */
import type { Notice as Told } from '../../../src/modules/notices/records.ts'
import type { Business } from '../../business/business.ts'
import { discountCodes } from '../../business/discount-codes.ts'
import { type Notice, notices } from '../../business/notices.ts'
import type { Staff } from '../../business/staff.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

/** Messages between staff, and from the system to them. */
export function endpoints({ all, find }: Business): Endpoint[] {
  // The unread tab, the number beside it and the marking all use this, so they agree.
  const unreadOf = (me: Staff) => all(notices).filter(({ to, read }) => to === me && !read)
  const tabs: Record<string, (me: Staff) => Notice[]> = {
    unread: unreadOf,
    // Looked up by the sent `strtype`; a name that is not a key here ends in the Misuse below.
    readed: (me) => all(notices).filter(({ to, read }) => to === me && read),
    /** What went to several people stands there once. */
    sended: (me) => {
      // The sender is stored as a name and not as a staff object, hence the comparison by name.
      const sent = all(notices).filter(({ from }) => from === me.name)
      // Keeps the first row with each text: one text to three people gives three rows, of which
      // the first stays. Only the text is compared, so separate messages with equal wording also
      // become one.
      return sent.filter((notice, at) => sent.findIndex(({ text }) => text === notice.text) === at)
    },
  }
  const told = ({ id, title, from, text, time }: Notice): Told => ({
    fID: id,
    fKEY: title,
    fSendUserName: from,
    fSendTime: time,
    fRemark: text,
    HeadPortrait: '',
  })
  return [
    post(
      '/Notice/GetNoticeList',
      ['strQuery', 'pageSize', 'pageIndex', 'strtype'],
      ({ pageSize, pageIndex, strtype }, me) => {
        const rows = tabs[strtype]?.(me)
        if (!rows) throw new Misuse(`there is no tab "${strtype}"`)
        // The total counts the rows before paging, and the unread number is the same whichever tab
        // is open.
        return ok({
          list: pageOf(rows, pageIndex, pageSize).map(told),
          total: rows.length,
          Sumunread: unreadOf(me).length,
        })
      },
    ),
    post('/Notice/fsetNoticeReaded', ['strbillID', 'strType'], ({ strbillID, strType }, me) => {
      // An empty `strType` is meant for a discount code. When no code has that id, the request
      // falls through to the check below and throws there.
      const code = strType === '' && find(discountCodes, strbillID)
      if (code) {
        code.read = true
        return ok(null, '操作成功')
      }
      // 'all' has to come with 'all', and a single id with one space.
      if (strType !== (strbillID === 'all' ? 'all' : ' ')) throw new Misuse(`strType is "${strType}"`)
      const read = unreadOf(me).filter(({ id }) => ['all', id].includes(strbillID))
      // Marking everything succeeds even when nothing is unread; a single message that is already
      // read is refused.
      if (!read.length && strbillID !== 'all') return refused('该消息已读')
      for (const notice of read) notice.read = true
      return ok(null, '操作成功')
    }),
  ]
}
