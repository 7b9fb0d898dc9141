import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface OtherWindows {
    AfterSales_detail: unknown
    AfterSales_add: unknown
  }
}

export default {} satisfies WindowRegister
