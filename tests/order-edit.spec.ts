import { approvalOf } from '../demo/business/approvals.ts'
import { discountCodes } from '../demo/business/discount-codes.ts'
import { type Order, type OrderLine, orders, orderTotal } from '../demo/business/orders.ts'
import { type App, expect, type Role, tapUntil, test } from './app.ts'

const savePath = '/order/SQLEditOrder'
const form = (app: App) => app.window('order_add')
const button = ({ top }: App, name: string | RegExp) => top.getByRole('button', { name, exact: true })
/** Taps are held off for a while after each other. */
const rest = (app: App) => app.page.clock.fastForward(2000)

/** Opens the form of an order that may still be changed, from the order's page. */
async function editOrder(app: App, role: Role, wanted: (order: Order) => boolean = () => true) {
  await app.page.clock.install()
  await app.startAs(role, 'work')
  const { business } = app.demo
  const order = business
    .all(orders)
    .filter((one) => !one.locked && !one.submitted && !approvalOf(business, one.id).fsuperiorbill)
    .find((one) => one.lines.length > 1 && wanted(one))
  if (!order) throw new Error('The demo has no such order.')
  await app.open('order_details', { socode: order.id, fromTo: true })
  await button(app, '修改订单').tap()
  await expect(form(app)).toContainText('添加产品')
  await rest(app)
  return order
}

const turnTo = (app: App, tab: string) => form(app).getByRole('tab', { name: tab, exact: true }).tap()

async function type(app: App, label: string, amount: string) {
  await app.top.getByRole('textbox', { name: label }).tap()
  await app.page.keyboard.type(amount)
  await app.page.keyboard.press('Enter')
}

test('a line is edited, products are added, the discount changes, and the order’s page shows it', async ({ app }) => {
  const order = await editOrder(app, 'manager')
  const before = order.lines.length
  await tapUntil(button(app, '修改').first(), app.top.getByRole('textbox', { name: '数量' }))
  await type(app, '数量', '3')
  await button(app, '确定').tap()
  await expect(form(app)).toContainText('数量3')

  await rest(app)
  await button(app, '添加产品').tap()
  const ticks = app.top.getByRole('button', { name: /^选择 / })
  await ticks.nth(0).tap()
  await ticks.nth(3).tap()
  await ticks.nth(3).tap()
  await ticks.nth(5).tap()
  await button(app, /^确定/).tap()
  await expect(button(app, '修改')).toHaveCount(before + 2)

  await turnTo(app, '费用')
  await type(app, '折扣 %', '95')
  await button(app, '确定').dblclick()
  await expect(form(app)).toHaveCount(0)
  expect(app.sent(savePath)).toHaveLength(1)
  expect(order.lines).toHaveLength(before + 2)
  expect(order.lines[0]).toMatchObject({ quantity: 3, discount: 95 })
  await expect(app.window('order_details')).toContainText(orderTotal(order).toFixed(2))
})

/** Types what all goods are to come to. */
async function changeTotal(app: App, total: string) {
  const amount = app.top.getByRole('textbox', { name: '请输入金额' })
  await tapUntil(form(app).getByText('产品金额').locator('..').getByRole('button'), amount)
  await expect(amount).toBeFocused()
  await app.page.keyboard.type(total)
  await app.top.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
}

test('what is confirmed as it stands changes nothing: back closes the order’s form at once', async ({ app }) => {
  const order = await editOrder(app, 'manager')
  await tapUntil(button(app, '修改').first(), app.top.getByRole('textbox', { name: '数量' }))
  await rest(app)
  await button(app, '确定').tap()
  await expect(app.top).toContainText('添加产品')
  await changeTotal(app, String(orderTotal(order) - order.freight))
  await expect(form(app)).not.toContainText('修改总金额')
  await app.back()
  await expect(form(app)).toHaveCount(0)
})

test('a line goes although its price changes while that is being checked', async ({ app }) => {
  const order = await editOrder(app, 'manager')
  await form(app).getByRole('article').first().tap()
  app.demo.delay('/order/fCheckOrderIsUsed', 3000)
  await button(app, '删除').tap()
  await turnTo(app, '费用')
  await type(app, '折扣 %', '95')
  await turnTo(app, '产品')
  await expect(button(app, '修改')).toHaveCount(order.lines.length - 1)
})

test('an order whose products are all exchanged keeps its discount', async ({ app }) => {
  const order = await editOrder(app, 'manager', ({ lines }) => lines.some(({ discount }) => discount === 90))
  const { length } = order.lines
  for (let left = length; left; left--) {
    await form(app).getByRole('article').first().tap()
    await button(app, '删除').tap()
    await expect(button(app, '修改')).toHaveCount(left - 1)
  }
  await rest(app)
  await button(app, '添加产品').tap()
  await app.top
    .getByRole('button', { name: /^选择 / })
    .first()
    .tap()
  await button(app, /^确定/).tap()
  await expect(button(app, '修改')).toHaveCount(1)
  await rest(app)
  await button(app, '确定').tap()
  await expect(form(app)).toHaveCount(0)
  expect(order.lines).toHaveLength(1)
  expect(order.lines[0]?.discount).toBe(90)
})

