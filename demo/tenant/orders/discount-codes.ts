import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { discountCodes, isValid, lowestFor } from '../../business/discount-codes.ts'
import { notices } from '../../business/notices.ts'
import { orders } from '../../business/orders.ts'
import { colleagues, type Staff, staff } from '../../business/staff.ts'
import { type Endpoint, get, getOrPost, ok, post, type Reply, refused } from '../../http/endpoints.ts'

/** The refusal of a discount that somebody may not give by themselves; undefined when they may, or it was granted before. */
export function discountRefusal(me: Staff, discount: number, data: object, granted = 10): Reply | undefined {
  if (discount >= Math.min(lowestFor(me), granted)) return
  return { ...refused(`整单[${discount}]折，您折扣权限不足,请联系管理员`), data }
}

/** How somebody gets a discount granted that goes beyond their own limit. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find, now } = business

  const ask = (me: Staff, to: string, request: string, discount: string, so = ''): Reply => {
    const approver = find(staff, to)
    if (!approver) return refused('请选择授权人！')
    const code = String(100_000 + ((all(discountCodes).length * 271_828 + 314_159) % 900_000))
    all(discountCodes).unshift({
      id: String(7000 + all(discountCodes).length),
      code,
      from: me,
      to: approver,
      request,
      discount,
      order: find(orders, so),
      time: timeText(now()),
      read: false,
    })
    all(notices).unshift({
      id: String(Math.max(0, ...all(notices).map(({ id }) => Number(id))) + 1),
      to: approver,
      from: '系统',
      title: '折扣授权',
      text: `${request}，授权码：${code}`,
      time: timeText(now()),
      read: false,
    })
    return ok(null, '授权申请已发送')
  }

  return [
    get('/order/GetAuthorizationDisUser', ['strDiscount', 'strtype?', 'strcomcode?'], ({ strDiscount }, me) =>
      ok({
        list: colleagues(business)
          .filter((member) => member !== me && lowestFor(member) <= Number(strDiscount))
          .map(({ id, name }) => ({ UserID: id, UserName: name })),
        listCuser: [{ FDiscount: lowestFor(me) }],
      }),
    ),
    get('/order/GetSOAskCode', ['strReadUser', 'strDesc', 'strso'], ({ strReadUser, strDesc, strso }, me) =>
      ask(me, strReadUser, strDesc, /整单\[(.*)\]折/.exec(strDesc)?.[1] ?? '', strso),
    ),
    // The last name ends in a blank.
    post('/order/GetSOAskCode', ['strReadUser', 'strDesc', 'strdisCount ?'], (fields, me) =>
      ask(me, fields.strReadUser, fields.strDesc, fields['strdisCount '] ?? ''),
    ),
    getOrPost('/order/CheckSOAskCodeCorrect', ['strSo', 'strUserId', 'SOAskCode'], ({ strUserId, SOAskCode }, me) => {
      const known = all(discountCodes).find(
        ({ from, to, code }) => from === me && to.id === strUserId && code === SOAskCode,
      )
      if (!known) return refused('授权码错误！')
      return isValid(business, known) ? ok(null, '授权成功') : refused('授权码已过期，请重新申请！')
    }),
  ]
}
