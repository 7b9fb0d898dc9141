import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    warehouseSendOuttryOrder_details: { extras: { strStkOutNo: string }; pages: 'office' | 'driver' }
    StkOutMst_add: object
  }
}

export default {} satisfies WindowRegister
