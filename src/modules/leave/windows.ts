import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    leave: object
    leave_add: object
    leave_details: { extras: { leaveid: string } }
    review: object
  }
}

export default {
  leave: () => import('./leaveList'),
  leave_add: () => import('./leaveForm'),
  leave_details: () => import('./leaveDetail'),
  review: () => import('./LeaveReview.vue'),
} satisfies WindowRegister
