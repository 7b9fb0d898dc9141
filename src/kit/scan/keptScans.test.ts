import { beforeEach, expect, test } from 'vitest'
import { deviceStorage } from '@/phone/storage'
import { keptScans } from './keptScans'
import { scanOf } from './scans'

const scan = (label: object, row: object = label) => scanOf(label, row)
const codes = (place: string[]) => keptScans.read(place).map(({ label }) => label.A)
const [there, back] = [
  ['transfer', '1', '11'],
  ['transfer', '11', '1'],
]

beforeEach(() => deviceStorage.clear())

test('scans are kept where they belong, the latest first, and leave nothing behind', () => {
  const scans = ['P1', 'P2', 'P3'].map((A) => scan({ A }, { A, ffgName: '沙发' }))
  for (const one of scans) keptScans.write(there, one)
  keptScans.write(back, scan({ A: 'P4' }))
  expect([codes(there), codes(back), keptScans.count()]).toEqual([['P3', 'P2', 'P1'], ['P4'], 4])
  expect(keptScans.read(there)[2]).toEqual(scans[0])

  keptScans.markSent(there, [scans[0]?.id ?? 0])
  keptScans.move(there, back, scans)
  expect([codes(there), codes(back)]).toEqual([[], ['P4', 'P3', 'P2', 'P1']])
  expect([keptScans.sent(there), keptScans.sent(back)]).toEqual([[], [scans[0]?.id]])

  keptScans.markSent(back, [])
  keptScans.remove(back, keptScans.read(back))
  expect(deviceStorage.keys()).toEqual([])
})

test('what an earlier version has kept is taken over', () => {
  const labels = [{ A: 'P3' }, { A: 'P1', D: '1' }]
  deviceStorage.set('Jx111', JSON.stringify(labels))
  deviceStorage.set('111', JSON.stringify([{ A: 'P3', ffgName: '床' }, { A: 'P2' }]))
  deviceStorage.set('hqj111', '2')
  deviceStorage.set('sent111', 'true')
  expect(keptScans.count()).toBe(2)
  keptScans.takeOver(there, '111')
  const scans = keptScans.read(there)
  // A row that belongs to another label is looked up anew.
  expect(scans.map(({ label, row }) => [label.A, row])).toEqual([
    ['P3', { A: 'P3', ffgName: '床' }],
    ['P1', labels[1]],
  ])
  expect(new Set(keptScans.sent(there))).toEqual(new Set(scans.map(({ id }) => id)))
  expect(deviceStorage.keys().filter((key) => key.includes('111') && !key.includes('['))).toEqual([])
})
