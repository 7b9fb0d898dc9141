import { customers } from '../demo/business/customers.ts'
import { discountCodes } from '../demo/business/discount-codes.ts'
import { orders } from '../demo/business/orders.ts'
import { parameters } from '../demo/business/parameters.ts'
import { products } from '../demo/business/products.ts'
import { staff } from '../demo/business/staff.ts'
import { type App, expect, type Role, tapUntil, test } from './app.ts'

const button = ({ top }: App, name: string | RegExp) => top.getByRole('button', { name, exact: true })
const draft = {
  name: '陈静怡',
  mobile: '13800002615',
  address: '翡翠湾花园 8 栋 1602',
  sendDate: '2026-12-30',
  manualNumber: 'NS-0618-07',
  Jx_fSCSoAsSO: false,
  fBDateType: '公历',
}

/** Somebody has begun an order: its customer is written down, its products aren't chosen. */
async function beginOrder(app: App, role: Role = 'manager') {
  await app.startAs(role, 'work')
  await app.page.evaluate((text) => localStorage.setItem('newCustomerInformation', text), JSON.stringify(draft))
  await app.open('order_create_mui')
}
const goOn = (app: App, name: string, until: string) => tapUntil(button(app, name), button(app, until))
async function add(app: App, pieces = 1) {
  const plus = app.top.getByRole('button', { name: /^加入 / }).first()
  for (let piece = 0; piece < pieces; piece++) await plus.tap()
  await expect(app.top).toContainText(`已选: ${pieces}`)
}
/** Goes on to the customer who was written down before. */
async function toCustomer(app: App) {
  await goOn(app, '下一步', '继续填写')
  await button(app, '继续填写').tap()
}
async function confirm(app: App) {
  await toCustomer(app)
  await goOn(app, '下一步', '确定下单')
}
const written = ({ demo }: App) =>
  demo.business.all(orders).filter(({ paperNumber }) => paperNumber === draft.manualNumber)

test('quick taps all count on a product, send no order unseen, and save one at its end', async ({ app }) => {
  await beginOrder(app)
  await add(app, 5)
  const next = await button(app, '下一步').boundingBox()
  for (let tap = 0; tap < 5; tap++) await app.page.touchscreen.tap((next?.x ?? 0) + 9, (next?.y ?? 0) + 9)
  await button(app, '继续填写').tap()
  await goOn(app, '下一步', '确定下单')
  await button(app, '确定下单').dblclick()
  await expect(app.top).toContainText('恭喜您')
  expect(written(app).map(({ lines }) => lines.map(({ quantity }) => quantity))).toEqual([[5]])
  expect(await app.held('shoppingCar')).toBeNull()
})

test('the order waits for pieces that were tapped and are still on their way', async ({ app }) => {
  await beginOrder(app)
  app.demo.delay('/query/GetProductDetail', 700)
  const plus = app.top.getByRole('button', { name: /^加入 / }).first()
  for (let piece = 0; piece < 5; piece++) await plus.tap()
  await confirm(app)
  await button(app, '确定下单').tap()
  await expect(app.top).toContainText('恭喜您')
  expect(written(app).map(({ lines }) => lines.map(({ quantity }) => quantity))).toEqual([[5]])
  expect(await app.held('shoppingCar')).toBeNull()
})

test('while an order is on its way nothing can be added to it', async ({ app }) => {
  await beginOrder(app)
  await add(app)
  await confirm(app)
  app.demo.delay('/order/Add', 1500)
  await button(app, '确定下单').tap()
  await expect(button(app, '上一步')).toBeDisabled()
  await expect(app.top).toContainText('恭喜您')
})

