import { fileURLToPath } from 'node:url'
import { type AfterSalesCase, afterSalesCases } from '../demo/business/after-sales.ts'
import { dayText } from '../demo/business/calendar.ts'
import { otherReceivables } from '../demo/business/other-receivables.ts'
import { advanceOffsets, leftOf, receipts } from '../demo/business/receipts.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const picture = fileURLToPath(new URL('../demo/photos/slip.jpg', import.meta.url))

const card = ({ top }: App, number: string) => top.getByRole('article').filter({ hasText: number })
const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })

/** Taps a button and says yes to the question that follows. */
async function agree(app: App, name: string, question: string) {
  await button(app, name).tap()
  await expect(app.top.getByRole('dialog')).toContainText(question)
  await button(app, '确定').tap()
}

const field = ({ top }: App, label: string) => top.getByLabel(label, { exact: true })
/** Taps are held off for a while after each other. */
const rest = ({ page }: App) => page.clock.fastForward(2000)

async function pick(app: App, label: string, option: string) {
  await field(app, label).tap()
  await app.top.locator('.van-picker').getByText(option, { exact: true }).tap()
  await expect(field(app, label)).toHaveValue(option)
  await rest(app)
}

/** Chooses from the sheet that a row opens. */
async function choose(app: App, label: string, text: string, search = '') {
  await field(app, label).tap()
  await app.top.getByPlaceholder('客户名称搜索').fill(search)
  await button(app, '搜索').tap()
  await rest(app)
  await app.top.getByRole('option').filter({ hasText: text }).tap()
  await button(app, '确定').last().tap()
  await expect(field(app, label)).toHaveValue(new RegExp(text))
  await rest(app)
}

async function type(app: App, label: string, amount: string) {
  await field(app, label).tap()
  await app.page.keyboard.type(amount)
  await app.page.keyboard.press('Enter')
}

async function attach(app: App, slot: number) {
  await button(app, '上传图片').nth(slot).tap()
  const chooser = app.page.waitForEvent('filechooser')
  await button(app, '从手机相册选择').tap()
  await (await chooser).setFiles(picture)
  await rest(app)
}

function first<T>(rows: T[], fits: (row: T) => boolean): T {
  const found = rows.find(fits)
  if (!found) throw new Error('The business has no such record.')
  return found
}

test('an advance tells what it paid for; once it is locked nobody changes it or adds pictures', async ({ app }) => {
  const { advance, order, amount } = first(app.demo.business.all(advanceOffsets), (one) => !one.advance.locked)
  await app.startAs('manager', 'work')
  await button(app, '客户预收').tap()
  await button(app, '查找').tap()
  await app.top.getByRole('searchbox').fill(` ${advance.id} `)
  await app.page.keyboard.press('Enter')
  await expect(card(app, advance.id)).toContainText('未锁定')
  await card(app, advance.id).tap()
  await expect(card(app, order.id)).toContainText(`冲账金额${amount}`)

  await agree(app, '未锁定', '确定锁定预收款冲账处理单？')
  await app.says(`预收款冲账处理单[${advance.id}]锁定成功！`)
  await button(app, '修改').tap()
  await app.says('预收款冲账处理已经锁定不能修改！')
  await button(app, '上传图片').first().tap()
  await app.says('预收款冲账处理单已经锁定不能上传图片！！！')
  expect(app.sent('/author/checkauthor')).toEqual([])

  await app.back()
  await expect(card(app, advance.id)).toContainText('已锁定')
})

test('what a customer owes is locked for good, but written off and back at any time', async ({ app }) => {
  const bill = first(app.demo.business.all(otherReceivables), ({ locked }) => !locked)
  const rights = () => app.sent('/author/checkauthor').map(({ fields }) => fields.authorid)
  await app.startAs('accountant', 'work')
  await button(app, '其他应收').tap()
  await card(app, bill.id).tap()
  await agree(app, '未锁定', '确定锁定客户其他应收单？')
  await agree(app, '财务核准', '确定核准客户其他应收单？')
  await expect(button(app, '财务已核')).toBeVisible()
  expect(rights()).toEqual(['M04I04I08', 'M04I04I04', 'M04I04I07'])

  await agree(app, '未核销', '确定核销客户其他应收单？')
  await agree(app, '已核销', '确定取消核销客户其他应收单？')
  await expect(button(app, '未核销')).toBeVisible()
  await button(app, '已锁定').tap()
  await app.says('客户其他应收单据已锁定')
  await button(app, '修改').tap()
  await app.says('客户其他应收单已财务核准，不能修改！')
  expect(rights()).toHaveLength(3)

  app.demo.answer('/AccOtherPayBill/fGovPayed', refused('本月账期已关闭'))
  await agree(app, '未核销', '确定核销客户其他应收单？')
  await app.says('本月账期已关闭')
  await expect(button(app, '未核销')).toBeVisible()
})

