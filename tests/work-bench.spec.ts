/*
 * Checks the work bench and its tabs: which tiles a role gets, how a tile asks for its right
 * before it opens a window, what the tabs count, and how the app is quit. Answers that the bench
 * needs while it opens are staged before startAs. Later changes, to answers or to localStorage,
 * are followed by openAlone, which opens the tab anew so that it takes them in. What the page sent
 * is read back through app.sent.
 */
import { ok, refused } from '../demo/http/endpoints.ts'
import { expect, type Role, test } from './app.ts'

/**
 * The names are matched whole. `not` lists tiles that other roles have, which would show up if
 * rights were ignored.
 */
const people: Record<Role, { sees: string[]; not: string[] }> = {
  manager: { sees: ['客户订单', '收入单', '员工档案'], not: ['客户登记'] },
  sales: { sees: ['销售开单', '客户订单', '库存查询'], not: ['收入单', '工厂入库', '员工档案'] },
  warehouse: { sees: ['扫码入库', '仓库调拨'], not: ['客户订单', '收入单'] },
  accountant: { sees: ['收入单', '工厂付款'], not: ['销售开单', '扫码入库'] },
  driver: { sees: ['客户送货', '送货回执'], not: ['销售开单', '客户订单', '收入单', '仓库调拨'] },
}

for (const [role, { sees, not }] of Object.entries(people) as [Role, (typeof people)[Role]][])
  test(`the tiles are those of the ${role}'s rights`, async ({ app }) => {
    await app.startAs(role, 'work')
    const tile = (name: string) => app.top.getByRole('button', { name, exact: true })
    // Comes before the check for missing tiles: on a bench that isn't drawn yet, a count of 0
    // would prove nothing.
    for (const name of sees) await expect(tile(name)).toBeVisible()
    for (const name of not) await expect(tile(name)).toHaveCount(0)
  })

test('refused rights leave an empty bench, but for the client register of the maker’s own people', async ({ app }) => {
  app.demo.answer('/User/GetAPPAuthList', refused('服务器繁忙'))
  await app.startAs('manager', 'work')
  await expect(app.top.getByText('服务器繁忙')).toBeVisible()
  await app.page.evaluate(() => localStorage.setItem('isCRM', 'Y'))
  await app.page.evaluate(() => globalThis.shell.openAlone('work'))
  // A list of one text also demands that there is just one button.
  await expect(app.top.locator('main section button')).toHaveText(['客户登记'])
})

test.describe('a tile asks once more for its right', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('and opens nothing without it', async ({ app }) => {
    const { page, demo } = app
    await app.startAs('manager', 'work')
    const orders = app.top.getByRole('button', { name: '客户订单' })
    demo.answer('/author/checkauthor', 'no connection')
    await orders.tap()
    await app.says('网络异常！')

    // Now the server does answer, and says no. That has to read differently from a failed request.
    demo.answer('/author/checkauthor', ok(false))
    // The guard of the first tap is down for a second.
    await expect(async () => {
      // Tapped again until the message appears. The short timeout keeps one ignored tap from using
      // up the time for the next.
      await orders.tap()
      await expect(page.locator('.toast')).toHaveText('没有[客户订单管理]权限,请联系管理员', { timeout: 300 })
    }).toPass()
    await expect(app.window('work')).toBeVisible()
    // The last request is looked at, since the repeated taps may have sent several.
    expect(app.sent('/author/checkauthor').at(-1)?.fields).toEqual({ authorid: 'M04I00', objform: 'FrmMDIMain' })
  })
})

test('a right is asked for each time: what one person may do isn’t kept for the next', async ({ app }) => {
  const openOrders = async () => {
    await app.top.getByRole('button', { name: '客户订单' }).tap()
    await expect(app.window('order')).toBeVisible()
    await app.back()
  }
  await app.startAs('manager', 'work')
  await openOrders()
  await app.page.evaluate(() => globalThis.shell.openAlone('work'))
  await openOrders()
  // One request for each opening. An answer kept from the first would leave the count at 1.
  expect(app.sent('/author/checkauthor')).toHaveLength(2)
})

