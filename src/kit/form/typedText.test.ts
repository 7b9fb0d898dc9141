import { expect, test } from 'vitest'
import { finished, typeInto } from './typedText'

const mobile = { as: 'digits', most: 11 } as const
const landline = { as: 'text', most: 11 } as const
const area = { as: 'number' } as const

/** "|" is the cursor. */
test.each([
  ['a pasted number is cleaned first and cut after', mobile, '', '138-0013-8000|', '13800138000|'],
  ['without the country’s number before it', mobile, '', '+86 139-0013-9000|', '13900139000|'],
  ['and so where other numbers are taken, too', { as: 'phone' }, '', '+86 139-0013-9000|', '13900139000|'],
  ['which stay as they are', { as: 'phone' }, '', '0755-83001234|', '0755-83001234|'],
  ['an iPhone’s marks around one', { as: 'phone' }, '', '\u202d139 0013 9000\u202c|', '13900139000|'],
  ['over another one as well', mobile, '13800138000', '139-1234-5678|', '13912345678|'],
  ['a full field takes no more', mobile, '13800138000', '138001380009|', '13800138000|'],
  ['in its middle neither', mobile, '13800138000', '1389|00138000', '138|00138000'],
  ['letters stay out, and the cursor where it was', mobile, '138', '1x|38', '1|38'],
  ['what was loaded longer than allowed can be shortened', landline, '0755-83001234', '0755-8300123|', '0755-8300123|'],
  ['and its other signs stay', { as: 'digits' }, '35-40', '35-401|', '35-401|'],
  ['a name that was copied with its line breaks', { as: 'text' }, '', '云朵\n沙发|', '云朵沙发|'],
  ['decimals', area, '89', '89.|', '89.|'],
  ['one point', area, '89.5', '89.5.|', '89.5|'],
  ['figures from a Chinese keyboard', area, '', '８９．５|', '89.5|'],
] as const)('%s', (_, takes, before, typed, expected) => {
  const { text, cursor } = typeInto(before, { text: typed.replace('|', ''), cursor: typed.indexOf('|') }, takes)
  expect(`${text.slice(0, cursor)}|${text.slice(cursor)}`).toBe(expected)
})

test('a number that is left loses what was never finished', () => {
  expect(['100.', '89.5', '-', ''].map(finished)).toEqual(['100', '89.5', '', ''])
})
