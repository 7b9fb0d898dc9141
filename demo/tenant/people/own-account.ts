/*
 * Lets people read business cards, edit their own card, picture and password, and have a staff id
 * and phone number confirmed before registering. A card is put together on request from the staff
 * member, the staff record with the phone number, and a text that holds just the profile and the
 * pictures. Edits go straight into the records of me, the person who asks, while a card can be
 * read for any staff id.
 */
import type { BusinessCard } from '../../../src/modules/me/card.ts'
import { type Business, records } from '../../business/business.ts'
import { staff } from '../../business/staff.ts'
import { staffRecords } from '../../business/staff-records.ts'
import { anyone, type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { defaultPasswords } from '../../maker/settings.ts'

/** What somebody writes on their business card; the rest of it is their staff record. */
interface CardText {
  /** The staff id. */
  id: string
  profile: string
  /** The addresses of the card's pictures, joined by "|". */
  pictures: string
}

/**
 * Starts with one text for each staff member, under the same id, so that a staff id finds it
 * directly. Those at index 0, 2, 4 get a sample profile and two pictures; those at 1, 3, 5 start
 * empty.
 */
const cardTexts = records<CardText>('business cards', ({ all, photoAddress }) =>
  all(staff).map(({ id }, index) => ({
    id,
    profile: index % 2 ? '' : '用心搭配每一个家，欢迎到店坐坐。',
    pictures: index % 2 ? '' : ['sofa', 'table'].map(photoAddress).join('|'),
  })),
)

/** What people do about themselves: business card, password, picture, and registering for the app. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  return [
    get('/StaffData/AppletGetBusinessCard', ['strjobnum'], ({ strjobnum }) => {
      const member = find(staff, strjobnum)
      if (!member) throw new Misuse(`there is nobody with the staff id "${strjobnum}"`)
      // Somebody without a text still gets a card, with empty profile and pictures.
      const text = find(cardTexts, strjobnum)
      const card: BusinessCard & { comname: string } = {
        staffName: member.name,
        job: member.job,
        StaffTel: find(staffRecords, member.id)?.StaffTel ?? '',
        StaffQQ: `muju_${member.id.toLowerCase()}`,
        comname: member.store.name,
        ComAddress: member.store.address,
        HeadPortrait: member.portrait,
        fProfile: text?.profile ?? '',
        fImages: text?.pictures ?? '',
      }
      return ok({ list: [card] })
    }),
    post('/StaffData/SQLEditBusinessCard', ['strProfile', 'strfImages'], ({ strProfile, strfImages }, me) => {
      const card = find(cardTexts, me.id) as CardText
      // Both fields are overwritten, so a request that changes only the profile has to bring the
      // present pictures along.
      card.profile = strProfile
      card.pictures = strfImages
      return ok(null, '保存成功')
    }),
    post('/user/updateavatarurl', ['avatarurl'], ({ avatarurl }, me) => {
      me.portrait = avatarurl
      return ok(null, '修改成功')
    }),
    post('/User/UpdateUserPwd', ['oldpwd', 'newpwd', 'phone'], ({ oldpwd, newpwd, phone }, me) => {
      // A phone that isn't the caller's is a mistake of the app and throws; what the person typed
      // wrong is refused with a message to show.
      if (phone !== me.phone) throw new Misuse(`phone is "${phone}", but ${me.phone} asks`)
      if (![me.password, ...defaultPasswords].includes(oldpwd)) return refused('旧密码错误！')
      if (!newpwd) return refused('新密码不能为空！')
      me.password = newpwd
      return ok(null, '密码修改成功，请重新登录')
    }),
    get('/query/OfflineServer', [], () => ok(null, '服务已关闭')),

    /** Before somebody registers, their own server confirms who they are. */
    anyone.post('/User/CheckMobisExist', ['strjobnum', 'strMob'], ({ strjobnum, strMob }) => {
      // Case and surrounding spaces don't count: " a01 " finds A01.
      const member = all(staff).find((one) => one.id.toLowerCase() === strjobnum.trim().toLowerCase())
      if (!member) return refused(`工号[${strjobnum}]不存在！`)
      // Looks up by the id as recorded, not as typed. Without a staff record the number is
      // undefined, which equals no text, so the request is refused.
      return find(staffRecords, member.id)?.StaffTel !== strMob
        ? refused('手机号与员工资料不一致，请联系管理员！')
        : ok()
    }),
    anyone.post('/user/registercheckphone', ['phone'], ({ phone }) =>
      /^1\d{10}$/.test(phone) ? ok() : refused('手机号格式不正确！'),
    ),
    post('/User/UnAccountByUserIDRiZhi', ['struserID', 'strcustmob'], () => ok()),
  ]
}
