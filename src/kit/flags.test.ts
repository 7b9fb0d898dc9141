import { expect, test } from 'vitest'
import { isTrue } from './flags'

test('servers spell a flag in many ways', () => {
  expect([true, 1, '1'].every(isTrue)).toBe(true)
  expect([false, 0, '0', '', null, undefined].some(isTrue)).toBe(false)
})
