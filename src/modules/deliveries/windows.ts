import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface OtherWindows {
    'warehouseSendOuttryOrder_details/office': unknown
    StkOutMst_add: unknown
  }
}

export default {} satisfies WindowRegister
