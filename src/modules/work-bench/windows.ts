import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    work: object
  }
}

export default {
  work: () => import('./WorkBench.vue'),
} satisfies WindowRegister
