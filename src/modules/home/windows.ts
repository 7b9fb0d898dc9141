import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    index: { calls: { UnProcesslist: () => void } }
  }
}

export default {
  index: () => import('./Home.vue'),
} satisfies WindowRegister
