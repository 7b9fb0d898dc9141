import { deviceStorage, storedRecord } from '@/phone/storage'
import { rowsIn } from '../values'
import { countPackages, type PackageLabel } from './label'
import { type Scan, type ScannedRow, scanOf } from './scans'

/** Where scans belong: the desk, and what its header says that they are for. */
export type Place = string[]

const start = 'scan'
const keysOf = (place: Place) => `${start}${JSON.stringify(place)}`
const keyOf = (place: Place, { id }: Pick<Scan, 'id'>) => `${keysOf(place)}${id}`
const sentKey = (place: Place) => `sent${JSON.stringify(place)}`

const scansUnder = (keys: string) =>
  deviceStorage
    .keys()
    .filter((key) => key.startsWith(keys))
    .flatMap((key) => storedRecord<Scan>(key) ?? [])

/**
 * Scans that wait on the phone to be submitted. Each lies under a key of its own: it's written at once, however many there
 * are, and leaves alone what another window scans for the same.
 */
export const keptScans = {
  /** The latest first. */
  read: (place: Place) => scansUnder(keysOf(place)).sort((one, other) => other.id - one.id),
  write: (place: Place, scan: Scan) => deviceStorage.set(keyOf(place, scan), JSON.stringify(scan)),
  remove: (place: Place, scans: Scan[]) => deviceStorage.remove(...scans.map((scan) => keyOf(place, scan))),
  /** Those that were sent without a reply. */
  sent: (place: Place) => storedRecord<number[]>(sentKey(place)) ?? [],
  markSent(place: Place, ids: number[]) {
    if (ids.length) deviceStorage.set(sentKey(place), JSON.stringify(ids))
    else deviceStorage.remove(sentKey(place))
  },

  /** Takes scans to another place, with the doubt whether they are booked. */
  move(from: Place, to: Place, scans: Scan[]) {
    for (const scan of scans) keptScans.write(to, scan)
    keptScans.markSent(to, [...keptScans.sent(to), ...keptScans.sent(from)])
    keptScans.remove(from, scans)
    keptScans.markSent(from, [])
  },

  /** Earlier versions kept all scans of a desk in two lists, which several desks could share. */
  takeOver(place: Place, name: string) {
    const labels = rowsIn<PackageLabel>(storedRecord(`Jx${name}`))
    const rows = rowsIn<ScannedRow>(storedRecord(name))
    // Each label had its row; where some are missing, they are looked up anew.
    const rowOf = (label: PackageLabel, at: number) => {
      const row = rows.length === labels.length ? rows[at] : undefined
      return row && row.A === label.A && row.D === label.D ? row : label
    }
    const scans = labels.map((label, at) => ({ label, row: rowOf(label, at) })).reverse()
    const taken = scans.map(({ label, row }) => scanOf(label, row))
    for (const scan of taken) keptScans.write(place, scan)
    if (deviceStorage.get(`sent${name}`))
      keptScans.markSent(place, [...keptScans.sent(place), ...taken.map(({ id }) => id)])
    deviceStorage.remove(...['Jx', 'hqj', 'sent', ''].map((before) => before + name))
  },

  /** How many packages wait on the phone, wherever they belong. */
  count() {
    const former = deviceStorage.keys().filter((key) => key.startsWith('hqj'))
    const packages = countPackages(scansUnder(`${start}[`).map(({ label }) => label))
    return former.reduce((sum, key) => sum + (Number(deviceStorage.get(key)) || 0), packages)
  },
}
