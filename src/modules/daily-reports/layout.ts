import { plainLabel } from '@/kit/card/field'
import { isTrue } from '@/kit/values'
import type { CountGroup } from './counts'
import type { DailyReport, FlagKey, LabelKey, Layout } from './records'

/** These are there only together with others. */
const within: Partial<Record<FlagKey, FlagKey>> = { bshowCustfrom1: 'bshowCustfrom' }

export function isShown(layout: Layout, flag: FlagKey | undefined): boolean {
  return !flag || (isTrue(layout[flag]) && isShown(layout, within[flag]))
}

/** What the tenant calls something, or what it's called otherwise. */
export const nameIn = (layout: Layout, named: LabelKey | undefined, otherwise = '') =>
  plainLabel((named && layout[named]) || otherwise)

/** The counts of a group that the tenant wants, with their names and what a report says. */
export const shownCounts = ({ counts }: CountGroup, report: Partial<DailyReport>, layout: Layout) =>
  counts
    .filter(({ flag }) => isShown(layout, flag))
    .map(({ key, read, label, named }) => ({
      key,
      label: named ? nameIn(layout, named) : label,
      value: report[read ?? (key as never)] ?? 0,
    }))
