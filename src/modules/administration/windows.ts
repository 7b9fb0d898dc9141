import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    MacSettings: object
  }
}

export default {
  MacSettings: () => import('./ComputerList.vue'),
} satisfies WindowRegister
