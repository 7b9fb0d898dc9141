import type { Role, User as Told, UserReply, UserRow } from '../../../src/modules/users/records.ts'
import type { StoreOrBrand, StoreRights } from '../../../src/modules/users/storeRights.ts'
import type { Business } from '../../business/business.ts'
import { type Staff, staff } from '../../business/staff.ts'
import { staffRecords } from '../../business/staff-records.ts'
import { everyStore, type Store } from '../../business/stores.ts'
import { type Powers, placesOf, roleGroups, type User, users } from '../../business/users.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

const row = ({ id, name, job, store, lowestDiscount, lowestSpecial }: Staff): UserRow => ({
  UserID: id,
  UserName: name,
  UserJob: job,
  UserAdress: store.name,
  FDiscount: lowestDiscount,
  FAllowPchs: lowestSpecial,
})

const told = ({ member, ...user }: User): Told => ({
  UserID: member.id,
  UserPSW: member.password,
  UserName: member.name,
  userJob: member.job,
  userAdress: member.store.name,
  userComCode: member.store.id,
  userLock: member.locked,
  fDiscount: member.lowestDiscount,
  fAllowPchs: member.lowestSpecial,
  fRetrievalCtrl: user.ofStore,
  fOnlyForSend: user.delivers,
  fMac: user.computer,
  UseWeb: user.usesApp,
})

const nothing: Powers = { browse: false, add: false, change: false, remove: false, everything: false }

/** What a save sends: the user, the lines of stores and brands, and the roles. */
interface Sent {
  user: Told
  lines: StoreRights[]
  roles: { GroupID: string }[]
}
const read = (struserMst: string, struserItem: string, strUserAuthor: string): Sent => ({
  user: JSON.parse(struserMst),
  lines: JSON.parse(struserItem),
  roles: JSON.parse(strUserAuthor),
})

/** Why a user can't be kept so, if they can't. */
const lacks = ({ UserID, UserPSW, fDiscount, fAllowPchs }: Told) =>
  (!UserID && '请选择用户！') ||
  (!UserPSW && '密码不能为空！') ||
  ([fDiscount, fAllowPchs].some((percent) => !(Number(percent) >= 0 && Number(percent) <= 100)) &&
    '折扣和比例必须在0到100之间！')

