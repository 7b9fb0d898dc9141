import { ok, refused } from '../demo/http/endpoints.ts'
import { type App, expect, tapUntil, test } from './app.ts'

const passwordPrompt = '请输入您的密码'

async function typePassword({ page }: App, password: string) {
  await page.getByLabel(passwordPrompt).fill(password)
  await page.getByRole('button', { name: '确定' }).tap()
}

/** Token, address and person have to belong to one account. */
async function whoIsHeld(app: App) {
  const userinfo = JSON.parse((await app.held('userinfo')) ?? '{}')
  const owner = app.demo.business.sessions.get((await app.held('token')) ?? '')
  expect(owner?.id).toBe(userinfo.UserID)
  expect(await app.held('serverurl')).toBe(app.demo.business.address)
  return userinfo.UserID
}

test('a phone number and its captcha lead into the app, and the next start signs in by itself', async ({ app }) => {
  const { page, demo } = app
  const [person] = demo.people
  if (!person) throw new Error('The demo has nobody.')
  await app.start()
  await page.getByRole('button', { name: '获取验证码' }).tap()
  await expect(page.getByText('了解详细信息')).toBeVisible()
  await page.getByRole('button', { name: '同意', exact: true }).tap()
  await page.getByRole('button', { name: '立即登录' }).tap()
  await app.says('请勾选同意服务协议和用户隐私政策')

  await page.getByRole('checkbox').tap()
  await page.getByLabel('手机号').fill('23800007719')
  await page.getByRole('button', { name: '获取验证码' }).tap()
  await app.says('请输入正确的手机号!')
  expect(app.sent('/User/CheckMobisExist')).toHaveLength(0)

  await page.getByLabel('手机号').fill(person.phone)
  await page.getByRole('button', { name: '获取验证码' }).tap()
  await app.says('验证码已经发送,请注意查收短信')
  await expect(page.getByRole('button', { name: /^5\ds 重新发送$/ })).toBeDisabled()
  await page.getByLabel('验证码', { exact: true }).fill('000000')
  await page.getByRole('button', { name: '立即登录' }).tap()
  await app.says('验证码错误或已失效！')
  await page.getByLabel('验证码', { exact: true }).fill(person.captcha)
  await page.getByRole('button', { name: '立即登录' }).dblclick()
  expect(app.sent('/user/checkcaptcha')).toHaveLength(2)

  await app.window('account').getByRole('button', { name: person.name }).first().tap()
  await expect(app.tab('工作')).toBeVisible()

  await page.reload()
  await expect(app.window('index')).toBeVisible()
  expect(app.sent('/user/login').at(-1)?.fields).toMatchObject({ account: person.phone, accounttype: '2' })
})

test('a remembered person gives the password once; only an accepted one is kept, and out of plain sight', async ({
  app,
}) => {
  const { page } = app
  await app.remember('sales')
  await app.start()
  await page.getByRole('button', { name: '取消' }).tap()
  await expect(page.getByRole('button', { name: '立即登录' })).toBeEnabled()
  const before = app.sent('/user/login').length

  await page.reload()
  await page.getByLabel(passwordPrompt).fill('wrong')
  await page.keyboard.press('Enter')
  await app.says('用户名或密码错误')
  await page.getByText('密码错误', { exact: true }).waitFor()
  await expect(page.getByLabel(passwordPrompt)).toHaveCount(1)
  await typePassword(app, 'ns002888')
  await expect(app.window('index')).toBeVisible()
  expect(app.sent('/user/login')).toHaveLength(before + 2)
  expect(await whoIsHeld(app)).toBe('NS002')
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('ns002888')

  await page.reload()
  await expect(app.window('index')).toBeVisible()
  expect(app.sent('/user/login').at(-1)?.fields).toMatchObject({ username: 'ns002', password: 'ns002888' })
})

