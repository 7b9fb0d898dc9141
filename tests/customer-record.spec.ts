import { fileURLToPath } from 'node:url'
import { followUps } from '../demo/business/activities.ts'
import { type Customer, customers } from '../demo/business/customers.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const photo = fileURLToPath(new URL('../demo/photos/sofa.jpg', import.meta.url))
const note = '看了两款沙发 <b>云朵</b>\n先生偏爱硬一点\t下周再来'

const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const field = ({ top }: App, label: string) => top.getByLabel(label, { exact: true })
const row = ({ top }: App, label: string) => top.locator('.van-cell').filter({ hasText: label }).first()
const dialog = ({ top }: App, title: string) => top.getByRole('dialog').filter({ hasText: title })
/** Taps are held off for a while after each other. */
const rest = (app: App) => app.page.clock.fastForward(1100)
const known = ({ demo }: App, is: (customer: Customer) => boolean) => {
  const found = demo.business.all(customers).find(is)
  if (!found) throw new Error('The demo has no such customer.')
  return found
}
/** Somebody whom the salesperson looks after and who hasn't bought yet. */
const own = (app: App) =>
  known(app, ({ kind, seller, lost }) => kind === 'opportunity' && seller?.name === '周启明' && !lost)

async function start(app: App) {
  await app.page.clock.install()
  await app.startAs('sales')
}

async function openHub(app: App, customer: Customer, extras: object = {}) {
  const custtype = { opportunity: 0, buyer: -1, designer: 2 }[customer.kind]
  const datacode = custtype ? customer.id : customer.opportunity
  await app.open('customer_details', { datacode, custtype, ...extras })
  await expect(app.top.getByRole('heading', { name: customer.name }).first()).toBeVisible()
}

async function turnTo(app: App, tab: string) {
  await rest(app)
  await app.top.getByRole('tab', { name: tab, exact: true }).tap()
  await rest(app)
}

test('somebody new is written down with their tags, and every mark of a long note comes back', async ({ app }) => {
  await start(app)
  await app.open('customer_prelist', {})
  await expect(app.top.getByRole('article').first()).toBeVisible()
  await app.open('customer_add', {})
  await button(app, '立即提交').first().tap()
  await app.says('客户姓名不能为空或者为空格!')
  await field(app, '姓名').fill('林晓彤')
  await field(app, '手机').fill('13900001234')
  await field(app, '接待过程').fill(note)
  await row(app, '客户标签').tap()
  await button(app, '确定').tap()
  await app.says('请至少选择一个标签')
  await button(app, '有小孩').tap()
  await button(app, '环保').tap()
  await rest(app)
  await button(app, '确定').tap()
  await expect(field(app, '客户标签')).toHaveValue('有小孩 环保')

  const before = app.sent('/precustomer/getprecustomerlist').length
  await button(app, '立即提交').last().tap()
  await app.says('添加意向客户成功！')
  const [sent] = app.sent('/precustomer/add')
  expect(sent?.fields).toMatchObject({
    CustName: '林晓彤',
    HeadPortrait: '../../images/customer/portrait.png',
    FNation: '汉族',
    CustGrade: '意向',
    CustFrom: '自然进店',
    tagCodes: 'T0202,T0401',
    fJdProcess: '看了两款沙发[SPA]<b>云朵</b>[Ent]先生偏爱硬一点[TAB]下周再来',
  })
  await expect.poll(() => app.sent('/precustomer/getprecustomerlist').length).toBeGreaterThan(before)

  // What was saved can be left without a word.
  await app.back()
  await expect(app.window('customer_add')).toHaveCount(0)
  await openHub(
    app,
    known(app, ({ name }) => name === '林晓彤'),
  )
  await expect(app.top.getByText(note.replace('\t', ' '))).toBeVisible()
  await expect(app.top.locator('b', { hasText: '云朵' })).toHaveCount(0)
})

test('what is corrected while somebody new is being stored goes into their record, tags included', async ({ app }) => {
  await start(app)
  await app.open('customer_add', {})
  await field(app, '姓名').fill('林晓彤')
  await field(app, '手机').fill('13900001234')
  app.demo.delay('/precustomer/add', 1000)
  await button(app, '立即提交').last().tap()
  await field(app, '手机').fill('13900001235')
  await app.says(/^添加意向客户成功！\s之后修改的内容尚未保存$/)
  await row(app, '客户标签').tap()
  await button(app, '环保').tap()
  await rest(app)
  await button(app, '确定').tap()
  await rest(app)
  await button(app, '立即提交').last().tap()
  await button(app, '修改刚才添加的').tap()
  await app.says('修改意向客户成功！')
  const found = app.demo.business.all(customers).filter(({ name }) => name === '林晓彤')
  expect(found.map(({ mobile, tags }) => [mobile, ...tags.map(({ name }) => name)])).toEqual([['13900001235', '环保']])
  await app.back()
  await expect(app.window('customer_add')).toHaveCount(0)
})

