import { fileURLToPath } from 'node:url'
import { discountCodes } from '../demo/business/discount-codes.ts'
import { orderSplits, storeSplits } from '../demo/business/order-splits.ts'
import { type Order, orders } from '../demo/business/orders.ts'
import { type Receipt, receipts } from '../demo/business/receipts.ts'
import { stores } from '../demo/business/stores.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, type Role, tapUntil, test } from './app.ts'

const button = ({ top }: App, name: string | RegExp) => top.getByRole('button', { name, exact: true })
const state = ({ top }: App, name: string) => top.getByRole('listitem').getByRole('button', { name, exact: true })

/** Opens an order of this kind as somebody finds it in their list. */
async function openOrder(app: App, role: Role, wanted: (order: Order) => boolean) {
  await app.startAs(role, 'work')
  const order = app.demo.business.all(orders).find(wanted)
  if (!order) throw new Error('The demo has no such order.')
  await app.open('order_details', { socode: order.id, fromTo: true })
  await expect(app.top).toContainText(order.customer.name)
  return order
}
/** Taps until the server was asked: a tap soon after another one counts for nothing. */
async function tapUntilAsked(app: App, name: string, path: string, times: number) {
  await expect(async () => {
    if (app.sent(path).length < times) await button(app, name).tap({ timeout: 2000 })
    expect(app.sent(path)).toHaveLength(times)
  }).toPass()
}
const isOpen = ({ locked, submitted }: Order) => !locked && !submitted

test('two taps lock an order once, and the next step changes with it', async ({ app }) => {
  await openOrder(app, 'manager', isOpen)
  await state(app, '锁定').dblclick()
  await expect(app.top).toContainText('确定要锁定订单吗？')
  await button(app, '确定').dblclick()
  await expect(state(app, '锁定')).toHaveAttribute('aria-pressed', 'true')
  await expect(button(app, '生成送货单')).toBeVisible()
  expect(app.sent('/order/lockorder')).toHaveLength(1)
})

test('a line’s picture leaves room for its words, whatever was open before', async ({ app }) => {
  const order = await openOrder(app, 'manager', isOpen)
  const [first] = order.lines
  if (!first) throw new Error('An order has lines.')
  const name = app.top.getByRole('heading', { name: first.product.name, exact: true })
  await name.scrollIntoViewIfNeeded()
  expect((await name.boundingBox())?.width).toBeGreaterThan(200)
})

test('a signed order that a colleague has replaced is seen once the order is read again', async ({ app }) => {
  await openOrder(app, 'manager', ({ pictures }) => !!pictures[0])
  const signed = app.top.getByRole('button', { name: '图片 1' }).locator('img')
  const before = (await signed.getAttribute('src')) ?? ''
  await button(app, '更多').tap()
  await button(app, '跟单属性').tap()
  await button(app, '确定').tap()
  await expect(signed).not.toHaveAttribute('src', before)
})

/** Into the third place after the signed order. */
async function putPicture(app: App) {
  await button(app, '上传图片').nth(2).tap()
  const chooser = app.page.waitForEvent('filechooser')
  await button(app, '从手机相册选择').tap()
  await (await chooser).setFiles(fileURLToPath(new URL('../demo/photos/slip.jpg', import.meta.url)))
}

test.describe('when replies get lost', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('a picture that took another one’s place is seen, though nobody heard of it', async ({ app }) => {
    const order = await openOrder(app, 'manager', ({ approved, pictures }) => approved && !pictures.length)
    await putPicture(app)
    await app.says('上传成功')
    const former = order.pictures[3]
    app.demo.answer('/Order/fOrderUpLoadImage', 'lost on the way back')
    await app.page.waitForTimeout(1000)
    await putPicture(app)
    await app.says('网络异常！')
    expect(order.pictures[3]).not.toBe(former)
    const shown = app.top.getByRole('button', { name: '图片 4' }).locator('img')
    await expect(shown).toHaveAttribute('src', new RegExp(order.pictures[3]?.split('/').at(-1) ?? '-'))
  })

  test('the order shows what became of it', async ({ app }) => {
    await openOrder(app, 'manager', isOpen)
    app.demo.answer('/order/lockorder', 'lost on the way back')
    await state(app, '锁定').tap()
    await button(app, '确定').tap()
    await app.says('网络异常！')
    await expect(state(app, '锁定')).toHaveAttribute('aria-pressed', 'true')
  })

  test('so it does after a sheet that was given up', async ({ app }) => {
    const order = await openOrder(app, 'manager', isOpen)
    // Whoever buys the goods notes something meanwhile.
    order.purchaseRemark = '工厂已排产'
    await button(app, '更多').tap()
    await button(app, '跟单属性').tap()
    await app.top.getByRole('textbox', { name: '送货说明' }).fill('先量电梯')
    app.demo.answer('/Order/setorderPchStatus', 'lost on the way back')
    await button(app, '确定').tap()
    await app.says('网络异常！')
    await button(app, '取消').tap()
    await expect(app.top).toContainText('送货说明先量电梯')
    expect(order).toMatchObject({ deliveryNote: '先量电梯', purchaseRemark: '工厂已排产' })
  })
})

