import { customerReturns, toReturn } from '../demo/business/customer-returns.ts'
import { type Order, orders } from '../demo/business/orders.ts'
import { expect, test } from './app.ts'

test('what was delivered can come back once, and a change keeps amounts and positions', async ({ app }) => {
  const { business } = app.demo
  const order = business.all(orders).find((one) => one.store.id === 'NS01' && toReturn(business, one).length) as Order
  const [first] = toReturn(business, order)
  await app.startAs('manager', 'work')
  await app.open('StkCustReturn_Add', {})
  const form = app.window('StkCustReturn_Add')
  const save = form.getByRole('button', { name: /^确定/ }).last()
  const pick = async (name: string) => {
    await form.getByLabel(name, { exact: true }).first().tap()
    await form.locator('.van-picker__confirm').click()
  }
  await save.click()
  await app.says('流水订单号不能为空！！！')
  await form.getByLabel('流水单号', { exact: true }).first().tap()
  await form.getByRole('option').filter({ hasText: order.id }).tap()
  await save.click()
  await pick('仓库')
  await pick('收货员')
  await save.click()
  await app.says('产品明细不能为空')
  await form.getByRole('button', { name: '选择产品' }).click()
  await form.getByRole('option').first().tap()
  await save.click()
  await expect(form.getByRole('article')).toHaveCount(1)
  await form.getByRole('article').getByRole('button', { name: '增加' }).click()
  await save.click()
  await app.says(/退货数量超过了已送数量/)
  await form.getByRole('article').getByRole('button', { name: '减少' }).click()
  await save.click()
  await app.says(/添加成功/)
  await expect(form).toHaveCount(0)

  const [paper] = business.all(customerReturns)
  expect(paper?.lines).toMatchObject([{ id: first?.line.id, quantity: first?.quantity }])
  Object.assign(paper ?? {}, { refund: 300, freight: 80 })
  Object.assign(paper?.lines[0] ?? {}, { place: paper?.warehouse.places[0], batch: '261201', remark: '轻微划痕' })
  const before = structuredClone(paper?.lines)
  await app.open('StkCustReturn_Modify', { strStkRetNo: paper?.id ?? '' })
  const changed = app.window('StkCustReturn_Modify')
  await changed.getByLabel('备注', { exact: true }).first().fill('已拍照')
  await changed.getByRole('button', { name: '确定' }).last().click()
  await app.says(/修改成功/)
  expect(paper).toMatchObject({ remark: '已拍照', refund: 300, freight: 80 })
  expect(structuredClone(paper?.lines)).toEqual(before)
})
