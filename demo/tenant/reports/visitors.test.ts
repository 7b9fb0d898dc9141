// @vitest-environment node
import { expect, test } from 'vitest'
import { tenantEndpoints } from '../../areas.ts'
import { Business } from '../../business/business.ts'
import { type Staff, staff } from '../../business/staff.ts'

test.each(['1', '2', '3'])(
  'in a period of kind %s cameras, face lists and daily reports count the same visitors',
  (kind) => {
    // A fixed clock keeps the periods the same on every run; month 5 is June.
    const business = new Business(new Date(2026, 5, 18, 19, 41))
    const endpoints = tenantEndpoints(business)
    const ask = <R>(path: string, fields: Record<string, string>) => {
      // An endpoint's path may be one string or a list, so it's wrapped and flattened before the
      // search.
      const answer = endpoints
        .find((one) => [one.path].flat().includes(path))
        ?.answer(fields, business.find(staff, 'NS001') as Staff, [])
      return (answer as { data: R[] }).data
    }
    const seen = ask<{ StrComName: string; ALLQty: number }>('/precustomer/GetFaceSumListComCode', {
      DtdType: kind,
      pageIndex: '0',
      comCode: '"NS01,FT01"',
    })
    const told = ask<{ ComName: string; FIncst: number }>('/daily/GetDailyListByComCodeTotal', {
      dtdtype: kind,
      pageIndex: '0',
    })
    expect(seen).toHaveLength(2)
    for (const { StrComName, ALLQty } of seen) {
      // Guards against a hollow match, where both reports agree on nothing.
      expect(ALLQty).toBeGreaterThan(3)
      expect(told.find(({ ComName }) => ComName === StrComName)?.FIncst).toBe(ALLQty)
    }
    // The face list covers a single day, so it can only be compared with kind 1.
    if (kind !== '1') return
    const fields = { comcode: 'NS01', FacedateTime: '2026-6-18', FaceType: 'ALL' }
    const listed = ask<{ Marked: string }>('/query/GetBranchFaceList', fields)
    // NS01 was asked for first, so seen[0] is its row.
    expect(listed.filter(({ Marked }) => Marked !== 'JOB')).toHaveLength(seen[0]?.ALLQty ?? 0)
  },
)
