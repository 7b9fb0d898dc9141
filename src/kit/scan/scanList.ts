import type { DeskForm, ScanDesk } from './definition'
import { keptScans, type Place } from './keptScans'
import type { Scan } from './scans'

const idsOf = (scans: Scan[]) => scans.map(({ id }) => id)

export type ScanList = ReturnType<typeof scanListOf>

/** The scans of a desk: they stand in its form, and are kept on the phone for what its header says, where it keeps any. */
export function scanListOf<F extends DeskForm>(form: F, { kept, oldestFirst }: ScanDesk<F, never>) {
  /** What the scans in the form are kept for. */
  let place: Place | undefined
  /** Those that were sent without a reply, by their ids. */
  let sent = new Set<number>()

  const list = {
    isKept: () => !!place,
    add(scan: Scan) {
      form.scans = oldestFirst ? [...form.scans, scan] : [scan, ...form.scans]
      if (place) keptScans.write(place, scan)
    },
    /** Takes over what has become of a scan, unless it has been deleted or submitted meanwhile. */
    change({ id }: Scan, changes: (now: Scan) => Partial<Scan>) {
      const now = form.scans.find((one) => one.id === id)
      if (!now) return
      const changed = { ...now, ...changes(now) }
      form.scans = form.scans.map((one) => (one === now ? changed : one))
      if (place) keptScans.write(place, changed)
    },
    /** Takes out what was submitted or deleted: what was scanned meanwhile stays. */
    take(gone: Scan[]) {
      const ids = new Set(idsOf(gone))
      form.scans = form.scans.filter(({ id }) => !ids.has(id))
      if (place) keptScans.remove(place, gone)
      if (sent.size) list.markSent(list.sent())
    },
    /** What was sent without a reply: nobody knows whether it's booked. */
    sent: () => form.scans.filter(({ id }) => sent.has(id)),
    markSent(scans: Scan[]) {
      sent = new Set(idsOf(scans))
      if (place) keptScans.markSent(place, idsOf(list.sent()))
    },
    /** Whether a choice would take the scans from what they were made for; a header that was lacking something may get it. */
    wouldLeave(chosen: Partial<F>) {
      const next = kept?.as({ ...form, ...chosen })
      return !!form.scans.length && !!place?.some((part, at) => part && part !== next?.[at])
    },
    /**
     * Shows what is kept for the header as it now stands. The scans so far join it where they go `along`; otherwise they
     * wait for their own header. Answers whether there are others now.
     */
    follow(along = false) {
      const next = kept?.as(form)
      if (!kept || next?.every((part, at) => part === place?.[at])) return false
      if (next) keptScans.takeOver(next, kept.formerly(form))
      if (next && place && along) keptScans.move(place, next, form.scans)
      place = next
      form.scans = []
      list.readAnew()
      return true
    },
    /** Another window may have sent some of what is kept meanwhile, or scanned more. */
    readAnew() {
      if (!place) return
      form.scans = keptScans.read(place)
      sent = new Set(keptScans.sent(place))
    },
  }
  return list
}
