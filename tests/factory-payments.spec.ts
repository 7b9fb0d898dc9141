import { fileURLToPath } from 'node:url'
import { balanceOf, type FactoryPayment, factoryPayments, paidToFactory } from '../demo/business/factory-payments.ts'
import { prepayments } from '../demo/business/finance/prepayments.ts'
import { type PurchaseOrder, purchaseOrders } from '../demo/business/purchase-orders.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, tapUntil, test } from './app.ts'

const picture = fileURLToPath(new URL('../demo/photos/sofa.jpg', import.meta.url))

const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const card = ({ top }: App, number: string) => top.getByRole('article').filter({ hasText: number })
const openPayment = ({ demo }: App) =>
  demo.business.all(factoryPayments).find(({ reviewed, locked }) => !reviewed && !locked) as FactoryPayment

async function agree(app: App, name: string, question: string) {
  await button(app, name).tap()
  await expect(app.top.getByRole('dialog')).toContainText(question)
  await button(app, '确定').tap()
}

test('an accountant reviews, locks and approves a payment, and the list knows', async ({ app }) => {
  const { id } = openPayment(app)
  await app.startAs('accountant', 'work')
  await button(app, '工厂付款').tap()
  await card(app, id).tap()
  await agree(app, '业务审核', '确定业务核准吗？')
  await expect(button(app, '业务已审')).toBeVisible()
  await agree(app, '未锁定', '确定锁定工厂付款单？')
  await expect(button(app, '已锁定')).toBeVisible()
  await agree(app, '财务未核', '确定财务核准工厂付款单？')
  await expect(button(app, '财务已核')).toBeVisible()
  // Whether the payment can be approved by superiors is asked with each load.
  const asked = app.sent('/author/checkauthor').map(({ fields }) => fields.authorid)
  expect(asked.filter((right) => right !== 'M06I07I10')).toEqual(['M06I07I09', 'M06I07I04', 'M06I07I08'])

  await app.back()
  await expect(card(app, id)).toHaveCount(0)
  await app.top.getByRole('tab', { name: '财务已核' }).tap()
  await expect(card(app, id)).toContainText('已核准')
})

test('a payment takes pictures and changes only as long as nobody has signed it', async ({ app }) => {
  const payment = openPayment(app)
  const extras = { strBillNo: payment.id }
  const asked = () => app.sent('/author/checkauthor').filter(({ fields }) => fields.authorid === 'M06I07I02').length
  await app.startAs('accountant', 'work')
  for (const [flags, change, add] of [
    [
      { approved: true, locked: true, reviewed: true },
      '工厂付款单已财务核准不能修改！！！',
      '工厂付款单已经锁定不能上传图片！！！',
    ],
    [{ approved: false }, '工厂付款单已经锁定不能修改！！！', '工厂付款单已经锁定不能上传图片！！！'],
    [{ locked: false }, '工厂付款单业务已审不能修改！！！', '工厂付款单业务已审不能上传图片！！！'],
  ] as const) {
    Object.assign(payment, flags)
    await app.open('FactoryPayment_details', extras)
    await button(app, '修改').tap()
    await app.says(change)
    await button(app, '上传图片').first().tap()
    await app.says(add)
  }
  expect(asked()).toBe(0)
})

test('a refused picture leaves the slot as it was', async ({ app }) => {
  const payment = openPayment(app)
  const slot = (at: number) => app.top.getByRole('button', { name: `图片 ${at}` }).locator('img')
  async function add(at: number) {
    await tapUntil(button(app, '上传图片').nth(at - 1), button(app, '从手机相册选择'))
    const chooser = app.page.waitForEvent('filechooser')
    await button(app, '从手机相册选择').tap()
    await (await chooser).setFiles(picture)
  }
  await app.startAs('accountant', 'work')
  await app.open('FactoryPayment_details', { strBillNo: payment.id })
  await add(1)
  await app.says('上传成功')
  expect(await slot(1).getAttribute('src')).toContain(payment.pictures[0])

  app.demo.answer('/pchsPaybill/fpchspayUpLoadImage', refused('单据正在审核'))
  await add(3)
  await app.says('单据正在审核')
  await expect(slot(3)).toHaveCount(0)
  app.demo.answer('/pchsPaybill/fpchspayUpLoadImage', undefined)
  await add(3)
  await app.says('上传成功')
  expect(await slot(3).getAttribute('src')).toContain(payment.pictures[2])
})

