import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    returndetails: { calls: { pulldownRefresh: () => void } }
    returndetails_details: { extras: { strStkRetNo: string } }
  }
}

export default {
  returndetails: () => import('./factoryReturnList'),
  returndetails_details: () => import('./factoryReturnDetail'),
} satisfies WindowRegister