test('a number that somebody else has written down is said, and the person decides', async ({ app }) => {
  await start(app)
  const { mobile, name } = own(app)
  await app.open('customer_add', {})
  await field(app, '姓名').fill('同一个人')
  await field(app, '手机').fill(mobile)
  await button(app, '立即提交').last().tap()
  const question = dialog(app, '继续添加意向客户')
  await expect(question).toContainText(name)
  await question.getByRole('button', { name: '取消' }).tap()
  expect(app.sent('/precustomer/add')).toHaveLength(0)
  await rest(app)
  await button(app, '立即提交').last().tap()
  await question.getByRole('button', { name: '确定' }).tap()
  await app.says('添加意向客户成功！')
})

test.describe('on a bad day', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })
  test('tags that are on their way aren’t confirmed again, and a comment that got lost is asked about', async ({
    app,
  }) => {
    const customer = own(app)
    customer.tags = []
    await start(app)
    await openHub(app, customer)
    await turnTo(app, '标签')
    await button(app, '管理标签').tap()
    await button(app, '环保').tap()
    app.demo.delay('/tag/lightuptag', 1000)
    await button(app, '确定').tap()
    await expect(button(app, '确定')).toBeDisabled()
    await expect(app.top.getByRole('listitem')).toHaveText('环保')

    await turnTo(app, '资料')
    app.demo.answer('/PreCustomer/sqlJdProcessDP', 'lost on the way back')
    app.demo.answer('/precustomer/getdetailbycustcode', 'no connection')
    await app.top.getByRole('textbox', { name: '输入点评' }).fill('接待细致')
    await button(app, '点评').tap()
    await expect.poll(() => app.sent('/precustomer/getdetailbycustcode')).toHaveLength(2)
    await rest(app)
    await rest(app)
    await button(app, '点评').tap()
    await expect(app.top.getByRole('dialog')).toContainText('可能已经保存成功')
  })

  test('a reception that may be stored is asked about in the next form as well', async ({ app }) => {
    await start(app)
    await app.open('customer_prelist', {})
    const { opportunity: fPreCode, id: CustCode, name: CustName } = own(app)
    await app.open('change_state', { datacodeB: { fPreCode, CustCode, CustName } })
    app.demo.answer('/precustlist/add', 'lost on the way back')
    await field(app, '接待时长（分）').fill('25')
    await button(app, '确定').tap()
    await app.says('添加接待出现错误，请查看！')
    app.demo.answer('/precustlist/add', undefined)
    await app.top.getByRole('tab', { name: '接待' }).tap()
    await dialog(app, '资料未保存').getByRole('button', { name: '确定' }).tap()
    await expect(field(app, '接待时长（分）')).toHaveValue('')
    await field(app, '接待时长（分）').fill('25')
    await rest(app)
    await button(app, '确定').tap()
    await app.top.getByRole('dialog').filter({ hasText: '上次提交没有收到回复' }).getByText('取消').tap()
    expect(app.sent('/precustlist/add')).toHaveLength(1)

    const lists = app.sent('/precustomer/getprecustomerlist').length
    await app.back()
    await dialog(app, '资料未保存').getByRole('button', { name: '确定' }).tap()
    await expect(app.window('change_state')).toHaveCount(0)
    await expect.poll(() => app.sent('/precustomer/getprecustomerlist').length).toBeGreaterThan(lists)
  })

  test('a portrait that doesn’t go up keeps the record back, and a lost reply makes no second customer', async ({
    app,
  }) => {
    await start(app)
    await app.open('customer_add', {})
    await field(app, '姓名').fill('林晓彤')
    await field(app, '手机').fill('13900001234')
    const chooser = app.page.waitForEvent('filechooser')
    await button(app, '头像').tap()
    await button(app, '从手机相册选择').tap()
    await (await chooser).setFiles(photo)
    await expect(button(app, '头像').locator('img')).toBeVisible()

    app.demo.answer('/upfileload/UploadImg2', { status: 500 })
    await button(app, '立即提交').last().tap()
    await app.says('上传失败')
    expect(app.sent('/precustomer/add')).toHaveLength(0)

    app.demo.answer('/upfileload/UploadImg2', undefined)
    app.demo.answer('/precustomer/add', 'lost on the way back')
    await rest(app)
    await button(app, '立即提交').last().tap()
    await app.says('网络异常！')
    expect(app.sent('/precustomer/add')[0]?.fields.HeadPortrait).toContain('/upload/')
    app.demo.answer('/precustomer/add', undefined)
    await rest(app)
    await button(app, '立即提交').last().tap()
    await app.says('修改意向客户成功！')
    expect(app.sent('/precustomer/add')).toHaveLength(1)
    expect(known(app, ({ name }) => name === '林晓彤').portrait).toContain('/upload/')
  })

  test('whom a colleague has written down meanwhile stays as they are', async ({ app }) => {
    await start(app)
    await app.open('customer_add', {})
    await field(app, '姓名').fill('林晓彤')
    await field(app, '手机').fill('13900001234')
    app.demo.answer('/precustomer/add', 'no connection')
    await button(app, '立即提交').last().tap()
    await app.says('网络异常！')
    const theirs = known(app, ({ kind, seller, lost }) => kind === 'opportunity' && seller?.name === '何佳' && !lost)
    Object.assign(theirs, { name: '林晓彤', mobile: '13900001234', grade: '意向' })
    await rest(app)
    await button(app, '立即提交').last().tap()
    await expect(dialog(app, '上次提交没有收到回复')).toBeVisible()
    expect(app.sent('/precustomer/edit')).toHaveLength(0)
  })
})

