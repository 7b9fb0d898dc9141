import { shallowRef } from 'vue'
import { credentials } from '@/phone/credentials'
import { deviceStorage, restored, storedRecord, temporaryStorage } from '@/phone/storage'
import { settings } from '@/settings'

/** The signed-in person, as the tenant's server describes them. */
export interface StaffUser {
  Id: number
  /** The staff id, which every screen sends as the person's job number. */
  UserID: string
  UserName: string
  UserJob: string
  /** The name of the person's store. */
  UserAdress: string
  /** The code of the person's store. */
  UserComCode: string
  AvatarUrl?: string
  HeadPortrait?: string
  UserLock: boolean
  FDiscount: number
  FAllowPchs: number
  /** Anything but 0 marks a delivery driver. */
  fOnlyForSend?: number | boolean
}

export interface Session {
  token: string
  /** The tenant server's host, with its port where it has one. */
  serverurl: string
  /** The phone number that owns the app account. */
  account: string
  userinfo: StaffUser
}

const storedUser = shallowRef(storedRecord<StaffUser>('userinfo'))
restored.then(() => {
  storedUser.value = storedRecord('userinfo')
})

/** The signed-in person; screens follow it. */
export const currentUser = () => storedUser.value
export const storedToken = () => deviceStorage.get('token')

let attempts = 0

/** Starts a sign-in. Whoever started later wins: what an earlier one still brings is dropped. */
export function startSignIn(): () => boolean {
  const attempt = ++attempts
  return () => attempt === attempts
}

const ownerOf = (staffId: string, serverurl: string) => `${serverurl}/${staffId}`.replace(/\s/g, '').toLowerCase()

/** Who is signed in, at which business: two of them can use the same staff id. */
export function signedInAs(): string | undefined {
  const [user, serverurl] = [currentUser(), deviceStorage.get('serverurl')]
  return user && serverurl ? ownerOf(user.UserID, serverurl) : undefined
}

/** Whose carts, drafts and searches the phone holds: a person of one business, who may be signed out by now. */
export const heldFor = () => signedInAs() ?? deviceStorage.get('heldFor')
export const isHeldFor = (staffId: string, serverurl: string) => heldFor() === ownerOf(staffId, serverurl)

/** What the phone keeps whoever uses it. */
const ofThePhone = ['account', 'iPhoneModel', 'checkNewVersion', 'isList', 'bleId']

/** Token, address, phone number and person belong to one account: they change together or not at all. */
export function storeSession({ token, serverurl, account, userinfo }: Session) {
  // Whatever else is kept was begun, looked at or searched for by the former person.
  if (!isHeldFor(userinfo.UserID, serverurl)) {
    temporaryStorage.clear()
    deviceStorage.remove(...deviceStorage.keys().filter((key) => !ofThePhone.includes(key)))
  }
  deviceStorage.set('token', token)
  deviceStorage.set('serverurl', serverurl)
  deviceStorage.set('account', account)
  storeUser(userinfo)
}

/** Replaces what is known of the signed-in person. */
export function storeUser(user: StaffUser) {
  deviceStorage.set('userinfo', JSON.stringify(user))
  storedUser.value = user
}

/** Nobody is signed in any more; what the phone holds otherwise stays. */
export function endSession() {
  deviceStorage.set('heldFor', heldFor() ?? '')
  deviceStorage.remove('token', 'serverurl', 'userinfo', 'isCRM', 'CrmUserID')
  storedUser.value = undefined
}

/** Forgets everything that the phone holds, passwords included; a sign-in under way comes to nothing. */
export async function clearEverything() {
  startSignIn()
  deviceStorage.clear()
  temporaryStorage.clear()
  storedUser.value = undefined
  await credentials.clear()
}

export const masterurl = () => `${settings.scheme}://${settings.makerHost}`

export const tenantBase = (host: string) => `${settings.scheme}://${host}/zwapi`

/** Where tenant requests go: empty until somebody has signed in. */
export function urls() {
  const host = deviceStorage.get('serverurl')?.replace(/\s/g, '')
  return host && deviceStorage.get('userinfo') !== undefined ? tenantBase(host) : ''
}

/** The folder of the pictures that the tenant keeps by name. */
export const photoFolder = () => urls().replace(/zwapi$/, 'photo/')

/** Such a picture, for example a product's by its code. */
export const photoAddress = (name: string) => `${photoFolder()}${encodeURIComponent(name || 'Handler')}.jpg`
