import { customers } from '../demo/business/customers.ts'
import { staff } from '../demo/business/staff.ts'
import { type App, expect, test } from './app.ts'

const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()
/** Taps are held off for a while after each other. */
const rest = ({ page }: App) => page.clock.fastForward(2000)

test('a figure opens the list that it counts, whatever other lists have left behind', async ({ app }) => {
  await app.page.clock.install()
  await app.startAs('manager', 'customer')
  const won = app.top.getByRole('button', { name: /^成交\s*\d/ })
  await app.top.getByRole('tab', { name: '本年' }).tap()
  await expect(won).toBeVisible()
  await app.open('customer_list', { datatype: '-1' })
  await app.top.getByRole('button', { name: '全部分店' }).tap()
  await app.top.locator('.van-picker').getByText('龙岗门店').tap()
  await app.back()
  await rest(app)
  const count = Number(((await won.innerText()).match(/\d+/) ?? [])[0])
  await won.tap()
  await expect(app.top.getByRole('heading', { name: '销售机会【已成交】' })).toBeVisible()
  await expect(app.top.getByRole('article').first()).toBeVisible()
  const [asked] = app.sent('/precustomer/GetPreCstDealLossList')
  expect(asked?.fields).toMatchObject({ CustStateType: 'deal', comCode: '', DtdType: '4', strBdate: /-01-01$/ })
  await expect(async () => {
    await app.top.getByRole('article').last().scrollIntoViewIfNeeded()
    await expect(app.top.getByText('没有更多数据了')).toBeVisible({ timeout: 100 })
  }).toPass()
  expect(app.sent('/precustomer/GetPreCstDealLossList')).toHaveLength(Math.ceil(count / 10))
})

test('customers of the pool are handed over together, whatever was searched for between; a refusal loses no tick', async ({
  app,
}) => {
  const pool = app.demo.business
    .all(customers)
    .filter(({ kind, lost, seller }) => kind === 'opportunity' && !lost && !seller)
  const [first, second] = pool.filter(({ grade }) => grade === '潜在')
  if (!first || !second) throw new Error('The pool is empty.')
  await app.page.clock.install()
  await app.startAs('manager', 'customer')
  await app.open('HighSeasCustomers', { datatype: '0', custgrade: '潜在' })
  await tap(app, '批量分配')
  await tap(app, `选择${first.name}`)
  await rest(app)
  await tap(app, '查找')
  const search = async (text: string) => {
    await app.top.getByRole('searchbox').fill(text)
    await app.top.getByRole('searchbox').press('Enter')
  }
  await search(second.name)
  await expect(app.top.getByRole('article')).toHaveCount(1)
  await tap(app, `选择${second.name}`)
  await search('')
  await expect(app.top.getByRole('article').first()).toBeVisible()

  // Somebody else has taken one of them meanwhile.
  const colleague = app.demo.business.find(staff, 'FT002')
  first.seller = colleague
  const handOver = async (count: number) => {
    await rest(app)
    await tap(app, `确定 (${count})`)
    await expect(app.top.locator('.van-picker')).toBeVisible()
    await tap(app, '确定')
    await expect(app.top.getByRole('dialog')).toContainText('确认当前分配？')
    await rest(app)
    await tap(app, '确定')
  }
  await handOver(2)
  await app.says(/已经分配给/)
  // Whoever is gone is no longer ticked, once the list shows it.
  await handOver(1)
  await app.says('成功分配1位客户！')
  await expect(app.top.getByRole('article').filter({ hasText: second.name })).toHaveCount(0)
  expect(first.seller).toBe(colleague)
})

test('somebody of the pool is handed over from their own page', async ({ app }) => {
  const free = app.demo.business
    .all(customers)
    .find(({ kind, lost, seller }) => kind === 'opportunity' && !lost && !seller)
  if (!free) throw new Error('The pool is empty.')
  await app.startAs('manager', 'customer')
  await app.open('HighSeasCustomers', { datatype: '0', custgrade: free.grade })
  await app.top.getByText(free.name).first().tap()
  await tap(app, '分配')
  await expect(app.top.locator('.van-picker')).toBeVisible()
  await tap(app, '确定')
  await rest(app)
  await tap(app, '确定')
  await app.says('成功分配1位客户！')
  await expect(app.top).toHaveAttribute('data-window', 'HighSeasCustomers')
  expect(free.seller).toBeTruthy()
})
