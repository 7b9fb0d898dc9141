import { expect, test } from 'vitest'
import { shallowRef } from 'vue'
import type { Column } from '../look/ReportTable.vue'
import { shortAmount } from './amounts'
import { sortedBy, useSorting } from './sorting'

test('what is no number comes last, whichever way the others stand', () => {
  const rows = [null, '12', '', 3, '第 10 名', -1.5, '第 2 名', undefined].map((value) => ({ value }))
  const valuesOf = (down: boolean) => sortedBy(rows, 'value', down).map(({ value }) => value)
  expect(valuesOf(false)).toEqual([-1.5, 3, '12', '第 2 名', '第 10 名', null, '', undefined])
  expect(valuesOf(true)).toEqual(['12', 3, -1.5, '第 10 名', '第 2 名', null, '', undefined])
})

test('the direction turns with every tap, whichever head and table it hits, and new rows come as they are', () => {
  interface Row {
    orders: number
    paid: number
  }
  const orders: Column<Row> = { head: '单量', value: 'orders', sorts: { by: 'orders' } }
  const paid: Column<Row> = { head: '已收', value: 'paid', sorts: { by: 'paid', highestFirst: true } }
  const loaded = shallowRef<Row[]>()
  const turn = { reversed: false }
  const stores = useSorting(() => loaded.value, turn)
  const people = useSorting<Row>(() => [{ orders: 1, paid: 1 }], turn)
  const paidOf = () => stores.rows.value.map((row) => row.paid)

  stores.sort(orders)
  loaded.value = [
    { orders: 2, paid: 5 },
    { orders: 1, paid: 9 },
    { orders: 3, paid: 7 },
  ]
  stores.sort(orders)
  expect(paidOf()).toEqual([9, 5, 7])
  stores.sort(paid)
  expect(paidOf()).toEqual([5, 7, 9])
  people.sort(orders)
  stores.sort(paid)
  expect(paidOf()).toEqual([5, 7, 9])
  loaded.value = [...loaded.value]
  expect(paidOf()).toEqual([5, 9, 7])
  expect(stores.sorted.value).toBeUndefined()
})

test.each([
  [999.994, '999.99'],
  [1000, '1000'],
  ['2345.5', '2346'],
  [-1500, '-1500.00'],
  [0, '0.00'],
  [null, ''],
  ['无', ''],
])('%s is written as "%s"', (amount, text) => expect(shortAmount(amount)).toBe(text))
