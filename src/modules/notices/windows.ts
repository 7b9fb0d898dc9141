import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    Message: object
  }
}

export default {
  Message: () => import('./NoticeList.vue'),
} satisfies WindowRegister
