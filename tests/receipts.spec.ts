import { fileURLToPath } from 'node:url'
import { type Customer, customers } from '../demo/business/customers.ts'
import { orders, orderTotal } from '../demo/business/orders.ts'
import { parameters } from '../demo/business/parameters.ts'
import {
  type AdvanceOffset,
  advanceOffsets,
  leftOf,
  paidFor,
  type Receipt,
  receipts,
} from '../demo/business/receipts.ts'
import { refused } from '../demo/http/endpoints.ts'
import { kinds } from '../src/business/customer/records.ts'
import { toFiexds } from '../src/kit/money.ts'
import { type App, expect, test } from './app.ts'

const picture = fileURLToPath(new URL('../demo/photos/slip.jpg', import.meta.url))
const add = '/Paybill/Add'
/** The button that lies on top, where a dialog over the form has the same. */
const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()

/** Reads what the server says, and goes on. */
async function read(app: App, message: RegExp) {
  await expect(app.top.getByRole('dialog')).toContainText(message)
  await tap(app, '确定')
}

async function type(app: App, label: string, amount: string) {
  await app.top.getByRole('textbox', { name: label }).tap()
  const keyboard = app.page.getByRole('region', { name: '金额键盘' })
  for (const key of amount) await keyboard.getByRole('button', { name: key, exact: true }).tap()
  await keyboard.getByRole('button', { name: '确定' }).tap()
  await expect(keyboard).toBeHidden()
}

async function attach(app: App, count: number) {
  for (let number = 1; number <= count; number++) {
    await tap(app, '上传图片')
    const chooser = app.page.waitForEvent('filechooser')
    await tap(app, '从手机相册选择')
    await (await chooser).setFiles(picture)
    await expect(app.top.getByRole('button', { name: `图片 ${number}`, exact: true })).toBeVisible()
  }
}

/** From the newest order's card in the list to its form. */
async function openReceipt(app: App) {
  const [order] = app.demo.business.all(orders)
  if (!order) throw new Error('The demo has no orders.')
  await app.startAs('manager', 'order')
  await app.top.getByRole('button', { name: '收款', exact: true }).first().tap()
  await expect(app.window('gathering_add')).toContainText(order.id)
  return order
}

test('a receipt is stored with its pictures, and the order list tells what is paid', async ({ app }) => {
  const order = await openReceipt(app)
  await type(app, '本次收款', '1000')
  await type(app, '(含)商场返现', '200')
  await expect(app.top.getByText('800.00')).toBeVisible()
  await attach(app, 3)
  await tap(app, '确定')
  await read(app, /收款单\[SK.*]添加成功/)
  await app.says('收款操作成功！！！\n图片上传成功')
  await expect(app.window('gathering_add')).toBeHidden()
  expect(app.sent('/order/getlist')).toHaveLength(2)
  const [receipt] = app.demo.business.all(receipts)
  expect(receipt).toMatchObject({ order, amount: 1000, cashBack: 200, category: '首款', locked: false })
  expect(receipt?.pictures.filter(Boolean)).toHaveLength(3)
})

test('a refused picture is said, and the receipt stays one', async ({ app }) => {
  await openReceipt(app)
  const known = app.demo.business.all(receipts).length
  await type(app, '本次收款', '500')
  await attach(app, 3)
  app.demo.answer('/Paybill/fpaybillUpLoadImage', ({ fields }) =>
    fields.strImageNo === '1' ? refused('图片不清晰！') : undefined,
  )
  await tap(app, '确定')
  await read(app, /添加成功/)
  await app.says('收款操作成功！！！\n图片不清晰！\n图片上传失败,请到收款单详情重新上传！')
  await expect(app.window('gathering_add')).toBeHidden()
  expect(app.demo.business.all(receipts)).toHaveLength(known + 1)
  const [receipt] = app.demo.business.all(receipts)
  expect(receipt?.pictures.map(Boolean)).toEqual([true, undefined, true])
})

test('when the reply gets lost, the receipt goes out again only after a question', async ({ app, allowedErrors }) => {
  allowedErrors.push(/ERR_EMPTY_RESPONSE/)
  await openReceipt(app)
  await type(app, '本次收款', '300')
  app.demo.answer(add, 'lost on the way back')
  await tap(app, '确定')
  await app.says('网络异常！！！')
  await tap(app, '确定')
  await expect(app.top.getByText(/可能已经保存成功/)).toBeVisible()
  await tap(app, '取消')
  expect(app.sent(add)).toHaveLength(1)
  // The list shows what has become of it.
  await app.giveUp()
  await expect.poll(() => app.sent('/order/getlist').length).toBe(2)
})

