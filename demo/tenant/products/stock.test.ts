// @vitest-environment node
import { expect, test } from 'vitest'
import type { Stock } from '../../../src/kit/stock/records.ts'
import type { ProductStock } from '../../../src/modules/stock-enquiry/records.ts'
import { tenantEndpoints } from '../../areas.ts'
import { Business } from '../../business/business.ts'
import { type Staff, staff } from '../../business/staff.ts'

const business = new Business(new Date(2026, 5, 18, 9, 41))
const endpoints = tenantEndpoints(business)
const me = business.find(staff, 'CK001') as Staff
const ask = <T>(path: string, fields: Record<string, string>) =>
  endpoints.find((endpoint) => endpoint.path === path)?.answer(fields, me, []).data as T
const sum = <R>(rows: R[] | null, key: keyof R) => (rows ?? []).reduce((total, row) => total + Number(row[key]), 0)

test('every screen tells the same stock of a product', () => {
  const { list } = ask<{ list: ProductStock[] }>('/query/getstocklist', {
    query: '',
    pageindex: '1',
    pagesize: '999',
    strstoreCode: '',
  })
  for (const row of list) {
    const stock = ask<Stock>('/Query/GetInStockDetailByffgCode', { ffgcode: row.Ffgcode, strstoreCode: '' })
    expect(sum(stock.list, 'fQty')).toBe(row.FComQty + row.FBranchQty)
    expect(sum(stock.list, 'fLockQty')).toBe(row.flockQtyAll)
    expect(sum(stock.custlist, 'fCustQty')).toBe(row.FCustStoQty)
    expect(row.fcanQty).toBeGreaterThanOrEqual(0)
  }
  expect(sum(list, 'flockQtyAll')).toBeGreaterThan(0)
  expect(sum(list, 'FBranchQty')).toBeGreaterThan(0)
})