test('fields that the tenant can do without are hidden, and sent all the same', async ({ app }) => {
  const nothing = ['FF', 'FT', 'fXQ', 'CustAddress', 'fHouseStatus', 'fHouseStyle', 'fNation'].map((name) => [
    `bshow${name}`,
    0,
  ])
  app.demo.answer('/PreCustomer/GetGridConfig', {
    code: -200,
    message: '',
    data: { list: [Object.fromEntries(nothing)] },
  })
  await start(app)
  await app.open('customer_add', {})
  await expect(field(app, '平方')).toBeVisible()
  await expect(field(app, '厅')).toHaveCount(0)
  await expect(row(app, '民族')).toHaveCount(0)
  await field(app, '姓名').fill('林晓彤')
  await field(app, '手机').fill('13900001234')
  await button(app, '立即提交').last().tap()
  await app.says('添加意向客户成功！')
  expect(app.sent('/precustomer/add')[0]?.fields.FNation).toBe('汉族')
})

test('who helps with a customer, and who sent them, stays after a look at the colleagues and a slip of the finger', async ({
  app,
}) => {
  const customer = known(app, ({ kind, assistants }) => kind === 'opportunity' && assistants.length > 0)
  const [assistant] = customer.assistants
  customer.referrer = known(app, ({ kind }) => kind === 'buyer')
  await start(app)
  await app.open('customer_add', { custcode: customer.opportunity, custType: '0' })
  await row(app, '协助人员').tap()
  await expect(app.top.getByRole('option', { selected: true })).toContainText(assistant?.name ?? '')
  await rest(app)
  await button(app, '确定').last().tap()
  await field(app, '推荐客户').press('9')
  await field(app, '推荐客户').press('Backspace')
  await button(app, '立即提交').last().tap()
  await expect.poll(() => app.sent('/precustomer/edit')).toHaveLength(1)
  expect(app.sent('/precustomer/edit')[0]?.fields).toMatchObject({
    fJobLink: assistant?.id,
    CustLink: customer.referrer.id,
  })
})

test('each kind of customer has their own page, and a refused list says so where it would stand', async ({ app }) => {
  await start(app)
  const heads = () => app.top.getByRole('tab').allInnerTexts()
  await openHub(app, own(app))
  expect(await heads()).toEqual(['资料', '接待', '跟进', '量房', '标签'])
  await openHub(
    app,
    known(app, ({ kind }) => kind === 'designer'),
  )
  expect(await heads()).toEqual([])

  app.demo.answer('/revisit/getlistbycust', refused('没有查看回访的权限'))
  const buyer = known(app, ({ kind, seller }) => kind === 'buyer' && seller?.name !== '周启明')
  await openHub(app, buyer)
  expect(await heads()).toEqual(['资料', '接待', '跟进', '标签', '订单', '服务', '售后', '回访'])
  await turnTo(app, '回访')
  await expect(app.top.getByText('没有查看回访的权限')).toBeVisible()
  await turnTo(app, '订单')
  await expect(app.top.getByRole('article').first()).toContainText('XS')

  await turnTo(app, '资料')
  await button(app, '修改资料').tap()
  await app.says('这个老客户不是您登记的，不能修改!')
  buyer.seller = own(app).seller
  await rest(app)
  await button(app, '修改资料').tap()
  await expect(app.window('customer_details_nav')).toBeVisible()
})

