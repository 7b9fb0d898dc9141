/*
 * Checks that barsOf finds the head of each charted field and passes amounts on unchanged, a null
 * included.
 */
import { expect, test } from 'vitest'
import { barsOf, details } from './salesSummary'

test('a chart names its amounts as the table does', () => {
  const table = details.staffdata.fbranch
  const rows = [{ comname: '福田门店', realamount: '12.5', fpayedamount: null }]
  expect(table && barsOf(table, rows)).toEqual({
    names: ['福田门店'],
    series: [
      { name: '订单金额', values: ['12.5'] },
      { name: '已收款', values: [null] },
    ],
  })
})
