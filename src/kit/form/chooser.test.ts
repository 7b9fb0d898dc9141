import { expect, test } from 'vitest'
import { marking, named, premarked, stillMarked, takenRows, tapped } from './chooser'

interface Order {
  id: string
}
/** A server's reply: the records are the same, the objects never. */
const answered = (...ids: string[]): Order[] => named(ids.map((id) => ({ id })))
const idsOf = (rows: Order[]) => rows.map(({ id }) => id).join('')
const several = { several: true }

test('ticks outlast a search that the server answers, and all of them are taken', () => {
  const [a, b] = answered('A', 'B') as [Order, Order]
  let chosen = tapped(tapped(marking<Order>([]), a, several), b, several)
  const found = answered('B', 'C')
  chosen = tapped(stillMarked(chosen, found, true), found[1] as Order, several)
  expect(idsOf(takenRows(chosen, found))).toBe('ABC')
  chosen = tapped(chosen, found[0] as Order, several)
  expect(idsOf(takenRows(chosen, found))).toBe('AC')
})

test('of a single choice nothing is taken that a search has hidden', () => {
  const [a] = answered('A') as [Order]
  const chosen = tapped(marking<Order>([]), a, {})
  expect([stillMarked(chosen, answered('B')).size, stillMarked(chosen, answered('B', 'A')).size]).toEqual([0, 1])
})

test('a second tap takes a mark away, but not where one has to stay', () => {
  const [a, b] = answered('A', 'B') as [Order, Order]
  const chosen = tapped(marking<Order>([]), a, {})
  expect(tapped(chosen, a, {}).size).toBe(0)
  expect(idsOf(takenRows(tapped(chosen, a, { oneStays: true }), [a, b]))).toBe('A')
  expect(idsOf(takenRows(tapped(chosen, b, { oneStays: true }), [a, b]))).toBe('B')
})

test('equal rows are two', () => {
  const rows = answered('A', 'A')
  const chosen = tapped(marking<Order>([]), rows[0] as Order, several)
  expect(takenRows(chosen, rows)).toHaveLength(1)
  expect(takenRows(tapped(chosen, rows[1] as Order, several), rows)).toHaveLength(2)
})

test('what the form has is marked once: a mark that was taken away stays so after a search', () => {
  const seen = new Set<string>()
  const has = ({ id }: Order) => id === 'A'
  const rows = answered('A', 'B')
  const chosen = tapped(premarked(marking<Order>([]), seen, rows, has), rows[0] as Order, several)
  expect(premarked(chosen, seen, answered('A'), has).size).toBe(0)
})
