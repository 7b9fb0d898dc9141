import { expect, test } from 'vitest'
import { field, shownFields, shownValue } from './field'

interface Bill {
  no: string
  fee: number | null
  made: string
}
const bill: Bill = { no: '', fee: 0, made: '2026-12-23T08:30:00' }

test.each([
  ['an empty text', field<Bill>('单据', 'no'), ''],
  ['a word in its place', field<Bill>('单据', 'no', { empty: '(无)' }), '(无)'],
  ['nothing due', field<Bill>('手续费', 'fee', { empty: '(无)' }), '0'],
  ['a day', field<Bill>('日期', 'made', { date: true }), '2026-12-23'],
  ['a moment', field<Bill>('时间', 'made'), '2026-12-23 08:30:00'],
  ['a blank that nobody has filled in', field<Bill>('备注', () => ' ', { filled: true }), undefined],
  ['a price that is hidden', field<Bill>('成本', ({ fee }) => (fee ? fee : undefined)), undefined],
])('%s', (_, shown, text) => {
  expect(shownValue(shown, bill)).toBe(text)
})

test('a value that the server lacks is empty, and doesn’t take its line away', () => {
  expect(shownValue(field<Bill>('手续费', 'fee'), { ...bill, fee: null })).toBe('')
})

test('red is what a change has altered, and neither what has stayed nor 0', () => {
  const was = { price: 90, priceNew: 90, fee: 5, feeNew: 8, due: 0 }
  const fields = [
    field<typeof was>('原价', 'price', { begins: true }),
    field<typeof was>('改价', 'priceNew', { look: 'red' }),
    field<typeof was>('原运费', 'fee', { begins: true }),
    field<typeof was>('改运费', 'feeNew', { look: 'red' }),
    field<typeof was>('尾款', 'due', { look: 'red' }),
  ]
  expect(shownFields(fields, was).map(({ look }) => look)).toEqual([undefined, 'quiet', undefined, 'red', 'quiet'])
})
