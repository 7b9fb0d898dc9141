import { describe, expect, test } from 'vitest'
import {
  countPackages,
  customOrderOf,
  formatPackageLabel,
  isObjectValueEqual,
  isUnique,
  type PackageLabel,
  packageMark,
  parsePackageLabel,
} from './label'

const printed = 'A:MJ-SF2380,B:MH,C:,D:7,E:3,F:1,G:RK2606180031,H:2026-06-18 00:00:00,I:0'
const read = { A: 'MJ-SF2380', B: 'MH', C: '', D: '7', E: '3', F: '1', G: 'RK2606180031', H: '2026-06-18', I: '0' }

describe('a package label', () => {
  test.each([
    ['filled up by the label printer', printed.padEnd(110), read],
    ['with a time of day', printed.replace('00:00:00', '08:30:00'), { ...read, H: '2026-06-18 08:30:00' }],
    ['with blanks and line breaks inside', 'A: MJ SF\r\n2380 ,\nB:M H', { A: 'MJSF2380', B: 'MH' }],
    ['with a colon in a value', 'A:SM-CZ1600,C:6:11', { A: 'SM-CZ1600', C: '6:11' }],
    [
      'made to order',
      'A:YZ-C1800,B:WL,I:1,J:XS2606050071,K:2',
      { A: 'YZ-C1800', B: 'WL', I: '1', J: 'XS2606050071', K: '2' },
    ],
    [
      'of the desktop program',
      '{"A":"MJ SF","H":"2026-06-18 00:00:00","I":0,"X":"1,2"}',
      { A: 'MJ SF', H: '2026-06-18 00:00:00', I: 0, X: '1,2' },
    ],
  ])('%s', (_, text, label) => {
    expect(parsePackageLabel(text)).toEqual(label)
  })

  test.each([
    ['an EAN', '6901234567892'],
    ['nothing', ''],
    ['a sentence', 'hello, world'],
    ['a value with a comma', 'A:SM-CZ1600,C:6,11'],
    ['a record that lost its quotes', '{A:SM-CZ1600}'],
    ['a torn record', '{"A":"SM-CZ1600"'],
    ['a text in quotes', '"SM-CZ1600"'],
    ['a list', '["SM-CZ1600"]'],
  ])('is not %s', (_, text) => {
    expect(parsePackageLabel(text)).toBeUndefined()
  })
})

test('only a product made to order has an order', () => {
  const order = { J: 'XS2606050071', K: '2' }
  expect(customOrderOf({ ...order, I: '1' })).toEqual({ strso: 'XS2606050071', strfid: '2' })
  expect(customOrderOf({ ...order, I: '0' })).toEqual({ strso: '', strfid: '' })
})

test.each([
  [{ E: '3', F: '1' }, '1-3'],
  [{ E: 3, F: 0 }, '0-3'],
  [{ E: '3', F: '' }, ''],
  [{ F: '1' }, ''],
  [{ E: '3', F: '-1' }, ''],
])('the packages of %o are told as "%s"', (label, mark) => {
  expect(packageMark(label)).toBe(mark)
})

describe('a printed label', () => {
  const row: PackageLabel = { A: 'MJ-SF2380', B: 'MH', C: null, D: 7, E: 3, F: 1, G: 'RK26', H: '2026-06-18', I: 0 }
  const made = { ...row, I: 1, J: 'XS26', K: 2 }

  test.each([
    ['from stock', row, 'A:MJ-SF2380,B:MH,C:null,D:7,E:3,F:1,G:RK26,H:2026-06-18,I:0'],
    ['made to order', made, 'A:MJ-SF2380,B:MH,C:null,D:7,E:3,F:1,G:RK26,H:2026-06-18,I:1,J:XS26,K:2'],
  ])('%s is filled up, and never cut', (_, label, text) => {
    expect(formatPackageLabel(label, 110)).toBe(text.padEnd(110))
    expect(formatPackageLabel(label, 20)).toBe(text)
  })

  test('comes back as it was printed', () => {
    const read = parsePackageLabel(formatPackageLabel(made, 120))
    expect(read).toMatchObject({ A: 'MJ-SF2380', D: '7', J: 'XS26', K: '2' })
    expect(customOrderOf(read ?? {})).toEqual({ strso: 'XS26', strfid: '2' })
  })
})

describe('scanned packages', () => {
  const one: PackageLabel = { A: 'P100', B: 'W01', D: '7', E: '2', F: '1', I: '0', L: 0 }
  const unnumbered: PackageLabel = { ...one, D: '' }

  test.each([
    ['none', [], 0],
    ['one read twice', [one, { ...one }], 1],
    ['two that have no number', [unnumbered, { ...unnumbered }], 2],
    ['two whose number the server lacked', [1, 2].map(() => ({ ...one, D: 'null' })), 2],
    ['one that was marked as damaged, and read again', [one, { ...one, L: 1 }], 2],
    ['two of a product', [one, { ...one, D: '8', F: '2' }], 2],
  ])('%s', (_, labels, count) => {
    expect(countPackages(labels)).toBe(count)
  })

  test('are equal only when they say the same in the same way', () => {
    expect(isObjectValueEqual(one, { ...one })).toBe(true)
    expect(isObjectValueEqual(one, { ...one, D: 7 })).toBe(false)
    expect(isObjectValueEqual(one, { ...one, J: '', K: '' })).toBe(false)
    // Other entries count only by their number.
    expect(isObjectValueEqual({ ...one, X: 1 } as object, { ...one, Y: 2 } as object)).toBe(true)
  })

  test('are known again by their number alone', () => {
    expect([isUnique('A:P100,D:7'), isUnique('A:P100,D:'), isUnique('A:P100,D:null'), isUnique('690')]).toEqual([
      true,
      false,
      false,
      false,
    ])
  })
})
