import { expect, test } from 'vitest'
import { columns, figureOf, kinds } from './flow'
import type { ProductFlow } from './records'

test('what can leave is neither held nor on a document', () => {
  const row = { fComQty: 10, fStoLockQty: '3', fUnAppQty: 2 } as unknown as ProductFlow
  expect(figureOf(row, 'canLeave')).toBe(5)
})

test('every kind lies behind a column', () => {
  const found = columns.flatMap(({ kind }) => kind ?? [])
  expect(new Set(found)).toEqual(new Set(kinds))
})
