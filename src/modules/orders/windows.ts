import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface OtherWindows {
    order_details: unknown
    gathering_add: unknown
    AdvancePayment_add: unknown
  }
}

export default {} satisfies WindowRegister
