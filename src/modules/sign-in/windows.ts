import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    login: object
    account: object
    policy: object
    reg: object
  }
}

export default {
  login: () => import('./SignIn.vue'),
  account: () => import('./AccountList.vue'),
  policy: () => import('./LicenceText.vue'),
  reg: () => import('./Registration.vue'),
} satisfies WindowRegister