test('impatient fingers open one window', async ({ app }) => {
  await app.startAs('manager', 'work')
  await app.top.getByRole('button', { name: '收入单' }).dblclick()
  await expect(app.window('FinancialIncome')).toHaveCount(1)
  // Had a second window opened beneath the first, going back would uncover it instead of the
  // bench.
  await app.back()
  await expect(app.window('work')).toBeVisible()

  await app.page.evaluate(() => {
    const tabs = [...document.querySelectorAll<HTMLElement>('nav button')]
    // Both clicks happen in one go inside the page, so the second comes before the first tab can
    // have finished opening.
    for (const name of ['首页', '我的']) tabs.find((tab) => tab.textContent?.includes(name))?.click()
  })
  // Another tab is another wish: the last one counts.
  await expect(app.window('center')).toBeVisible()
  await expect(app.page.locator('[data-window]')).toHaveCount(1)
})

test('what waits is counted on the tabs, and only while notices are unread', async ({ app }) => {
  // The first number belongs to 首页 and the second to 工作. With 3 and 5 both are shown; with 0 and 5
  // neither is, although the 5 is still sent.
  const waiting = (...counts: number[]) => ok({ UnProcesslist: counts.map((strUnhandle) => ({ strUnhandle })) })
  app.demo.answer('/user/GetUnhandleList', waiting(3, 5))
  await app.startAs('manager', 'work')
  await expect(app.tab('首页')).toHaveAccessibleName('首页，3项待处理')
  await expect(app.tab('工作')).toContainText('5')
  app.demo.answer('/user/GetUnhandleList', waiting(0, 5))
  await app.page.evaluate(() => globalThis.shell.openAlone('work'))
  await expect(app.tab('首页')).toHaveAccessibleName('首页')
  await expect(app.tab('工作')).toHaveAccessibleName('工作')
})

test('once a day, whichever tab opens first looks for a new version', async ({ app }) => {
  await app.startAs('manager', 'work')
  expect(app.sent('/UpdateVersion/UpdateDBVersion')).toHaveLength(0)
  // A day gone by makes the check due again. The first start sent none.
  await app.page.evaluate(() => localStorage.setItem('checkNewVersion', '2024-5-7'))
  for (const tab of ['index', 'work'] as const) {
    await app.page.evaluate((id) => globalThis.shell.openAlone(id), tab)
    // Waits until this tab has asked for its rights, so that the two openings don't run into each
    // other.
    await expect.poll(() => app.sent('/User/GetAPPAuthList').at(-1)?.fields.strtype).toBe(tab)
  }
  // Two tabs were opened and one request went out: the first must have noted the day for the
  // second.
  expect(app.sent('/UpdateVersion/UpdateDBVersion')).toHaveLength(1)
})

test('back closes what is open; on a tab a second press within a second quits', async ({ app }) => {
  const { page } = app
  // Stands in for closing the page, which would end the test, and leaves a title that can be read.
  // It has to be in place before the app loads.
  await page.addInitScript(() => {
    window.close = () => {
      document.title = 'closed'
    }
  })
  await app.startAs('manager')
  await app.tab('工作').tap()
  await app.top.getByRole('button', { name: '收入单' }).tap()
  await expect(app.window('FinancialIncome')).toBeVisible()
  await page.goBack()
  await expect(app.window('work')).toBeVisible()
  await expect(app.window('FinancialIncome')).toHaveCount(0)
  // Browsers go back only past entries that a tap has made.
  await app.tab('工作').tap()
  await page.goBack()
  // Follows at once, while the first press still counts; that one merely brought up the message.
  await page.goBack()
  await expect(page).toHaveTitle('closed')
  await app.says('再按一次退出应用')
})
