import { type Business, records } from '../../business/business.ts'
import { staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { anyone, type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { defaultPasswords } from '../../maker/settings.ts'

/** What somebody writes on their business card; the rest of it is their staff record. */
interface CardText {
  UserID: string
  fProfile: string
  /** The addresses of the card's pictures, joined by "|". */
  fImages: string
}

const cardTexts = records<CardText>('business cards', ({ all, address }) =>
  all(staff).map(({ UserID }, index) => ({
    UserID,
    fProfile: index % 2 ? '' : '用心搭配每一个家，欢迎到店坐坐。',
    fImages: index % 2 ? '' : `http://${address}/photo/sofa.jpg|http://${address}/photo/table.jpg`,
  })),
)

/** What people do about themselves: business card, password, picture, and registering for the app. */
export function endpoints(business: Business): Endpoint[] {
  const { all } = business
  return [
    get('/StaffData/AppletGetBusinessCard', ['strjobnum'], ({ strjobnum }) => {
      const member = all(staff).find((one) => one.UserID === strjobnum)
      if (!member) throw new Misuse(`there is nobody with the staff id "${strjobnum}"`)
      const store = all(stores).find((one) => one.ComCode === member.UserComCode)
      const { fProfile, fImages } = all(cardTexts).find((one) => one.UserID === strjobnum) as CardText
      const card = {
        staffName: member.UserName,
        job: member.UserJob,
        StaffTel: member.phone,
        StaffQQ: `muju_${member.UserID.toLowerCase()}`,
        comname: member.UserAdress,
        ComAddress: store?.ComAddress ?? '',
        HeadPortrait: member.HeadPortrait,
        fProfile,
        fImages,
      }
      return ok({ list: [card] })
    }),
    post('/StaffData/SQLEditBusinessCard', ['strProfile', 'strfImages'], ({ strProfile, strfImages }, me) => {
      const card = all(cardTexts).find((one) => one.UserID === me.UserID) as CardText
      card.fProfile = strProfile
      card.fImages = strfImages
      return ok(null, '保存成功')
    }),
    post('/user/updateavatarurl', ['avatarurl'], ({ avatarurl }, me) => {
      me.HeadPortrait = avatarurl
      return ok(null, '修改成功')
    }),
    post('/User/UpdateUserPwd', ['oldpwd', 'newpwd', 'phone'], ({ oldpwd, newpwd, phone }, me) => {
      if (phone !== me.phone) throw new Misuse(`phone is "${phone}", but ${me.phone} asks`)
      if (![me.password, ...defaultPasswords].includes(oldpwd)) return refused('旧密码错误！')
      if (!newpwd) return refused('新密码不能为空！')
      me.password = newpwd
      return ok(null, '密码修改成功，请重新登录')
    }),
    get('/query/OfflineServer', [], () => ok(null, '服务已关闭')),

    /** Before somebody registers, their own server confirms who they are. */
    anyone.post('/User/CheckMobisExist', ['strjobnum', 'strMob'], ({ strjobnum, strMob }) => {
      const member = all(staff).find((one) => one.UserID.toLowerCase() === strjobnum.trim().toLowerCase())
      if (!member) return refused(`工号[${strjobnum}]不存在！`)
      return member.phone && member.phone !== strMob ? refused('手机号与员工资料不一致，请联系管理员！') : ok()
    }),
    anyone.post('/user/registercheckphone', ['phone'], ({ phone }) =>
      /^1\d{10}$/.test(phone) ? ok() : refused('手机号格式不正确！'),
    ),
    post('/User/UnAccountByUserIDRiZhi', ['struserID', 'strcustmob'], () => ok()),
  ]
}
