import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    warehouseSendOuttryOrder: { calls: { pulldownRefresh: () => void } }
    'warehouseSendOuttryOrder_details/office': { extras: { strStkOutNo: string } }
  }
}

export default {
  warehouseSendOuttryOrder: () => import('./deliveryList'),
  'warehouseSendOuttryOrder_details/office': () => import('./deliveryDetail'),
} satisfies WindowRegister
