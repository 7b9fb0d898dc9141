import { fileURLToPath } from 'node:url'
import { staff } from '../demo/business/staff.ts'
import { ok, refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const picture = fileURLToPath(new URL('../demo/photos/sofa.jpg', import.meta.url))
const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).tap()
const lostConnection = { allowedErrors: [/Failed to load resource/] }

async function pickAvatar(app: App) {
  await tap(app, '上传图片')
  const chooser = app.page.waitForEvent('filechooser')
  await tap(app, '从手机相册选择')
  await (await chooser).setFiles(picture)
}

test.describe('when the maker is away', () => {
  test.use(lostConnection)

  test('the phone forgets the person once the server has let them go, and not before', async ({ app }) => {
    const { page, demo } = app
    const leave = async () => {
      await tap(app, '退出登录')
      await tap(app, '确定')
    }
    await app.startAs('manager', 'center')
    demo.answer('/user/logout', 'no connection')
    await leave()
    await app.says('网络异常！')
    demo.answer('/user/logout', refused('系统维护中，请稍后再试'))
    await leave()
    await app.says('系统维护中，请稍后再试')
    expect(await app.held('token')).toBeTruthy()

    demo.answer('/user/logout', undefined)
    demo.delay('/user/getuserinfo', 1000)
    await page.evaluate(() => globalThis.shell.openAlone('center'))
    await leave()
    await expect(app.window('login')).toBeVisible()
    await expect(app.window('center')).toHaveCount(0)
    // A late word about the person doesn't bring half of them back.
    await page.waitForTimeout(1200)
    expect(await page.evaluate(() => Object.keys(localStorage))).toEqual(['changedAt'])
  })

  test('a check for updates ends with a word whatever comes back', async ({ app }) => {
    const { demo, page } = app
    await app.startAs('sales', 'center')
    await tap(app, '检查更新')
    await app.says('已经是最新 8.9 版本，不需要更新。')
    await page.waitForTimeout(1000)
    demo.answer('/user/GetNewVersion', 'no connection')
    await tap(app, '检查更新')
    await app.says('网络异常！')
    await page.waitForTimeout(1000)
    demo.answer('/user/GetNewVersion', ok([{ fver: '8.10', fIOSVer: '8.9', fapkpath: '', fipapath: '' }]))
    await tap(app, '检查更新')
    await expect(app.top.getByRole('dialog')).toContainText('马上更新到最新：8.10版本？')
  })
})

test('whose session is over is signed out at once, though their account isn’t closed by that', async ({ app }) => {
  const over = refused('登录已过期，请重新登录！', -401)
  await app.startAs('manager', 'center')
  for (const path of ['/user/UnAccount', '/user/logout']) app.demo.answer(path, over)
  await tap(app, '注销账号')
  await tap(app, '确定')
  await tap(app, '确定')
  await app.says(over.message)
  expect(await app.held('token')).toBeTruthy()
  await tap(app, '退出登录')
  await tap(app, '确定')
  await expect(app.window('login')).toBeVisible()
  expect(await app.held('token')).toBeNull()
})

test('a session that the server no longer knows leads to the sign-in', async ({ app }) => {
  app.demo.answer('/user/getuserinfo', refused('登录已过期，请重新登录！', -401))
  await app.startAs('sales', 'center')
  await expect(app.window('login')).toBeVisible()
  await expect(app.window('center')).toHaveCount(0)
})

test('whoever comes back from the list of accounts sees the card of who they are now', async ({ app }) => {
  await app.startAs('manager', 'center')
  await app.open('account')
  await app.window('account').getByRole('button', { name: /FT001/ }).tap()
  await expect(app.window('center').getByText('深圳市福田区')).toBeVisible()
  // The list signs in with its first account.
  await tap(app, '切换账号')
  await expect(app.window('account')).toBeVisible()
  // Whoever leaves the list before it's there stays who they are.
  await expect.poll(() => app.held('userinfo')).toContain('NS001')
  await app.back()
  await expect(app.window('center').getByText('深圳市南山区')).toBeVisible()
})

