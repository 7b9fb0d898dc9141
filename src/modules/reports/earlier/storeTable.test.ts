import { expect, test } from 'vitest'
import { columnsOf, costOf, storeTable } from './storeTable'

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
  const cells = columnsOf(storeTable).map(({ head, value }) => [
    head,
    typeof value === 'function' ? value(row) : row[value as keyof typeof row],
  ])
  expect(Object.fromEntries(cells)).toMatchObject({ 总收款: 900, 成本金额: shown, 毛利润: shown })
  expect(costOf(row, 'fMaoliRun')).toBe(shown)
})
