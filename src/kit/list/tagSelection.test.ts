import { expect, test } from 'vitest'
import { codesIn, tagSelection } from './tagSelection'

test.each([
  [[], ''],
  [['T01'], "'T01'"],
  [['T01', 'T07'], "'T01','T07'"],
])('%j travel as %s and back', (codes, text) => {
  expect(tagSelection(codes)).toBe(text)
  expect(codesIn(text)).toEqual(codes)
})

test('a code that would end the quotes stays out', () => {
  expect(tagSelection(['T01', "' or 1=1", 'a,b', ''])).toBe("'T01'")
})
