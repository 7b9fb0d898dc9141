import { expect, test } from 'vitest'
import { textOf } from './barcode'

test.each([
  ['a label printer', [0x42, 0x3a, 0xc3, 0xd7, 0xbb, 0xd2]],
  ['anybody else', [0x42, 0x3a, 0xe7, 0xb1, 0xb3, 0xe7, 0x81, 0xb0]],
])('Chinese reads as %s writes it', (_, bytes) => {
  expect(textOf(new Uint8Array(bytes))).toBe('B:米灰')
})
