import { expect, test } from 'vitest'
import { barsOf, costOf, details, earlierColumnsOf, earlierStores } from './salesSummary'

test.each([
  [0, ''],
  ['0', ''],
  [1, 620],
  [undefined, 620],
])('where the flag of costs is %s, an earlier table shows them as "%s"', (bfPchsUP, shown) => {
  const row = {
    branchname: '福田门店',
    payedamount: 900,
    fOrdercostamount: 620,
    fMaoliRun: 620,
    bfPchsUP: bfPchsUP ?? null,
  }
  const cells = earlierColumnsOf(earlierStores).map(({ head, value }) => [
    head,
    typeof value === 'function' ? value(row) : row[value as keyof typeof row],
  ])
  expect(Object.fromEntries(cells)).toMatchObject({ 总收款: 900, 成本金额: shown, 毛利润: shown })
  expect(costOf(row, 'fMaoliRun')).toBe(shown)
})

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
