/*
 * Checks that base64 becomes an image address only by its JPEG, PNG or WebP beginning; SVG, empty
 * text and null give nothing.
 */
import { expect, test } from 'vitest'
import { inlinePicture } from './inlinePicture'

test.each([
  ['/9j/4AAQ', 'data:image/jpeg;base64,/9j/4AAQ'],
  ['iVBORw0KGgoAAAA', 'data:image/png;base64,iVBORw0KGgoAAAA'],
  ['UklGRiQA', 'data:image/webp;base64,UklGRiQA'],
  [btoa('<svg onload="alert(1)">'), undefined],
  ['', undefined],
  [null, undefined],
])('%s is taken as %s', (base64, address) => expect(inlinePicture(base64)).toBe(address))
