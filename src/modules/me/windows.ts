import type { WindowRegister } from '@/host/windows'
import type { CardReply } from './card'

declare module '@/host/windows' {
  interface Windows {
    center: object
    center_Backup: object
    /** A driver's own page. */
    mycenter: object
    UnAccount: { calls: { pulldownRefresh: () => void } }
    about_us: object
    Version: object
    TeachingVideos: object
    ServiceAgreement: object
    PrivacyPolicy: object
    /** The maker's web site, and the map that shows where they are. */
    zerui: object
    zerui2: object
    AddBusiness: object
    MyBusinessCard: object
    MyBusinessCard_add: { extras: { datacodeA: CardReply } }
  }
}

const webPage = (name: keyof typeof import('./webPages')) => () => import('./webPages').then((pages) => pages[name])

export default {
  center: () => import('./Center.vue'),
  center_Backup: () => import('./earlier/FormerCenter.vue'),
  mycenter: () => import('./DriverCenter.vue'),
  UnAccount: () => import('./UnAccount.vue'),
  about_us: () => import('./About.vue'),
  Version: () => import('./VersionHistory.vue'),
  TeachingVideos: () => import('./TeachingVideos.vue'),
  ServiceAgreement: webPage('serviceAgreement'),
  PrivacyPolicy: webPage('privacyPolicy'),
  zerui: webPage('website'),
  zerui2: webPage('map'),
  AddBusiness: () => import('./earlier/meetingMinutes'),
  MyBusinessCard: () => import('./businessCard'),
  MyBusinessCard_add: () => import('./businessCardForm'),
} satisfies WindowRegister
