/*
 * Opens the app's windows one after another in a real page and looks for complaints of the demo
 * server, slips in the text and loading signs that stay. watchRequests is put into the page before
 * the app starts, and walk relies on the `settled` it leaves there. The windows are dealt out over
 * several tests, once with full answers and once with bare ones.
 */
import type { Opening } from '../src/host/windows.ts'
import { type App, expect, test } from './app.ts'
import { samples } from './samples.ts'

/** The walk goes several ways at once. */
const ways = 8

declare global {
  /** Resolves once the page asks its servers nothing more. */
  var settled: () => Promise<void>
}

/**
 * Runs inside the page as an init script, so it can use nothing from outside its own body.
 */
function watchRequests() {
  const ask = globalThis.fetch
  const frame = () => new Promise((drawn) => requestAnimationFrame(drawn))
  let asking = 0
  globalThis.fetch = (...request) => {
    asking++
    return ask(...request).finally(() => asking--)
  }
  // Two frames pass before the count is looked at, which gives an answer time to be drawn and to
  // set off further requests.
  globalThis.settled = async () => {
    do {
      await frame()
      await frame()
    } while (asking)
  }
}

/** Whatever a window lets people read: words, what is typed, and what is read aloud. */
const wordsIn = (top: Element) =>
  [...top.querySelectorAll('*')].flatMap((one) => [
    ...[...one.childNodes].map((node) => (node.nodeType === Node.TEXT_NODE ? (node.textContent ?? '') : '')),
    one.getAttribute('aria-label') ?? '',
    one instanceof HTMLInputElement || one instanceof HTMLTextAreaElement ? one.value : '',
  ])

/**
 * Not tied to whole words, so a sum such as '共NaN元' is caught too.
 */
const slips = /null|undefined|NaN|\[object/

/** Opens one window in so many, and looks at what stands there once everything is loaded. */
async function walk({ page, demo }: App, way: number) {
  const ids = await page.evaluate(() => globalThis.shell.windows())
  // With 8 ways, way 3 takes the windows at 3, 11, 19 and so on: none is left out or opened by two
  // ways.
  for (const id of ids.filter((_, index) => index % ways === way)) {
    const before = demo.complaints.length
    const opening = [id, ...(samples[id]?.(demo.business) ?? [])] as Opening
    await page.evaluate(async (wanted) => {
      await globalThis.shell.open(...wanted)
      await globalThis.settled()
    }, opening)
    const window = page.locator(`[data-window="${id}"]`).last()
    await expect.soft(window, id).toBeVisible()
    expect.soft(demo.complaints.slice(before), id).toEqual([])
    const words = await window.evaluate(wordsIn)
    const slipped = words.filter((word) => slips.test(word))
    expect.soft(slipped, id).toEqual([])
    await expect.soft(window.getByRole('status', { name: '正在加载' }), id).toHaveCount(0)
    await page.evaluate(() => globalThis.shell.openAlone('policy'))
  }
}

for (let way = 0; way < ways; way++) {
  test(`every window opens, loads and closes without an error, way ${way + 1} of ${ways}`, async ({ app }) => {
    await app.page.addInitScript(watchRequests)
    await app.startAs('manager', 'policy')
    await walk(app, way)
  })

  test(`so it does where servers are old and hardly anything is filled in, way ${way + 1} of ${ways}`, async ({
    app,
  }) => {
    await app.page.addInitScript(watchRequests)
    await app.startAs('manager', 'policy')
    // Set after the start, so that signing in still gets full answers.
    app.demo.answerAs('bare')
    await walk(app, way)
  })
}
