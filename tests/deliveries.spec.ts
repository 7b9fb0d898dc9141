import { deliveries } from '../demo/business/deliveries.ts'
import { deliveryPlans } from '../demo/business/delivery-plans.ts'
import { deliveryReceipts } from '../demo/business/delivery-receipts.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const add = '/StoOut/SQLAddReceiptStoOut'
const edit = '/StoOut/SQLEditReceiptStoOut'
const state = '/StoOut/SetSendState'
const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()
/** Taps are held off for a while after each other. */
const rest = ({ page }: App) => page.clock.fastForward(2000)

/** A driver under way, with the receipt of their first delivery open. */
async function openReceipt(app: App) {
  await app.page.clock.install()
  await app.startAs('driver', 'DeliveryMaster')
  await app.top.getByRole('tab', { name: '配送中' }).tap()
  const card = app.top.getByRole('article').first()
  await expect(card.getByRole('button', { name: '回执' })).toBeVisible()
  const number = /CK\d+/.exec((await card.textContent()) ?? '')?.[0] ?? ''
  await card.getByRole('button', { name: '回执' }).tap()
  await expect(app.top.getByRole('heading', { name: '配送回执' })).toBeVisible()
  await app.top.getByRole('button', { name: '发朋友圈' }).tap()
  await app.top.getByRole('textbox', { name: '客户建议' }).fill('师傅很细心')
  await rest(app)
  const stored = () => app.demo.business.all(deliveryReceipts).filter(({ delivery }) => delivery.id === number)
  return { number, stored, delivery: app.demo.business.find(deliveries, number) }
}

test('a driver begins a delivery, and takes it back', async ({ app }) => {
  // Whatever is under way is to arrive earlier, and would fill the first page.
  for (const one of app.demo.business.all(deliveries)) if (one.state !== '待配送') one.state = '已安装'
  await app.page.clock.install()
  await app.startAs('driver', 'DeliveryMaster')
  const card = app.top.getByRole('article').first()
  const name = (await card.getByRole('heading').textContent()) ?? ''
  await card.getByRole('button', { name: '配送' }).tap()
  await expect(app.top.getByRole('dialog')).toContainText('是否配送此单？CK')
  await tap(app, '是')
  await app.says('操作成功')
  await expect(app.top.getByRole('heading', { name })).toHaveCount(0)
  await app.top.getByRole('tab', { name: '配送中' }).tap()
  await expect(app.top.getByRole('heading', { name })).toBeVisible()
  await rest(app)
  await app.top.getByRole('article').filter({ hasText: name }).getByRole('button', { name: '撤销' }).tap()
  await tap(app, '是')
  await expect(app.top.getByRole('heading', { name })).toHaveCount(0)
})

test('a receipt ends the delivery, and the office approves it', async ({ app }) => {
  const { number, stored, delivery } = await openReceipt(app)
  await tap(app, '提交回执')
  await app.says('操作成功')
  await expect(app.top).toHaveAttribute('data-window', 'DeliveryMaster')
  expect(delivery?.state).toBe('已配送')
  expect(stored()).toMatchObject([{ shares: true, contact: false, suggestion: '师傅很细心' }])
  await app.open('DeliveryReceipt')
  await app.top.getByText(number).tap()
  await tap(app, '通过')
  await app.says('审批成功！')
  await expect(app.top).toHaveAttribute('data-window', 'DeliveryReceipt')
  await expect(app.top.getByText(number)).toHaveCount(0)
  expect(stored()).toMatchObject([{ approved: true }])
})

