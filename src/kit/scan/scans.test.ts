import { expect, test } from 'vitest'
import { goodsOf, packagesOf, scanOf } from './scans'

const scan = (label: object, row: object = label) => scanOf(label, row)

test('packages stand together by product, colour and order, the latest first', () => {
  const scans = [
    { A: 'P2', B: 'MH', D: '1' },
    { A: 'P1', B: 'MH', D: '2' },
    { A: 'P2', B: 'MH', D: '3' },
    { A: 'P2', B: 'JT', D: '4' },
    { A: 'P2', B: 'MH', D: '5', I: '1', J: 'XS1', K: '2' },
  ].map((label) => scan(label))
  expect(goodsOf(scans).map((goods) => goods.scans.map(({ label }) => label.D).join(''))).toEqual(['13', '2', '4', '5'])
})

test.each([
  ['three packages, one missing and one read twice', ['1/3', '3/3', '3/3'], [1, 0, 2]],
  ['a single package each', ['1/1', '1/1'], [2]],
  ['labels that don’t tell', ['/', '/'], [2]],
  ['a label that tells nonsense', ['1/999999999'], [1]],
  ['a number beyond the last', ['9/2'], [0, 0]],
])('%s', (_, marks, packages) => {
  const scans = marks.map((mark) => {
    const [F, E] = mark.split('/')
    return scan({ A: 'P1', E, F })
  })
  expect(packagesOf(scans)).toEqual(packages)
})
