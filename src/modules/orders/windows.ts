import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    order_details: { extras: { socode: string; fromTo?: boolean } }
    gathering_add: { extras: { strComCode: string; productInfo: object | undefined; hqj_Info: boolean } }
    AdvancePayment_add: { extras: { orderNo: string; CustCode: string; hqj_Info: boolean } }
  }
}

export default {} satisfies WindowRegister
