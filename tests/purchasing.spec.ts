import { type PurchaseChange, purchaseChanges } from '../demo/business/purchase-changes.ts'
import { type PurchaseOrder, purchaseOrders } from '../demo/business/purchase-orders.ts'
import { toBuy } from '../demo/business/stock.ts'
import type { MadeFor } from '../demo/business/stock-papers.ts'
import { expect, test } from './app.ts'

const path = '/StoPchsReturn/GetStoPchsReturnMstList'

// Without a connection, a page that is back in sight asks in vain.
test.use({ allowedErrors: [/ERR_INTERNET_DISCONNECTED/] })

test('returns ask for their later pages by GET', async ({ app }) => {
  await app.startAs('warehouse', 'returndetails')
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

for (const [role, amounts] of [
  ['manager', 1],
  ['warehouse', 0],
] as const)
  test(`what goods are bought at is for those who may see it: ${role}`, async ({ app }) => {
    await app.startAs(role, 'PchsOrderdetails', { strSo: app.demo.business.all(purchaseOrders)[0]?.id ?? '' })
    const cards = app.top.getByRole('article')
    await expect(cards.first()).toContainText('良品数')
    await expect(app.top.getByText('订单总金额')).toHaveCount(amounts)
    await expect(cards.first().getByText('折后价')).toHaveCount(amounts)
  })

test('an order says which of its states keeps it from being changed', async ({ app }) => {
  const [first] = app.demo.business.all(purchaseOrders)
  const order = Object.assign(first as PurchaseOrder, { reviewed: true, locked: true, approved: false })
  await app.startAs('manager', 'work')
  await app.open('PchsOrderdetails', { strSo: order.id })
  const tap = (name: string) => app.top.getByRole('button', { name, exact: true }).click()
  const yes = () => app.top.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await tap('核准')
  await yes()
  await app.says(/财务核准成功/)
  await tap('修改')
  await app.says('工厂订货单已财务核准不能修改！')
  for (const state of ['已核准', '已锁定', '业务已核']) {
    await tap(state)
    await yes()
    await expect(app.top.getByRole('button', { name: state })).toHaveCount(0)
  }
  expect(order).toMatchObject({ reviewed: false, locked: false, approved: false })
  await tap('修改')
  await expect(app.window('PchsOrder_Add').getByText('修改工厂订货单')).toBeVisible()
})

test('what customers wait for is bought at the cost, once', async ({ app }) => {
  const { business } = app.demo
  const waiting = toBuy(business).find(({ order }) => order.store.id === 'NS01') as MadeFor
  await app.startAs('manager', 'work')
  await app.open('PchsOrder')
  await app.open('PchsOrder_Add', { hqj_li: true })
  const form = app.window('PchsOrder_Add')
  const button = (name: string) => form.getByRole('button', { name, exact: true })
  await button('客户订单采购').click()
  await app.says('品牌不能为空！！！')
  await form.getByLabel('品牌', { exact: true }).tap()
  await form.locator('.van-picker').getByText(waiting.line.product.brand.name, { exact: true }).tap()
  await expect(form.getByLabel('工厂', { exact: true })).not.toHaveValue('')
  await button('客户订单采购').click()
  await form
    .getByRole('option')
    .filter({ hasText: waiting.order.id })
    .filter({ hasText: waiting.line.product.id })
    .tap()
  await form.getByRole('button', { name: /^确定/ }).last().click()
  await expect(form.getByRole('heading', { name: waiting.line.product.name })).toBeVisible()
  const cost = `${waiting.line.product.purchasePrice * waiting.line.quantity}.00`
  await expect(form.getByText(cost).last()).toBeVisible()
  await button('确定').click()
  await app.says(/添加成功/)
  await expect(form).toHaveCount(0)
  const [bought] = business.all(purchaseOrders)
  expect(bought?.lines).toMatchObject([{ quantity: waiting.line.quantity, price: waiting.line.product.purchasePrice }])
  expect(bought?.lines[0]?.madeFor?.line).toBe(waiting.line)
  expect(toBuy(business)).not.toContainEqual(waiting)
  await expect(app.window('PchsOrder').getByText(String(bought?.id))).toBeVisible()
})

test('a change that has been carried out stays so', async ({ app }) => {
  const change = app.demo.business.all(purchaseChanges).find(({ locked }) => !locked) as PurchaseChange
  await app.startAs('manager', 'PurchaseChangeOrderdetails', { strSo: change.id })
  await app.top.getByRole('button', { name: '执行', exact: true }).click()
  await app.top.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await app.top.getByRole('button', { name: '已执行' }).click()
  await app.says('订货变更单已执行，不能解锁！')
  expect(change.locked).toBe(true)
  expect(change.purchase.lines[0]).toEqual(change.lines[0]?.after)
  await app.top.getByRole('button', { name: '核准' }).click()
  await app.says('点击过于频繁，请10秒后再试！！！')
})
