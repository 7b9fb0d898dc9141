import type { WindowRegister } from '@/host/windows'
import type { MasterDetail } from '@/kit/detail/definition'
import type { Display, DisplayLine, EditableLine } from './records'

declare module '@/host/windows' {
  interface Windows {
    DisplayApplication: { calls: { pulldownRefresh: () => void } }
    DisplayApplication_detail: { extras: { strStkOutNo: string } }
    /** Changes `datacodeA`, or makes a new application without it. */
    DisplayApplicationForm: {
      extras: { datacodeA?: MasterDetail<Display, DisplayLine>; hqj_li?: false }
      calls: { getCode: (lines: DisplayLine[]) => void; getData: (line: DisplayLine) => void }
    }
    DisplayApplication_add: { extras: { hqj_li: 1 }; opener: { getCode: (lines: DisplayLine[]) => void } }
    DisplayApplicationFormmodify: {
      /** 2: goods that arrive in the warehouse `strStore`, 3: those that are to be shown, 4: a package for another warehouse. */
      extras: { productInfo: EditableLine; goodId: string; fromTo: 2 | 3 | 4; strStore?: string }
      opener: { getData: (line: EditableLine) => void }
    }
  }
}

export default {
  DisplayApplication: () => import('./displayList'),
  DisplayApplication_detail: () => import('./displayDetail'),
  DisplayApplicationForm: () => import('./displayForm'),
  DisplayApplication_add: () => import('./ProductChoice.vue'),
  DisplayApplicationFormmodify: () => import('./DisplayLine.vue'),
} satisfies WindowRegister