test('what a customer owes goes out as the server takes it, and once only', async ({ app, allowedErrors }) => {
  allowedErrors.push(/ERR_EMPTY_RESPONSE/)
  const add = '/AccOtherPayBill/SQLAddOtherPayBill'
  const [about] = app.demo.business.all(afterSalesCases)
  const { customer, id } = about as AfterSalesCase
  const today = dayText(new Date())
  await app.page.clock.install()
  await app.startAs('manager', 'work')
  await app.open('CustomerPayable')
  await button(app, '添加').tap()
  await rest(app)
  await field(app, '售后单').tap()
  await app.says('请选选择客户')
  await choose(app, '客户', customer.name, customer.mobile)
  await choose(app, '售后单', id)
  await pick(app, '归属品牌', '慕居')
  await pick(app, '收款方式', '微信')
  await type(app, '本应收金额', '480.5')

  app.demo.answer(add, 'lost on the way back')
  await button(app, '立即提交').tap()
  await app.says('网络异常！')
  await rest(app)
  await button(app, '立即提交').tap()
  await expect(app.top.getByRole('dialog')).toContainText('可能已经保存成功')
  await button(app, '取消').tap()
  const record = {
    BillNo: '',
    SCBillNo: '',
    PayCode: '微信',
    PTime: today,
    CustCode: customer.id,
    PayAmount: '480.5',
    PayedAmount: '',
    JobNum: 'NS001',
    Remark: '',
    ComCode: 'MJ',
    ComName: '慕居',
    CreateDate: null,
    CreateUser: '',
    BranchCode: 'NS01',
    fsso: id,
  }
  expect(app.sent(add).map(({ fields }) => fields.strOtherPayBillItem)).toEqual([JSON.stringify(record)])

  await app.giveUp()
  await app.top.getByRole('tab', { name: '未锁定' }).tap()
  await app.top.getByRole('article').filter({ hasText: '480.5' }).tap()
  await rest(app)
  await button(app, '修改').tap()
  await rest(app)
  // Another customer has other cases.
  await choose(app, '客户', '阎立群', '阎')
  await expect(field(app, '售后单')).toHaveValue('')
  await button(app, '立即提交').tap()
  await app.says(/修改成功/)
  await expect(app.window('CustomerPayable_details').getByText('阎立群')).toBeVisible()
  const [sent] = app.sent('/AccOtherPayBill/SQLEditOtherPayBill')
  const edited = JSON.parse(sent?.fields.strOtherPayBillItem ?? '{}')
  expect(edited).toMatchObject({ PayCode: '微信', PayedAmount: '0', fsso: '', EUser: '李雯', EditDate: today })
  expect(edited).toMatchObject({ BillNo: expect.stringMatching(/^QS/), CreateUser: '李雯' })
})

test('a refund draws on an advance; a picture that was refused is added to it later', async ({ app }) => {
  const { all } = app.demo.business
  const advance = first(all(receipts), (one) => !one.order && leftOf(app.demo.business, one) === one.amount)
  await app.page.clock.install()
  await app.startAs('manager', 'work')
  await app.open('PrePayForOrder')
  await button(app, '添加').tap()
  await field(app, '匹配').fill(advance.customer.mobile)
  await button(app, '搜索').tap()
  await expect(field(app, '分店')).toHaveValue(advance.store.name)
  await type(app, '本次收款', '1')
  await app.top.getByRole('tab', { name: '退款' }).tap()
  await rest(app)
  await pick(app, '收款单号', advance.id)
  await expect(app.top.getByText('未冲账金额').locator('..')).toContainText(String(advance.amount))
  await type(app, '本次退款', '99999')
  await button(app, '确定').tap()
  await app.says(/不能大于未冲账金额/)
  await type(app, '本次退款', '300.5')

  for (let count = 0; count < 3; count++) await attach(app, 0)
  const record = '/Paybill/fpaybillUpLoadImage'
  app.demo.answer(record, ({ fields }) => (fields.strImageNo === '1' ? refused('图片不清晰！') : undefined))
  await button(app, '确定').tap()
  await app.says(/客户预收款单添加成功！！！\n图片不清晰！/)
  await expect(app.window('PrePayForOrder_add')).toBeHidden()

  const today = new Date()
  expect(JSON.parse(app.sent('/Paybill/PreAdd').at(-1)?.fields.strPaybill ?? '{}')).toEqual({
    PType: '退款',
    ComCode: advance.store.id,
    BillNo: '',
    JobNum: advance.by.id,
    SO: '',
    CustCode: advance.customer.id,
    ComName: advance.store.name,
    SCBillNo: '',
    PTime: [today.getFullYear(), today.getMonth() + 1, today.getDate()].join('-'),
    PayCode: '微信',
    PayAmount: 300.5,
    ActualAmount: null,
    ReplyAmount: null,
    CommissionFee: null,
    Remark: '',
    EXpoints: 0,
    UsePoints: 0,
    SJSLink: '',
    CustLink: '',
    TotalAmount: null,
    PayedAmount: null,
    billnoNeedOffSet: advance.id,
    PrePayAmount: String(advance.amount),
    SOAmount: '0',
    fBalance: String(advance.amount),
  })

  // The refund is there once, without the one picture.
  const [refund] = all(receipts)
  expect(refund?.from).toBe(advance)
  expect(refund?.pictures.map(Boolean)).toEqual([true, undefined, true])
  await expect(card(app, advance.id)).toContainText(`未冲账金额${advance.amount - 300.5}`)
  app.demo.answer(record, undefined)
  await card(app, String(refund?.id)).tap()
  await rest(app)
  await attach(app, 1)
  await app.says('上传成功')
  expect(refund?.pictures.map(Boolean)).toEqual([true, true, true])

  await rest(app)
  await button(app, '修改').tap()
  await expect(app.top.getByText('未冲账金额').locator('..')).toContainText(String(advance.amount - 300.5))
  await expect(app.top.getByText('相关图片')).toBeHidden()
  await type(app, '本次退款', '400')
  await rest(app)
  await button(app, '确定').tap()
  await app.says('客户预收款单修改成功！！！')
  await expect(app.window('PrePayForOrder_details').getByText('400')).toBeVisible()
  expect(refund).toMatchObject({ amount: 400, from: advance, method: '微信' })
})
