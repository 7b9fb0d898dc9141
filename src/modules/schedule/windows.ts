import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    task: object
    task_add: { extras: { dataid?: number | string } }
    task_details: { extras: { dataid: number | string } }
  }
}

export default {
  task: () => import('./DaySchedule.vue'),
  task_add: () => import('./appointmentForm'),
  task_details: () => import('./appointmentDetail'),
} satisfies WindowRegister
