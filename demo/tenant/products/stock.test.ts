// @vitest-environment node
import { expect, test } from 'vitest'
import type { Stock } from '../../../src/business/stock/records.ts'
import { figureOf, kinds } from '../../../src/modules/stock-enquiry/flow.ts'
import type { ProductFlow, ProductStock } from '../../../src/modules/stock-enquiry/records.ts'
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

test('what lies behind a figure comes to it', () => {
  const sums: Record<string, string> = {
    funorderqty: 'forderQty',
    forderqty: 'funSendQty',
    fstoqty: 'fQty',
    fstolockqty: 'fQty',
    fUnAppQty: 'fSendQty',
    fStoCanQty: 'fcanQty',
    fUnInQty: 'fSendQty',
    funpchsqty: 'funSendQty',
    fpchsqty: 'funSendQty',
  }
  const seen = new Set<string>()
  for (const strComName of ['慕居', '拾木', '云枕']) {
    const { list } = ask<{ list: ProductFlow[] }>('/OrderStoPchsQuery/OrderStoPchsList', { strComName })
    for (const { figure, strtype } of kinds.filter(({ label }) => label !== '主库数量'))
      for (const row of list.filter((one) => figureOf(one, figure) > 0).slice(0, 2)) {
        const fields = { strtype, strcomArea: strComName, strffgcode: row.ffgCode, strfclrcode: row.fClrCode }
        type Row = Record<string, number>
        const told = ask<{ list: Row[]; list1?: Row[] }>('/OrderStoPchsQuery/getOrderStoPchsItem', fields)
        const found = sum([...told.list, ...(told.list1 ?? [])], sums[strtype] ?? '')
        expect([figure, row.ffgCode, found]).toEqual([figure, row.ffgCode, figureOf(row, figure)])
        seen.add(strtype)
      }
  }
  expect([...seen].sort()).toEqual(Object.keys(sums).sort())
})
