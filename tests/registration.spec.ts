import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

/** 黄志远 has an app account; whoever takes it anew is asked the same. */
const member = { staffId: 'lg002', phone: '13800000009', captcha: '660009' }

async function fill({ top, demo }: App, captcha = '') {
  await top.getByLabel('服务器地址').fill(` HTTP://${demo.business.address.replace(':', '：')}/ `)
  await top.getByLabel('员工账号').fill(member.staffId)
  await top.getByLabel('密码', { exact: true }).fill('lg002888')
  await top.getByLabel('手机号').fill(member.phone)
  await top.getByLabel('验证码', { exact: true }).fill(captcha)
}
const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).tap()

test('somebody of the staff gets an account and finds it in the list', async ({ app }) => {
  const { page, demo, top } = app
  await app.start()
  await page.getByRole('checkbox').tap()
  await tap(app, '注册账号')
  await expect(app.window('reg')).toBeVisible()

  await tap(app, '获取验证码')
  await app.says('服务器地址不能为空!')
  await fill(app)
  await top.getByLabel('手机号').fill(' 1380000000')
  await tap(app, '获取验证码')
  await app.says('请输入正确的手机号!')
  expect(app.sent('/User/CheckMobisExist')).toHaveLength(0)

  await fill(app)
  await tap(app, '获取验证码')
  await app.says('验证码已经发送,请注意查收短信')
  await expect(app.top.getByRole('button', { name: /^5\ds 重新发送$/ })).toBeDisabled()
  await expect(top.getByLabel('验证码', { exact: true })).toBeFocused()

  await tap(app, '注册')
  await expect(page.getByText('了解详细信息')).toBeVisible()
  await tap(app, '同意')
  await tap(app, '注册')
  await app.says('请勾选同意服务协议和用户隐私政策')
  await app.top.getByRole('checkbox').tap()
  await tap(app, '注册')
  await app.says('验证码不允许为空')
  await top.getByLabel('验证码', { exact: true }).fill(member.captcha)
  await tap(app, '注册')
  await expect(app.window('account').getByText('LG002-黄志远')).toBeVisible()
  expect(app.sent('/user/register').at(-1)?.fields).toEqual({
    serverurl: demo.business.address,
    username: 'LG002',
    password: 'lg002888',
    accounttype: '2',
    account: member.phone,
  })
})

test('a refused registration leaves whoever is signed in as they were', async ({ app }) => {
  await app.startAs('manager', 'center')
  const token = await app.held('token')
  await app.open('reg')
  await fill(app, member.captcha)
  await app.top.getByRole('checkbox').tap()
  app.demo.answer('/user/register', refused('该工号已停用！'))
  await tap(app, '注册')
  await app.says('该工号已停用！')
  expect([await app.held('token'), await app.held('account')]).toEqual([token, '13800000001'])

  // The server that was typed in gets to know nothing of the session.
  await tap(app, '获取验证码')
  await expect.poll(() => app.sent('/User/CheckMobisExist').at(-1)?.token).toBeUndefined()
  expect(app.sent('/user/registercheckphone').at(-1)?.token).toBeUndefined()
  expect(app.sent('/UpdateVersion/UpdateZwAPI').at(-1)?.token).toBeUndefined()
})

test('a registration that is left signs nobody in; once it is on its way, the page stays for it', async ({ app }) => {
  const { page, demo } = app
  await app.start()
  await app.open('reg')
  await fill(app, member.captcha)
  await app.top.getByRole('checkbox').tap()
  demo.delay('/user/checkcaptcha', 800)
  await tap(app, '注册')
  await expect.poll(() => app.sent('/user/checkcaptcha')).toHaveLength(1)
  await app.giveUp()
  await expect(app.window('reg')).toHaveCount(0)
  await page.waitForTimeout(1000)
  expect([app.sent('/user/register').length, await app.held('token')]).toEqual([0, null])

  await app.open('reg')
  await fill(app, member.captcha)
  await app.top.getByRole('checkbox').tap()
  demo.delay('/user/checkcaptcha', 0)
  demo.delay('/user/register', 800)
  await tap(app, '注册')
  await expect.poll(() => app.sent('/user/register')).toHaveLength(1)
  await app.back()
  await app.says('正在提交，请稍候')
  await expect(app.window('account')).toBeVisible()
})
