import { ok, refused } from '../demo/http/endpoints.ts'
import { type App, expect, tapUntil, test } from './app.ts'

const rights = (...ids: string[]) => ok(ids.map((AuthorID) => ({ AuthorID })))
const sales = (amount: number) =>
  ok([
    {
      SumOrderAmount: amount * 10_000,
      SumOrderAmountBL: 0.12,
      BillCount: 14,
      BillCountBL: 0,
      SumPayedAmount: 0,
      SumPayedAmountBL: -0.06,
    },
  ])
const period = ({ page }: App) => page.locator('output')
const tab = ({ page }: App, name: string) => page.getByRole('tab', { name, exact: true })
const headings = ({ top }: App) => top.getByRole('heading', { level: 2 })

test('the figures follow the period, and the future has none', async ({ app }) => {
  const { page } = app
  await app.startAs('manager')
  const day = await period(app).textContent()
  await page.getByRole('button', { name: '后一期' }).tap()
  await app.says('不能统计未来的数据！')
  await expect(period(app)).toHaveText(day ?? '')
  expect(app.sent('/order/GetOrderCollectList')).toHaveLength(1)

  await tab(app, '本周').tap()
  await page.getByRole('button', { name: '前一期' }).tap()
  await page.getByRole('button', { name: '前一期' }).tap()
  await expect(period(app)).toHaveText('上 2 周')
  const week = { pageIndex: '-2', OrderStatus: 'all' }
  await expect.poll(() => app.sent('/order/GetOrderCollectList').at(-1)?.fields).toEqual({ dtdtype: '2', ...week })
  await expect
    .poll(() => app.sent('/SalePlan/GetSalePlanCollectList').at(-1)?.fields)
    .toEqual({ DtdType: '2', ...week })
  await expect.poll(() => app.sent('/daily/GetTotalByDT').at(-1)?.fields.pageIndex).toBe('-2')
  const range = app.sent('/Query/GetIndexjobNameRanking').at(-1)?.fields
  expect(Date.parse(range?.DTimeE ?? '') - Date.parse(range?.DTimeS ?? '')).toBe(6 * 24 * 3600 * 1000)
})

test('what was saved meanwhile counts as soon as somebody comes back', async ({ app }) => {
  await app.startAs('sales')
  const arrived = app.top.locator('dt', { hasText: '新客户' }).locator('+ dd')
  await expect(arrived).toHaveText(/\d/)
  const before = Number(await arrived.textContent())
  await app.page.getByRole('button', { name: '工作日报' }).tap()
  await expect(app.window('daily')).toBeVisible()
  await tapUntil(app.top.getByRole('button', { name: '修改日报' }), app.window('daily_addCustFrom'))
  const box = app.top.getByRole('textbox', { name: '引流客' })
  await box.tap()
  await expect(box).toBeFocused()
  await app.page.keyboard.type('4')
  await app.top.getByRole('button', { name: '立即提交' }).tap()
  await app.says('修改日报成功！')
  for (const left of ['daily_addCustFrom', 'daily'] as const) {
    await app.top.getByRole('button', { name: '返回', exact: true }).tap()
    await expect(app.window(left)).toHaveCount(0)
  }
  await expect(arrived).toHaveText(String(before + 4))
  await expect.poll(() => app.sent('/user/GetUnhandleList')).toHaveLength(2)
})

test('a late answer never shows under another period', async ({ app, demo }) => {
  const { page } = app
  const before = { '0': 1, '-1': 2, '-2': 3 } as Record<string, number>
  demo.answer('/order/GetOrderCollectList', ({ fields }) => sales(before[fields.pageIndex ?? ''] ?? 0))
  await app.startAs('manager')
  await expect(app.top.getByText('1.00', { exact: true })).toBeVisible()

  demo.delay('/order/GetOrderCollectList', 500)
  await page.getByRole('button', { name: '前一期' }).tap()
  await expect.poll(() => app.sent('/order/GetOrderCollectList')).toHaveLength(2)
  demo.delay('/order/GetOrderCollectList', 0)
  await page.getByRole('button', { name: '前一期' }).tap()
  await expect(app.top.getByText('3.00', { exact: true })).toBeVisible()
  await page.waitForTimeout(600)
  await expect(app.top.getByText('3.00', { exact: true })).toBeVisible()
})

test('quick steps through the past wait for the last period alone', async ({ app, demo }) => {
  demo.answer('/order/GetOrderCollectList', ({ fields }) => sales(-Number(fields.pageIndex)))
  await app.startAs('manager')
  await expect(app.top.getByText('留电率')).toBeVisible()
  demo.delay('*', 1000)
  for (let step = 0; step < 12; step++) await app.page.getByRole('button', { name: '前一期' }).tap()
  await expect(app.top.getByText('12.00', { exact: true })).toBeVisible()
})

