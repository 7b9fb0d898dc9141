import { expect, test } from './app.ts'

test('a phone number and its captcha lead into the app, and the next start signs in by itself', async ({ app }) => {
  const { page, demo } = app
  await app.start()
  const person = demo.people[0]!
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
  await expect(app.window('account')).toBeHidden()
  await page.getByLabel('验证码', { exact: true }).fill(person.captcha)
  await page.getByRole('button', { name: '立即登录' }).tap()

  await app.window('account').getByRole('button', { name: person.name }).first().tap()
  await expect(page.getByRole('button', { name: '工作', exact: true })).toBeVisible()

  await page.reload()
  await expect(app.window('index')).toBeVisible()
  expect(app.sent('/user/login').at(-1)?.fields).toMatchObject({ account: person.phone, accounttype: '2' })
})
