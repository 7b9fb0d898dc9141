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
  await expect(app.top.getByText('服务器忙')).toBeVisible()
  await expect(heading(app, '门店 【南山旗舰店】')).toBeVisible()
  await expect(row(app, '何佳')).toHaveCount(0)
  app.demo.answer(people, undefined)
  await button(app, '重新加载').tap()
  await expect(row(app, '李雯')).toBeInViewport()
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

test('a swipe to the right leaves, and scrolling doesn’t', async ({ app, page }) => {
  await app.startAs('manager', 'index')
  await app.open('saletotalreport')
  await expect(names(app)).not.toHaveCount(0)
  // Right after it has opened, a window takes no touches.
  await expect(page.locator('.windows > .rest')).toHaveCount(0)
  const finger = await page.context().newCDPSession(page)
  const push = async (across: number, along: number) => {
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 60, y: 600 }] })
    for (let part = 1; part <= 5; part++) {
      const touchPoints = [{ x: 60 + (across * part) / 5, y: 600 + (along * part) / 5 }]
      await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints })
    }
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  }
  await push(100, -300)
  await push(-50, 10)
  await expect(app.window('saletotalreport')).toBeVisible()
  // A page that has just opened takes no taps for a moment.
  await expect(async () => {
    await push(200, 20)
    await expect(app.window('saletotalreport')).toHaveCount(0, { timeout: 500 })
  }).toPass()
  await expect(app.window('index')).toBeVisible()
})