test('one amount for all goods is the sum of the lines that are sent', async ({ app }) => {
  const order = await editOrder(app, 'manager', ({ lines }) => lines.every(({ special, gift }) => !special && !gift))
  await changeTotal(app, '12999.99')
  await expect(form(app)).toContainText('12999.99')
  await rest(app)
  await button(app, '确定').tap()
  await expect(form(app)).toHaveCount(0)
  expect(orderTotal(order)).toBe(12999.99 + order.freight)
})

/** Has a discount granted that is beyond one’s own. */
async function askForDiscount(app: App) {
  await button(app, '确定').tap()
  await expect(app.top).toContainText('您最低只能打8.8折')
  await button(app, /^授权用户/).tap()
  await app.top.locator('.van-picker').getByRole('button', { name: '确定' }).tap()
  await rest(app)
  await button(app, '申请授权码').tap()
  await expect(app.top).toContainText('申请成功')
  const [code] = app.demo.business.all(discountCodes)
  await app.top.getByRole('textbox', { name: '授权码' }).fill(code?.code ?? '')
  await rest(app)
}

test('a discount beyond one’s own is granted by code, for the order as it was refused', async ({ app }) => {
  const order = await editOrder(app, 'sales')
  await turnTo(app, '费用')
  await type(app, '折扣 %', '70')
  await askForDiscount(app)
  // A colleague has added goods until the code came.
  const [line] = order.lines as [OrderLine]
  order.lines.push({ ...line, id: 99, quantity: 7, amount: 7 * line.price })
  await button(app, '授权').tap()
  await app.says('订单刚被他人修改，已合并到这里，请核对后再提交')
  await rest(app)
  await askForDiscount(app)
  await button(app, '授权').tap()
  await expect(form(app)).toHaveCount(0)
  const sent = app.sent(savePath).map(({ fields }) => JSON.parse(fields.strOrder ?? ''))
  expect(sent.map(({ strNoCheckDiscount }) => strNoCheckDiscount)).toEqual(['', '', 'nocheckdiscount'])
  expect({ ...sent[2], strNoCheckDiscount: '' }).toEqual(sent[1])
  expect(order.lines.find(({ special, gift }) => !special && !gift)?.discount).toBe(70)
  expect(order.lines.map(({ quantity }) => quantity)).toContain(7)
})

test('an order that two people change at the same time keeps the goods of both', async ({ app }) => {
  const order = await editOrder(app, 'manager')
  const [line] = order.lines as [OrderLine]
  order.lines.push({ ...line, id: 99, quantity: 7, amount: 7 * line.price })
  await turnTo(app, '订单')
  await form(app).getByRole('textbox', { name: '合同号' }).fill('HT-0618')
  app.demo.delay('/order/getdetail', 700)
  await button(app, '确定').tap()
  // Somebody goes on typing while it is looked up.
  await form(app).getByRole('textbox', { name: '备注' }).fill('电梯房')
  await app.says('订单刚被他人修改，已合并到这里，请核对后再提交')
  const total = orderTotal(order).toFixed(2)
  await expect(form(app).getByText('总金额').locator('..')).toContainText(total)
  await rest(app)
  await button(app, '确定').tap()
  await expect(form(app)).toHaveCount(0)
  expect(order.lines.map(({ quantity }) => quantity)).toContain(7)
  expect(order).toMatchObject({ remark: '电梯房', contract: 'HT-0618' })
  expect(orderTotal(order).toFixed(2)).toBe(total)
})

test('a line that other documents refer to stays as it is', async ({ app }) => {
  await editOrder(app, 'manager')
  const used = { code: -200, message: '', data: { torderUsed: [{ BillNo: 'SH1' }, { BillNo: 'SH2' }] } }
  app.demo.answer('/order/fCheckOrderIsUsed', used)
  await button(app, '修改').first().tap()
  await app.says('该产品已做关联单据，不能修改！')
  await form(app).getByRole('article').last().tap()
  await button(app, '删除').tap()
  await app.says('该产品已做现提出货，不能删除！')
})

test('an order that a colleague has locked meanwhile keeps what was typed, and its page tells why', async ({ app }) => {
  const order = await editOrder(app, 'manager')
  order.locked = true
  await turnTo(app, '订单')
  const remark = form(app).getByRole('textbox', { name: '备注' })
  await remark.fill('电梯房')
  await button(app, '确定').tap()
  const dialog = app.top.getByRole('dialog')
  await expect(dialog).toContainText('已经锁定，不能修改！')
  await dialog.getByRole('button', { name: '确定' }).tap()
  await expect(remark).toHaveValue('电梯房')
  await app.giveUp()
  const state = app.top.getByRole('listitem').getByRole('button', { name: '锁定', exact: true })
  await expect(state).toHaveAttribute('aria-pressed', 'true')
})

test.describe('when replies get lost', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('what was typed stays, and the order’s page shows what became of it', async ({ app }) => {
    const order = await editOrder(app, 'manager')
    app.demo.answer(savePath, 'lost on the way back')
    await turnTo(app, '订单')
    await form(app).getByRole('textbox', { name: '备注' }).fill('电梯房')
    await button(app, '确定').tap()
    await app.says('网络异常！')
    await expect(form(app).getByRole('textbox', { name: '备注' })).toHaveValue('电梯房')
    await app.giveUp()
    await expect(app.window('order_details')).toContainText('电梯房')
    expect(order.remark).toBe('电梯房')
  })
})