test('a new picture is small, and counts once the servers have taken it', async ({ app }) => {
  const { demo, top } = app
  const shown = top.locator('img.avatar')
  await app.startAs('sales', 'center')
  const before = { shown: await shown.getAttribute('src'), held: await app.held('userinfo') }
  demo.answer('/user/updateavatarurl', refused('头像审核未通过'))
  await pickAvatar(app)
  await app.says('头像审核未通过')
  expect({ shown: await shown.getAttribute('src'), held: await app.held('userinfo') }).toEqual(before)

  demo.answer('/user/updateavatarurl', undefined)
  await pickAvatar(app)
  await expect(shown).toHaveAttribute('src', /\/upload\//)
  const [file] = app.sent('/upfileload/UploadImg2').at(-1)?.files ?? []
  expect(file).toMatchObject({ name: 'uploadkey1', type: 'image/jpeg' })
  expect(file?.content.length).toBeLessThan(30_000)
  await expect.poll(async () => JSON.parse((await app.held('userinfo')) ?? '').HeadPortrait).toMatch(/\/upload\//)
})

test('a signature and a password are changed in their dialogs, which stay while they are refused', async ({
  app,
  allowedErrors,
}) => {
  allowedErrors.push(/ERR_EMPTY_RESPONSE/)
  const { page, demo, top } = app
  await app.startAs('sales', 'center')
  await tap(app, '修改个性签名')
  const text = page.getByRole('textbox', { name: '个性签名' })
  await text.fill('慢慢看，\n不着急。')
  demo.answer('/StaffData/SQLEditBusinessCard', refused('签名含有敏感词'))
  await tap(app, '确定')
  await app.says('签名含有敏感词')
  await expect(text).toHaveValue('慢慢看，\n不着急。')
  demo.answer('/StaffData/SQLEditBusinessCard', 'lost on the way back')
  await tap(app, '确定')
  await app.says('网络异常')
  await tap(app, '取消')
  await expect(top.getByText('个性签名：慢慢看，')).toBeVisible()
  demo.answer('/StaffData/SQLEditBusinessCard', undefined)
  await tap(app, '修改个性签名')
  await text.fill('欢迎。')
  await tap(app, '确定')
  await expect(top.getByText('个性签名：欢迎。')).toBeVisible()
  expect(app.sent('/StaffData/SQLEditBusinessCard').at(-1)?.fields.strfImages).toBe('')

  await tap(app, '修改密码')
  for (const member of demo.business.all(staff)) member.password = 'sofa2025'
  await page.getByLabel('旧密码').fill('sofa2025')
  await page.getByLabel('新密码').fill('sofa2026')
  await page.getByLabel('确定密码').fill('sofa2027')
  await tap(app, '确定')
  await app.says('两次输入的新密码不一样，请重新输入')
  expect(app.sent('/User/UpdateUserPwd')).toHaveLength(0)
  await page.getByLabel('确定密码').fill('sofa2026')
  demo.answer('/User/UpdateUserPwd', 'lost on the way back')
  await tap(app, '确定')
  await app.says('网络异常！')
  // The server has taken it already: the old one counts no longer.
  demo.answer('/User/UpdateUserPwd', undefined)
  await tap(app, '确定')
  // The list signs in by itself, with the password that counts now.
  await expect(app.window('account')).toBeVisible()
  await expect.poll(() => app.sent('/user/login').at(-1)?.fields.password).toBe('sofa2026')
})

test('only who may close the service sees the row, and a double tap never does it', async ({ app }) => {
  await app.startAs('sales', 'center')
  await expect(app.top.getByRole('button', { name: '退出登录' })).toBeVisible()
  await expect(app.top.getByRole('button', { name: '关闭系统' })).toHaveCount(0)

  app.demo.answer('/User/GetAPPAuthList', ok([{ AuthorID: 'M09I06' }]))
  await app.page.evaluate(() => globalThis.shell.openAlone('center'))
  await tap(app, '关闭系统')
  const yes = app.top.getByRole('button', { name: '是', exact: true })
  const first = await yes.boundingBox()
  await yes.tap()
  await expect(app.top.getByText('严重警告')).toBeVisible()
  expect((await yes.boundingBox())?.x).toBeLessThan(first?.x ?? 0)
  expect(app.sent('/query/OfflineServer')).toHaveLength(0)
  await yes.tap()
  await app.says('远程关闭服务成功！！！')
})

test('back goes through an embedded page before it leaves it', async ({ app }) => {
  const { page } = app
  await app.startAs('sales', 'center')
  await tap(app, '关于泽瑞')
  await tap(app, '隐私政策')
  const text = page.frameLocator('iframe')
  const goOn = async () => {
    await text.getByRole('link', { name: 'Cookie 的使用' }).tap()
    await text.getByRole('link', { name: '你的权利' }).tap()
    await expect(text.getByRole('heading', { name: '你的权利' })).toBeVisible()
  }
  const first = text.getByRole('heading', { name: '一、收集的信息' })
  await goOn()
  await tap(app, '返回')
  await expect(text.getByRole('heading', { name: 'Cookie 的使用' })).toBeVisible()
  await tap(app, '返回')
  await expect(first).toBeVisible()
  await goOn()
  await page.evaluate(() => history.back())
  await expect(text.getByRole('heading', { name: 'Cookie 的使用' })).toBeVisible()
  await page.evaluate(() => history.back())
  await expect(first).toBeVisible()
  await page.evaluate(() => history.back())
  await expect(app.top).toHaveAttribute('data-window', 'about_us')
  await tap(app, '返回')
  await expect(app.top).toHaveAttribute('data-window', 'center')
})

test.describe('a page from elsewhere', () => {
  test.use({ allowedErrors: [/navigat/] })

  test('never leads the app away, and can be opened in the browser', async ({ app }) => {
    // It goes on loading for good, and waits for a tap.
    const leads = 'setInterval(() => { if (navigator.userActivation.isActive) top.location = "about:blank" }, 100)'
    const body = `<h1>服务协议</h1><img src="never.png"><script>${leads}</script>`
    await app.page.route('**/never.png', () => {})
    await app.page.route('**/site/agreement.html', (route) => route.fulfill({ contentType: 'text/html', body }))
    await app.startAs('sales', 'center')
    await app.open('ServiceAgreement')
    await app.page.frameLocator('iframe').getByRole('heading').tap()
    await app.page.waitForTimeout(500)
    await expect(app.top).toHaveAttribute('data-window', 'ServiceAgreement')
    const outside = app.page.waitForEvent('popup')
    await tap(app, '在浏览器中打开')
    expect((await outside).url()).toContain('/site/agreement.html')
  })
})

test('an account of the staff is found and deregistered, and the list follows', async ({ app }) => {
  const { page, top } = app
  await app.startAs('manager', 'work')
  await app.open('UnAccount')
  await expect(top.getByText('周启明')).toBeVisible()
  await tap(app, '查找')
  await page.getByPlaceholder('根据姓名/手机号查询').fill(' 何佳 ')
  await page.keyboard.press('Enter')
  await expect(top.getByText('周启明')).toHaveCount(0)
  await tap(app, '注销')
  await tap(app, '确定')
  await tap(app, '确认')
  await app.says('注销成功')
  await expect(top.getByText('何佳')).toHaveCount(0)
  expect(app.sent('/User/UnAccountByUserIDRiZhi').at(-1)?.fields).toEqual({
    struserID: 'FT002',
    strcustmob: '13800000006',
  })
})

test.describe('on an Android phone', () => {
  test.use({
    userAgent: 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/130.0 Mobile Safari/537.36',
  })

  test('a notice says what the gallery is for and holds nothing up', async ({ app }) => {
    await app.startAs('sales', 'center')
    await pickAvatar(app)
    const notice = app.page.getByRole('button', { name: '存储权限使用说明' })
    await expect(notice).toContainText('用于相册选择图片上传账号头像')
    await expect(app.top.locator('img.avatar')).toBeVisible()
    await notice.tap()
    await expect(notice).toHaveCount(0)
  })
})
