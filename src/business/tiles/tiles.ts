import { withoutTaps } from '@/host/dialogs'
import type { TapGuard } from '@/host/taps'
import { toast } from '@/host/toast'
import { type AppWindow, bringForward, type Opening, open } from '@/host/windows'
import { sayWhy } from '@/server/request'
import { checkRight, refusedRight } from '@/server/rights'

/** What a tile opens, and the right that is asked for once more before it does. */
export interface Tile {
  opens: Opening
  /** Shown again when it is open already. */
  reuse?: boolean
  recheck?: { right: string; name: string }
}

/** A tap on a tile. Its right may have been taken away since the tile was shown. */
export async function openTile(here: AppWindow, guard: TapGuard, { opens, reuse, recheck }: Tile, rearmAfter = 1000) {
  if (!guard.opens(rearmAfter)) return
  if (recheck) {
    const isWanted = here.attention()
    const answer = await withoutTaps(here, checkRight(recheck.right))
    if (!isWanted()) return
    if (answer === 'refused') return toast(refusedRight(recheck.name))
    if (answer !== 'granted') return sayWhy(answer)
  }
  if (reuse && bringForward(opens[0])) return
  open(opens)
}
