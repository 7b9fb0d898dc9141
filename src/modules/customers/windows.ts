import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    'CustomTagFilter/customer': { extras: { searchTags?: string | null } }
    CustomTagFilter_20190306: { extras: { searchTags?: string | null } }
    sign: object
  }
}

export default {
  'CustomTagFilter/customer': () => import('./customerTagFilter'),
  CustomTagFilter_20190306: () => import('./earlierTagFilter'),
  sign: () => import('./TagMaintenance.vue'),
} satisfies WindowRegister