const addPath = '/pchsPaybill/sqlAddPchspayBill'
const form = (app: App) => app.window('FactoryPayment_Add')
const field = (app: App, label: string) => form(app).getByLabel(label, { exact: true })
/** The button that lies on top, where a sheet over the form has the same. */
const tap = (app: App, name: string) => form(app).getByRole('button', { name, exact: true }).last().tap()
/** Taps are held off for a while after each other. */
const rest = (app: App) => app.page.clock.fastForward(2000)

async function openNew(app: App) {
  await app.page.clock.install()
  await app.startAs('accountant', 'FactoryPayment')
  await button(app, '添加').tap()
  await expect(form(app)).toBeVisible()
}

async function pick(app: App, label: string, option: string) {
  await field(app, label).tap()
  await form(app).locator('.van-picker').getByText(option, { exact: true }).tap()
  await expect(field(app, label)).toHaveValue(option)
}

async function choose(app: App, opener: string, ...texts: string[]) {
  await rest(app)
  await form(app).getByRole('button', { name: opener, exact: true }).first().tap()
  for (const text of texts) await form(app).getByRole('option').filter({ hasText: text }).first().tap()
  await rest(app)
  // Where several can be ticked, it counts them.
  await form(app).getByRole('button', { name: /^确定/ }).last().tap()
  await expect(form(app).getByRole('listbox')).toBeHidden()
}

async function type(app: App, label: string, amount: string) {
  await field(app, label).tap()
  await app.page.keyboard.type(amount)
  await app.page.keyboard.press('Enter')
}

/** What a factory is still owed for, the newest order first. */
const owedTo = ({ demo: { business } }: App, factory: string) =>
  business
    .all(purchaseOrders)
    .filter((order) => order.factory.id === factory && order.locked && !paidToFactory(business, order)) as [
    PurchaseOrder,
    PurchaseOrder,
    ...PurchaseOrder[],
  ]

test('a payment is shared among its orders, takes from a prepayment and lowers what is owed', async ({ app }) => {
  const { business } = app.demo
  const [first, second] = owedTo(app, 'GC01')
  const prepayment = business.all(prepayments).find((one) => one.ifApprove && balanceOf(business, one) > 1000)
  const before = balanceOf(business, prepayment as NonNullable<typeof prepayment>)

  await openNew(app)
  await tap(app, '选择订单')
  await app.says('品牌不能为空！！！')
  await pick(app, '品牌', '慕居')
  await expect(field(app, '工厂')).toHaveValue('慕居家具厂')
  await pick(app, '付款方式', '银行转账')
  await choose(app, '选择订单', first.id, second.id)
  await type(app, '本次付款', '1000.01')
  await choose(app, '选预付单', String(prepayment?.fpreBillNo))
  await type(app, '手续费', '5')

  await rest(app)
  await tap(app, '确定')
  await app.says(/添加成功/)
  await expect(form(app)).toBeHidden()
  const sent = app.sent(addPath)[0]?.fields ?? {}
  const lines = JSON.parse(sent.strPchspayBillItem ?? '[]')
  const [ofFirst, ofSecond] = lines.map((line: { PayAmount: string }) => Number(line.PayAmount))
  expect(ofFirst + ofSecond).toBeCloseTo(1000.01, 5)
  expect(lines[0]).toMatchObject({
    So: first.id,
    fFCbillNo: prepayment?.fpreBillNo,
    frelationAmount: lines[0].PayAmount,
  })
  const today = new Date()
  expect(sent.strPchspayBillMst).toBe(
    JSON.stringify({
      BillNo: '',
      SCBillNo: '',
      PType: '付款',
      PTime: [today.getFullYear(), today.getMonth() + 1, today.getDate()].join('-'),
      PayCode: '银行转账',
      DistCode: 'GC01',
      PayAmount: '1000.01',
      JobNum: 'CW001',
      Remark: '',
      ComCode: 'MJ',
      ComName: '慕居',
      BranchCode: 'NS01',
      AccountNo: '',
      fee: '5',
      YM: '',
      shouldPayAmount: ofSecond.toFixed(2),
      OffsetAmount: ofFirst.toFixed(2),
      fOffset: 0,
    }),
  )

  expect(paidToFactory(business, first)).toBe(ofFirst)
  expect(balanceOf(business, prepayment as NonNullable<typeof prepayment>)).toBeCloseTo(before - ofFirst, 5)
  await expect(app.top.getByRole('article').first()).toContainText('1000.01')
})

