import type { WindowRegister } from '@/host/windows'
import type { Guest } from './records'

declare module '@/host/windows' {
  interface Windows {
    ActivityManagement: { calls: { pulldownRefresh: () => void } }
    ActivityManagement_add: object
    ActivityManagement_detail: { extras: { strStkOutNo: string } }
    /** Adds a guest to an event, or changes the one that comes along. */
    'ActivityManagement_detail/participant': { extras: { billNo: string; guest?: Guest } }
  }
}

export default {
  ActivityManagement: () => import('./eventList'),
  ActivityManagement_add: () => import('./earlier/EventDraft.vue'),
  ActivityManagement_detail: () => import('./eventDetail'),
  'ActivityManagement_detail/participant': () => import('./guestForm'),
} satisfies WindowRegister