test('a customer is lost and won back, and their page turns over at once', async ({ app }) => {
  await start(app)
  const customer = own(app)
  await openHub(app, customer)
  await turnTo(app, '标签')
  await button(app, '客户流失').tap()
  await expect(app.window('customer_lose')).toContainText(customer.name)
  await field(app, '流失原因').fill('去了别家')
  await button(app, '立即提交').tap()
  await dialog(app, '确定流失当前客户吗？').getByRole('button', { name: '确定' }).tap()
  await expect(button(app, '取消流失')).toBeVisible()
  await expect(app.window('customer_lose')).toHaveCount(0)

  await rest(app)
  await button(app, '取消流失').tap()
  await expect(app.window('customer_lose')).toBeVisible()
  await button(app, '立即提交').tap()
  await expect(button(app, '客户流失')).toBeVisible()
  expect(app.sent('/precustomer/UnLose')[0]?.fields).toMatchObject({ FPreCode: customer.opportunity, FLoseReason: '' })
})

test('a follow-up is written, shows up, is changed and deleted; a call keeps its words', async ({ app }) => {
  await start(app)
  const customer = own(app)
  await openHub(app, customer)
  await turnTo(app, '跟进')
  const cards = app.top.getByRole('tabpanel', { name: '跟进' }).getByRole('article')
  await button(app, '添加跟进').tap()
  await field(app, '跟进内容').fill('约了周六量房')
  await button(app, '立即提交').tap()
  await app.says('添加跟踪记录成功！')
  await app.back()
  await expect(cards.filter({ hasText: '约了周六量房' })).toBeVisible()

  await rest(app)
  await cards.filter({ hasText: '约了周六量房' }).tap()
  await button(app, '修改记录').tap()
  await field(app, '跟进结果').fill('客户同意')
  await button(app, '立即提交').tap()
  await app.says('修改跟踪记录成功！')
  await app.back()
  await expect(app.window('track_details')).toContainText('客户同意')
  await rest(app)
  await button(app, '删除记录').tap()
  await app.top.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await app.says('删除成功！')
  await expect(cards.filter({ hasText: '约了周六量房' })).toHaveCount(0)

  const call = app.demo.business.all(followUps).find(({ means }) => means === '电话')
  await app.open('track_details', { fId: call?.id ?? '' })
  await expect(button(app, '修改记录')).toBeVisible()
  await expect(button(app, '删除记录')).toHaveCount(0)
  await rest(app)
  await button(app, '修改记录').tap()
  await expect(field(app, '跟进内容')).not.toBeEditable()
  await expect(field(app, '跟进结果')).toBeEditable()
})

test('what was done is written down from a list: not for tomorrow, and not lost with a wrong tap', async ({ app }) => {
  await start(app)
  const { opportunity: fPreCode, id: CustCode, name: CustName } = own(app)
  await app.open('change_state', { datacodeB: { fPreCode, CustCode, CustName } })
  await button(app, '确定').tap()
  await app.says('接待时长不能为空！')
  await field(app, '接待时长（分）').fill('25')
  await app.top.getByRole('tab', { name: '跟进' }).tap()
  await dialog(app, '资料未保存').getByRole('button', { name: '取消' }).tap()
  await expect(field(app, '接待时长（分）')).toHaveValue('25')
  await rest(app)
  await button(app, '确定').tap()
  await app.says('添加接待记录成功！')
  expect(app.sent('/precustlist/add')[0]?.fields).toMatchObject({ FPreCode: fPreCode, FJDTime: '25', Images: '' })

  await app.top.getByRole('tab', { name: '跟进' }).tap()
  await field(app, '跟进内容').fill('发了报价')
  await rest(app)
  await button(app, '确定').tap()
  await app.says('添加跟踪记录成功！')
  expect(app.sent('/precustfollow/add')[0]?.fields).not.toHaveProperty('FollowItems')
  await expect(app.window('change_state')).toHaveCount(0)
})

test('an old customer’s home is chosen on the map, and the day of their wedding by the moon', async ({ app }) => {
  await start(app)
  const customer = known(app, ({ kind, wedding }) => kind === 'buyer' && !wedding)
  await app.open('customer_details_nav', { custcode: customer.id, custType: -1 })
  await row(app, '定位').tap()
  await app.top.locator('.leaflet-container').tap({ position: { x: 120, y: 200 } })
  await expect(app.top.getByText('广东省深圳市南山区')).toBeVisible()
  await button(app, '确定').tap()
  await expect(field(app, '定位')).toHaveValue(/广东省深圳市南山区/)
  await button(app, '立即提交').last().tap()
  await app.says('修改老客户资料成功！')
  const record = JSON.parse(app.sent('/Cust/SQLEditRegularOldCust')[0]?.fields.strOldCustData ?? '')
  expect(record).toMatchObject({ CustCode: customer.id, FMDateType: '农历', Comcode: customer.store.id })
  expect(Number(record.Longitude)).toBeCloseTo(113.9, 0)
})
