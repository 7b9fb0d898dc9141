import { expect, test } from 'vitest'
import { stockLabel } from './stockLabel'

const row = { A: 'MJ-01', C: null, ffgName: '床', fClrName: null, ffgCust: null }

test.each([
  ['alone', row, '\n产品：床\n\n颜色：\n\n \n \n \n\n \n'],
  ['of a batch', { ...row, C: '2601' }, '\n产品：床\n\n颜色：\n\n批次：2601\n \n \n \n'],
  ['made to order', { ...row, ffgCust: '加高' }, '\n产品：床\n\n颜色：\n\n定制内容：加高\n\n \n\n \n'],
])('the label of a product %s', (_, label, text) => {
  expect(stockLabel(label).text).toBe(text)
})
