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
  /** Pages of the maker that the app shows inside itself. */
  privacyPolicy: string
  serviceAgreement: string
  /** With this code the app asks the maker's server where the teaching videos are. */
  helpAccessCode: string
  /** Where customers sign for a delivery or rate a service, once they have scanned a code. */
  signOff: SignOffPage
  /** Shows customers what staff have shared with them: its id, and a web page for phones that lack it. */
  miniProgram: { id: string; webAddress: string }
  /**
   * Under which id the installed app is registered with WeChat, to share there. iPhones take a universal link as well, an
   * address whose site names the app as its own. Both count from the next `npm run phone` on.
   */
  weChat?: { appId: string; universalLink?: string }
  about: AboutMaker
  /** Where customers live is chosen on a map; without one, it can only be read. */
  map?: MapService
}

/** Maps and addresses come from services that the business chooses. */
export interface MapService {
  /** The address of one picture of the map, with {z}, {x} and {y} in place of its numbers. */
  tiles: string
  /** Whom the map has to name. */
  credits?: string
  /** Where it opens: latitude and longitude. */
  centre: [latitude: number, longitude: number]
  /** Tells what stands at a point, {lat} and {lon}, as Nominatim's reverse lookup does in the format `jsonv2`. */
  addresses: string
}

/** The messaging app asks its users first, then leads to the maker's page. */
export interface SignOffPage {
  /** Host of the messaging app's authorisation, and the id of the maker's account there. */
  authorisationHost: string
  appId: string
  /** Host of the maker's page. */
  pageHost: string
}

/** What the app tells about its maker. Whatever isn't set is left out. */
export interface AboutMaker {
  /** A picture with the code that leads to the app's download. */
  downloadCode?: string
  profile?: string
  clients?: string
  mission?: string
  /** Two rows of three words. */
  slogans?: string[]
  /** Pictures with the codes of the maker's two channels. */
  classroomCode?: string
  companyCode?: string
  address?: string
  /** A map that shows the address. */
  map?: string
  website?: string
  phone?: string
  mobile?: string
  contactPerson?: string
  /** The service account of the messaging app, and the address that opens a chat with it. */
  chatAccount?: string
  chat?: string
  /** The web site's number in the public registry, and the registry itself. */
  registration?: string
  registry?: string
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
  privacyPolicy: '',
  serviceAgreement: '',
  helpAccessCode: '',
  signOff: { authorisationHost: '', appId: '', pageHost: '' },
  miniProgram: { id: '', webAddress: '' },
  about: {},
  ...globalThis.appSettings,
}
