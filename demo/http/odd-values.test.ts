// @vitest-environment node
import { expect, test } from 'vitest'
import { asOldServer, withOddValues } from './odd-values.ts'

const letters = [...'abcdefghijklmnopqrstuvwxyz']
/**
 * One letter makes an odd length and "aFlags" an even one, so a set flag can turn up both as 1 and
 * as '1'.
 */
const fields = [...letters, ...letters.map((letter) => `${letter}Flags`)]
const told = (value: unknown) =>
  Object.values(withOddValues('/a/list', Object.fromEntries(fields.map((field) => [field, value]))) as object)

// There are 52 fields, so a quarter is about 13; the bound of 20 leaves room for an uneven spread.
test('a quarter of the fields tells empty texts and lists as null, and set flags as 1', () => {
  expect(new Set(told(''))).toEqual(new Set(['', null]))
  expect(new Set(told(true))).toEqual(new Set([true, 1, '1']))
  expect(told([]).filter((value) => value === null).length).toBeLessThan(20)
  expect(told([])).toContain(null)
  for (const value of ['text', 0, false, null, [1]]) expect(told(value)).toEqual(fields.map(() => value))
})

test('an old server tells numbers and flags as text, and has null for whatever is empty', () => {
  const told = {
    no: 'XS2612',
    name: '曾凯',
    qty: 2,
    set: true,
    unset: false,
    remark: '',
    lines: [],
    sums: [{ fee: 0 }],
  }
  // Lacks the name, the one value on which the two modes differ: its Chinese characters count as
  // words, while 'XS2612' passes for a code and stays.
  const old = { no: 'XS2612', qty: '2', set: 1, unset: '0', remark: null, lines: null, sums: [{ fee: '0' }] }
  expect(asOldServer(told)).toEqual({ ...old, name: '曾凯' })
  expect(asOldServer(told, true)).toEqual({ ...old, name: null })
})
