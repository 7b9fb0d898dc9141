import { beforeEach, expect, test } from 'vitest'
import { goodsOf, keptScans, packagesOf, scanOf } from './scans'

const scan = (label: object, row: object = label) => scanOf(label, row)

beforeEach(() => localStorage.clear())

test('packages stand together by product, colour and order, the latest first', () => {
  const scans = [
    { A: 'P2', B: 'MH', D: '1' },
    { A: 'P1', B: 'MH', D: '2' },
    { A: 'P2', B: 'MH', D: '3' },
    { A: 'P2', B: 'JT', D: '4' },
    { A: 'P2', B: 'MH', D: '5', I: '1', J: 'XS1', K: '2' },
  ].map((label) => scan(label))
  expect(goodsOf(scans).map((goods) => goods.scans.map(({ label }) => label.D).join(''))).toEqual(['13', '2', '4', '5'])
})

test.each([
  ['three packages, one missing and one read twice', ['1/3', '3/3', '3/3'], [1, 0, 2]],
  ['a single package each', ['1/1', '1/1'], [2]],
  ['labels that don’t tell', ['/', '/'], [2]],
  ['a label that tells nonsense', ['1/999999999'], [1]],
  ['a number beyond the last', ['9/2'], [0, 0]],
])('%s', (_, marks, packages) => {
  const scans = marks.map((mark) => {
    const [F, E] = mark.split('/')
    return scan({ A: 'P1', E, F })
  })
  expect(packagesOf(scans)).toEqual(packages)
})

test('scans are kept with their rows, and leave nothing behind', () => {
  const scans = [scan({ A: 'P1', D: '1' }, { A: 'P1', D: '1', ffgName: '沙发' }), scan({ A: 'P2' })]
  keptScans.write('PD1CK01', scans)
  expect(localStorage.getItem('hqjPD1CK01')).toBe('2')
  expect(keptScans.read('PD1CK01').map(({ label, row }) => [label, row])).toEqual(
    scans.map(({ label, row }) => [label, row]),
  )
  // The app was closed before the latest row was written.
  localStorage.setItem('JxPD1CK01', JSON.stringify([{ A: 'P3' }, { A: 'P1', D: '1' }]))
  expect(keptScans.read('PD1CK01').map(({ row }) => row.A)).toEqual(['P3', 'P1'])
  keptScans.write('PD1CK01', scans)
  // An earlier version kept rows only of those whose product was found.
  localStorage.setItem('PD1CK01', JSON.stringify([{ A: 'P2', ffgName: '床' }]))
  expect(keptScans.read('PD1CK01').map(({ row }) => row.A)).toEqual(['P1', 'P2'])
  keptScans.write('PD1CK01', scans)
  keptScans.write('PD1CK01', [])
  keptScans.read('PD1CK01')
  expect(localStorage).toHaveLength(0)
})