test('the next customer’s order keeps nothing of the one before, and waits until they are found', async ({ app }) => {
  await app.startAs('manager', 'work')
  const former = {
    fprovince: '广东省',
    fcity: '深圳市',
    CustLinkName: '王敏',
    CustLink: 'KH0001',
    remark: '急',
    SJSfee: '9',
  }
  await app.page.evaluate(
    (text) => localStorage.setItem('newCustomerInformation', text),
    JSON.stringify({ ...draft, ...former, fCommission: '500' }),
  )
  await app.open('order_create_mui')
  await add(app)
  await goOn(app, '下一步', '重新填写')
  await button(app, '重新填写').tap()
  const [next, wrong] = app.demo.business
    .all(customers)
    .filter(({ kind, address }) => kind === 'buyer' && address.includes('福田区'))
  const field = (name: string) => app.top.getByRole('textbox', { name, exact: true })
  await field('手机号').fill(wrong?.mobile ?? '')
  await button(app, '下一步').tap()
  await app.says('请先匹配客户，或清空手机号！')
  app.demo.delay('/CustService/getcstinfo', 700)
  await button(app, '匹配').first().tap()
  await field('手工单号').fill('NS-0618-08')
  await button(app, '下一步').tap()
  await app.says('预送日期不能为空！！！')
  await expect(field('送货地址')).toHaveValue(wrong?.address ?? '')
  // It was the wrong one: the right one brings their own address.
  await field('备注').fill('电梯房')
  await field('手机号').fill(next?.mobile ?? '')
  await button(app, '匹配').first().tap()
  await expect(field('送货地址')).toHaveValue(next?.address ?? '')
  // One that is typed anew may lie anywhere.
  await field('送货地址').fill('')
  await expect(field('省份')).toHaveValue('')
  await field('送货地址').fill(next?.address ?? '')
  await tapUntil(field('预送日期'), button(app, '确定'))
  await button(app, '确定').tap()
  await goOn(app, '下一步', '确定下单')
  await button(app, '确定下单').tap()
  await expect(app.top).toContainText('恭喜您')
  const order = app.demo.business.all(orders).find(({ paperNumber }) => paperNumber === 'NS-0618-08')
  expect(order).toMatchObject({ customer: next, address: next?.address, commission: 0, designFee: 0, remark: '电梯房' })
  expect(order?.referrer).toBeUndefined()
})

test('an order from a colleague’s customer counts for the colleague', async ({ app }) => {
  const { business } = app.demo
  await app.startAs('manager', 'work')
  const seller = business.all(staff).find(({ name, job }) => name !== business.all(staff)[0]?.name && /顾问/.test(job))
  const userInfo = {
    UserID: 'KH0112',
    CustName: draft.name,
    CustMob: draft.mobile,
    FXQ: draft.address,
    StaffName: seller?.name ?? '',
  }
  await app.page.evaluate(
    (text) => localStorage.setItem('KH0112:newCustomerInformation', text),
    JSON.stringify({ ...draft, store: '福田门店' }),
  )
  await app.open('order_create_mui1', { userInfo })
  await goOn(app, '下一步', '上一步')
  await add(app)
  await goOn(app, '下一步', '确定下单')
  await button(app, '确定下单').tap()
  await expect(app.top).toContainText('恭喜您')
  expect(written(app)[0]?.seller).toBe(seller)
  // A draft can't put another store's name beside the code of one's own.
  expect(app.sent('/order/Add')[0]?.fields.strOrder).toContain('"ComCode":"NS01","ComName":"南山旗舰店"')
})

test('a cart and its customer outlive the app', async ({ app }) => {
  await beginOrder(app)
  await add(app, 2)
  await toCustomer(app)
  const store = app.top.getByRole('textbox', { name: '门店' })
  await tapUntil(store, app.top.getByRole('option', { name: '福田门店' }))
  await app.top.getByRole('option', { name: '福田门店' }).tap()
  await expect(store).toHaveValue('福田门店')
  await app.page.reload()
  await app.page.waitForFunction(() => !!globalThis.shell)
  await app.open('order_create_mui')
  await expect(app.top).toContainText('已选: 2')
  await toCustomer(app)
  await expect(app.top.getByRole('textbox', { name: '客户姓名' })).toHaveValue(draft.name)
  await expect(store).toHaveValue('福田门店')
})

test.describe('on a bad day', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('a phone that leaves its Wi-Fi keeps what was typed, and its order goes out over the next network', async ({
    app,
  }) => {
    await beginOrder(app)
    await add(app)
    await toCustomer(app)
    const name = app.top.getByRole('textbox', { name: '客户姓名' })
    await name.fill('陈小姐')
    await app.page.context().setOffline(true)
    await app.page.waitForTimeout(1000)
    await app.page.context().setOffline(false)
    await app.page.waitForTimeout(3000)
    await expect(name).toHaveValue('陈小姐')
    await goOn(app, '下一步', '确定下单')
    await button(app, '确定下单').tap()
    await expect(app.top).toContainText('恭喜您')
    expect(app.sent('/order/Add')[0]?.fields.strOrder).toContain('"CustName":"陈小姐"')
  })

  test('a network that is lost while somebody is asked about the last order takes nothing of it', async ({ app }) => {
    await beginOrder(app)
    await add(app)
    await goOn(app, '下一步', '继续填写')
    await app.page.context().setOffline(true)
    await expect(app.window('order_create_mui')).toHaveCount(0)
    expect(await app.held('newCustomerInformation')).toContain(draft.name)
  })

  test('an order without an answer goes out again only when somebody wants it to, also after the app was closed', async ({
    app,
  }) => {
    await beginOrder(app)
    await add(app)
    await confirm(app)
    app.demo.answer('/order/Add', 'lost on the way back')
    await button(app, '确定下单').tap()
    await app.says('网络异常！')
    app.demo.answer('/order/Add', undefined)
    await app.page.reload()
    await app.page.waitForFunction(() => !!globalThis.shell)
    await app.open('order_create_mui')
    await confirm(app)
    await button(app, '确定下单').tap()
    await expect(app.top).toContainText('上次提交没有收到回复，可能已经保存成功。确定再次提交吗？')
    await button(app, '取消').tap()
    expect(written(app)).toHaveLength(1)
  })

  test('where pictures are needed, no order goes out without them', async ({ app }) => {
    const needed = app.demo.business.find(parameters, 'sysOrderHaveimagecanSave')
    if (needed) needed.value = '1'
    await beginOrder(app)
    await add(app)
    await confirm(app)
    await button(app, '确定下单').tap()
    await button(app, '上传图片').tap()
    await expect(button(app, '提交订单')).toBeVisible()
    app.demo.answer('/upfileload/UploadImg3', { status: 500 })
    await button(app, '提交订单').tap()
    await app.says('上传失败')
    expect(app.sent('/order/Add')).toHaveLength(0)
    app.demo.answer('/upfileload/UploadImg3', undefined)
    await button(app, '提交订单').tap()
    await expect(app.top).toContainText('恭喜您')
    expect(written(app)).toHaveLength(1)
  })
})

