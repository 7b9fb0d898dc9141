import { expect, test } from 'vitest'
import { readable, roundDouble, shareOf, subStr, subtract, sumOf, toFiexds } from './money'

test.each([
  [56.789, 2, '56.79'],
  ['56.789', '0', '57'],
  [1.005, 2, '1.01'],
  [-0.125, 2, '-0.13'],
  [-0.001, 2, '0.00'],
  [1e-7, 2, '0.00'],
  [123456789012.345, 2, '123456789012.35'],
  ['.5', 0, '1'],
  [7, 2, '7.00'],
  [null, 2, '0.00'],
  ['abc', 2, '0.00'],
])('%s with %s decimals is written %s', (value, places, text) => {
  expect(toFiexds(value, places)).toBe(text)
})

test('what a division leaves behind is no part of a figure', () => {
  expect(['83.39999999999999%', '1.2345', 'XS2612'].map(readable)).toEqual(['83.40%', '1.2345', 'XS2612'])
})

test('the cents of a price stand apart', () => {
  expect([subStr('56.79', '2'), subStr('5679', 2), subStr('', 2)]).toEqual(['79', '56', ''])
})

test.each([
  ['a third of 100', 100, 1, 3, '33.33'],
  ['half a cent on each of four lines', 18.35, 0.02, '73.40', '0.01'],
  ['a price at 85 %', 1000, 85, 100, '850.00'],
  ['a discount in percent', 100, 333.33, 1000, '33.33'],
  ['three at a price', 1.15, 3, 1, '3.45'],
  ['money that comes back', -100, 2, 3, '-66.67'],
  ['nothing', 0, 5, 7, '0.00'],
])('exact until it is rounded once: %s', (_, amount, part, whole, text) => {
  expect(shareOf(amount, part, whole)).toBe(text)
})

test.each([
  ['0.125 is kept exactly', 0.125, '0.13'],
  ['1.005 is kept a little smaller', 1.005, '1.00'],
  ['a price at 95.5 %', (33.33 * 95.5) / 100, '31.83'],
  ['its amount, from the unrounded price', ((33.33 * 95.5) / 100) * 3, '95.49'],
  ['a line at 85 %', (12.34 * 85 * 7) / 100, '73.42'],
  ['2.05 at half price', (2.05 * 50) / 100, '1.02'],
  ['1.05 at half price', (1.05 * 50) / 100, '0.53'],
  ['a sum of doubles', 0.1 + 0.2, '0.30'],
  ['there is no negative nothing', -0.001, '0.00'],
  ['money that comes back', -50, '-50.00'],
])('as a computer keeps it: %s', (_, value, text) => {
  expect(roundDouble(value)).toBe(text)
})

test.each([
  [0.3, 0.1, '0.2'],
  [1000, '120', '880'],
  ['120.50', 1000, '-879.5'],
  ['7.10', '7.1', '0'],
])('%s less %s is %s', (from, amount, text) => {
  expect(subtract(from, amount)).toBe(text)
})

test.each([
  [[0.1, 0.2], '0.3'],
  [['18482.80', 7921.2], '26404'],
  [[1.005, '', 2], '3.005'],
  [[], '0'],
])('%s come to %s', (amounts, text) => {
  expect(sumOf(amounts)).toBe(text)
})
