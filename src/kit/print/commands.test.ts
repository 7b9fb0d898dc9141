/*
 * Compares the bytes for label printers, written as hex, with what the GBK encoder and the label
 * commands produce. Texts are checked alone first, then inside whole labels, where the QR code's
 * commands stand between two centrings.
 */
import { describe, expect, test } from 'vitest'
import { labelCommands, printed, widthOf } from './commands'
import { gbk } from './gbk'

const hex = (bytes: Iterable<number>) => Buffer.from([...bytes]).toString('hex')

describe('a text for the printer', () => {
  test.each([
    ['plain letters', 'A-1 \n', '412d31200a'],
    ['Chinese', '产品：床', 'b2fac6b7a3bab4b2'],
    ['a rare character', '镕', 'e946'],
    ['what printers don’t know', '床😀é', 'b4b23fa8a6'],
  ])('%s', (_, text, bytes) => {
    expect(hex(gbk(text))).toBe(bytes)
  })

  test('comes back as it was', () => {
    const text = '慕居 三人位沙发（右贵妃）2.8m×1.6m、胡桃木 ￥12,800'
    expect(new TextDecoder('gbk').decode(Uint8Array.from(gbk(text)))).toBe(text)
  })
})

test('a label is a code and what stands below it', () => {
  const start = '1b40 1b6101'
  const code = '1d286b 0500 315030 4131 1d286b 0300 314530 1d286b 0300 314308 1d286b 0300 315130'
  const bytes = (end: string) => `${start}${code}1b6101 0ab4b2${end}`.replaceAll(' ', '')
  expect(hex(labelCommands({ code: 'A1', text: '\n床' }))).toBe(bytes(''))
  expect(hex(labelCommands({ code: 'A1', text: '\n床', feeds: true }))).toBe(bytes('1b6402'))
})

test('the length of a long code takes two bytes', () => {
  const long = labelCommands({ code: 'x'.repeat(300), text: '' })
  // The slice skips five bytes of start and centring. The length counts 300 letters, one more data
  // byte and two for the command: 303, or 0x012f, sent low byte first as 2f01.
  expect(hex(long.slice(5, 13))).toBe('1d286b2f01315030')
})

test('a name can’t give the printer commands', () => {
  const name = '床"\r\nPRINT 999\x1b@\x9b'
  expect(printed`\n产品：${name}(${null})`).toBe('\n产品：床  PRINT 999 @ ()')
  // The one match is the label's own start command; the escape inside the code has become a space.
  expect(hex(labelCommands({ code: 'A\x1b@', text: '' })).match(/1b40/g)).toHaveLength(1)
})

test('a Chinese character is as wide as two letters', () => {
  expect(widthOf('床 A1')).toBe(5)
})
