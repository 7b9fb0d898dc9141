import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    index: { calls: { UnProcesslist: () => void } }
    index_new: object
    index_old: object
  }
}

export default {
  index: () => import('./Home.vue'),
  index_new: () => import('./earlier/homes').then(({ second }) => second),
  index_old: () => import('./earlier/homes').then(({ first }) => first),
} satisfies WindowRegister
