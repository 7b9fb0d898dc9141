import { customers } from '../demo/business/customers.ts'
import { parameters } from '../demo/business/parameters.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const field = ({ top }: App, label: string) => top.getByRole('textbox', { name: label, exact: true })

test('what a record brought along goes back as it was, whatever the field would take by now', async ({ app }) => {
  const designer = app.demo.business.all(customers).find(({ kind }) => kind === 'designer')
  if (!designer) throw new Error('The demo has no designer.')
  designer.mobile = '0755-83001234'
  await app.startAs('manager', 'work')
  await app.open('designer_add', { custcode: designer.id, custType: 2 })
  await expect(field(app, '手机')).toHaveValue('0755-83001234')
  await field(app, '微信').fill('wx2026')
  await button(app, '立即提交').last().tap()
  await expect(app.window('designer_add')).toHaveCount(0)
  expect(designer.mobile).toBe('0755-83001234')
})

test('a receipt waits until it’s known whether it needs a picture', async ({ app }) => {
  Object.assign(app.demo.business.find(parameters, 'syspaybillHaveimagecanSave') ?? {}, { value: '1' })
  await app.startAs('manager', 'order')
  app.demo.delay('/query/GetSysParameter', 2500)
  await button(app, '收款').first().tap()
  await field(app, '本次收款').tap()
  await app.page.keyboard.type('100')
  await app.page.keyboard.press('Enter')
  await button(app, '确定').last().tap()
  await app.says('上传图片后才能保存！')
  expect(app.sent('/Paybill/Add')).toEqual([])
})

test('a save whose session has expired signs in again, and nothing typed is lost', async ({ app }) => {
  const { page, demo } = app
  await app.remember('sales')
  await app.start()
  await page.getByLabel('请输入您的密码').fill('ns002888')
  await page.keyboard.press('Enter')
  await expect(app.window('index')).toBeVisible()
  await app.open('task_add', {})
  await field(app, '客户姓名').fill('林晓彤')
  await field(app, '客户电话').fill('13900001234')
  await field(app, '日程内容').fill('量房')
  demo.business.sessions.clear()
  await button(app, '立即提交').tap()
  await expect.poll(() => app.sent('/schedule/add')).toHaveLength(2)
  await app.says(/成功/)

  // A password that was changed elsewhere is tried once: more could lock the account. Another refusal says nothing of it.
  const isOver = async (id: 'FinancialIncome' | 'order' | 'receipt') => {
    await app.open(id)
    await expect(app.window(id)).toContainText('登录已过期，请重新登录！')
  }
  demo.answer('/user/login', refused('系统繁忙，请稍后再试'))
  demo.business.sessions.clear()
  await isOver('FinancialIncome')
  const before = app.sent('/user/login').length
  demo.answer('/user/login', refused('用户名或密码错误', -208))
  await isOver('order')
  await isOver('receipt')
  expect(app.sent('/user/login')).toHaveLength(before + 1)
})

test('a keyboard chooses as well as a finger does', async ({ app }) => {
  const { page } = app
  await app.startAs('sales', 'leave_add')
  const kind = field(app, '请假类型')
  await kind.focus()
  await page.keyboard.press('Enter')
  await app.top.getByRole('button', { name: '确定' }).tap()
  await expect(kind).not.toHaveValue('')
  await kind.focus()
  await page.keyboard.press('Tab')
  await expect(field(app, '开始时间')).toBeFocused()
  await page.keyboard.press('Space')
  await expect(app.top.getByText('日期', { exact: true })).toBeVisible()
})
