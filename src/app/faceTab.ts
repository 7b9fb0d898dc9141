import { shallowRef } from 'vue'
import { dayKey } from '@/kit/dates'
import { deviceStorage } from '@/phone/storage'
import { tenant } from '@/server/request'
import { currentUser } from '@/server/session'

/**
 * Whether there is a tab for faces: only businesses with cameras in their stores have it. Each tab asks anew, and until
 * it knows, the bar stays as the phone has last seen it, so that nothing moves under a finger.
 */
export const hasFaces = shallowRef(deviceStorage.get('hasFaces') === 'true')

export async function showFaceTab() {
  const reply = await tenant.post('/query/GetBranchFaceList', {
    comcode: currentUser()?.UserComCode,
    FacedateTime: dayKey(),
    FaceType: 'ALL',
  })
  if (reply.failure) return
  hasFaces.value = reply.ok
  deviceStorage.set('hasFaces', String(reply.ok))
}