test('a stored payment opens with all that belongs to it, and a save without a change changes nothing', async ({
  app,
}) => {
  const payment = app.demo.business
    .all(factoryPayments)
    .find(({ goods, lines }) => goods.length && lines.some(({ prepayment }) => prepayment)) as FactoryPayment
  Object.assign(payment, { reviewed: false, locked: false, approved: false })
  await app.page.clock.install()
  await app.startAs('accountant', 'work')
  await app.open('FactoryPayment_details', { strBillNo: payment.id })
  const detail = app.window('FactoryPayment_details')
  await expect(detail.getByRole('article').first()).toBeVisible()
  await expect(detail.getByRole('button', { name: '审批' })).toBeVisible()
  const before = await detail.getByRole('main').innerText()
  const { written, lines, goods } = payment
  const kept = [written, lines.map((line) => ({ ...line })), [...goods]]

  await button(app, '修改').tap()
  await expect(field(app, '付款单号')).toHaveValue(payment.id)
  await expect(form(app).getByRole('article')).toHaveCount(lines.length)
  await form(app).getByRole('tab', { name: '付款产品' }).tap()
  await expect(form(app).getByRole('article').first()).toContainText(String(goods[0]?.line.product.name))
  await rest(app)
  await tap(app, '确定')
  await app.says(/修改成功/)
  await expect(form(app)).toBeHidden()
  await expect.poll(() => detail.getByRole('main').innerText()).toBe(before)
  expect([payment.written, payment.lines, payment.goods]).toEqual(kept)
})

test('lines that lie out of sight have followed a typed payment when somebody comes back to them', async ({ app }) => {
  const payment = openPayment(app)
  const [line] = payment.lines
  if (line) payment.lines = Array.from({ length: 40 }, () => ({ ...line }))
  await app.page.clock.install()
  await app.startAs('accountant', 'FactoryPayment_details', { strBillNo: payment.id })
  await button(app, '修改').tap()
  const cards = form(app).getByRole('article')
  await expect(async () => {
    await cards.last().scrollIntoViewIfNeeded()
    await expect(cards).toHaveCount(40, { timeout: 100 })
  }).toPass()
  await cards.last().scrollIntoViewIfNeeded()
  await type(app, '本次付款', '40')
  await expect(cards.first()).toContainText('本次结算1.00')
  await cards.last().scrollIntoViewIfNeeded()
  await expect(cards.last()).toContainText('本次结算1.00')
})

test('a prepayment never pays more than is left of it, and a payment whose reply got lost isn’t made twice', async ({
  app,
  allowedErrors,
}) => {
  allowedErrors.push(/ERR_EMPTY_RESPONSE/)
  const [order] = owedTo(app, 'GC01')
  await openNew(app)
  await pick(app, '品牌', '慕居')
  await choose(app, '选择订单', order.id)
  await rest(app)
  await tap(app, '选预付单')
  await form(app).getByRole('option').first().tap()
  await form(app).getByPlaceholder('请输入关联单号搜索').fill('YF')
  await tap(app, '搜索')
  await rest(app)
  await form(app).getByRole('button', { name: /^确定/ }).last().tap()
  await expect(form(app).getByRole('article')).toContainText('YF')
  await rest(app)
  await tap(app, '修改')
  await type(app, '本次冲账金额', '99999999')
  await rest(app)
  await tap(app, '确定')
  await expect(form(app).getByRole('dialog')).toBeHidden()
  await rest(app)
  await tap(app, '确定')
  await app.says(/余额只剩/)
  await expect(field(app, '本次付款抵扣')).toContainText('99999999.00')

  const known = app.demo.business.all(factoryPayments).length
  await type(app, '本次付款抵扣', '0')
  await rest(app)
  await form(app).getByRole('article').tap()
  await tap(app, '删除')
  await expect(field(app, '本次付款')).toContainText('0')
  await choose(app, '选择订单', order.id)
  app.demo.answer(addPath, 'lost on the way back')
  await rest(app)
  await tap(app, '确定')
  await app.says('网络异常！异常Return')
  await rest(app)
  await tap(app, '确定')
  await expect(form(app).getByRole('dialog')).toContainText('上次提交没有收到回复')
  await tap(app, '取消')
  expect(app.demo.business.all(factoryPayments)).toHaveLength(known + 1)

  // The list tells whether it was made.
  await app.giveUp()
  await expect(card(app, String(app.demo.business.all(factoryPayments)[0]?.id))).toBeVisible()
})
