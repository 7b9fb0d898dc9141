import { expect, test } from 'vitest'
import { type MoneyKey, press } from './moneyKeys'

/** Types keys into a field that holds something already; "<" deletes. */
const typeInto = (shown: string, keys: string) =>
  [...keys].reduce((typing, key) => press(typing, (key === '<' ? 'Backspace' : key) as MoneyKey), { shown, typed: '' })
    .shown

test.each([
  ['a digit replaces what stood there', '100', '9', '9'],
  ['a delete shortens it', '100', '<', '10'],
  ['and is typed on from there', '100', '<5', '105'],
  ['0 first means 0.', '', '0', '0.'],
  ['two decimals are the most', '', '0527', '0.52'],
  ['a point first means 0.', '', '.', '0.'],
  ['there is one point', '', '.5.', '0.5'],
  ['a digit takes the place of a lone 0', '', '0<7', '7'],
  ['a whole 0 stays one', '', '0<0', '0'],
  ['the last character can go', '5', '<', ''],
  ['an empty field has nothing to delete', '', '<<8', '8'],
  ['an amount with more decimals can only lose some', '1.234', '<7', '1.23'],
  ['a point replaces what stood there', '100', '.5', '0.5'],
  ['whole amounts', '', '1205', '1205'],
  ['there is an end to it', '', '9'.repeat(120), '9'.repeat(99)],
])('%s: %j and %j', (_, shown, keys, expected) => {
  expect(typeInto(shown, keys)).toBe(expected)
})
