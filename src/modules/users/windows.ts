import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    UserRights: object
    UserRights_details: { extras: { struserId: string } }
    UserRights_add: object
    UserRights_modify: { extras: { struserId: string } }
  }
}

export default {
  UserRights: () => import('./userList'),
  UserRights_details: () => import('./userDetail'),
  UserRights_add: () => import('./userForm'),
  UserRights_modify: () => import('./userForm'),
} satisfies WindowRegister
