import { chromium } from '@playwright/test'
import { App, expect, test } from './app.ts'
import { withCamera } from './heldLabels.ts'

test('what was scanned a moment before the battery died is there when the app opens again', async ({
  demo,
  launchOptions,
}, { outputDir }) => {
  const open = async () => {
    const phone = { ...launchOptions, hasTouch: true, isMobile: true, viewport: { width: 390, height: 844 } }
    const context = await chromium.launchPersistentContext(outputDir, phone)
    const app = new App(await context.newPage(), demo)
    const { hold } = await withCamera(app.page)
    await app.startAs('warehouse', 'ScanningWarehousing')
    await app.top.getByRole('button', { name: '新增' }).tap()
    await app.top.getByRole('textbox', { name: '仓库' }).tap()
    await app.page.locator('.van-picker').getByText('南山中心仓').tap()
    return { context, app, hold, count: app.top.locator('.count b') }
  }
  const { context, app, hold, count } = await open()
  await app.top.getByRole('button', { name: '扫一扫' }).tap()
  for (const D of [1, 2, 3]) {
    await hold({ A: 'MJ-SF2380', D })
    await expect(count).toHaveText(String(D), { timeout: 20_000 })
  }
  const isOver = context.waitForEvent('close')
  const phone = await context.newCDPSession(app.page)
  phone.send('Browser.crash').catch(() => undefined)
  await isOver

  const again = await open()
  await again.app.top.getByRole('tab', { name: '扫码明细' }).tap()
  await expect(again.count).toHaveText('3')
  await again.context.close()
})
