import { expect, test } from 'vitest'
import { isOff, isOn, isTrue, joined, rowsIn } from './values'

test('flags are read however a server spells them', () => {
  const flags = [true, 1, '1', 'true', false, 0, '0', 'False', null, undefined, '', 2]
  expect(flags.filter(isTrue)).toEqual([true, 1, '1', 'true'])
  expect(flags.filter(isOn)).toEqual([true, 1, '1', 'true', 2])
  expect(flags.filter(isOff)).toEqual([false, 0, '0', 'False'])
})

test.each([
  [[1, 2], undefined, [1, 2]],
  [{ list: [1] }, undefined, [1]],
  [{ list: null }, undefined, []],
  [{ item: [3], list: [1] }, 'item', [3]],
  [null, 'item', []],
  [null, undefined, []],
])('the rows of %o at %s', (data, at, rows) => {
  expect(rowsIn(data, at)).toEqual(rows)
})

test.each([
  ['曾凯', '13800001111', '曾凯 (13800001111)'],
  ['曾凯', null, '曾凯'],
  [null, '13800001111', '(13800001111)'],
  ['', undefined, ''],
])('%o and %o are joined to "%s"', (name, number, text) => {
  expect(joined`${name} (${number})`).toBe(text)
})

test('a unit stands behind a figure, and never alone', () => {
  expect([0, '3', null].map((times) => joined`${times}次`)).toEqual(['0次', '3次', ''])
})
