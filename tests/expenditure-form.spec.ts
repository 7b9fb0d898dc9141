import { type App, expect, test } from './app.ts'

const addPath = '/AccFeiPayBill/sqlAddFeiPayBill'
const tooSoon = '点击过于频繁，请10秒后再试！！！'

const form = (app: App) => app.window('FinancialExpenditureSheet_add')
const field = (app: App, label: string) => form(app).getByLabel(label, { exact: true })
const row = (app: App, text: string) => form(app).getByRole('option').filter({ hasText: text })
/** The button that lies on top, where a sheet over the form has the same. */
const tap = (app: App, name: string) => form(app).getByRole('button', { name, exact: true }).last().tap()
/** Taps are held off for a while after each other. */
const rest = (app: App) => app.page.clock.fastForward(2000)

async function openNew(app: App) {
  await app.page.clock.install()
  await app.startAs('accountant', 'FinancialExpenditureSheet')
  await expect(app.window('FinancialExpenditureSheet').getByRole('article').first()).toBeVisible()
  await app.open('FinancialExpenditureSheet_add', { hqj_li: true })
  await expect(form(app)).toBeVisible()
}

async function pick(app: App, label: string, option: string) {
  await field(app, label).tap()
  await form(app).locator('.van-picker').getByText(option, { exact: true }).tap()
  await expect(field(app, label)).toHaveValue(option)
}

async function type(app: App, label: string, amount: string) {
  await field(app, label).tap()
  const keyboard = app.page.getByRole('region', { name: '金额键盘' })
  for (const key of amount) await keyboard.getByRole('button', { name: key, exact: true }).tap()
  await keyboard.getByRole('button', { name: '确定' }).tap()
  await expect(keyboard).toBeHidden()
}

async function choose(app: App, texts: string[]) {
  for (const text of texts) {
    await rest(app)
    await row(app, text).first().tap()
  }
  await rest(app)
  // Where several can be ticked, it counts them.
  await form(app).getByRole('button', { name: /^确定/ }).last().tap()
  await expect(form(app).getByRole('listbox')).toBeHidden()
  await rest(app)
}

async function editLine(app: App, index: number, amount: string) {
  await form(app).getByRole('button', { name: '修改' }).nth(index).tap()
  // The keyboard's 确定 takes the line as well.
  await type(app, '支出金额', amount)
  await expect(form(app).getByRole('dialog', { name: '修改支出内容' })).toBeHidden()
  await rest(app)
}

test('a new sheet goes out as the server takes it, and the list shows it', async ({ app }) => {
  await openNew(app)
  await pick(app, '支出类别', '物流运费')
  await pick(app, '归属分店', '全部')
  await pick(app, '付款方式', '微信')
  await rest(app)
  await tap(app, '客户订单')
  await form(app).locator('.van-picker').getByText('订单货运费').tap()
  await rest(app)

  await form(app).getByPlaceholder('请选择订单').tap()
  const order = (await form(app).getByRole('option').nth(1).getByRole('heading').textContent()) ?? ''
  await choose(app, [order])
  expect(app.sent('/AccFeiPayBill/GetSOForFeibill')[0]?.fields).toEqual({
    strordertype: '订单货运费',
    strbranchcode: '',
  })
  await expect(form(app).getByPlaceholder('请选择订单')).toHaveValue(order)
  const customer = await field(app, '客户姓名').inputValue()
  expect(customer).not.toBe('')

  await field(app, '收款人').fill('陈师傅')
  await field(app, '备注').fill('第一行\n第二行')
  await type(app, '本次支出额', '12')
  await tap(app, '添加支出类别')
  await choose(app, ['市内', '搬楼'])
  await expect(field(app, '本次支出额')).toContainText('12')
  await editLine(app, 0, '100')
  await editLine(app, 1, '50.5')
  // Beside the lines as well as in its field.
  await expect(form(app).getByText('150.50')).toHaveCount(2)
  await expect(field(app, '本次支出额')).toHaveAttribute('aria-readonly', 'true')

  const listed = app.sent('/AccFeiPayBill/GetAccFeiPayBillList').length
  await tap(app, '确定')
  await app.says(/添加成功/)
  await expect(form(app)).toBeHidden()
  await expect.poll(() => app.sent('/AccFeiPayBill/GetAccFeiPayBillList').length).toBe(listed + 1)

  const [sent] = app.sent(addPath)
  const { CustCode } = JSON.parse(sent?.fields.strFeiPayBillMst ?? '{}')
  expect(CustCode).not.toBe('')
  const today = new Date()
  expect(sent?.fields).toEqual({
    strFeiPayBillMst: JSON.stringify({
      BillNo: '',
      SCBillNo: '',
      Feicode: '运费',
      PTime: [today.getFullYear(), today.getMonth() + 1, today.getDate()].join('-'),
      PayCode: '微信',
      WLDWCODE: '',
      PayAmount: '150.50',
      JobNum: 'CW001',
      Remark: '第一行\n第二行',
      ComCode: '',
      ComName: '',
      CreateDate: '',
      CreateUser: '',
      fee: 0,
      BranchCode: '',
      fReceiveInfo: '',
      so: order,
      fFCbillNo: '',
      fSOtype: '订单货运费',
      YM: '',
      fReceivestaff: '陈师傅',
      fReceiveBank: '',
      CustName: customer,
      CustCode,
    }),
    strFeiPayBillItem: JSON.stringify([
      { FeiCode: '市内', FeiDesc: '市内送货运费', Feibill: false, PayAmount: '100', Remark: '' },
      { FeiCode: '搬楼', FeiDesc: '无电梯搬楼费', Feibill: false, PayAmount: '50.5', Remark: '' },
    ]),
  })
})

