/*
 * Answers the requests by which somebody gets into the app: which accounts belong to a phone
 * number, whether a captcha is right, signing in and out, and binding an account to a phone or
 * freeing it. Staff records and the sessions map of the business are the shared state. A sign-in
 * puts a token into that map, and serve.ts looks tokens up in the same map for each server's
 * requests. One phone may stand for several staff members, so a sign-in needs the staff id as
 * well.
 */
import { randomBytes } from 'node:crypto'
import type { AppAccount } from '../../src/modules/sign-in/accounts.ts'
import type { StaffUser } from '../../src/server/session.ts'
import type { Business } from '../business/business.ts'
import { type Staff, staff, testAccount } from '../business/staff.ts'
import { users } from '../business/users.ts'
import { anyone, type Endpoint, ok, post, refused } from '../http/endpoints.ts'
import { captchaOf, defaultPasswords } from './settings.ts'

/** What the sign-in tells about a user. The tenant's own user record says more. */
const userOf = (member: Staff): StaffUser => ({
  Id: member.account,
  UserID: member.id,
  UserName: member.name,
  UserJob: member.job,
  UserAdress: member.store.name,
  UserComCode: member.store.id,
  AvatarUrl: member.avatar,
  UserLock: member.locked,
  FDiscount: member.lowestDiscount,
  FAllowPchs: member.lowestSpecial,
})

/** Each account has a password of its own, and takes the two that the app tries by itself. */
const opens = (member: Staff, password: string) => [member.password, ...defaultPasswords].includes(password)

/**
 * Evens out typed text before it is compared: " NS 001" becomes "ns001".
 */
const squeezed = (text: string) => text.replace(/\s/g, '').toLowerCase()

/** The maker's server: who owns which app accounts, captchas, and sign-in. */
export function endpoints(business: Business): Endpoint[] {
  const { sessions } = business
  // Only the number asked for is squeezed; the stored one is compared as it stands, which is why
  // registering stores it squeezed.
  const accountsOf = (phone: string) => business.all(staff).filter((member) => member.phone === squeezed(phone))
  const accountExists = (phone: string) =>
    accountsOf(phone).length ? ok() : refused('该手机号尚未注册账号，请先注册！')

  // Each sign-in adds a token and leaves earlier ones valid, so one person can be signed in on
  // several devices. 129 bytes divide evenly by three and give 172 base64 characters without
  // padding.
  const signIn = (member: Staff) => {
    const token = randomBytes(129).toString('base64')
    sessions.set(token, member)
    const isOurs = member.phone === testAccount.phone
    return ok(
      { token, isCRM: isOurs ? 'Y' : 'N', CrmUserID: isOurs ? member.id : '', list: [userOf(member)] },
      '登录成功',
    )
  }

  // Gives the refusal, or false when the member may come in, so that callers can go on with ||. A
  // member without a user record is refused like one whose record doesn't allow the app.
  const shutOut = ({ id, locked }: Staff) =>
    (locked && refused('该用户已停用，请联系管理员！')) ||
    (!business.find(users, id)?.usesApp && refused('该用户未启用手机平台，请联系管理员！'))

  // No captcha is kept anywhere: the expected one is worked out again from the number, so this
  // also works when none was sent before.
  const checkCaptcha = (phone: string, captcha: string) =>
    captcha === captchaOf(squeezed(phone)) ? ok(null, '验证成功') : refused('验证码错误或已失效！')

  return [
    anyone.post(
      '/user/login',
      ['serverurl', 'username', 'password', 'accounttype', 'account', 'userAgent?'],
      ({ serverurl, username, password, account }) => {
        // The address is checked first, as a wrong one would mean that no server had been reached
        // at all.
        if (squeezed(serverurl) !== business.address) return refused(`服务器[${serverurl}]无法连接！`)
        if (!password) return refused('密码不能为空', -208)
        const member = accountsOf(account).find((one) => squeezed(one.id) === squeezed(username))
        // An unknown account and a wrong password get the same answer and the same code.
        if (!(member && opens(member, password))) return refused('用户名或密码错误', -208)
        return shutOut(member) || signIn(member)
      },
    ),
    anyone.post('/user/getaccountlist', ['accounttype', 'account'], ({ account }) => {
      // Taken once for the whole list. Sessions hold the staff objects themselves, so includes
      // compares by identity.
      const signedIn = [...sessions.values()]
      return ok(
        accountsOf(account).map(
          (member): AppAccount => ({
            Id: member.account,
            UserName: member.id,
            RealName: member.name,
            Account: member.phone,
            ServerUrl: business.address,
            AvatarUrl: member.avatar,
            IsLogin: signedIn.includes(member),
          }),
        ),
      )
    }),
    anyone.post('/User/CheckMobisExist', ['strMob'], ({ strMob }) => accountExists(strMob)),
    anyone.post('/user/logincheckphone', ['phone'], ({ phone }) => accountExists(phone)),
    anyone.post('/user/sendcaptcha', ['captchatype', 'phone'], () => ok(null, '验证码已发送')),
    anyone.post('/user/sendcaptcha', ['captchaType', 'phone'], () => ok(null, '验证码已发送')),
    anyone.post('/user/checkcaptcha', ['phone', 'captcha', 'captchatype'], ({ phone, captcha }) =>
      checkCaptcha(phone, captcha),
    ),
    anyone.post('/user/checkcaptcha', ['phone', 'captcha', 'captchaType'], ({ phone, captcha }) =>
      checkCaptcha(phone, captcha),
    ),
    anyone.post('/User/CheckCustServiceAddressisCorrect', ['strCustServiceAddress'], ({ strCustServiceAddress }) =>
      squeezed(strCustServiceAddress) === business.address ? ok() : refused('服务器地址不正确，请核对后重新输入！'),
    ),
    anyone.post(
      '/user/register',
      ['serverurl', 'username', 'password', 'accounttype', 'account'],
      ({ username, password, account }) => {
        // Searched by staff id among everybody, not by phone: the phone is what is about to be
        // bound.
        const member = business.all(staff).find((one) => squeezed(one.id) === squeezed(username))
        if (!member) return refused(`工号[${username}]不存在！`)
        if (!opens(member, password)) return refused('用户名或密码错误', -208)
        // Has to come before the phone is changed, so that a refused registration leaves the
        // record as it was.
        const refusal = shutOut(member)
        if (refusal) return refusal
        // Replaces any earlier number, and must precede signIn, which reads the phone to tell the
        // test account apart.
        member.phone = squeezed(account)
        return signIn(member)
      },
    ),
    post('/user/logout', [], (_, me) => {
      // Ends the person's sessions on all devices. The test account's fixed token stays, because
      // it is entered only once, when the demo starts. A Map allows deleting while it is walked
      // through.
      for (const [token, member] of sessions) if (member === me && token !== testAccount.token) sessions.delete(token)
      return ok(null, '退出成功')
    }),
    post('/user/UnAccount', [], (_, me) => {
      // Without a number the account is no longer found by its old phone until it is registered
      // again. Here the fixed token goes too.
      me.phone = ''
      for (const [token, member] of sessions) if (member === me) sessions.delete(token)
      return ok(null, '注销成功')
    }),
  ]
}
