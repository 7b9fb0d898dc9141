import { shallowRef } from 'vue'
import { dayKey } from '@/kit/dates'
import { deviceStorage } from '@/phone/storage'
import { tenant } from '@/server/request'
import { currentUser } from '@/server/session'
import { newestOnly } from '@/server/unwanted'

/**
 * Whether there is a tab for faces: only businesses with cameras in their stores have it. Each tab asks anew, and until
 * it knows, the bar stays as the phone has last seen it, so that nothing moves under a finger.
 */
export const hasFaces = shallowRef(deviceStorage.get('hasFaces') === 'true')

const newest = newestOnly()

export async function showFaceTab() {
  const fields = { comcode: currentUser()?.UserComCode, FacedateTime: dayKey(), FaceType: 'ALL' }
  const reply = await tenant.post('/query/GetBranchFaceList', fields, { unwanted: newest() })
  if (reply.failure) return
  hasFaces.value = reply.ok
  deviceStorage.set('hasFaces', String(reply.ok))
}
