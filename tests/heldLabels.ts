import type { Page } from '@playwright/test'
import { encode } from 'uqr'
import type { PackageLabel } from '../src/kit/scan/label.ts'

declare global {
  /** Holds a code before the camera, dot by dot; none takes it away. */
  var hold: (dots: boolean[][]) => void
}

/** What the page's camera sees: a wall, and what is held before it. */
function fakeCamera() {
  const wall = Object.assign(document.createElement('canvas'), { width: 720, height: 1280 })
  const paint = wall.getContext('2d') as CanvasRenderingContext2D
  let held: boolean[][] = []
  globalThis.hold = (dots) => {
    held = dots
  }
  setInterval(() => {
    paint.fillStyle = '#777'
    paint.fillRect(0, 0, 720, 1280)
    const side = 300 / held.length
    held.forEach((row, y) => {
      row.forEach((isDark, x) => {
        paint.fillStyle = isDark ? '#111' : '#eee'
        paint.fillRect(210 + x * side, 490 + y * side, side + 0.5, side + 0.5)
      })
    })
  }, 33)
  navigator.mediaDevices.getUserMedia = async () => wall.captureStream(30)
}

/** Gives a page a camera before which codes can be held. */
export async function withCamera(page: Page) {
  await page.addInitScript(fakeCamera)
  const hold = (code: string | PackageLabel) => {
    const text = typeof code === 'string' ? code : JSON.stringify(code)
    return page.evaluate((dots) => globalThis.hold(dots), text ? encode(text, { border: 3 }).data : [])
  }
  return { hold }
}
