import { expect, test } from 'vitest'
import { piecesOf } from './links'

test.each([
  [
    '看 www.sofa.cn/a?b=1 就行',
    [{ text: '看 ' }, { text: 'www.sofa.cn/a?b=1', address: 'http://www.sofa.cn/a?b=1' }, { text: ' 就行' }],
  ],
  ['https://sofa.cn', [{ text: 'https://sofa.cn', address: 'https://sofa.cn' }]],
  ['买3个 MJ-SF', [{ text: '买3个 MJ-SF' }]],
  ['<b>粗</b>', [{ text: '<b>粗</b>' }]],
  ['', []],
])('%s', (text, expected) => {
  expect(piecesOf(text)).toEqual(expected)
})
