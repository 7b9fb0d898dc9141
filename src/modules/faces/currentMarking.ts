import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import { textOf } from '@/kit/values'
import { sayWhy, send } from '@/server/request'
import { checkRight } from '@/server/rights'
import type { FaceVisit, Listed, Marking } from './records'
import { asMarked, isOthers, whyNotMarked } from './rules'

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

export const markingOn = ({ fid }: Pick<FaceVisit, 'fid'>) => ({ path: '/precustomer/GetFaceDesc', fields: { fid } })

/** A colleague may have marked the face since it was looked at: their customer stays theirs. */
export const stillFree: Action<FaceVisit> = [
  { ask: markingOn, lost: '网络异常2！' },
  {
    does(face, here, asked) {
      const current = (asked as Listed<Marking> | null)?.list?.[0]
      if (!current || textOf(current.JobNum) === textOf(face.JobNum)) return true
      const now = asMarked(current, face)
      return !isOthers(now) || mayMark(now, here)
    },
  },
]

/** Whether a face was merged into somebody's: where no reply said so, whoever its visit belongs to by now does. */
export async function isPartOf({ UserID }: { UserID: string }, face: Pick<FaceVisit, 'fid'>) {
  const reply = await send<Listed<Marking> | null>(markingOn(face))
  return reply.ok && reply.data?.list?.[0]?.UserID === UserID
}
