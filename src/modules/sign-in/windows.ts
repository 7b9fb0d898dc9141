import type { WindowRegister } from '@/host/windows'
import SignIn from './SignIn.vue'

declare module '@/host/windows' {
  interface Windows {
    login: object
    account: object
    policy: object
    reg: object
  }
}

export default {
  login: async () => SignIn,
  account: () => import('./AccountList.vue'),
  policy: () => import('./LicenceText.vue'),
  reg: () => import('./Registration.vue'),
} satisfies WindowRegister