test('a newer version is offered and nothing of the new sign-in is kept', async ({ app }) => {
  const { page, demo } = app
  const package_ = `${demo.url}/package/app.apk`
  demo.answer('/user/GetNewVersion', ok([{ fver: '9.0.1', fIOSVer: '9.0.1', fapkpath: package_, fipapath: package_ }]))
  await app.remember('manager')
  await app.start()
  const token = await app.held('token')
  await typePassword(app, '888')
  await expect(page.getByText('发现新版本')).toBeVisible()
  await expect(page.getByText('当前版本：8.9')).toHaveText(/马上更新到最新：9\.0版本？/)
  expect(await app.held('token')).toBe(token)
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: '确定' }).tap()
  expect((await download).suggestedFilename()).toBe('app.apk')
  await expect(app.window('login')).toBeVisible()
})

test('the account that was tapped last wins, whichever server answers first', async ({ app }) => {
  const { page, demo } = app
  await app.remember('manager')
  await app.start()
  await page.getByRole('button', { name: '取消' }).tap()
  demo.delay('/user/login', 700)
  await app.open('account')
  const late = page.waitForResponse(/login/)
  await page.waitForRequest(/login/)
  demo.delay('/user/login', 0)
  await app.window('account').getByRole('button', { name: /FT001/ }).tap()
  await expect(app.tab('工作')).toBeVisible()
  await late
  expect(await whoIsHeld(app)).toBe('FT001')
})

test('whoever leaves the list of accounts before the answer stays who they are', async ({ app }) => {
  const { page, demo } = app
  await app.startAs('manager', 'center')
  await app.open('account')
  await expect.poll(() => app.sent('/user/login').at(-1)?.fields.username).toBe('NS001')
  demo.delay('/user/login', 700)
  await app.window('account').getByRole('button', { name: /FT001/ }).tap()
  await expect.poll(() => app.sent('/user/login').at(-1)?.fields.username).toBe('FT001')
  await app.back()
  await app.open('FinancialExpenditureSheet_add', { hqj_li: true })
  await page.waitForTimeout(1000)
  expect(await whoIsHeld(app)).toBe('NS001')
  await expect(app.window('FinancialExpenditureSheet_add')).toBeVisible()
})

test('whoever clears a phone, or signs in on a colleague’s, is told what goes with their cart and scans', async ({
  app,
}) => {
  const { page } = app
  await app.startAs('manager', 'work')
  await page.evaluate(() => {
    localStorage.setItem('KH0112:extras', JSON.stringify({ productNumber: 3, productAmount: '900.00' }))
    localStorage.setItem('KH0112:shoppingCar', '[]')
    localStorage.setItem('hqjCK01CK03', '12')
    localStorage.setItem('bleId', '66:22:3C:4F:81:0A')
  })
  const question = page.getByRole('dialog').filter({ hasText: '购物车里还有 3 件产品没有下单，已扫的 12 件还没有提交' })
  await app.open('login')
  await app.top.getByRole('button', { name: '取消' }).tap()
  await tapUntil(app.top.getByRole('button', { name: '清除缓存' }), question)
  await question.getByRole('button', { name: '取消' }).tap()
  await app.open('account')
  const other = app.window('account').getByRole('button', { name: /FT001/ })
  await tapUntil(other, question)
  await question.getByRole('button', { name: '取消' }).tap()
  expect(await app.held('KH0112:shoppingCar')).not.toBeNull()
  await tapUntil(other, question)
  await question.getByRole('button', { name: '确定' }).tap()
  await expect(app.tab('工作')).toBeVisible()
  expect(await whoIsHeld(app)).toBe('FT001')
  expect(await app.held('KH0112:shoppingCar')).toBeNull()
  // The printer belongs to the phone.
  expect(await app.held('bleId')).not.toBeNull()
})

