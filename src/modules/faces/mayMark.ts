import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { sayWhy } from '@/server/request'
import { checkRight } from '@/server/rights'
import type { FaceVisit } from './records'
import { whyNotMarked } from './rules'

/** Whether the person may say who it is; what keeps them from it is told. */
export async function mayMark(face: FaceVisit, here: AppWindow) {
  const right = await here.awaits(checkRight('M999707', 'frmfaceAI'))
  if (typeof right === 'object') {
    sayWhy(right)
    return false
  }
  const why = whyNotMarked(face, right === 'granted')
  if (why) toast(why)
  return !why
}
