import type { DeskForm, ScanDesk } from './definition'
import { keptScans, type Scan } from './scans'

export type ScanList = ReturnType<typeof scanListOf>

/** The scans of a desk: they stand in its form, and are kept on the phone under what its header says, where it keeps any. */
export function scanListOf<F extends DeskForm>(form: F, kept: ScanDesk<F>['kept']) {
  const keptAs = () => kept?.as(form)
  /** Whether they were sent without a reply, where nothing is kept. */
  let isUnheard = false

  function put(scans: Scan[]) {
    form.scans = scans
    const key = keptAs()
    if (key !== undefined) keptScans.write(key, scans)
  }

  const list = {
    keptAs,
    put,
    /** Takes over what has become of a scan, unless it has been deleted or submitted meanwhile. */
    change(scan: Scan, changes: (now: Scan) => Partial<Scan>) {
      const now = form.scans.find(({ id }) => id === scan.id)
      if (!now) return
      const changed = { ...now, ...changes(now) }
      const scans = form.scans.map((one) => (one === now ? changed : one))
      const key = keptAs()
      if (changed.label !== now.label) return put(scans)
      form.scans = scans
      if (key !== undefined) keptScans.writeRows(key, scans)
    },
    /** Takes out what was submitted or deleted: what was scanned meanwhile stays. */
    take(gone: Scan[]) {
      const ids = new Set(gone.map(({ id }) => id))
      put(form.scans.filter(({ id }) => !ids.has(id)))
    },
    wasSent: () => isUnheard || keptScans.wasSent(keptAs() ?? ''),
    markSent(isSent: boolean) {
      isUnheard = isSent
      const key = keptAs()
      if (key !== undefined) keptScans.markSent(key, isSent)
    },
    /** Shows what is kept under the header as it now stands, and answers it. */
    restore(): Scan[] {
      const key = keptAs()
      form.scans = key === undefined ? [] : keptScans.read(key)
      return form.scans
    },
    /** Takes the scans along to where the header now leads: they join what is kept there. */
    moveFrom(before: string): Scan[] {
      const moving = form.scans
      const wasSent = keptScans.wasSent(before)
      keptScans.write(before, [])
      keptScans.markSent(before, false)
      const there = list.restore()
      put([...moving, ...there])
      if (wasSent) list.markSent(true)
      return there
    },
  }
  return list
}
