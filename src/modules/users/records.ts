import { isOn } from '@/kit/values'
import type { StoreRights } from './storeRights'

/** What the list tells of a user of the business's system. */
export interface UserRow {
  /** The staff id: each user is somebody of the staff. */
  UserID: string
  UserName: string
  UserJob: string | null
  /** The name of their store. */
  UserAdress: string | null
  /** The lowest discount that they may give, and what they may concede beyond it, in per cent. */
  FDiscount: number | null
  FAllowPchs: number | null
}

/** Some servers write another number than 1 for what is set. */
type Flag = boolean | number

/** A user, as the server keeps them. */
export interface User {
  UserID: string
  /** The stored password. It stays in memory, and is shown nowhere. */
  UserPSW: string | null
  UserName: string
  userJob: string | null
  userAdress: string | null
  userComCode: string | null
  /** Shut out. */
  userLock: Flag
  fDiscount: number | string | null
  fAllowPchs: number | string | null
  fRetrievalCtrl: Flag
  /** Delivers goods: the app opens with the driver's pages. */
  fOnlyForSend: Flag
  fMac: string | null
  /** May use the app. */
  UseWeb: Flag
}

/** The roles of a user, joined by "|". */
export interface HeldRoles {
  GroupID: string | null
  GroupName: string | null
}

/** One of the roles that users can have. */
export interface Role {
  GroupID: string
  GroupName: string
  GroupDesc: string | null
}

export interface UserReply {
  list: User[] | null
  Item: StoreRights[] | null
  UserAuthor: HeldRoles[] | null
}

export const userRecord = (struserId: string) =>
  ({ path: '/User/getUserItemByUserId', method: 'GET', fields: { struserId } }) as const

/** What a user's account can do, as it stands ticked. */
export const accountFlags = [
  { key: 'userLock', label: '停用' },
  { key: 'fRetrievalCtrl', label: '启用门店账号功能' },
  { key: 'fOnlyForSend', label: '配送人员账号' },
  { key: 'UseWeb', label: '该用户启用手机平台' },
] as const
export type AccountFlags = Record<(typeof accountFlags)[number]['key'], boolean>

export const flagsOf = (user: User) =>
  Object.fromEntries(accountFlags.map(({ key }) => [key, isOn(user[key])])) as AccountFlags
