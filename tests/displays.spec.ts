import { type DisplayApplication, displayApplications } from '../demo/business/display-applications.ts'
import { type App, expect, tapUntil, test } from './app.ts'

const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
/** Taps are held off for a while after each other. */
async function tap(app: App, name: string) {
  await app.page.clock.fastForward(1100)
  await button(app, name).click()
}
test.beforeEach(({ page }) => page.clock.install())
const lines = ({ top }: App) => top.getByRole('article')

test('a display application is written from ticked products, of which one is made to measure', async ({ app }) => {
  await app.startAs('manager', 'DisplayApplication')
  await tap(app, '添加')
  await tap(app, '立即提交')
  await app.says('产品明细表不能为空！！！')
  await tap(app, '添加产品')
  const ticks = app.top.getByRole('button', { name: /^选择 / })
  await ticks.nth(2).click()
  await ticks.nth(0).click()
  await tap(app, '确定')
  await expect(lines(app)).toHaveCount(2)
  const names = await lines(app).locator('h3').allTextContents()

  await tapUntil(lines(app).nth(1).getByRole('button', { name: '修改' }), button(app, '增加'))
  await tap(app, '增加')
  await tap(app, '定制')
  await tap(app, '确定')
  await app.says('请输入定制内容')
  await app.top.getByLabel('定制', { exact: true }).last().fill('扶手加宽 "50" mm')
  await tap(app, '确定')
  await expect(lines(app).nth(1)).toContainText('扶手加宽 "50" mm')

  await tap(app, '立即提交')
  await app.says(/添加成功/)
  const [written] = app.demo.business.all(displayApplications)
  expect(written?.lines.map(({ product }) => product.name)).toEqual(names.map((name) => name.replace(/定制$/, '')))
  expect(written?.lines).toMatchObject([
    { quantity: 1, madeTo: '' },
    { quantity: 2, madeTo: '扶手加宽 "50" mm' },
  ])
  await expect(lines(app).first()).toContainText(written?.id ?? '')
})

test('a product whose record does not come is ticked no more', async ({ app }) => {
  await app.startAs('manager', 'DisplayApplicationForm')
  await tap(app, '添加产品')
  const ticks = app.top.getByRole('button', { name: /^选择 / })
  await ticks.first().click()
  await expect(ticks.first()).toHaveAttribute('aria-pressed', 'true')
  app.demo.answer('/query/GetProductDetail', { code: -1, message: '', data: null })
  await ticks.nth(1).click()
  await app.says('获取产品数据失败，请稍后再试。')
  await expect(ticks.nth(1)).toHaveAttribute('aria-pressed', 'false')
  await tap(app, '确定')
  await expect(lines(app)).toHaveCount(1)
})

test('ticks outlast another brand and another search, also one that begins with the tap that takes them', async ({
  app,
}) => {
  await app.startAs('manager', 'DisplayApplicationForm')
  await tap(app, '添加产品')
  const ticked = app.top.locator('[aria-pressed="true"]')
  await app.top
    .getByRole('button', { name: /^选择 / })
    .first()
    .click()
  await tap(app, '品牌')
  await app.top.locator('.van-picker').getByText('慕居').tap()
  await expect.poll(() => app.sent('/query/GetProductbyBrandtype').at(-1)?.fields.brandcode).toBe('MJ')
  await expect(ticked).toHaveCount(1)
  await app.top.getByRole('searchbox').fill('茶几')
  await app.top.getByRole('searchbox').press('Enter')
  await expect(app.top.getByRole('article').first()).toContainText('茶几')
  await app.top
    .getByRole('button', { name: /^选择 / })
    .first()
    .click()
  await app.top.getByRole('searchbox').fill('餐椅')
  await tapUntil(app.top.getByText('确定(2)'), button(app, '立即提交'))
  await expect(lines(app)).toHaveCount(2)
})

test('a line for which something has been bought stays as it is', async ({ app }) => {
  const used = app.demo.business.all(displayApplications).find(({ locked }) => !locked) as DisplayApplication
  for (const line of used.lines) line.bought = 1
  await app.startAs('manager', 'work')
  await app.open('DisplayApplication_detail', { strStkOutNo: used.id })
  await tap(app, '修改')
  const first = lines(app).first()
  await first.getByRole('button', { name: '修改' }).click()
  await app.says('该产品已做关联单据，不能删除！')
  await first.locator('h3').click()
  await first.getByRole('button', { name: '删除' }).click()
  await expect(lines(app)).toHaveCount(used.lines.length)
  await expect(app.window('DisplayApplicationFormmodify')).toHaveCount(0)
})
