import type { Settings } from '../../src/settings.ts'
import type { Business } from '../business/business.ts'
import { staff, testAccount } from '../business/staff.ts'

/** Stand in for a password that the phone doesn't hold; every account takes them. */
export const defaultPasswords = ['888', 'Furniture@Demo888'] as const

/** The code that a phone number's captcha message would bring. */
export const captchaOf = (phone: string) =>
  phone === testAccount.phone ? testAccount.captcha : `66${phone.slice(-4).padStart(4, '0')}`

/** The app's settings for this business, as the page loads them. */
export function settingsScript(business: Business): string {
  const [first, tapped] = defaultPasswords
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
      staffId: tester.UserID,
      staffName: tester.UserName,
      storeName: tester.UserAdress,
      storeCode: tester.UserComCode,
    },
    demonstrationAddress: business.address,
    placeholderPicture: `http://${business.address}/photo/Handler.jpg`,
  }
  return `globalThis.appSettings = ${JSON.stringify(settings, null, 2)}\n`
}