/** The users of the business's system, their roles, and what they may do in each store. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find, sessions } = business
  const lines = (): StoreOrBrand[] =>
    placesOf(business).map(({ id, name, kind }) => ({
      fType: kind,
      ComCode: id,
      ComName: name,
      ComCode2: kind === '品牌' ? id : '',
      ComName2: kind === '品牌' ? `${name}家居` : '',
    }))

  /** Whoever is shut out is so at once. */
  const signOut = (member: Staff) => {
    for (const [token, one] of sessions) if (one === member) sessions.delete(token)
  }

  function write(user: User, { user: sent, lines, roles }: Sent) {
    const { member } = user
    const groups = roleGroups.filter(({ id }) => roles.some(({ GroupID }) => GroupID === id))
    Object.assign(member, {
      password: sent.UserPSW,
      job: sent.userJob,
      locked: sent.userLock === 1,
      lowestDiscount: Number(sent.fDiscount),
      lowestSpecial: Number(sent.fAllowPchs),
      roles: groups.map(({ role }) => role),
      role: groups[0]?.role ?? member.role,
    })
    Object.assign(user, {
      ofStore: sent.fRetrievalCtrl === 1,
      delivers: sent.fOnlyForSend === 1,
      usesApp: sent.UseWeb === 1,
      computer: sent.fMac,
      powers: new Map(
        lines.map(({ ComCode, Ifselect, IfAdd, IfUpdate, IfDelete, IfAll }) => [
          ComCode,
          { browse: Ifselect, add: IfAdd, change: IfUpdate, remove: IfDelete, everything: IfAll },
        ]),
      ),
    })
    if (member.locked || !user.usesApp) signOut(member)
  }

  return [
    post(
      '/User/getUserList',
      ['strQuery', 'pageSize', 'pageIndex', 'strcomCode', 'strtype'],
      ({ strQuery, pageSize, pageIndex, strcomCode, strtype }) => {
        if (!['all', 'unlock', 'lock'].includes(strtype)) throw new Misuse(`there is no tab "${strtype}"`)
        const found = all(staff).filter(
          ({ name, store, locked }) =>
            name.includes(strQuery) &&
            ['', 'all', store.id].includes(strcomCode) &&
            (strtype === 'all' || locked === (strtype === 'lock')),
        )
        return ok({
          list: pageOf(found, pageIndex, pageSize).map(row),
          total: found.length,
          SumunLock: all(staff).filter(({ locked }) => !locked).length,
        })
      },
    ),
    get('/User/getUserItemByUserId', ['struserId'], ({ struserId }) => {
      const user = find(users, struserId)
      const groups = roleGroups.filter(({ role }) => user?.member.roles.includes(role))
      const reply: UserReply = {
        list: user ? [told(user)] : [],
        Item: lines().map((line): StoreRights => {
          const powers = user?.powers.get(line.ComCode) ?? nothing
          return {
            ...line,
            Ifselect: powers.browse,
            IfAdd: powers.add,
            IfUpdate: powers.change,
            IfDelete: powers.remove,
            IfAll: powers.everything,
            fDiscount: line.fType === '品牌' ? 90 : 0,
          }
        }),
        UserAuthor: [
          { GroupID: groups.map(({ id }) => id).join('|'), GroupName: groups.map(({ name }) => name).join('|') },
        ],
      }
      return ok(reply)
    }),
    get('/User/getUserItemforAdd', [], () => ok({ Item: lines() })),
    /** Whoever works here and isn't a user yet. */
    post('/User/getUserIDListforAdd', [], () =>
      ok({
        list: all(staffRecords)
          .filter(({ id, WorkStatus }) => !WorkStatus && !find(staff, id))
          .map(({ id, staffName, comname }) => ({
            jobnum: id,
            userinfo: `${staffName} ${id} ${comname}`,
            staffName,
            comname,
          })),
      }),
    ),
    post('/User/getUserAuthorUserGroup', ['struserId'], () =>
      ok({
        UserAuthor: roleGroups.map(({ id, name, about }): Role => ({ GroupID: id, GroupName: name, GroupDesc: about })),
      }),
    ),
    post('/User/sqlAddUserItem', ['struserMst', 'struserItem', 'strUserAuthor'], (fields) => {
      const sent = read(fields.struserMst, fields.struserItem, fields.strUserAuthor)
      const missing = lacks(sent.user)
      if (missing) return refused(missing)
      const record = find(staffRecords, sent.user.UserID)
      if (!record) throw new Misuse(`there is nobody with the staff id "${sent.user.UserID}"`)
      if (find(staff, record.id)) return refused('该用户已经存在！')
      const store = everyStore(business).find(({ id }) => id === record.comcode) as Store
      const member: Staff = {
        id: record.id,
        account: Math.max(...all(staff).map(({ account }) => account)) + 1,
        name: record.staffName,
        job: '',
        role: 'sales',
        roles: [],
        store,
        superior: all(staff).find((one) => one.store === store && one.role === 'manager'),
        phone: '',
        password: '',
        birthday: (record.brithday ?? '').slice(0, 10),
        avatar: '',
        portrait: '',
        locked: false,
        lowestDiscount: 100,
        lowestSpecial: 0,
      }
      const user: User = {
        ...{ id: record.id, member, powers: new Map(), ofStore: false, delivers: false, usesApp: true, computer: '' },
      }
      all(users).push(user)
      all(staff).push(member)
      write(user, sent)
      return ok(null, '添加成功！')
    }),
    post('/User/sqlEditUserItem', ['struserMst', 'struserItem', 'strUserAuthor'], (fields) => {
      const sent = read(fields.struserMst, fields.struserItem, fields.strUserAuthor)
      const user = find(users, sent.user.UserID)
      const missing = lacks(sent.user)
      if (!user || missing) return refused(missing || '该用户不存在！')
      write(user, sent)
      return ok(null, '修改成功！')
    }),
    post('/User/sqlUpdateAnyUserPwd', ['struserid', 'strnewpwd'], ({ struserid, strnewpwd }) => {
      const member = find(staff, struserid)
      if (!member || !strnewpwd) return refused(member ? '新密码不能为空！' : '该用户不存在！')
      member.password = strnewpwd
      return ok(null, '密码修改成功！')
    }),
  ]
}