test.describe('with a server in trouble the page stays usable', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  for (const [trouble, answer] of [
    ['away', 'no connection'],
    ['broken', { status: 502 }],
    ['saying nothing sensible', ok({ list: [] })],
  ] as const)
    test(trouble, async ({ app }) => {
      const { page, demo } = app
      await app.remember('manager')
      await app.start()
      const token = await app.held('token')
      demo.answer('/user/login', answer)
      await typePassword(app, '888')
      await app.says('网络异常！')
      await page.getByRole('checkbox').tap()
      await page.getByRole('button', { name: '选择账号' }).tap()
      await app.window('account').getByRole('button', { name: /NS001/ }).tap()
      await app.says('选择账号登录失败！！')
      expect(await app.held('token')).toBe(token)

      demo.answer('/user/login', undefined)
      await app.window('account').getByRole('button', { name: /NS001/ }).tap()
      await expect(app.tab('工作')).toBeVisible()
    })

  test('until somebody types their password', async ({ app }) => {
    const { page, demo } = app
    demo.answer('/user/GetNewVersion', 'no connection')
    await app.remember('manager')
    await app.start()
    await page.getByLabel(passwordPrompt).waitFor()
    await expect.poll(() => app.sent('/user/GetNewVersion')).toHaveLength(1)
    demo.answer('/user/GetNewVersion', undefined)
    await typePassword(app, '888')
    await expect(app.window('index')).toBeVisible()
  })

  test('telling nobody who drives', async ({ app }) => {
    const { page, demo } = app
    await app.remember('driver')
    await app.start()
    await page.getByRole('button', { name: '取消' }).tap()
    demo.answer('/user/getuserinfo', 'no connection')
    await app.open('account')
    const driver = app.window('account').getByRole('listitem').getByRole('button')
    await driver.tap()
    await app.says('网络异常！')
    demo.answer('/user/getuserinfo', undefined)
    await tapUntil(driver, app.window('DeliveryMaster'))
  })

  test('showing a page of its own instead of an answer', async ({ app }) => {
    const { page } = app
    await page.route('**/user/login', (route) => route.fulfill({ contentType: 'text/html', body: '<h1>维护中</h1>' }))
    await app.remember('manager')
    await app.start()
    await typePassword(app, '888')
    await app.says('网络异常！')
    await page.unroute('**/user/login')
    await page.getByRole('button', { name: '立即登录' }).tap()
    await typePassword(app, '888')
    await expect(app.window('index')).toBeVisible()
  })
})

test('a refused account says why and leaves the list open', async ({ app }) => {
  const { page, demo } = app
  await app.remember('manager')
  await app.start()
  await page.getByRole('button', { name: '取消' }).tap()
  demo.answer('/user/login', refused('该用户已停用，请联系管理员！'))
  await app.open('account')
  await app.says('该用户已停用，请联系管理员！')
  demo.answer('/user/login', refused('密码不能为空 ', -208))
  await app.window('account').getByRole('button', { name: /FT001/ }).tap()
  await app.says('用户名或密码错误！')
  await expect(page.getByText('密码错误', { exact: true })).toBeVisible()
  demo.answer('/user/login', undefined)
  await typePassword(app, 'ft001888')
  await expect(app.tab('工作')).toBeVisible()
  expect(await whoIsHeld(app)).toBe('FT001')
})

test('the browser goes back window by window, and asks before it leaves', async ({ app }) => {
  const { page } = app
  await app.start()
  await page.getByRole('checkbox').tap()
  await page.getByRole('button', { name: '选择账号' }).tap()
  await expect(app.window('account')).toBeVisible()
  await page.goBack()
  await expect(app.window('account')).toHaveCount(0)
  await page.getByRole('button', { name: '许可及服务协议' }).tap()
  await expect(app.window('policy')).toBeVisible()
  await page.goBack()
  await expect(app.window('policy')).toHaveCount(0)
  await page.goBack()
  await expect(page.getByText('确认退出？')).toBeVisible()
  await expect(app.window('login')).toBeVisible()
})
