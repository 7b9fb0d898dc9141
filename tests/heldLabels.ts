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

/** How long it takes a hand to bring a label back: one that is gone for less has only trembled. */
const shortestWay = 900

/** Gives a page a camera before which codes can be held. */
export async function withCamera(page: Page) {
  await page.addInitScript(fakeCamera)
  let shown = ''
  const gone = new Map<string, number>()
  const hold = async (code: string | PackageLabel) => {
    const text = typeof code === 'string' ? code : JSON.stringify(code)
    const left = (gone.get(text) ?? 0) + shortestWay - Date.now()
    if (text && left > 0) await page.waitForTimeout(left)
    if (text !== shown) gone.set(shown, Date.now())
    shown = text
    await page.evaluate((dots) => globalThis.hold(dots), text ? encode(text, { border: 3 }).data : [])
  }
  return { hold }
}
