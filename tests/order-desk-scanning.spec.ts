import type { Locator } from '@playwright/test'
import { products } from '../demo/business/products.ts'
import { expect, test } from './app.ts'
import { film } from './scannedLabel.ts'

const sizes = [1680, 2380, 3200, 3600]
const codes = ['SF', 'YS', 'TS'].flatMap((series) => sizes.map((size) => `MJ-${series}${size}`)).slice(0, 10)

test.describe.configure({ timeout: 90_000 })
test.use({
  launchOptions: {
    executablePath: process.env.CHROMIUM || '/usr/bin/chromium',
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      `--use-file-for-fake-video-capture=${film(...codes.map((code, at) => `A:${code},B:,C:,D:${at + 1}`))}`,
    ],
  },
})

test('ten labels held before the camera in a row are all in the cart, however slowly the server answers', async ({
  app,
}) => {
  await app.startAs('sales', 'work')
  await app.open('order_create_mui')
  await app.page.route('**/query/GetProductDetail*', async (route) => {
    await new Promise((answered) => setTimeout(answered, Math.random() * 3000))
    await route.continue()
  })
  await app.top.getByRole('button', { name: '扫一扫' }).tap()
  const hint = app.top.getByText(/^已扫 \d+ 个/)
  await expect(hint).toHaveText(/^已扫 \d\d/, { timeout: 60_000 })
  const numberIn = async (place: Locator) => Number(/\d+/.exec((await place.textContent()) ?? '')?.[0])
  const scanned = await numberIn(hint)
  await app.back()
  await expect(hint).toHaveCount(0)
  await expect.poll(() => numberIn(app.top.getByText(/^已选: /))).toBeGreaterThanOrEqual(scanned)
  const cart = JSON.parse((await app.held('shoppingCar')) ?? '[]').flat()
  const priceOf = (code: string) => app.demo.business.find(products, code)?.listPrice
  for (const { ffgcode, updataFStdUp } of cart) expect(updataFStdUp).toBe(priceOf(ffgcode))
})
