import type { PickedLine } from '@/business/products/pickedLine'
import type { WindowRegister } from '@/host/windows'
import type { ChangeReply } from './records'

declare module '@/host/windows' {
  interface Windows {
    OrderChange: { calls: { pulldownRefresh: () => void } }
    /** `strSo` is the number of the change. */
    OrderChange_detail: { extras: { strSo: string }; calls: { refresh: () => void } }
    /** Changes `datacodeA` where `hqj_li` is false, and asks for a new change otherwise. */
    OrderChange_Add: {
      extras: { datacodeA?: ChangeReply; hqj_li?: boolean }
      calls: { getCode: (lines: PickedLine[]) => void; getData: (line: object) => void }
    }
  }
}

export default {
  OrderChange: () => import('./changeList'),
  OrderChange_detail: () => import('./changeDetail'),
  OrderChange_Add: () => import('./changeForm'),
} satisfies WindowRegister
