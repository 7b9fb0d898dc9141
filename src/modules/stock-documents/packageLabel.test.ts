/*
 * Checks the text that `packageLabel` writes, letter by letter, for lines with and without a batch
 * and an order to measure.
 */
import { expect, test } from 'vitest'
import { packageLabel } from './packageLabel'

/**
 * Only `E` and `F` reach the text, as the "(5-2)" behind the product's name.
 */
const label = { A: 'MJ-01', B: 'MH', C: null, D: 7, E: 5, F: 2, G: 'RK1', H: '2026-06-18', I: 0 }
const line = { ffgName: '床', fClrName: '米灰', stkInNo: 'RK1', ffgCust: null, fBatchNo: '' }
const head = '\n 产品：床(5-2) \n\n 颜色：米灰\n 单号：RK1'
/**
 * Seven letters fit whole; in the longer wish the cut after eight keeps the comma too.
 */
const custom = '床头加高十公分'

test.each([
  ['with nothing special', line, `${head}\n \n \n `],
  ['of a batch', { ...line, fBatchNo: '2601' }, `${head}\n批次：2601\n\n\n `],
  ['made to order', { ...line, ffgCust: custom }, `${head}\n 定制内容：${custom}\n \n `],
  [
    'made to order, with many words',
    { ...line, ffgCust: `${custom}，换成胡桃木床脚`, fBatchNo: '2601' },
    `${head}\n 定制内容：${custom}，...\n批次：2601\n\n`,
  ],
  [
    'whose name fills the paper',
    { ...line, ffgName: '真皮三人位沙发带右贵妃位', fClrName: null },
    '\n 产品：真皮三人位沙发带右贵妃位(5-2)\n 颜色：\n 单号：RK1\n \n \n ',
  ],
])('the label of a line %s', (_, told, text) => {
  expect(packageLabel(told, label).text).toBe(text)
})