test('figures say what they were asked for, and those of one store bring no other one', async ({ app }) => {
  await app.startAs('manager', 'index')
  await app.open('BusinessSalesStatistics')
  await pick(app, '全部', '福田门店')
  await pick(app, /统计方式/, '品牌')
  await button(app, '查询').tap()
  await row(app, '拾木').tap()
  await expect(names(app, 1)).toHaveText(['福田门店'])
  await pick(app, '分店', '员工')
  await expect(heading(app, '拾木')).toHaveText('拾木全部分店')
  await pick(app, '福田门店', '南山旗舰店')
  await expect(app.top.getByText(/^福田门店\s+开单日期\s+\d{4}-.* 至 /)).toBeVisible()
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

const button = ({ top }: App, name: string | RegExp) => top.getByRole('button', { name })
const pick = async (app: App, opens: string | RegExp, option: string) => {
  await button(app, opens).tap()
  await app.top.locator('.van-picker').getByText(option, { exact: true }).tap()
}

const pickLastYear = async (app: App, field: string) => {
  await button(app, field).tap()
  await app.top
    .locator('.van-picker')
    .getByText(String(new Date().getFullYear() - 1))
    .tap()
  await app.top.locator('.van-picker').getByRole('button', { name: '确定' }).tap()
}

test('a detail is asked for as the table above it was, whatever has been chosen since', async ({ app }) => {
  const details = '/Order/QuerySalesSumLoadDetail'
  await app.startAs('manager', 'index')
  await app.open('BusinessSalesStatistics')
  await expect(app.top.locator('table')).toHaveCount(0)
  await button(app, '查询').tap()
  await pick(app, /统计方式/, '品牌')
  await pick(app, '开单日期', '审核日期')
  await pickLastYear(app, '开始日期')
  await row(app, '福田门店').tap()
  await expect(heading(app, '福田门店')).toBeVisible()
  const { DTStart, DTEnd } = app.sent('/Order/QuerySalesSum')[0]?.fields ?? {}
  expect(app.sent(details).at(-1)?.fields).toMatchObject({
    DTStart,
    DTEnd,
    dateType: 'Ctime',
    masterType: 'fbranch',
    detailType: 'Company',
    strName: 'FT01',
  })
  await tab(app, '图表查看').tap()
  const inChart = (text: string | RegExp) => app.top.locator('svg text', { hasText: text })
  await expect(inChart('慕居')).toBeVisible()
  const amounts = await inChart(/^[\d.]+$/).count()
  await button(app, '原金额').tap()
  await expect(inChart(/^[\d.]+$/)).toHaveCount(amounts / 2)
  await button(app, '折线').tap()
  await expect(inChart('慕居')).toBeVisible()
  await button(app, '查询').tap()
  await expect(heading(app, '福田门店')).toHaveCount(0)
  await row(app, '慕居').tap()
  await expect.poll(() => app.sent(details).at(-1)?.fields.strName).toBe('慕居')
})

test('whoever may not see costs has no columns of them', async ({ app }) => {
  await app.startAs('sales', 'index')
  await app.open('BusinessSalesStatistics')
  await button(app, '查询').tap()
  await row(app, '南山旗舰店').tap()
  await expect(heading(app, '南山旗舰店')).toBeVisible()
  await expect(app.top.locator('th', { hasText: '折后实收' })).toBeVisible()
  await expect(app.top.locator('th', { hasText: /成本|毛利/ })).toHaveCount(0)
})

test('customers are ranked for the days that can be asked for, then searched and sorted', async ({ app }) => {
  await app.startAs('manager', 'index')
  await app.open('Customer_ranking')
  await button(app, '查询').tap()
  await expect(names(app)).toHaveCount(10)
  const customer = (await names(app).first().textContent()) ?? ''
  await app.top.getByPlaceholder('请输入客户姓名查询').fill(customer)
  await button(app, '搜索').tap()
  await expect(names(app)).toHaveText([customer])
  await head(app, '数量').tap()
  await expect(names(app)).toHaveCount(10)
  await pick(app, '南山旗舰店', '全部')
  await expect
    .poll(() => app.sent('/QuerydataStatistics/GetCustRankingList').at(-1)?.fields)
    .toMatchObject({ strComName: '全部', strQuery: customer })

  await pickLastYear(app, '结束日期')
  const asked = app.sent('/QuerydataStatistics/GetCustRankingList').length
  await button(app, '查询').tap()
  await app.says('日期筛选，起始时间不能大于结束时间！')
  expect(app.sent('/QuerydataStatistics/GetCustRankingList')).toHaveLength(asked)
})

test('a thousand receipts can be leafed through, and narrowed to a person', async ({ app }) => {
  const path = '/QuerydataStatistics/GetPersonCount'
  const Item = Array.from({ length: 1000 }, (_, at) => ({
    ComName: '福田门店',
    jobNum: at % 500 ? '何佳' : '孙一帆',
    SO: `XS${at}`,
    PayedAmount: at ? at : null,
  }))
  app.demo.answer(path, { code: -200, message: '', data: { list: null, Item } })
  await app.startAs('manager', 'index')
  await app.open('PersonalPerformance')
  await button(app, '查询').tap()
  await tab(app, '订单收款明细').tap()
  await expect(app.top.getByText('XS0', { exact: true })).toBeVisible()
  const box = app.top.locator('.report')
  const scrollOn = (element: Element) => {
    element.scrollTo(0, element.scrollHeight)
    return element.querySelectorAll('tbody').length
  }
  await expect.poll(() => box.evaluate(scrollOn), { intervals: [50], timeout: 30_000 }).toBe(1000)
  await expect(names(app).last()).toBeInViewport()
  await pick(app, '全部员工', '孙一帆')
  await expect(names(app)).toHaveCount(2)
  await expect(app.top.getByText('NaN')).toHaveCount(0)
})

test('performance is asked for by days, and narrowed by store and person without asking', async ({ app }) => {
  const path = '/QuerydataStatistics/GetPersonCount'
  await app.startAs('manager', 'index')
  await app.open('PersonalPerformance')
  await pick(app, '全部分店', '南山旗舰店')
  await pick(app, '审核起止日期', '开单起止日期')
  await button(app, '查询').tap()
  // A question is about everybody again.
  await expect(button(app, '全部分店')).toBeVisible()
  await expect(names(app)).not.toHaveCount(0)
  const everybody = await names(app).count()
  await pick(app, '全部分店', '南山旗舰店')
  await expect(names(app)).toHaveText([/南山旗舰店/, /南山旗舰店/])
  await tab(app, '订单收款明细').tap()
  await pick(app, '全部员工', '周启明')
  await expect(names(app).filter({ hasNotText: '周启明' })).toHaveCount(0)
  await pick(app, '南山旗舰店', '全部分店')
  await pick(app, '周启明', '全部员工')
  await tab(app, '统计列表').tap()
  await expect(names(app)).toHaveCount(everybody)
  expect(app.sent(path)).toHaveLength(1)
  expect(app.sent(path)[0]?.fields.strdateType).toBe('开单起止日期')
})

test('the board doesn’t wait for its poster, which is asked for again when it didn’t come', async ({ app }) => {
  const poster = '/Query/GetjobNameRankingBase64'
  app.demo.answer(poster, refused('太大'))
  await app.startAs('manager', 'index')
  await app.open('PerformanceRanking', { hqj_li: true })
  await app.says('获取bs64图片失败！')
  await expect(app.top.getByRole('listitem').filter({ hasText: '4' }).last()).toBeVisible()
  app.demo.answer(poster, undefined)
  await button(app, '生成海报').tap()
  const picture = app.top.getByAltText('海报')
  await expect(picture).toBeVisible()
  const drawn = await picture.evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight])
  expect(drawn[0]).toBe(640)
  expect(drawn[1]).toBeGreaterThan(1000)
  const saved = app.page.waitForEvent('download')
  await button(app, '保存到相册').tap()
  expect((await saved).suggestedFilename()).toMatch(/\.png$/)
})

