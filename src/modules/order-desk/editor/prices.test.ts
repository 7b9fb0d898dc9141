import { expect, test } from 'vitest'
import { loadedPrices, locksOf, type PriceKey, type Prices, priced, whyNot } from './prices'

const at = (list: string, more: Partial<Prices> = {}) =>
  loadedPrices({ list, deal: list, rate: '100', quantity: '1', ...more })

test.each<[string, Prices, [PriceKey, string][], Partial<Prices>]>([
  ['85 percent', at('1000'), [['rate', '85']], { deal: '850.00', amount: '850.00' }],
  [
    'of three',
    at('1000'),
    [
      ['rate', '85'],
      ['quantity', '3'],
    ],
    { amount: '2550.00' },
  ],
  [
    'a third',
    at('1000'),
    [
      ['deal', '333.33'],
      ['quantity', '3'],
    ],
    { rate: '33.33', amount: '999.99' },
  ],
  ['cents', at('1.15'), [['quantity', '3']], { amount: '3.45' }],
  ['more than listed', at('100'), [['rate', '120']], { deal: '120.00' }],
  ['for nothing', at('0'), [['rate', '50']], { deal: '0', rate: '0.00', amount: '0.00' }],
  [
    'another list price',
    at('100', { deal: '90', rate: '90' }),
    [['list', '200']],
    { deal: '200', rate: '100', amount: '200.00' },
  ],
  ['no quantity', at('100'), [['quantity', '0']], { quantity: '1' }],
  ['half a piece', at('100'), [['quantity', '1.5']], { quantity: '1.5', amount: '150.00' }],
  ['a gift and back', at('500', { quantity: '2' }), [['deal', '0.00']], { rate: '0.00', amount: '0.00' }],
  [
    'back from a gift',
    at('500', { quantity: '2' }),
    [
      ['deal', '0.00'],
      ['deal', '500'],
    ],
    { rate: '100.00', amount: '1000.00' },
  ],
])('prices follow each other: %s', (_, start, changes, end) => {
  expect(changes.reduce((prices, [key, value]) => priced(prices, key, value), start)).toMatchObject(end)
})

test.each([
  ['20', '20.00'],
  ['20.01', '20.01'],
  ['60', '20.01'],
  [undefined, '20.01'],
])('three pieces at 6.67 that were sold for %s come to %s', (agreed, amount) => {
  const brought = { list: '10', deal: '6.67', rate: '66.666667', quantity: '3' }
  expect(loadedPrices(brought, agreed).amount).toBe(amount)
})

test.each([
  ['made special', { made: true, special: true, gift: false }, ['rate']],
  ['made as a gift', { made: true, special: false, gift: true }, ['rate']],
  ['made', { made: true, special: false, gift: false }, []],
  ['special', { made: false, special: true, gift: false }, ['deal', 'rate']],
  ['a gift', { made: false, special: false, gift: true }, ['list', 'deal', 'rate']],
  ['ordinary', { made: false, special: false, gift: false }, ['list']],
])('a line that is %s has these prices locked', (_, flags, locked) => {
  expect(
    Object.entries(locksOf(flags))
      .filter(([, isLocked]) => isLocked)
      .map(([key]) => key),
  ).toEqual(locked)
})

test('a custom-made line says what is made, and keeps to what it is sold as', () => {
  const made = { made: true, special: false, gift: false }
  expect([
    whyNot(made, at('100'), ' '),
    whyNot({ ...made, special: true }, at('100', { rate: '95' }), '加宽'),
    whyNot({ ...made, gift: true }, at('100'), '加宽'),
    whyNot(made, at('100', { rate: '95' }), '加宽'),
  ]).toEqual(['请输入定制内容', '特价产品折价必须等于售价', '赠品折价必须为零', undefined])
})
