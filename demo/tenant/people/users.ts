/*
 * Tells the app about the signed-in person: their details, the rights they hold, and how many
 * notices and approvals wait for them. The answers are worked out from me, so a staff id sent
 * along is only compared with it. The remaining endpoints recognise phones with a home bar and
 * give fixed answers about updates.
 */
import type { StaffUser } from '../../../src/server/session.ts'
import type { Business } from '../../business/business.ts'
import { notices } from '../../business/notices.ts'
import { faultOfRight, holds, rightsOfTab } from '../../business/rights.ts'
import { users } from '../../business/users.ts'
import { anyone, type Endpoint, getOrPost, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { decisionsOf } from '../office/approvals.ts'

/** Who is signed in, what they may do, and what waits for them. */
export function endpoints(business: Business): Endpoint[] {
  return [
    post('/user/getuserinfo', [], (_, me) => {
      // Nearly all of it comes from me; only fOnlyForSend needs the user record, and is 0 if there
      // is none.
      const user: StaffUser = {
        Id: me.account,
        UserID: me.id,
        UserName: me.name,
        UserJob: me.job,
        UserAdress: me.store.name,
        UserComCode: me.store.id,
        AvatarUrl: me.avatar,
        HeadPortrait: me.portrait,
        UserLock: me.locked,
        FDiscount: me.lowestDiscount,
        FAllowPchs: me.lowestSpecial,
        fOnlyForSend: business.find(users, me.id)?.delivers ? 1 : 0,
      }
      return ok([user])
    }),
    post('/User/GetAPPAuthList', ['strtype', 'strUserID'], ({ strtype, strUserID }, me) => {
      const held = rightsOfTab(me, strtype)
      // Holding no right on a tab is no error: an empty list is truthy and passes.
      if (!held) throw new Misuse(`there is no tab "${strtype}"`)
      if (strUserID !== me.id) throw new Misuse(`strUserID is "${strUserID}", but ${me.id} asks`)
      return ok(held.map((AuthorID) => ({ AuthorID })))
    }),
    getOrPost('/author/checkauthor', ['authorid', 'objform'], ({ authorid, objform }, me) => {
      // A fault in the question itself throws, while lacking the right is an ordinary answer sent
      // with ok.
      const fault = faultOfRight(authorid, objform)
      if (fault) throw new Misuse(fault)
      return ok(holds(me, authorid))
    }),
    post('/user/GetUnhandleList', [], (_, me) => {
      const unread = business.all(notices).filter(({ to, read }) => to === me && !read)
      const waiting = decisionsOf(business, me).filter((entry) => !entry.IsAudited)
      // Both counts have the same key, so their order tells them apart: notices first, then
      // approvals.
      return ok({ UnProcesslist: [{ strUnhandle: unread.length }, { strUnhandle: waiting.length }] })
    }),
    /** Phones without a home button: iPhone X and those since iPhone 11, by name or by model number. */
    post('/Query/GetjudgeiPhoneModelHomeBar', ['strPhoneModel'], ({ strPhoneModel }) =>
      /iPhone ?(X|1[1-9])/i.test(strPhoneModel) ? ok() : refused('该机型没有底部横条'),
    ),
    anyone.get('/UpdateVersion/UpdateZwAPI', [], () => ok(null, '已是最新版本')),
    post('/UpdateVersion/UpdateDBVersion', [], () => ok(null, '已是最新版本')),
  ]
}
