import { alert } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import { textOf } from '@/kit/values'
import { currentUser } from '@/server/session'

/** What the forms of all activities have in common: they stay open, and tell whoever shows what has happened. */
export const activityForm = {
  saves: '立即提交',
  stays: true,
  tells({ adds }: { adds: boolean }, opener?: AppWindow) {
    opener?.call('refresh')
    // A change is made from the page of one activity; behind it lies the one that lists them all.
    if (!adds) opener?.opener?.call('refresh')
  },
} as const

/** Colleagues can have written the same of a day: what isn't one's own was never just added. */
export const isOwn = ({ StaffName }: { StaffName?: string | null }) => textOf(StaffName) === currentUser()?.UserName

/** What comes next can't come before what was; an empty day is none. */
export async function comesInOrder(here: AppWindow, day: string, next: string, says: string) {
  const isFine = !next || next >= day
  if (!isFine) await alert(here, says)
  return isFine
}
