import { expect, test } from './app.ts'

const path = '/StoPchsReturn/GetStoPchsReturnMstList'

test('returns ask for their later pages by GET', async ({ app }) => {
  await app.startAs('warehouse', 'work')
  await app.open('returndetails')
  const cards = app.top.getByRole('article')
  await expect(cards.first()).toBeVisible()
  await cards.last().scrollIntoViewIfNeeded()
  await expect.poll(() => app.sent(path).at(1)).toMatchObject({ method: 'GET', fields: { pageIndex: '2' } })
  expect(app.sent(path)[0]?.method).toBe('POST')
})

test('a list that follows the network reloads with it, and closes without it', async ({ app }) => {
  await app.startAs('warehouse', 'work')
  await app.open('returndetails')
  await expect(app.top.getByRole('article').first()).toBeVisible()
  await app.page.context().setOffline(true)
  await app.says('无网络!')
  await expect(app.window('returndetails')).toHaveCount(0)
  await expect(app.window('work')).toBeVisible()
})
