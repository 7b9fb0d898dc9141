import type { TabRights } from '@/business/tiles/tabRights'

/** The rights that the tab confirms beside the list. */
export const confirmable = ['M04I00', 'M04I023']

/** Which sections of the tab somebody sees. Everybody sees the schedule. */
export function sectionsFor({ listed, confirmed }: TabRights) {
  const figures = (right: string) => listed.has(right) && confirmed.has(right)
  return {
    business: listed.has('M04I00') || listed.has('M04I023'),
    salesTotals: figures('M04I00'),
    ranking: listed.has('M04I51'),
    dailyTotals: figures('M04I023'),
    unpaidOrders: listed.has('M04I00'),
    pending: figures('M04I00'),
  }
}
