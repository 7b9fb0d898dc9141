// @vitest-environment node
import { expect, test } from 'vitest'
import { withOddValues } from './odd-values.ts'

const letters = [...'abcdefghijklmnopqrstuvwxyz']
const fields = [...letters, ...letters.map((letter) => `${letter}Flags`)]
const told = (value: unknown) =>
  Object.values(withOddValues('/a/list', Object.fromEntries(fields.map((field) => [field, value]))) as object)

test('a quarter of the fields tells empty texts and lists as null, and set flags as 1', () => {
  expect(new Set(told(''))).toEqual(new Set(['', null]))
  expect(new Set(told(true))).toEqual(new Set([true, 1, '1']))
  expect(told([]).filter((value) => value === null).length).toBeLessThan(20)
  expect(told([])).toContain(null)
  for (const value of ['text', 0, false, null, [1]]) expect(told(value)).toEqual(fields.map(() => value))
})
