import type { Opening } from '../src/host/windows.ts'
import { expect, test } from './app.ts'
import { samples } from './samples.ts'

/** The walk goes several ways at once. */
const ways = 8

declare global {
  /** Resolves once the page asks its servers nothing more. */
  var settled: () => Promise<void>
}

function watchRequests() {
  const ask = globalThis.fetch
  const frame = () => new Promise((drawn) => requestAnimationFrame(drawn))
  let asking = 0
  globalThis.fetch = (...request) => {
    asking++
    return ask(...request).finally(() => asking--)
  }
  globalThis.settled = async () => {
    do {
      await frame()
      await frame()
    } while (asking)
  }
}

for (let way = 0; way < ways; way++)
  test(`every window opens, loads and closes without an error, way ${way + 1} of ${ways}`, async ({ app }) => {
    const { page, demo } = app
    await page.addInitScript(watchRequests)
    await app.startAs('manager', 'policy')
    const ids = await page.evaluate(() => globalThis.shell.windows())
    for (const id of ids.filter((_, index) => index % ways === way)) {
      const before = demo.complaints.length
      const opening = [id, ...(samples[id]?.(demo.business) ?? [])] as Opening
      await page.evaluate(async (wanted) => {
        await globalThis.shell.open(...wanted)
        await globalThis.settled()
      }, opening)
      await expect.soft(app.window(id).last(), id).toBeVisible()
      expect.soft(demo.complaints.slice(before), id).toEqual([])
      await page.evaluate(() => globalThis.shell.openAlone('policy'))
    }
  })
