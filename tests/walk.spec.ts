import { expect, test } from './app.ts'
import { samples } from './samples.ts'

/** Every window that the app knows opens, loads and closes without an error. */
test('every window opens against the demo', async ({ app }) => {
  test.setTimeout(300_000)
  await app.startAs('manager')
  const ids = await app.page.evaluate(() => globalThis.shell.windows())
  for (const id of ids) {
    await test.step(id, async () => {
      await app.page.evaluate(() => globalThis.shell.openAlone('index'))
      await app.page.evaluate((opening) => globalThis.shell.open(...opening), samples[id] ?? ([id] as never))
      await expect(app.window(id).last()).toBeVisible()
      await app.page.waitForLoadState('networkidle')
    })
  }
})
