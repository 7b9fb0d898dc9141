/*
 * Builds the script that hands the app its settings, and holds the password and captcha rules that
 * the sign-in endpoints share. Nothing is stored here: the script is put together anew at each
 * call from the business as it then stands. The business must have its address by then, since
 * nearly all the links are made from it. Captchas are worked out from the phone number alone, so
 * whoever lists the people and whoever checks a captcha come to the same one: a number ending in
 * 1234 gets 661234.
 */
import type { Settings } from '../../src/settings.ts'
import type { Business } from '../business/business.ts'
import { staff, testAccount } from '../business/staff.ts'

/** Stand in for a password that the phone doesn't hold; every account takes them. */
export const defaultPasswords = ['888', 'Furniture@Demo888'] as const

/** The code that a phone number's captcha message would bring. */
export const captchaOf = (phone: string) =>
  phone === testAccount.phone ? testAccount.captcha : `66${phone.slice(-4).padStart(4, '0')}`

/** Opens the way to the teaching videos. */
export const helpAccessCode = 'demo-help-access-code-of-33-chars'

/** The app's settings for this business, as the page loads them. */
export function settingsScript(business: Business): string {
  const [first, tapped] = defaultPasswords
  // The file names put behind this address have to be keys of the map in site.ts, or the app gets
  // a 404.
  const site = `http://${business.address}/site`
  // Looked up at each call because a staff member's phone can change. When nobody holds the
  // number, testAccount becomes undefined and JSON.stringify leaves the key out.
  const tester = business.all(staff).find((member) => member.phone === testAccount.phone)
  const settings: Partial<Settings> = {
    makerHost: `${business.address}/maker`,
    companyName: '慕居家居',
    appName: '慕居门店',
    hotline: '400-000-0000',
    defaultPasswords: { first, tapped },
    testAccount: tester && {
      phone: testAccount.phone,
      captcha: testAccount.captcha,
      token: testAccount.token,
      staffId: tester.id,
      staffName: tester.name,
      storeName: tester.store.name,
      storeCode: tester.store.id,
    },
    demonstrationAddress: business.address,
    placeholderPicture: `http://${business.address}/photo/Handler.jpg`,
    privacyPolicy: `${site}/privacy.html`,
    serviceAgreement: `${site}/agreement.html`,
    helpAccessCode,
    map: {
      tiles: `http://${business.address}/map/{z}/{x}/{y}.svg`,
      credits: '演示地图',
      centre: [22.517, 113.935],
      addresses: `http://${business.address}/map/address?lat={lat}&lon={lon}`,
    },
    miniProgram: { id: 'gh_0000demo', webAddress: `${site}/index.html` },
    about: {
      downloadCode: `${site}/download.svg`,
      profile: '慕居科技成立于 2011 年，专注家居行业的门店管理软件，从接待、开单、仓库到财务，一部手机就能办完。',
      clients: '服务客户：慕居家居、拾木家具、云枕寝具、暖山灯饰、木与石定制等。',
      mission: '让每一家家居门店都轻松经营',
      slogans: ['简单', '稳定', '安全', '专业', '高效', '贴心'],
      classroomCode: `${site}/classroom.svg`,
      companyCode: `${site}/company.svg`,
      address: '深圳市南山区海德三道 88 号',
      map: `${site}/map.html`,
      website: `${site}/index.html`,
      phone: '400-000-0000',
      mobile: '13800000000',
      contactPerson: '陈经理',
      chatAccount: '10000',
      registration: '粤ICP备00000000号',
    },
  }
  // JSON is also a valid JavaScript expression, so the page can load this as an ordinary script
  // and find the object on globalThis.
  return `globalThis.appSettings = ${JSON.stringify(settings, null, 2)}\n`
}
