/*
 * Lists, closes and changes staff accounts directly on the staff records of one business. A phone
 * number is what makes a member count as registered, so closing an account just empties it.
 */
import type { Business } from '../business/business.ts'
import { staff } from '../business/staff.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../http/endpoints.ts'
import { helpAccessCode } from './settings.ts'

/** The app accounts as their owners and the tenant's administrators see them. */
export function endpoints(business: Business): Endpoint[] {
  // Worked out anew for each request, so an account closed a moment ago is already gone from the
  // list.
  const registered = () => business.all(staff).filter((member) => member.phone)
  return [
    post('/user/GetAccountUrlList', ['strServerUrl', 'strQuery'], ({ strServerUrl, strQuery }) => {
      // This endpoint wants the address with "/zwapi" behind it, whereas closing an account
      // compares the bare address.
      if (strServerUrl !== `${business.address}/zwapi`) throw new Misuse(`strServerUrl is "${strServerUrl}"`)
      return ok(
        registered()
          .filter(({ name, phone }) => name.includes(strQuery) || phone.includes(strQuery))
          .map(({ id, name, phone }) => ({
            RealName: name,
            UserName: id,
            Account: phone,
            ServerUrl: business.address,
          })),
      )
    }),
    post('/user/UnAccountByUserID', ['strServerUrl', 'strAccount', 'strUserName'], (fields) => {
      const { strServerUrl, strAccount, strUserName } = fields
      // Code and phone must belong to the same member; closing an account twice is refused, since
      // the phone is empty by then.
      const member = registered().find(({ id, phone }) => id === strUserName && phone === strAccount)
      if (!member || strServerUrl !== business.address) return refused('该账号不存在或已注销！')
      member.phone = ''
      return ok(null, '注销成功')
    }),
    post('/user/updateuseravatarurl', ['userid', 'avatarurl'], ({ userid, avatarurl }, me) => {
      if (userid !== me.id) throw new Misuse(`userid is "${userid}", but ${me.id} asks`)
      me.avatar = avatarurl
      return ok(null, '修改成功')
    }),
    post('/user/GetSystemHelpDir', ['sPwd'], ({ sPwd }) =>
      sPwd === helpAccessCode ? ok(`http://${business.address}/site/help.html`) : refused('没有访问权限，'),
    ),
  ]
}