test('whoever leads stands on a poster with a code, and a ranking that didn’t come can be asked for again', async ({
  app,
}) => {
  const stores = '/Query/GetbranchNameRanking'
  app.demo.answer(stores, refused('服务器忙'))
  await app.startAs('manager', 'index')
  await app.open('StoreRanking1')
  await expect(app.top.getByRole('listitem').filter({ hasText: '林晓燕' })).toBeVisible()
  await tab(app, '分店排行').tap()
  await expect(button(app, '海报')).toBeDisabled()
  app.demo.answer(stores, undefined)
  await button(app, '重新加载').tap()
  await expect(app.top.getByText('南山旗舰店')).toBeVisible()
  await button(app, '海报').tap()
  await expect(app.top.getByAltText('海报')).toBeVisible()
  expect(app.sent('/user/getAppletQRcode').at(-1)?.fields.page).toBe('pages/work/ActivitySharing_details')
})

test('another period of the visitors keeps the stores that were ticked', async ({ app }) => {
  const path = '/precustomer/GetFaceSumListComCode'
  await app.startAs('manager', 'work')
  await app.open('lncoming')
  await button(app, '选择分店').tap()
  await button(app, /福田门店/).tap()
  await button(app, /南山旗舰店/).tap()
  await button(app, '确定').tap()
  await expect.poll(() => app.sent(path).at(-1)?.fields.comCode).toBe('"NS01,FT01"')
  await expect(app.top.getByText('总计')).toBeVisible()
  app.demo.answer('/precustomer/GetFaceCollectByComCode', refused('没有权限'))
  await expect(async () => {
    await tab(app, '本月').tap()
    await expect(heading(app, '店铺运营指标')).toHaveCount(0, { timeout: 1500 })
  }).toPass()
  await expect(heading(app, '进店客户按店统计')).toBeVisible()
  await app.back()
  await expect(app.window('work')).toBeVisible()
})

test('a week without reports says so, until another store is chosen', async ({ app }) => {
  app.demo.answer('/Daily/GetDailyAnalysis', ({ fields }) =>
    fields.strbranch === 'NS01' ? { code: -200, message: '', data: [] } : undefined,
  )
  await app.startAs('manager', 'WeeklyReport')
  await expect(app.top.getByText('~暂无数据哟~')).toBeVisible()
  await pick(app, '南山旗舰店', '福田门店')
  await expect(heading(app, '接待')).toBeVisible()
  await expect(app.top.getByText('何佳').first()).toBeVisible()
})
