import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const path = '/AccInPayBill/GetAccInPayBillList'
const cards = ({ top }: App) => top.getByRole('article')
const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const place = ({ top }: App) => top.locator('main .area').evaluate((area) => area.scrollTop)

test('whoever comes back from a document goes on where they were', async ({ app }) => {
  await app.startAs('accountant', 'work')
  await app.open('FinancialIncome')
  const rows = app.window('FinancialIncome').getByRole('article', { includeHidden: true })
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded()
    await expect(app.top.getByText('没有更多数据了')).toBeVisible({ timeout: 300 })
  }).toPass()
  const count = await rows.count()
  const row = rows.nth(12)
  const number = (await row.getByRole('heading').textContent()) ?? ''
  await row.scrollIntoViewIfNeeded()
  const before = await place(app)
  await row.tap()
  await expect(app.window('FinancialIncome_details')).toContainText(number)
  const asked = app.sent(path).length
  await app.back()
  await expect(app.window('FinancialIncome')).toBeVisible()
  await expect.poll(() => app.sent(path).length).toBe(asked + 1)
  expect(app.sent(path).at(-1)?.fields).toMatchObject({ pageIndex: '1', pageSize: String(7 * asked) })
  await expect(rows).toHaveCount(count)
  expect(await place(app)).toBe(before)
})

test('a search in force can be read, wherever it was begun, until it is taken away', async ({ app }) => {
  await app.startAs('accountant', 'FinancialIncome')
  await expect(cards(app)).toHaveCount(7)
  const number = (await cards(app).first().getByRole('heading').textContent()) ?? ''
  await cards(app).last().scrollIntoViewIfNeeded()
  await app.top.getByRole('searchbox').fill(number)
  await app.page.keyboard.press('Enter')
  await expect(cards(app)).toHaveCount(1)
  await expect(app.top.getByRole('searchbox')).toHaveValue(number)
  await button(app, '取消').tap()
  await button(app, `清除搜索 ${number}`).tap()
  await expect(cards(app)).toHaveCount(7)
})

test('a refusal stands in the page alone, and its button can be reached', async ({ app }) => {
  await app.startAs('accountant', 'work')
  app.demo.answer(path, refused('服务器正忙'))
  await app.open('FinancialIncome')
  await expect(app.top).toContainText('服务器正忙')
  await expect(app.page.locator('.toast')).toHaveCount(0)
  app.demo.answer(path, undefined)
  await button(app, '重新加载').tap()
  await expect(cards(app)).toHaveCount(7)
})

test.describe('without a reply', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('a list shows what became of the row that was tapped', async ({ app }) => {
    await app.startAs('manager', 'MacSettings')
    const first = await cards(app).first().textContent()
    const others = (await cards(app).count()) - 1
    app.demo.answer('/mac/ApproveLockMac', 'lost on the way back')
    await button(app, '通过').first().tap()
    await button(app, '确定').tap()
    await app.says('网络异常！')
    await expect(cards(app)).toHaveCount(others)
    expect(await cards(app).allTextContents()).not.toContain(first)
  })
})