test('an edited sheet keeps what nobody touched, its store and its kind of order too', async ({ app }) => {
  await app.page.clock.install()
  await app.startAs('accountant', 'work')
  await app.open('FinancialExpenditureSheet')
  await app.top.getByRole('article').filter({ hasText: '业务审核' }).filter({ hasText: '设计师佣金' }).first().tap()
  const detail = app.window('FinancialExpenditureSheet_details')
  await expect(detail.getByText('订单佣金费')).toBeVisible()
  await expect(detail.getByRole('button', { name: '审批' })).toBeVisible()
  const before = await detail.getByRole('main').innerText()
  await rest(app)
  await detail.getByRole('button', { name: '修改' }).tap()

  await expect(form(app).getByRole('heading', { name: '修改财务支出单' })).toBeVisible()
  await field(app, '收款人').fill('贾设计师')
  await rest(app)
  await tap(app, '确定')
  await app.says(/修改成功/)
  await expect(form(app)).toBeHidden()
  await expect(detail.getByText('贾设计师')).toBeVisible()
  expect(await detail.getByRole('main').innerText()).toBe(before.replace(/(收款人\n).*/, '$1贾设计师'))
})

test('one save at a time; a refused or lost one keeps the input', async ({ app, allowedErrors }) => {
  allowedErrors.push(/500/)
  await openNew(app)
  await field(app, '收款人').fill('陈师傅')
  app.demo.delay(addPath, 1500)
  await tap(app, '确定')
  await tap(app, '确定')
  await app.says(tooSoon)
  await app.says('请选择支出类别！')
  expect(app.sent(addPath)).toHaveLength(1)
  expect(app.sent(addPath)[0]?.fields.strFeiPayBillItem).toBe('[]')

  app.demo.answer(addPath, { status: 500 })
  await app.page.clock.fastForward(10_000)
  await tap(app, '确定')
  await app.says('网络异常！异常Return')
  await expect(field(app, '收款人')).toHaveValue('陈师傅')
  await app.giveUp()
  await expect(form(app)).toBeHidden()
})

test('a sheet over the form finds, marks and hands over rows', async ({ app }) => {
  await openNew(app)
  await tap(app, '添加支出类别')
  await rest(app)
  await row(app, '月租').tap()
  await form(app).getByPlaceholder('请输入关联单号搜索').fill(' 费 ')
  await tap(app, '搜索')
  await expect(row(app, '月租')).toBeHidden()
  await choose(app, ['物业'])
  // What was ticked before the search comes too.
  await expect(form(app).getByRole('article')).toHaveCount(2)
  await form(app).getByRole('article').first().tap()
  await tap(app, '删除')
  await expect(form(app).getByRole('article')).toHaveCount(1)
  await form(app).getByRole('article').tap()
  await tap(app, '删除')
  await expect(form(app).getByRole('article')).toHaveCount(0)
  await expect(field(app, '本次支出额')).toContainText('0')

  // Back leaves the sheet alone.
  await tap(app, '添加支出类别')
  await expect(row(app, '月租')).toBeVisible()
  await app.back()
  await expect(form(app).getByRole('listbox')).toBeHidden()
  await expect(form(app)).toBeVisible()
  await rest(app)

  // The server finds customers; the row that was tapped last counts, and stays marked.
  await field(app, '客户姓名').tap()
  const second = form(app).getByRole('option').nth(1)
  const name = (await second.getByRole('heading').textContent()) ?? ''
  await form(app).getByPlaceholder('请输入关联单号搜索').fill(name)
  await tap(app, '搜索')
  await expect
    .poll(() => app.sent('/AccFeiPayBill/GetCust').map(({ fields }) => fields.strCustInfo))
    .toEqual(['', name])
  await expect(form(app).getByRole('option').first()).toContainText(name)
  await rest(app)
  await form(app).getByRole('option').first().tap()
  await expect(form(app).getByRole('option', { selected: true })).toHaveCount(1)
  await rest(app)
  await form(app).getByRole('option').first().tap()
  await expect(form(app).getByRole('option', { selected: true })).toHaveCount(1)
  await rest(app)
  await tap(app, '确定')
  await expect(field(app, '客户姓名')).toHaveValue(name)
})

