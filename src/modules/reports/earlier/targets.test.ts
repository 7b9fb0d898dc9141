import { expect, test } from 'vitest'
import { completion } from './targets'

test.each([
  [5, 4, '125.00%'],
  ['1', '3', '33.33%'],
  [5, 0, '0%'],
  [5, -2, '0%'],
  [null, 8, '0.00%'],
])('%s of %s is %s', (score, target, text) => expect(completion(score, target)).toBe(text))
