import type { AppWindow } from '@/host/windows'

/** What the forms of all activities have in common: they stay open, and tell whoever shows what has happened. */
export const activityForm = {
  saves: '立即提交',
  stays: true,
  asksBeforeLeaving: true,
  tells({ adds }: { adds: boolean }, opener?: AppWindow) {
    opener?.call('refresh')
    // A change is made from the page of one activity; behind it lies the one that lists them all.
    if (!adds) opener?.opener?.call('refresh')
  },
} as const