/** Sends an order whose discount is beyond the salesperson's own, and fills in the code of somebody who may grant it. */
async function askForDiscount(app: App) {
  await beginOrder(app, 'sales')
  await app.top.locator('article button').first().tap()
  await app.top.getByRole('textbox', { name: '折扣' }).tap()
  for (const key of ['8', '5'])
    await app.page.getByLabel('金额键盘').getByRole('button', { name: key, exact: true }).tap()
  await app.page.getByLabel('金额键盘').getByRole('button', { name: '确定' }).tap()
  await button(app, '加入购物车').tap()
  await expect(app.top).toContainText('已选: 1')
  await confirm(app)
  await button(app, '确定下单').tap()
  await expect(app.top).toContainText('您最低只能打')
  const chosen = app.page.locator('.van-picker__confirm')
  await tapUntil(app.top.getByRole('button', { name: /授权用户/ }), chosen)
  await chosen.tap()
  await tapUntil(button(app, '申请授权码'), app.top.getByText('申请成功', { exact: true }))
  await app.top.getByLabel('授权码').fill(app.demo.business.all(discountCodes)[0]?.code ?? '')
}

test('a discount that was refused leads to a code, and on to the saved order', async ({ app }) => {
  await askForDiscount(app)
  await tapUntil(button(app, '授权'), app.top.getByText('恭喜您').first())
  expect(written(app)).toHaveLength(1)
})

test.describe('with a granted discount', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('an order without an answer goes out again only when somebody wants it to', async ({ app }) => {
    await askForDiscount(app)
    app.demo.answer('/order/Add', 'lost on the way back')
    await app.page.waitForTimeout(1500)
    await button(app, '授权').tap()
    await app.says('网络异常！')
    app.demo.answer('/order/Add', undefined)
    await tapUntil(button(app, '授权'), app.top.getByText('上次提交没有收到回复，可能已经保存成功。确定再次提交吗？'))
    await button(app, '取消').last().tap()
    expect(written(app)).toHaveLength(1)
  })
})

test('a line is sent in the colour that was found for it, and its designer with the order', async ({ app }) => {
  await beginOrder(app)
  await app.top.locator('article button').first().tap()
  const found = app.top.getByRole('option')
  await tapUntil(button(app, '搜索颜色'), found.nth(1))
  await found.nth(1).tap()
  await button(app, '确定').tap()
  await tapUntil(button(app, '加入购物车'), app.top.getByText('已选: 1'))
  await toCustomer(app)
  await tapUntil(button(app, '搜索'), found.first())
  const designer = (await found.first().getByRole('heading').textContent()) ?? ''
  await found.first().tap()
  await button(app, '确定').tap()
  await goOn(app, '下一步', '确定下单')
  await tapUntil(button(app, '确定下单'), app.top.getByText('恭喜您'))
  const [order] = written(app)
  expect(order?.lines[0]?.colour).toBe(order?.lines[0]?.product.colours[1])
  expect(designer).toContain(order?.designer?.name)
})

test('a product that was taken from sale meanwhile is named, and the order stays', async ({ app }) => {
  await beginOrder(app)
  await add(app)
  const [product] = app.demo.business.all(products)
  if (product) product.discontinued = true
  await confirm(app)
  await button(app, '确定下单').tap()
  await expect(app.top).toContainText(`产品[${product?.name}]已经停售，不能下单！`)
  await button(app, '确定').tap()
  await expect(button(app, '确定下单')).toBeVisible()
  expect(await app.held('shoppingCar')).not.toBeNull()
})