test('what a colleague has done meanwhile comes with the refusal', async ({ app }) => {
  const order = await openOrder(app, 'manager', isOpen)
  order.locked = true
  await state(app, '锁定').tap()
  await button(app, '确定').tap()
  await app.says(/已经锁定，不能重复操作/)
  await expect(state(app, '锁定')).toHaveAttribute('aria-pressed', 'true')
  await button(app, '更多').tap()
  await button(app, '修改订单').tap()
  await app.says('客户订单已经锁定不能修改！！！')
})

test('a refusal of 300 characters can be read in full', async ({ app }) => {
  await openOrder(app, 'manager', isOpen)
  const message = '库存不足，'.repeat(60)
  app.demo.answer('/order/lockorder', refused(message))
  await state(app, '锁定').tap()
  await button(app, '确定').tap()
  await expect(app.top.getByRole('dialog')).toContainText(message)
  await button(app, '确定').tap()
  await expect(app.top.getByRole('dialog')).toHaveCount(0)
})

test('a discount beyond one’s own is granted by code, as long as that is valid', async ({ app }) => {
  const cheap = ({ lines, locked }: Order) => !locked && lines.every(({ discount }) => discount < 88)
  const { id } = await openOrder(app, 'sales', cheap)
  const codeField = app.top.getByRole('textbox', { name: '授权码' })
  await state(app, '锁定').tap()
  await button(app, '确定').tap()
  await expect(app.top).toContainText('您最低只能打8.8折')

  await button(app, /^授权用户/).tap()
  await button(app, '确定').tap()
  await expect(button(app, /^授权用户(?!请选择)/)).toBeVisible()
  await tapUntilAsked(app, '申请授权码', '/order/GetSOAskCode', 1)
  await expect(app.top).toContainText('申请成功')
  const [code] = app.demo.business.all(discountCodes)
  if (!code) throw new Error('Nobody was asked.')
  const { time } = code
  code.time = '2020-01-01T08:00:00'
  await codeField.fill(`${code.code}99`)
  await expect(codeField).toHaveValue(code.code)
  await tapUntilAsked(app, '授权', '/order/CheckSOAskCodeCorrect', 1)
  await app.says('授权码已过期，请重新申请！')

  code.time = time
  await tapUntilAsked(app, '授权', '/order/CheckSOAskCodeCorrect', 2)
  await expect(state(app, '锁定')).toHaveAttribute('aria-pressed', 'true')
  expect(app.sent('/order/lockorder').map(({ fields }) => fields)).toEqual([
    { orderno: id, strnocheckdiscount: '' },
    { orderno: id, strnocheckdiscount: 'nocheckdiscount' },
  ])
})

test('a delivery note needs the server’s consent, then an open month', async ({ app }) => {
  await openOrder(app, 'manager', ({ locked, lines }) => locked && lines.some(({ madeTo }) => madeTo))
  const month = '/StkTrans/GetStoreYMPeriodStatus'
  app.demo.answer('/StoOut/fSendDeliveryConditions', refused('尾款未收齐，不能送货！'))
  await button(app, '生成送货单').tap()
  await app.says('尾款未收齐，不能送货！')
  expect(app.sent(month)).toHaveLength(0)

  app.demo.answer('/StoOut/fSendDeliveryConditions', { code: -200, message: '', data: 'OK' })
  app.demo.answer(month, refused('本月已结账！'))
  await tapUntilAsked(app, '生成送货单', month, 1)
  await expect(app.top.getByRole('dialog')).toContainText('本月已结账！')
})

