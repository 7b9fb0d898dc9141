import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    Message: object
    MessageReminder: object
    notice: object
  }
}

export default {
  notice: () => import('./earlier/Announcements.vue'),
  Message: () => import('./NoticeList.vue'),
  MessageReminder: () => import('./earlier/LocalNotice.vue'),
} satisfies WindowRegister
