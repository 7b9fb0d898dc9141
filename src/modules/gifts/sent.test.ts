import { expect, test } from 'vitest'
import { pointsOf } from './sent'

test.each([
  ['150', 3, 450],
  ['150', 0, 0],
  ['0.5', 3, 1.5],
])('%s points for each of %d', (hPoints, fSendQty, points) => {
  expect(pointsOf({ hPoints, fSendQty })).toBe(points)
})
