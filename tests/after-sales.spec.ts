import { afterSalesCases } from '../demo/business/after-sales.ts'
import { deliveries } from '../demo/business/deliveries.ts'
import { returnVisits } from '../demo/business/return-visits.ts'
import { services } from '../demo/business/services.ts'
import { type App, expect, test } from './app.ts'

const addPath = '/SaleService/SQLAddSaleService'

const field = ({ top }: App, label: string) => top.getByLabel(label, { exact: true })
/** The button that lies on top, where a sheet over the form has the same. */
const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()
/** Taps are held off for a while after each other. */
const rest = ({ page }: App) => page.clock.fastForward(2000)

/** Fills in a complaint about what a customer was brought. */
async function complain(app: App) {
  const delivery = app.demo.business.all(deliveries).find(({ order, state }) => order && state === '已安装')
  if (!delivery?.order) throw new Error('The demo has delivered nothing.')
  await app.page.clock.install()
  await app.startAs('manager', 'AfterSales')
  await app.open('AfterSales_add')
  await field(app, '手机号').fill(delivery.customer.mobile)
  await tap(app, '搜索')
  await expect(field(app, '手机')).toHaveValue(delivery.customer.mobile)
  await rest(app)
  await field(app, '送货单').tap()
  await app.top.getByRole('option').filter({ hasText: delivery.id }).tap()
  await rest(app)
  await tap(app, '确定')
  await expect(field(app, '订单号')).toHaveValue(delivery.order.id)
  await expect(app.top.getByRole('article').first()).toContainText(delivery.order.lines[0]?.product.name ?? '')
  await field(app, '客户需求').fill('桌面有划痕')
  await rest(app)
  return delivery
}

test.describe('when the reply gets lost', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('a complaint about a delivery is stored once', async ({ app }) => {
    const delivery = await complain(app)
    const before = app.demo.business.all(afterSalesCases).length
    app.demo.answer(addPath, 'lost on the way back')
    await tap(app, '确定')
    await app.says(/网络异常/)
    await rest(app)
    await tap(app, '确定')
    await expect(app.top.getByRole('dialog')).toContainText('可能已经保存成功')
    await tap(app, '取消')
    expect(app.demo.business.all(afterSalesCases)).toHaveLength(before + 1)
    expect(app.sent(addPath)).toHaveLength(1)
    const [stored] = app.demo.business.all(afterSalesCases)
    expect(stored).toMatchObject({ customer: delivery.customer, delivery, request: '桌面有划痕' })
  })
})

test('whoever is looked up again keeps their complaint; another customer has another one', async ({ app }) => {
  const { customer, id } = await complain(app)
  const other = app.demo.business.all(deliveries).find((one) => one.customer !== customer)?.customer
  for (const [{ mobile }, note, request] of [
    [customer, id, '桌面有划痕'],
    [other ?? customer, '', ''],
  ] as const) {
    await field(app, '手机号').fill(mobile)
    await tap(app, '搜索')
    await expect(field(app, '手机')).toHaveValue(mobile)
    await expect(field(app, '送货单')).toHaveValue(note)
    await expect(field(app, '客户需求')).toHaveValue(request)
    await rest(app)
  }
})

test('what a complaint is about stays when its delivery note is chosen again, which lacks some of it', async ({
  app,
}) => {
  const { all } = app.demo.business
  const delivery = all(deliveries).find(({ order, lines }) => order && order.lines.length > lines.length)
  const complaint = all(afterSalesCases).find(({ locked, finished }) => !locked && !finished)
  if (!delivery?.order || !complaint) throw new Error('The demo has delivered everything.')
  const { order, customer } = delivery
  const lines = order.lines.map((line) => ({ ...line, request: '有划痕' }))
  Object.assign(complaint, { order, delivery, customer, lines })
  await app.page.clock.install()
  await app.startAs('manager', 'AfterSales_modify', { strfsso: complaint.id })
  await expect(app.top.getByRole('article')).toHaveCount(lines.length)
  await field(app, '送货单').tap()
  await app.top.getByRole('option').filter({ hasText: delivery.id }).tap()
  await rest(app)
  await tap(app, '确定')
  await expect(app.top.getByRole('listbox')).toBeHidden()
  await expect(app.top.getByRole('article')).toHaveCount(lines.length)
})

test('a case is locked and handled, and its list shows the work that is left', async ({ app }) => {
  await app.page.clock.install()
  await app.startAs('manager', 'work')
  const open = app.demo.business
    .all(afterSalesCases)
    .find(({ locked, finished, done }) => !locked && !finished && !done)
  if (!open) throw new Error('The demo has no open case.')
  await app.open('AfterSales')
  const todo = app.top.getByRole('tab', { name: '未处理' })
  const left = Number((await todo.innerText()).replace(/\D/g, ''))
  await app.top.getByRole('article').filter({ hasText: open.id }).tap()
  await tap(app, '锁定订单')
  await rest(app)
  await tap(app, '确定')
  await expect.poll(() => open.locked).toBe(true)
  await rest(app)
  await tap(app, '处理')
  await field(app, '处理方式').fill('上门抛光')
  await rest(app)
  await tap(app, '确定')
  await expect(app.top.getByRole('heading', { name: '售后单详情' })).toBeVisible()
  expect(open).toMatchObject({ done: '上门抛光', request: open.request })
  await rest(app)
  await app.back()
  await expect(todo).toHaveText(`未处理${left - 1 || ''}`)
})

test('a return visit takes over whom its document is about, and what was kept of the checklist', async ({ app }) => {
  const [service] = app.demo.business.all(services)
  await app.page.clock.install()
  await app.startAs('manager', 'ReturnVisit')
  await app.open('ReturnVisit_add')
  await field(app, '回访类型').tap()
  await app.top.locator('.van-picker').getByText('服务回访').tap()
  await rest(app)
  await field(app, '关联单据').tap()
  await app.top.getByRole('option').filter({ hasText: service?.id }).tap()
  await rest(app)
  await tap(app, '确定')
  await expect(field(app, '客户')).toHaveValue(service?.customer.name ?? '')
  await rest(app)
  await app.top.getByRole('checkbox', { name: '清洁' }).tap()
  await rest(app)
  await field(app, '回访人员').tap()
  await app.top.locator('.van-picker').getByText('何佳').tap()
  await rest(app)
  await tap(app, '立即提交')
  await expect(app.top.getByRole('heading', { name: '回访记录' })).toBeVisible()
  const [stored] = app.demo.business.all(returnVisits)
  expect(stored).toMatchObject({ kind: '服务回访', about: service?.id, customer: service?.customer, kept: ['清洁'] })
})
