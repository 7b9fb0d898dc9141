import { withoutTaps } from '@/host/dialogs'
import type { TapGuard } from '@/host/taps'
import { toast } from '@/host/toast'
import { type AppWindow, bringForward, type Opening, open } from '@/host/windows'
import { power, refusedRight } from '@/server/rights'

/** What a tile opens, and the right that is asked for once more before it does. */
export interface Tile {
  opens: Opening
  /** Shown again when it is open already. */
  reuse?: boolean
  recheck?: { right: string; name: string }
}

/** A tap on a tile. A lost connection while its right is asked opens nothing and says nothing. */
export async function openTile(here: AppWindow, guard: TapGuard, { opens, reuse, recheck }: Tile, rearmAfter = 1000) {
  if (!guard.opens(rearmAfter)) return
  if (recheck) {
    const answer = await withoutTaps(here, power(recheck.right))
    if (answer === 'false') toast(refusedRight(recheck.name))
    if (answer !== 'true') return
  }
  if (reuse && bringForward(opens[0])) return
  open(opens)
}
