import { deliveries, toDeliver } from '../demo/business/deliveries.ts'
import { type Order, orders } from '../demo/business/orders.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const form = (app: App) => app.window('StkOutMst_add')
const button = (app: App, name: string) => form(app).getByRole('button', { name, exact: true })
const field = (app: App, name: string) => form(app).getByLabel(name, { exact: true }).first()

async function choose(app: App, name: string, option: string) {
  await field(app, name).tap()
  await form(app).locator('.van-picker').getByText(option, { exact: true }).tap()
}
async function chooseOrder(app: App, { id }: Order) {
  await field(app, '流水单号').tap()
  const row = form(app).getByRole('option').filter({ hasText: id })
  if ((await row.getAttribute('aria-selected')) === 'false') await row.tap()
  await button(app, '确定').last().click()
}

test('an order is delivered in parts; one whose lines don’t come leaves the former in place', async ({ app }) => {
  const { all } = app.demo.business
  const [order, other] = all(orders).filter(
    (one) => one.locked && one.store.id === 'NS01' && toDeliver(app.demo.business, one).length,
  ) as [Order, Order]
  // Nothing has to be made first, and there is enough of it.
  for (const line of order.lines) Object.assign(line, { madeTo: '', quantity: 2 })
  await app.startAs('warehouse', 'work')
  await app.open('StkOutMst_add', {})
  await field(app, '流水单号').tap()
  await app.says('请先选择仓库')
  await choose(app, '仓库', '南山中心仓')
  await chooseOrder(app, order)
  const cards = form(app).getByRole('article')
  await expect(cards).toHaveCount(order.lines.length)

  app.demo.answer('/StoOut/fGetSOItemforAdd', refused('订单正在修改！'))
  await chooseOrder(app, other)
  await app.says('订单正在修改！')
  await button(app, '取消').last().click()
  await expect(field(app, '流水单号')).toHaveValue(order.id)
  app.demo.answer('/StoOut/fGetSOItemforAdd', undefined)

  await cards.first().getByRole('button', { name: '减少' }).click()
  await cards.first().getByLabel('备注').fill('先送一件')
  for (let left = order.lines.length; left > 1; left--) {
    await cards.last().click({ position: { x: 8, y: 8 } })
    await cards.last().getByRole('button', { name: '删除' }).click()
    await form(app).getByRole('dialog').getByRole('button', { name: '是' }).click()
    await expect(cards).toHaveCount(left - 1)
  }
  await button(app, '确定').click()
  await app.says('约定送货日期不能为空！')
  await field(app, '约定送货').tap()
  await form(app).locator('.van-picker__confirm').click()
  await button(app, '确定').click()
  await app.says(/添加成功/)
  await expect(form(app)).toHaveCount(0)
  const [note] = all(deliveries)
  expect(note?.order).toBe(order)
  expect(note?.lines).toMatchObject([{ id: order.lines[0]?.id, quantity: 1, remark: '先送一件' }])
  expect(toDeliver(app.demo.business, order)[0]).toMatchObject({ quantity: 1 })
})

test('what stands there can be chosen again and changes nothing; another store has other orders', async ({ app }) => {
  const order = app.demo.business
    .all(orders)
    .find((one) => one.locked && toDeliver(app.demo.business, one).length) as Order
  await app.startAs('manager', 'work')
  await app.open('order_details', { socode: order.id })
  await app.top.getByRole('button', { name: '生成送货单' }).tap()
  await expect(form(app).getByRole('article')).toHaveCount(order.lines.length)
  const remark = form(app).getByRole('article').first().getByLabel('备注')
  await remark.fill('先送一件')
  await choose(app, '仓库', '南山中心仓')
  // What was to leave from the one leaves from the other.
  await choose(app, '仓库', '福田门店仓')
  await expect(form(app).getByRole('article').first().getByLabel('仓库')).toHaveValue('福田门店仓')
  await choose(app, '分店', order.store.name)
  await chooseOrder(app, order)
  await expect(form(app).getByRole('option')).toHaveCount(0)
  await expect(remark).toHaveValue('先送一件')
  await choose(app, '分店', '全部')
  await button(app, '确定').last().click()
  await expect(form(app).getByRole('article')).toHaveCount(0)
  await expect(field(app, '流水单号')).toHaveValue('')
})
