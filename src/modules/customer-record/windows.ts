import type { WindowRegister } from '@/host/windows'

/** A code, where there is somebody to change, and what kind of customer it names: 0, -1 or 2. */
interface Edited {
  custcode?: string
  custType?: string | number
}

declare module '@/host/windows' {
  interface Windows {
    customer_add: { extras: Edited & { datatype?: string | number } }
  }
}

export default {
  customer_add: () => import('./opportunityForm'),
} satisfies WindowRegister
