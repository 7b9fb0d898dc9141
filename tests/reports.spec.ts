import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const heading = ({ top }: App, name: string | RegExp) => top.getByRole('heading', { name })
const row = ({ top }: App, name: string) => top.locator('tbody:visible', { hasText: name })
const names = ({ top }: App, table = 0) => top.locator('table:visible').nth(table).locator('tbody td:first-child')
const head = ({ top }: App, name: string, table = 0) =>
  top.locator('table:visible').nth(table).getByRole('button', { name })
const tab = ({ top }: App, name: string) => top.getByRole('tab', { name, exact: true })

test('from the stores one gets to a single receipt, and each table says whose it is', async ({ app }) => {
  await app.startAs('manager', 'index')
  await app.open('saletotalreport')
  await tab(app, '本年').tap()
  await tab(app, '收款统计').tap()
  await row(app, '福田门店').tap()
  await row(app, '何佳').tap()
  await expect(heading(app, '门店 【福田门店】')).toHaveCount(2)
  await expect(app.top.getByRole('heading', { name: '何佳' })).toBeVisible()

  const people = '/order/GetPaybillCollectByComCodebyJobList'
  app.demo.answer(people, refused('服务器忙'))
  await row(app, '南山旗舰店').tap()
  await app.says('服务器忙')
  await expect(heading(app, '门店 【福田门店】')).toHaveCount(1)
  await expect(row(app, '福田门店')).toHaveClass(/chosen/)
  app.demo.answer(people, undefined)
  await row(app, '南山旗舰店').tap()
  await expect(heading(app, '门店 【南山旗舰店】')).toBeVisible()
  await expect(heading(app, '何佳')).toHaveCount(0)
  await tab(app, '本月').tap()
  await expect(heading(app, /门店 【/)).toHaveCount(0)
})

test('of ten quick steps back only the last period counts, and what fails leaves the rest alone', async ({ app }) => {
  const stores = '/order/GetOrderCollectByComCodeList'
  app.demo.answer('/order/GetPaybillCollectByComCodeList', refused('没有收款权限'))
  await app.startAs('manager', 'index')
  await app.open('saletotalreport')
  await app.says('没有收款权限')
  await tab(app, '本月').tap()
  await expect(names(app)).toHaveCount(3)
  app.demo.delay(stores, 300)
  for (let step = 0; step < 10; step++) await app.top.getByRole('button', { name: '前一期' }).tap()
  await expect.poll(() => app.sent(stores).at(-1)?.fields.pageIndex).toBe('-10')
  const { data } = (await (
    await fetch(`${app.demo.url}/zwapi${stores}?${new URLSearchParams(app.sent(stores).at(-1)?.fields)}`, {
      headers: { token: app.sent(stores).at(-1)?.token ?? '' },
    })
  ).json()) as { data: { BillCount: number }[] }
  await expect(app.top.locator('tbody:visible td:nth-child(2)')).toHaveText(data.map((one) => String(one.BillCount)))
  await tab(app, '收款统计').tap()
  await expect(app.top.getByText('没有收款权限').last()).toBeVisible()
})

test('a closed store is there when it is asked for, and heads sort', async ({ app }) => {
  await app.startAs('manager', 'index')
  await app.open('saletotalreport')
  await tab(app, '本年').tap()
  await app.top.getByRole('switch', { name: '隐藏停用' }).tap()
  await expect(names(app)).toHaveText(['南山旗舰店', '福田门店', '龙岗门店', '宝安体验馆'])
  await head(app, '销售').tap()
  await expect(names(app).first()).toHaveText('宝安体验馆')
  await head(app, '销售').tap()
  await expect(names(app).last()).toHaveText('宝安体验馆')
})

test('targets are those of the month that was chosen, of stores and of their people', async ({ app }) => {
  const stores = '/SalePlan/GetSalePlanCollectByComCodeList'
  await app.startAs('manager', 'index')
  await app.open('SalesProgress')
  await row(app, '福田门店').tap()
  await expect(heading(app, /个人排名.*福田门店/)).toBeVisible()
  await head(app, '排名', 1).tap()
  await expect(names(app, 1)).toHaveCount(2)
  await app.top.getByRole('button', { name: /日期/ }).tap()
  await app.top.getByRole('button', { name: '确定' }).tap()
  await expect.poll(() => app.sent(stores).at(-1)?.fields.dtdtype).toMatch(/^\d{4}-\d{1,2}-01$/)
  await expect(heading(app, /个人排名/)).toHaveCount(0)
})