test('shares add up to the cent, and a save keeps the other half', async ({ app }) => {
  const { all } = app.demo.business
  const order = all(orders).find(({ approved }) => !approved) as Order
  all(orderSplits).splice(0)
  all(storeSplits).splice(0, Number.POSITIVE_INFINITY, { order, store: order.store, amount: 0.1 })
  await openOrder(app, 'manager', (one) => one === order)

  await app.top.getByRole('tab', { name: '业务分单' }).tap()
  await button(app, '修改分单').tap()
  const editor = app.window('ModifySplitOrder')
  await editor.getByRole('tab', { name: '分店分单' }).tap()
  await button(app, '添加分单').tap()
  const sheet = app.top.getByRole('dialog', { name: '添加分单信息' })
  const confirm = sheet.getByRole('button', { name: '确定' })
  await confirm.tap()
  await app.says('分店不能为空')
  await sheet.getByPlaceholder('请选择分店').tap()
  await app.top.locator('.van-picker').getByRole('button', { name: '确定' }).tap()
  await sheet.getByRole('textbox', { name: '金额' }).tap()
  await app.page.keyboard.type('20.')
  await sheet.getByRole('textbox', { name: '金额' }).blur()
  await expect(sheet.getByRole('textbox', { name: '金额' })).toHaveText(/20$/)
  await tapUntil(sheet.getByRole('textbox', { name: '金额' }), sheet.locator(':focus'))
  await app.page.keyboard.type('0.2')
  // The keyboard takes the line as well.
  await app.page.keyboard.press('Enter')
  await expect(editor.getByText('0.30', { exact: true })).toBeVisible()
  // Whoever corrects the store in haste has the right one all the same.
  await button(app, '添加分单').tap()
  const store = sheet.getByPlaceholder('请选择分店')
  await store.tap()
  await app.top.locator('.van-picker').getByRole('button', { name: '确定' }).tap()
  app.demo.delay('*', 700)
  await tapUntil(store, sheet.getByRole('progressbar'))
  await confirm.tap()
  await app.top.getByRole('option').nth(1).tap()
  await expect(sheet).toHaveCount(0)
  await button(app, '确定').tap()
  await expect(app.window('ModifySplitOrder')).toHaveCount(0)
  expect(
    all(storeSplits)
      .slice(0, 2)
      .map(({ amount }) => amount),
  ).toEqual([0.1, 0.2])
  expect(all(storeSplits)[2]?.store).toBe(all(stores)[1])
})

test('shares and receipts that colleagues have entered since are there to be changed', async ({ app }) => {
  const { all } = app.demo.business
  const receipt = all(receipts).find(({ order, locked }) => order && !locked) as Receipt
  const order = receipt.order as Order
  all(orderSplits).splice(0)
  all(storeSplits).splice(0)
  await openOrder(app, 'manager', (one) => one === order)
  await app.top.getByRole('tab', { name: '业务分单' }).tap()
  await expect(button(app, '添加分单')).toBeVisible()
  all(storeSplits).push({ order, store: order.store, amount: 0.1 })
  await button(app, '添加分单').tap()
  await expect(app.window('ModifySplitOrder')).toBeVisible()
  await app.back()

  await app.top.getByRole('tab', { name: '收款' }).tap()
  const paid = app.top.getByRole('article').filter({ hasText: receipt.id })
  await expect(paid).toBeVisible()
  receipt.amount = 5304
  const form = app.window('gathering_add')
  await tapUntil(paid.getByRole('button', { name: '修改' }), form)
  await expect(form).toContainText('5304')
})

test('a picture is recorded in its own place, and an approved order keeps its main one', async ({ app }) => {
  const order = await openOrder(app, 'manager', ({ approved, pictures }) => approved && !pictures.length)
  await button(app, '签字订单').tap()
  await app.says('客户订单已经财务核准不能修改！！！')

  await putPicture(app)
  await app.says('上传成功')
  expect(app.sent('/Order/fOrderUpLoadImage')[0]?.fields).toMatchObject({ strSONo: order.id, strImageNo: '3' })
  expect(order.pictures[3]).toMatch(/\/upload\//)
})

test('discounts that are hidden stay so for the next order', async ({ app }) => {
  const order = await openOrder(app, 'manager', () => true)
  await expect(app.top.getByText('折后金额')).toBeVisible()
  await button(app, '折扣').tap()
  await expect(app.top.getByText('折后金额')).toHaveCount(0)
  const other = app.demo.business.all(orders).find((one) => one !== order) as Order
  await app.open('order_details', { socode: other.id, fromTo: true })
  await expect(app.top).toContainText(other.customer.name)
  await expect(app.top.getByText('折后金额')).toHaveCount(0)
})

test('a list opened from a figure asks for that figure’s orders, in every store', async ({ app }) => {
  await app.startAs('manager', 'work')
  await app.open('order', { hqj_li: 5, sWhereFilter: 'fweek' })
  await app.top.getByRole('tab', { name: '全部', exact: true }).tap()
  await expect.poll(() => app.sent('/order/getlist').length).toBe(2)
  expect(app.sent('/order/getlist').at(-1)?.fields).toMatchObject({
    strtype: 'all',
    sWhereFilter: 'fweek',
    comCode: '',
    pageindex: '1',
  })
  await app.top.getByRole('tab', { name: '渠道分单' }).tap()
  await expect.poll(() => app.sent('/order/GetListBychannel').length).toBe(1)
  await app.back()
  await expect(app.window('work')).toBeVisible()
})
