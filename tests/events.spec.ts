import { customers } from '../demo/business/customers.ts'
import { events, type StoreEvent } from '../demo/business/events.ts'
import { type App, expect, tapUntil, test } from './app.ts'

test.use({ allowedErrors: [/Failed to load resource/] })

const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const field = ({ top }: App, label: string) => top.getByRole('textbox', { name: label, exact: true })
const form = (app: App) => app.window('ActivityManagement_detail/participant')
const guest = ({ top }: App, name: string) => top.getByRole('article').filter({ hasText: name })
const adding = '/CustActivity/SQLAddCustActivityItembyCust'
const reading = '/CustActivity/GetCustActivityItemByBillNo'

/** Opens an event that takes guests. */
async function start(app: App, role: 'manager' | 'sales' = 'manager'): Promise<StoreEvent> {
  const event = app.demo.business.all(events).find(({ confirmed, over }) => confirmed && !over)
  if (!event) throw new Error('The demo has no event that takes guests.')
  await app.startAs(role, 'ActivityManagement_detail', { strStkOutNo: event.id })
  return event
}

/** Somebody who hasn't come yet, and whose number nobody else has. */
function absent(app: App, { guests }: StoreEvent) {
  const one = app.demo.business
    .all(customers)
    .filter((customer) => customer.kind === 'buyer' && !guests.some((known) => known.customer === customer))
    .at(-1)
  if (!one) throw new Error('Everybody has come.')
  return one
}

test('a guest stands on the list once, also where the reply to them got lost', async ({ app }) => {
  const event = await start(app)
  const before = event.guests.length
  const customer = absent(app, event)
  await tapUntil(button(app, '添加参与人'), form(app))
  await field(app, '查找').fill(customer.mobile)
  await button(app, '匹配').tap()
  await expect(field(app, '客户')).toHaveValue(customer.name)
  await expect(field(app, '客户')).not.toBeEditable()
  await button(app, '领礼品').tap()
  await field(app, '领礼品说明').fill('抱枕 2 个\n灰色')

  app.demo.answer(adding, 'lost on the way back')
  await button(app, '确定').tap()
  await app.says('网络异常！')
  app.demo.answer(adding, undefined)
  await button(app, '签到').tap()
  await button(app, '确定').tap()
  await expect(form(app)).toHaveCount(0)
  expect(event.guests).toHaveLength(before + 1)
  expect(event.guests.at(-1)).toMatchObject({ customer, took: { fsignin: 1, fgetgiftsInfo: '抱枕 2 个\n灰色' } })
  expect(app.sent(adding)).toHaveLength(1)

  // Where a search got lost, no other guests stand under it. Blanks and line breaks are there when they are changed.
  app.demo.answer(reading, 'no connection')
  await app.top.getByRole('searchbox').fill(customer.name)
  await button(app, '搜索').tap()
  await expect(app.top.getByText('加载失败')).toBeVisible()
  await expect(app.top.getByRole('article')).toHaveCount(0)
  app.demo.answer(reading, undefined)
  await button(app, '重新加载').tap()
  await expect(guest(app, customer.name)).toContainText('签到 | 领礼品 抱枕 2 个')
  await tapUntil(button(app, '修改参与人').first(), form(app))
  await expect(field(app, '领礼品说明')).toHaveValue('抱枕 2 个\n灰色')
  await field(app, '备注').fill('下周送货')
  // Meanwhile another desk writes down what they have won.
  Object.assign(event.guests.at(-1)?.took ?? {}, { fgetprize: 1, fgetprizeresult: '双人床' })
  await button(app, '确定').tap()
  await expect(form(app)).toHaveCount(0)
  expect(event.guests.at(-1)?.took).toMatchObject({
    ...{ fgetgiftsInfo: '抱枕 2 个\n灰色', fRemark: '下周送货' },
    ...{ fgetprize: 1, fgetprizeresult: '双人床' },
  })
  await expect(guest(app, customer.name)).toContainText('下周送货')
  await expect(app.top.getByRole('article')).toHaveCount(1)
})

test('somebody new is typed in, by whoever looks after them', async ({ app }) => {
  const event = await start(app, 'sales')
  await tapUntil(button(app, '添加参与人'), form(app))
  await button(app, '签到').tap()
  await app.top.getByRole('switch', { name: '新客户' }).tap()
  await expect(button(app, '签到')).toHaveAttribute('aria-pressed', 'false')
  await field(app, '客户').fill('钱多多')
  await field(app, '手机').fill('13611112222')
  await button(app, '确定').tap()
  await expect(form(app)).toHaveCount(0)
  expect(event.guests.at(-1)).toMatchObject({ name: '钱多多', took: { fsignin: 0, fsigninDate: '', fjoinDate: '' } })

  await app.top.getByRole('tab', { name: '只看我的' }).tap()
  await expect(guest(app, '钱多多')).toBeVisible()
  const mine = event.guests.filter(({ guide }) => guide?.name === '周启明')
  await expect(app.top.getByRole('article')).toHaveCount(mine.length)
})

test('an event that a colleague has ended takes nobody, and what was typed stays', async ({ app }) => {
  const event = await start(app)
  const before = event.guests.length
  const customer = absent(app, event)
  await tapUntil(button(app, '添加参与人'), form(app))
  await field(app, '查找').fill(customer.mobile)
  await button(app, '匹配').tap()
  await field(app, '备注').fill('带了户型图')
  event.over = true
  await button(app, '确定').tap()
  await app.says(/已经结束/)
  await expect(field(app, '备注')).toHaveValue('带了户型图')
  expect(event.guests).toHaveLength(before)
  await app.giveUp()
  await expect(button(app, '已结束')).toBeVisible()
})

test('an event is confirmed and ended, each for good', async ({ app }) => {
  await app.startAs('manager', 'work')
  await app.open('ActivityManagement')
  const event = app.demo.business.all(events).find(({ confirmed }) => !confirmed)
  if (!event) throw new Error('Every event is confirmed.')
  await tapUntil(guest(app, event.name), app.window('ActivityManagement_detail'))
  for (const [state, question, then, says] of [
    ['未确认', '确定活动管理生效？', '已确定', '活动管理已确定'],
    ['未结束', '确定结束活动管理？', '已结束', '活动管理已结束'],
  ] as const) {
    await tapUntil(button(app, state), app.top.getByText(question))
    await app.top.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
    await tapUntil(button(app, then), button(app, then))
    await expect(async () => {
      await button(app, then).tap()
      await app.says(says)
    }).toPass()
  }
  expect(event).toMatchObject({ confirmed: true, over: true })
  await expect(async () => {
    await button(app, '添加参与人').tap()
    await app.says('该活动管理已结束，不能添加！！！')
  }).toPass()
  await app.back()
  await expect(guest(app, event.name)).toHaveCount(0)
})