test('a delivery that could not be ended keeps its receipt: the next tap ends it, with what was changed meanwhile', async ({
  app,
}) => {
  const { stored, delivery } = await openReceipt(app)
  app.demo.answer(state, refused('送货单已被锁定！'))
  await tap(app, '提交回执')
  await app.says('送货单已被锁定！')
  await expect(app.top).toHaveAttribute('data-window', 'DeliveryMaster_details2')
  await rest(app)
  await tap(app, '提交回执')
  await expect.poll(() => app.sent(state)).toHaveLength(2)
  expect(app.sent(add)).toHaveLength(1)
  await app.top.getByRole('textbox', { name: '备注' }).fill('门口有台阶')
  app.demo.answer(state, undefined)
  await rest(app)
  await tap(app, '提交回执')
  await expect(app.top).toHaveAttribute('data-window', 'DeliveryMaster')
  expect([app.sent(add).length, app.sent(edit).length]).toEqual([1, 1])
  expect(stored()).toMatchObject([{ remark: '门口有台阶' }])
  expect(delivery?.state).toBe('已配送')
})

test('a delivery ends although the office has written its receipt, and approved it, meanwhile', async ({ app }) => {
  const { stored, delivery } = await openReceipt(app)
  const all = app.demo.business.all(deliveryReceipts)
  const [other] = all
  if (!other || !delivery) throw new Error('The demo has no receipt.')
  all.push({ ...other, id: 'HZ9999', delivery, approved: true })
  await tap(app, '提交回执')
  await app.says(/已有回执/)
  await rest(app)
  await tap(app, '提交回执')
  await app.says('配送已完成，已审批的回执没有改动')
  expect(stored()).toHaveLength(1)
  expect(delivery.state).toBe('已配送')
})

test.describe('when a reply gets lost', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('a receipt whose reply got lost is found again, and no second one is added', async ({ app }) => {
    const { stored, delivery } = await openReceipt(app)
    app.demo.answer(add, 'lost on the way back')
    await tap(app, '提交回执')
    await app.says('网络异常！')
    await rest(app)
    await tap(app, '提交回执')
    await expect(app.top).toHaveAttribute('data-window', 'DeliveryMaster')
    expect([app.sent(add).length, app.sent(edit).length]).toEqual([1, 1])
    expect(stored()).toHaveLength(1)
    expect(delivery?.state).toBe('已配送')
  })
})

test('an order gets a delivery plan, which ends and is then no longer changed', async ({ app }) => {
  const { business } = app.demo
  const [planned] = business.all(deliveryPlans)
  await app.page.clock.install()
  await app.startAs('manager', 'GetStoSendPlanList')
  await app.top.getByRole('tab', { name: /订单未配送/ }).tap()
  const card = app.top.getByRole('article').first()
  await expect(card).toBeVisible()
  const name = /^客户名称(.+)（/.exec((await card.textContent())?.trim() ?? '')?.[1] ?? ''
  await rest(app)
  await tap(app, '添加')
  await app.top.getByRole('textbox', { name: '匹配客户' }).fill(name)
  await tap(app, '搜索')
  await app.top.getByRole('option').first().tap()
  await tap(app, '确定')
  await app.top.getByRole('textbox', { name: '安装情况' }).fill('待预约')
  await rest(app)
  await tap(app, '确定')
  await app.says('配送计划添加成功！')
  expect(business.all(deliveryPlans)[0]).toMatchObject({ installing: '待预约', order: { customer: { name } } })

  // The page of an order leads to its plan as well, and isn't needed any more then.
  const before = business.all(deliveryPlans).length
  await rest(app)
  await card.tap()
  await tap(app, '修改')
  await expect(app.window('GetStoSendPlanList_add')).toBeVisible()
  await rest(app)
  await tap(app, '确定')
  await expect(app.top).toHaveAttribute('data-window', 'GetStoSendPlanList')
  expect(business.all(deliveryPlans)).toHaveLength(before + 1)

  await app.open('GetStoSendPlanList_details', {
    fID: planned?.id ?? '',
    strSO: planned?.order.id ?? '',
    strtype: 'unSend',
  })
  await rest(app)
  await tap(app, '结束')
  await expect(app.top.getByRole('dialog')).toContainText('确定结束此客户配送计划表吗？')
  await tap(app, '确定')
  await app.says('配送计划已结束！')
  await rest(app)
  await tap(app, '修改')
  await app.says('客户配送计划表已结束不能修改！')
})
