import { expect, test } from './app.ts'

test('the app starts with at most 100 KiB of script, whatever other windows need', async ({ app }) => {
  const sizes: Promise<number>[] = []
  app.page.on('requestfinished', (request) => {
    if (request.resourceType() === 'script')
      sizes.push(request.sizes().then(({ responseBodySize }) => responseBodySize))
  })
  await app.start()
  await expect(app.window('login')).toBeVisible()
  await app.page.waitForLoadState('networkidle')
  const script = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
  expect(script).toBeGreaterThan(30 * 1024)
  expect(script).toBeLessThan(100 * 1024)
})
