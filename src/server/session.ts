import { shallowRef } from 'vue'
import { deviceStorage, storedRecord } from '@/phone/storage'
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
  userinfo: StaffUser
}

const storedUser = shallowRef(storedRecord<StaffUser>('userinfo'))

/** The signed-in person; screens follow it. */
export const currentUser = () => storedUser.value
export const storedToken = () => deviceStorage.get('token')

/** Token, address and person belong to one account: they change together or not at all. */
export function storeSession({ token, serverurl, userinfo }: Session) {
  deviceStorage.set('token', token)
  deviceStorage.set('serverurl', serverurl)
  storeUser(userinfo)
}

/** Replaces what is known of the signed-in person. */
export function storeUser(user: StaffUser) {
  deviceStorage.set('userinfo', JSON.stringify(user))
  storedUser.value = user
}

/** Nobody is signed in any more; what the phone holds otherwise stays. */
export function endSession() {
  deviceStorage.remove('token', 'serverurl', 'userinfo', 'isCRM', 'CrmUserID')
  storedUser.value = undefined
}

/** Everything that the phone holds of the person goes; passwords are the credentials' own affair. */
export function clearDevice() {
  deviceStorage.clear()
  storedUser.value = undefined
}

export const masterurl = () => `${settings.scheme}://${settings.makerHost}`

/** Where tenant requests go: empty until somebody has signed in. */
export const urls = () =>
  deviceStorage.get('userinfo') === undefined
    ? ''
    : `${settings.scheme}://${deviceStorage.get('serverurl') ?? ''}/zwapi`

/** A picture that the tenant keeps by name, such as a product's by its code. */
export const photoAddress = (name: string) => `${urls().replace('/zwapi', '/photo/')}${name || 'Handler'}.jpg`
