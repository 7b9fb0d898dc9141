import { alert } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'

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

/** What comes next can't come before what was; an empty day is none. */
export async function comesInOrder(here: AppWindow, day: string, next: string, says: string) {
  const isFine = !next || next >= day
  if (!isFine) await alert(here, says)
  return isFine
}
