import type { Business } from '../../business/business.ts'
import { type Notice, notices } from '../../business/office.ts'
import type { Staff } from '../../business/staff.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

/** Messages between staff, and from the system to them. */
export function endpoints({ all }: Business): Endpoint[] {
  const unreadOf = (me: Staff) => all(notices).filter(({ JobNum, readed }) => JobNum === me.UserID && !readed)
  const tabs: Record<string, (me: Staff) => Notice[]> = {
    unread: unreadOf,
    readed: (me) => all(notices).filter(({ JobNum, readed }) => JobNum === me.UserID && readed),
    /** What went to several people stands there once. */
    sended: (me) => {
      const sent = all(notices).filter(({ fSendUserName }) => fSendUserName === me.UserName)
      return sent.filter((notice, at) => sent.findIndex(({ fRemark }) => fRemark === notice.fRemark) === at)
    },
  }
  return [
    post(
      '/Notice/GetNoticeList',
      ['strQuery', 'pageSize', 'pageIndex', 'strtype'],
      ({ pageSize, pageIndex, strtype }, me) => {
        const rows = tabs[strtype]?.(me)
        if (!rows) throw new Misuse(`there is no tab "${strtype}"`)
        const list = pageOf(rows, pageIndex, pageSize).map(({ JobNum, readed, ...notice }) => notice)
        return ok({ list, total: rows.length, Sumunread: unreadOf(me).length })
      },
    ),
    post('/Notice/fsetNoticeReaded', ['strbillID', 'strType'], ({ strbillID, strType }, me) => {
      if (strType !== (strbillID === 'all' ? 'all' : ' ')) throw new Misuse(`strType is "${strType}"`)
      const read = unreadOf(me).filter(({ fID }) => strbillID === 'all' || String(fID) === strbillID)
      if (!read.length && strbillID !== 'all') return refused('该消息已读')
      for (const notice of read) notice.readed = true
      return ok(null, '操作成功')
    }),
  ]
}
