import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    AfterSales_detail: { extras: { strStkOutNo: string } }
    AfterSales_add: object
  }
}

export default {} satisfies WindowRegister
