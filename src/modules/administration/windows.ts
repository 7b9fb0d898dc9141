import type { WindowRegister } from '@/host/windows'
import type { StaffRecord } from './records'

declare module '@/host/windows' {
  interface Windows {
    Employee: object
    /** Changes the record in `datacodeA`, or writes a new one where there is none. */
    Employee_add: {
      extras: { datacodeA?: StaffRecord; hqj_li?: boolean }
      calls: { takeNumber: (number: string) => void }
    }
    Employee_details: { extras: { struserId: string } }
    MacSettings: object
  }
}

export default {
  Employee: () => import('./staffList'),
  Employee_add: () => import('./staffForm'),
  Employee_details: () => import('./staffDetail'),
  MacSettings: () => import('./ComputerList.vue'),
} satisfies WindowRegister