test('an order that was finished meanwhile takes no receipt, and the form keeps what was typed', async ({ app }) => {
  const order = await openReceipt(app)
  await type(app, '本次收款', '300')
  order.finished = true
  await tap(app, '确定')
  await read(app, /已经结束，不能收款/)
  await expect(app.top.getByRole('textbox', { name: '本次收款' })).toContainText('300')
})

test('a part of an advance goes to an order, but never more than is left', async ({ app }) => {
  const { business } = app.demo
  const { advance, order } = business.all(advanceOffsets)[0] as AdvanceOffset
  const [left, paid] = [leftOf(business, advance), paidFor(business, order)]
  await app.startAs('manager', 'work')
  await app.open('order')
  const card = app.top.getByRole('article').filter({ hasText: order.id })
  await card.getByRole('button', { name: '预收款' }).tap()
  await type(app, '本次冲账', String(left + 1))
  await tap(app, '确定')
  await app.says(`本次冲账不能大于未冲账金额${left}元！`)
  await type(app, '本次冲账', '100.5')
  await tap(app, '确定')
  await expect(app.window('AdvancePayment_add')).toBeHidden()
  const confirmed = paidFor(business, order, true)
  await expect(card).toContainText(`收款¥${toFiexds(confirmed, 2)}`)
  await expect(card).toContainText(`尾款¥${toFiexds(orderTotal(order) - confirmed, 2)}`)
  expect(paidFor(business, order)).toBe(paid + 100.5)
  expect(leftOf(business, advance)).toBe(left - 100.5)
})

test('a receipt is changed from its detail, an advance without what orders have', async ({ app }) => {
  const receipt = app.demo.business.all(receipts).find(({ locked, order }) => !locked && !order) as Receipt
  await app.startAs('manager', 'work')
  await app.open('receipt_detail', { strStkMoveInNo: receipt.id })
  await expect(app.top).toContainText(receipt.id)
  // A colleague corrects the amount while the page stands open.
  const amount = receipt.amount + 1000
  receipt.amount = amount
  await tap(app, '修改')
  await expect(app.top.getByLabel('结算方式')).toHaveValue(new RegExp(receipt.method))
  await expect(app.top.getByText('款项类别')).toBeHidden()
  await app.top.getByLabel('备注内容').fill('转账已到')
  await tap(app, '确定')
  await read(app, /修改成功/)
  await app.says('客户预收款单修改成功！！！')
  await expect(app.window('receipt_detail')).toContainText('转账已到')
  expect(JSON.parse(app.sent('/Paybill/PreEditPaybill')[0]?.fields.strPaybill ?? '')).toMatchObject({
    BillNo: receipt.id,
    PayCode: receipt.method,
    PayedAmountOdd: amount,
    SO: '',
  })
  expect(receipt.amount).toBe(amount)
})

test('what a customer pays in advance stands on their page at once', async ({ app }) => {
  const { business } = app.demo
  const customer = business.all(customers).find(({ kind, seller }) => kind === 'buyer' && seller) as Customer
  Object.assign(business.find(parameters, 'syspaybillHaveimagecanSave') ?? {}, { value: '1' })
  await app.startAs('manager', 'work')
  await app.open('customer_details', { datacode: customer.id, custtype: kinds.oldCustomer })
  await tap(app, '预收款')
  await type(app, '本次收款', '800')
  await tap(app, '确定')
  await app.says('上传图片后才能保存！')
  await attach(app, 1)
  await tap(app, '确定')
  await app.says('客户预收款操作成功！！！\n图片上传成功')
  await expect(app.window('Advance_collection')).toBeHidden()
  expect(business.all(receipts)[0]).toMatchObject({ customer, amount: 800, order: undefined, method: '微信' })
  const advances = business.all(receipts).filter((one) => one.customer === customer && !one.order)
  const sum = advances.reduce((before, { amount }) => before + amount, 0)
  await expect(app.window('customer_details')).toContainText(`已收款金额${sum}`)
})

test('a subsidy is written off once it has arrived, and leaves the list of those that are awaited', async ({ app }) => {
  await app.startAs('accountant', 'work')
  await app.open('receipt')
  await app.top.getByRole('button', { name: '国补未核' }).tap()
  const cards = app.top.getByRole('article')
  await expect(cards.filter({ hasNotText: '国补' })).toHaveCount(0)
  const number = (await cards.first().getByRole('heading').textContent()) ?? ''
  await cards.first().tap()
  await tap(app, '核销国补')
  await read(app, /确定核销国补收款单吗/)
  await expect(app.top.getByRole('button', { name: '取消国补' })).toBeVisible()
  expect(app.demo.business.find(receipts, number)?.subsidyPaid).toBe(true)
  await app.back()
  await expect(cards.filter({ hasText: number })).toHaveCount(0)
  await expect(cards.first()).toBeVisible()
})
