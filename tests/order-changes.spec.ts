import { deliveries } from '../demo/business/deliveries.ts'
import { orderChanges } from '../demo/business/order-changes.ts'
import { type Order, type OrderLine, orders, orderTotal } from '../demo/business/orders.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const add = '/OrderGD/SQLAddOrderGD'
const edit = '/OrderGD/SQLEditOrderGD'
const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()
test.use({ allowedErrors: [/ERR_EMPTY_RESPONSE/] })

/** Taps are held off for a while after each other. */
const rest = ({ page }: App) => page.clock.fastForward(2000)

async function choose(app: App, card: string | RegExp) {
  await app.top.getByRole('article').filter({ hasText: card }).first().tap()
  await rest(app)
  await tap(app, '确定')
}
const changesOf = ({ demo }: App) => demo.business.all(orderChanges)

/** A new change, and orders of the store: one that can be changed, and one that another change waits for. */
async function openChange(app: App) {
  await app.page.clock.install()
  await app.startAs('manager', 'OrderChange_Add', {})
  const { all } = app.demo.business
  const own = all(orders).filter(
    ({ store, finished, lines }) => store.name === '南山旗舰店' && !finished && lines.length > 1,
  )
  const isUntouched = (order: Order) =>
    !all(orderChanges).some((change) => change.order === order) && !all(deliveries).some((one) => one.order === order)
  const [free, other, taken] = own.filter(isUntouched)
  const [open] = all(orderChanges).filter(({ locked }) => !locked)
  if (!free || !other || !taken || !open) throw new Error('the store has no such orders')
  open.order = taken
  await app.top.getByText('订单', { exact: true }).tap()
  return { free, other, taken }
}

test('a line is cancelled, freight changes, and the order follows once that is carried out', async ({ app }) => {
  const { free: order } = await openChange(app)
  const line = order.lines[0] as OrderLine
  const before = orderTotal(order)
  await choose(app, order.id)
  await tap(app, '取消')
  await choose(app, line.product.name)
  await expect(app.top.getByRole('article')).toHaveCount(1)
  await expect(app.top.getByRole('article')).toContainText('取消')
  await rest(app)
  await tap(app, '取消')
  await app.top.getByRole('option').filter({ hasText: line.product.name }).tap()
  await app.says('该产品已在变更明细中！')
  await app.back()
  await app.top.getByRole('textbox', { name: '改货运' }).tap()
  await app.page.keyboard.type('88')
  await app.page.keyboard.press('Enter')
  await tap(app, '立即提交')
  await app.says(/添加成功/)
  const [change] = changesOf(app)
  expect(change).toMatchObject({ order, lines: [{ before: line }], after: { freight: 88 } })
  const [sent] = app.sent(add)
  expect(JSON.parse(sent?.fields.strOrderGDItem ?? '')).toMatchObject([
    { fsNo: '', fType: '取消', fID: String(line.id) },
  ])

  await app.open('OrderChange_detail', { strSo: change?.id ?? '' })
  await rest(app)
  await tap(app, '执行')
  await tap(app, '确定')
  await app.says(/执行成功/)
  expect(order.lines).not.toContain(line)
  expect(orderTotal(order)).toBeCloseTo(before - line.amount + 88, 2)
})

test('what a change holds goes back unchanged; a refusal keeps it and reads its page anew', async ({ app }) => {
  await app.page.clock.install()
  await app.startAs('manager', 'OrderChange')
  const change = changesOf(app).find(({ reviewed, lines }) => !reviewed && lines.length)
  const stored = structuredClone({ ...change, order: undefined, by: undefined })
  await app.open('OrderChange_detail', { strSo: change?.id ?? '' })
  await tap(app, '修改订单')
  await expect(app.top.getByText('产品明细')).toBeVisible()
  // Whoever looks at the amount and takes it as it stands has changed nothing.
  await app.top.getByRole('textbox', { name: '改实收金额' }).tap()
  await rest(app)
  await tap(app, '确定')
  await expect(app.top.getByRole('dialog')).toBeHidden()
  app.demo.answer(edit, refused('变更单已业务审核，不能修改！'))
  await rest(app)
  await tap(app, '确定')
  await app.says('变更单已业务审核，不能修改！')
  await expect(app.top).toHaveAttribute('data-window', 'OrderChange_Add')
  app.demo.answer(edit, undefined)
  await rest(app)
  await tap(app, '确定')
  await app.says(/修改成功/)
  await expect(app.top).toHaveAttribute('data-window', 'OrderChange_detail')
  expect({ ...change, order: undefined, by: undefined }).toMatchObject({ lines: stored.lines, after: stored.after })
})

test('an order with an open change, and a line that another document has, are refused', async ({ app }) => {
  const { free, other, taken } = await openChange(app)
  await app.top.getByRole('article').filter({ hasText: taken.id }).tap()
  await app.says(new RegExp(`^${taken.id}的订单还有变更单BG\\d+未锁定，请检查！$`))
  // Somebody notices a slip while the order is on its way.
  app.demo.delay('/OrderGD/GetSOinfoforGDByStrSO', 700)
  await choose(app, other.id)
  await choose(app, free.id)
  await rest(app)
  await tap(app, '修改')
  app.demo.answer('/order/fCheckOrderIsUsed', 'no connection')
  await choose(app, free.lines[0]?.product.name ?? '')
  await app.says('网络异常！异常代码 IsUsed')
  app.demo.answer('/order/fCheckOrderIsUsed', { code: -200, message: '', data: { torderUsed: [{ BillNo: 'CK1' }] } })
  await rest(app)
  await tap(app, '确定')
  await app.says('该产品已做关联单据，不能修改！')
  await app.back()
  await expect(app.top.getByText('产品明细')).toBeVisible()
  await expect(app.top.getByRole('article')).toHaveCount(0)
  await expect(app.top.getByRole('textbox', { name: '订单', exact: true })).toHaveValue(free.id)
})
