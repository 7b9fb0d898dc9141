import { defineComponent, h } from 'vue'
import type { WindowRegister } from '@/host/windows'
import type { FaceVisit, StoredMarking } from './records'

/** `hqj_CTime` is the day of the list that a face was found in, and `brandcode` its store. */
interface Found {
  datacodeA: FaceVisit
  hqj_CTime: string
  brandcode: string
}
/** `hqj_if` is false on the way from the list of staff. */
interface Chosen extends Omit<Found, 'brandcode'> {
  hqj_if?: boolean
}
type Reloads = { pulldownRefresh: () => void }

declare module '@/host/windows' {
  interface Windows {
    face: { calls: Reloads }
    face_tow: { calls: Reloads & { pulldown: () => void } }
    personnel: { calls: Reloads }
    camare_details: { extras: { datacodeA: FaceVisit; hqj_if?: boolean } }
    marking_details: { extras: { datacodeA: StoredMarking; datacodeA1: FaceVisit } }
    face_details: { extras: Found & { hqj_if?: boolean }; opener: Reloads }
    /** Somebody in the company of `data_id`, where `camare` is false, and of their own `MasterID` otherwise. */
    camare: { extras: Found & { camare?: boolean; data_id?: string } }
    camare_details_nav: { extras: Chosen }
    merge: { extras: Chosen }
    MarkingCustomer: { extras: Chosen }
  }
}

const picker = (relates: boolean) => async () => {
  const { default: FacePicker } = await import('./FacePicker.vue')
  return defineComponent(() => () => h(FacePicker, { relates }))
}

export default {
  face: () => import('./FaceVisitors.vue'),
  face_tow: () => import('./ownList'),
  personnel: () => import('./staffList'),
  camare_details: () => import('./markingForm'),
  marking_details: () => import('./MarkingRecord.vue'),
  face_details: () => import('./FaceDetail.vue'),
  camare: () => import('./RelatedFace.vue'),
  camare_details_nav: picker(true),
  merge: picker(false),
  MarkingCustomer: () => import('./MergeFace.vue'),
} satisfies WindowRegister