test('the order of one customer never goes out with the name of another', async ({ app }) => {
  await openNew(app)
  const order = form(app).getByPlaceholder('请选择订单')
  await order.tap()
  await rest(app)
  await form(app).getByRole('option').first().tap()
  await choose(app, [])
  const [so, customer] = [await order.inputValue(), await field(app, '客户姓名').inputValue()]
  expect(so).not.toBe('')

  await field(app, '客户姓名').tap()
  await choose(app, [customer])
  await expect(order).toHaveValue(so)
  await field(app, '客户姓名').tap()
  await rest(app)
  await form(app).getByRole('option').filter({ hasNotText: customer }).first().tap()
  await choose(app, [])
  await expect(field(app, '客户姓名')).not.toHaveValue(customer)
  await expect(order).toHaveValue('')
})

test('options that take long show it, and never fall into what is typed meanwhile', async ({ app }) => {
  await openNew(app)
  const picker = form(app).locator('.van-picker')
  const waits = form(app).getByRole('progressbar').first()
  app.demo.delay('/AccFeiPayBill/GetWLDW', 500)
  await field(app, '往来单位').tap()
  await expect(waits).toBeVisible()
  await expect(picker).toBeVisible()
  await tap(app, '取消')
  await expect(picker).toBeHidden()

  await field(app, '往来单位').tap()
  await field(app, '备注').tap()
  await expect(waits).toBeHidden()
  await expect(picker).toBeHidden()
  expect(app.sent('/AccFeiPayBill/GetWLDW')).toHaveLength(2)
})

test('what a sheet asked for before it was left is dropped', async ({ app }) => {
  await openNew(app)
  app.demo.answer('/AccFeiPayBill/GetfcbillnoForFeibill', { code: -1, message: '太晚了', data: null })
  app.demo.delay('/AccFeiPayBill/GetfcbillnoForFeibill', 400)
  const late = app.page.waitForResponse(/GetfcbillnoForFeibill/)
  await field(app, '合同单号').tap()
  await expect(form(app).getByPlaceholder('请输入关联单号搜索')).toBeVisible()
  await app.back()
  await late
  await rest(app)
  await tap(app, '添加支出类别')
  await expect(row(app, '月租')).toBeVisible()
  await expect(app.page.locator('.toast')).toBeHidden()
})

test('while a keyboard is up, it takes the place of the bar at the foot', async ({ app }) => {
  await openNew(app)
  const bar = form(app).getByRole('button', { name: '取消' })
  const keyboard = app.page.getByRole('region', { name: '金额键盘' })
  await field(app, '手续费').tap()
  await expect(keyboard).toBeVisible()
  await expect(bar).toBeHidden()
  await app.page.keyboard.type('12.345')
  await expect(field(app, '手续费')).toContainText('12.34')
  await field(app, '本次支出额').tap()
  await app.page.keyboard.type('7')
  await expect(field(app, '本次支出额')).toContainText('7')
  await app.back()
  await expect(keyboard).toBeHidden()
  await expect(bar).toBeVisible()
  await field(app, '手续费').tap()
  await expect(keyboard).toBeVisible()
  await form(app).getByText('归属品牌').dispatchEvent('touchmove')
  await expect(keyboard).toBeHidden()

  await field(app, '手续费').tap()
  await field(app, '备注').tap()
  await expect(keyboard).toBeHidden()
  await app.page.setViewportSize({ width: 390, height: 500 })
  await expect(bar).toBeHidden()
  await expect(field(app, '备注')).toBeInViewport()
  await app.page.setViewportSize({ width: 390, height: 844 })
  await expect(bar).toBeVisible()
})
