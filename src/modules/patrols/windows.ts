import type { WindowRegister } from '@/host/windows'
import type { PatrolReply } from './records'

declare module '@/host/windows' {
  interface Windows {
    ShopPatrolManagement: { calls: { pulldownRefresh: () => void } }
    /** Writes a new patrol where `hqj_li` is 1, or changes the one in `datacodeA`. */
    ShopPatrolManagement_add: { extras: { hqj_li: 1 | 2; datacodeA?: PatrolReply } }
    ShopPatrolManagement_details: { extras: { strfsNo: string } }
  }
}

export default {
  ShopPatrolManagement: () => import('./patrolList'),
  ShopPatrolManagement_add: () => import('./patrolForm'),
  ShopPatrolManagement_details: () => import('./patrolDetail'),
} satisfies WindowRegister