test('a refused period has no figures of another one, and can be asked for again', async ({ app, demo }) => {
  demo.answer('/order/GetOrderCollectList', sales(38.62))
  await app.startAs('manager')
  await expect(app.top.getByText('38.62')).toBeVisible()
  demo.answer('/order/GetOrderCollectList', refused('统计服务正在维护'))
  await tab(app, '本月').tap()
  await expect(app.top.getByText('统计服务正在维护')).toBeVisible()
  await expect(app.top.getByText('38.62')).toHaveCount(0)
  demo.answer('/order/GetOrderCollectList', sales(97.05))
  await app.top.getByRole('button', { name: '重新加载' }).tap()
  await expect(app.top.getByText('97.05')).toBeVisible()
})

test('what was left open overnight shows the new day, be it a report or the tab beneath', async ({ app, page }) => {
  const stores = '/order/GetOrderCollectByComCodeList'
  await page.clock.install()
  await app.startAs('manager')
  const date = headings(app).filter({ hasText: /^\d{4}/ })
  const before = (await date.textContent()) ?? ''
  await app.open('saletotalreport')
  const day = app.top.getByRole('status').filter({ hasText: '日' })
  await expect(day).toHaveText(/\d日$/)
  const shown = (await day.textContent()) ?? ''
  await page.clock.fastForward('24:00:00')
  await expect(day).not.toHaveText(shown)
  await expect.poll(() => app.sent(stores).length).toBe(2)
  await app.back()
  await expect(date).toHaveText(/^\d{4}/)
  await expect(date).not.toHaveText(before)
})

test('who has none of the rights sees the schedule alone', async ({ app }) => {
  await app.startAs('warehouse')
  await expect(headings(app)).toHaveText([/^\d{4}-\d\d-\d\d$/])
})

test('what the list of rights lacks stays hidden, though the right is granted', async ({ app, demo }) => {
  demo.answer('/User/GetAPPAuthList', rights('M04I023'))
  await app.startAs('manager')
  await expect(app.top.getByText('留电率')).toBeVisible()
  await expect(headings(app)).toHaveText(['经营日报', '销售进度', /^\d{4}/])
  await expect(app.top.getByText('销售额(万)')).toHaveCount(0)
})

test.describe('when the rights are lost on the way', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('the tab can be loaded again', async ({ app, demo }) => {
    demo.answer('/User/GetAPPAuthList', 'no connection')
    await app.startAs('manager')
    const again = app.top.getByRole('button', { name: '重新加载' })
    await expect(again).toBeVisible()
    await expect(headings(app)).toHaveText([/^\d{4}/])
    demo.answer('/User/GetAPPAuthList', undefined)
    await again.tap()
    await expect(app.top.getByText('销售额(万)')).toBeVisible()
  })
})

test('the switch for locked orders stays as it was left', async ({ app }) => {
  const { page } = app
  await app.startAs('manager')
  await page.getByRole('switch', { name: '已锁定' }).tap()
  await expect.poll(() => app.sent('/order/GetOrderCollectList').at(-1)?.fields.OrderStatus).toBe('locked')
  expect(app.sent('/Query/GetIndexjobNameRanking')).toHaveLength(1)
  await page.evaluate(() => globalThis.shell.openAlone('index'))
  await expect(page.getByRole('switch', { name: '已锁定' })).toBeChecked()
  await expect.poll(() => app.sent('/SalePlan/GetSalePlanCollectList').at(-1)?.fields.OrderStatus).toBe('locked')
})

test('a full day opens and closes, and another day has its own plans', async ({ app, demo }) => {
  const { page } = app
  const plans = Array.from({ length: 7 }, (_, index) => ({
    Id: index + 1,
    Name: `客户${index + 1}`,
    Phone: '13800007719',
    BeginTime: `2026-06-18T1${index}:30:00`,
    EndTime: `2026-06-18T1${index}:45:00`,
    Title: '上门量房',
  }))
  demo.answer('/schedule/getlist', ok(plans))
  await app.startAs('manager')
  const rows = app.top.getByText('上门量房')
  await expect(rows).toHaveCount(3)
  await expect(app.top.getByText('10:30-10:45')).toBeVisible()
  await page.getByRole('button', { name: '展示' }).tap()
  await expect(rows).toHaveCount(7)
  await page.getByRole('button', { name: '收起' }).tap()
  await expect(rows).toHaveCount(3)

  demo.answer('/schedule/getlist', ok([]))
  await page.getByRole('tab', { name: /^日/ }).tap()
  await expect(app.top.getByText('暂无任务哦~')).toBeVisible()
})
