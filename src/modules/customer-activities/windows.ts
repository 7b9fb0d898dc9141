import type { WindowRegister } from '@/host/windows'
import type { ShownCustomer } from './records'

/** Under which codes an activity is kept. */
interface Codes {
  FPreCode?: string | null
  CustCode?: string | null
}
type Detail = Codes & { fId: string | number; data?: ShownCustomer }

declare module '@/host/windows' {
  interface Windows {
    track_add: { extras: Codes & { fId?: string | number } }
    track_details: { extras: Detail }
    record_add: { extras: Codes & { ids?: string | number } }
    record_details: { extras: Detail }
    visit_add: { extras: Codes & { ids?: string | number } }
    visit_details: { extras: Detail }
  }
}

export default {
  track_add: () => import('./followUpForm'),
  track_details: () => import('./followUpDetail'),
  record_add: () => import('./receptionForm'),
  record_details: () => import('./receptionDetail'),
  visit_add: () => import('./measurementForm'),
  visit_details: () => import('./measurementDetail'),
} satisfies WindowRegister
