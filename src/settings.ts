/** What a business sets without a new build: `settings.js`, which lies beside the app's page, overrides these. */
export interface Settings {
  /** The maker's API host, with a port or path where it has one, without scheme. */
  makerHost: string
  /** How the phone speaks to both servers. */
  scheme: 'http' | 'https'
  companyName: string
  appName: string
  /** The maker's service number, part of some messages. */
  hotline: string
  /** Stand in for a password that isn't held: for the first account of the list, and for a tapped one. */
  defaultPasswords: { first?: string; tapped?: string }
  /** Signs in without a captcha from the server. */
  testAccount?: TestAccount
  /** The maker's demonstration tenant, which the test account works with. */
  demonstrationAddress: string
  /** Shown where a picture is missing or can't be loaded. */
  placeholderPicture: string
}

export interface TestAccount {
  phone: string
  captcha: string
  token: string
  staffId: string
  staffName: string
  storeName: string
  storeCode: string
}

declare global {
  var appSettings: Partial<Settings> | undefined
}

export const settings: Settings = {
  makerHost: '',
  scheme: 'http',
  companyName: '家居门店',
  appName: '家居门店',
  hotline: '',
  defaultPasswords: {},
  demonstrationAddress: '',
  placeholderPicture: 'placeholder.svg',
  ...globalThis.appSettings,
}
