import { expect, test } from 'vitest'
import { isOff, isTrue, rowsIn } from './values'

test('flags are read however a server spells them', () => {
  const flags = [true, 1, '1', 'true', false, 0, '0', 'False', null, undefined, '', 2]
  expect(flags.filter(isTrue)).toEqual([true, 1, '1', 'true'])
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
