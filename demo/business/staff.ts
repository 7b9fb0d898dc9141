import { records } from './business.ts'
import type { Role } from './rights.ts'

/** Signs in on the phone alone, without asking a server: its token is fixed. */
export const testAccount = {
  phone: '13900000000',
  captcha: '246810',
  token: Buffer.from('a furniture business that is open all day '.repeat(4).slice(0, 127)).toString('base64'),
}

/** Somebody who works here, as the servers describe a user, with what only the business knows about them. */
export interface Staff {
  Id: number
  UserID: string
  UserName: string
  UserJob: string
  /** Name and code of the store. */
  UserAdress: string
  UserComCode: string
  AvatarUrl: string
  HeadPortrait: string
  UserLock: boolean
  /** Lowest discount and special-permission ratio, in percent. */
  FDiscount: number
  FAllowPchs: number
  /** 1 for a delivery driver. */
  fOnlyForSend: number

  role: Role
  phone: string
  password: string
}

const storeNames: Record<string, string> = { NS01: '南山旗舰店', FT01: '福田门店', LG01: '龙岗门店' }

const member = (
  Id: number,
  UserID: string,
  UserName: string,
  UserJob: string,
  role: Role,
  UserComCode: string,
  phone: string,
): Staff => ({
  Id,
  UserID,
  UserName,
  UserJob,
  UserAdress: storeNames[UserComCode] ?? '',
  UserComCode,
  AvatarUrl: '',
  HeadPortrait: '',
  UserLock: false,
  FDiscount: role === 'manager' ? 70 : 88,
  FAllowPchs: role === 'manager' ? 80 : 0,
  fOnlyForSend: role === 'driver' ? 1 : 0,
  role,
  phone,
  password: `${UserID.toLowerCase()}888`,
})

export const staff = records<Staff>('staff', () => [
  member(11, 'NS001', '李雯', '店长', 'manager', 'NS01', '13800000001'),
  member(12, 'NS002', '周启明', '家居顾问', 'sales', 'NS01', '13800000002'),
  member(13, 'CK001', '陈国栋', '仓库主管', 'warehouse', 'NS01', '13800000003'),
  member(14, 'CW001', '吴静', '会计', 'accountant', 'NS01', '13800000004'),
  member(15, 'SH001', '郑大力', '配送司机', 'driver', 'NS01', '13800000005'),
  member(16, 'FT001', '李雯', '代理店长', 'manager', 'FT01', '13800000001'),
  member(17, 'FT002', '何佳', '家居顾问', 'sales', 'FT01', '13800000006'),
  member(18, 'FT003', '孙一帆', '家居顾问', 'sales', 'FT01', '13800000007'),
  member(19, 'LG001', '林晓燕', '店长', 'manager', 'LG01', '13800000008'),
  member(20, 'LG002', '黄志远', '家居顾问', 'sales', 'LG01', '13800000009'),
  member(2, 'KF001', '许诺', '开发工程师', 'manager', 'NS01', testAccount.phone),
])
