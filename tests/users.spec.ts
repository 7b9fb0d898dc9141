/*
 * Drives the user windows in a browser against a demo server whose records the tests can reach
 * through `demo`. A test stages a failing, lost or late answer, taps its way through a form, and
 * then reads the records to see what the server kept. The first test also speaks to the server
 * directly, to learn what a token is worth before and after its owner is shut out. Tests that use
 * submit install the page's clock before the app starts, because rest moves that clock on.
 */
import { staff } from '../demo/business/staff.ts'
import { staffRecords } from '../demo/business/staff-records.ts'
import { ask } from '../demo/client.ts'
import { type App, expect, test } from './app.ts'

test.use({ allowedErrors: [/ERR_EMPTY_RESPONSE/] })

/**
 * A question that lies over a form may have a button of the same name, so the last match is taken.
 * The exact name keeps '添加' from finding '提交添加' as well.
 */
const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()
const box = ({ top }: App, name: string) => top.getByRole('checkbox', { name, exact: true })
/** Taps are held off for a while after each other. */
const rest = ({ page }: App) => page.clock.fastForward(11_000)
/** Sends a form, and says yes to its question. */
async function submit(app: App, word: string) {
  await rest(app)
  await tap(app, word)
  await tap(app, '确定')
}

test('one of the staff becomes a user, registers, may do what their role allows, and is shut out', async ({ app }) => {
  const { demo, page, top } = app
  const { find, all, address } = demo.business
  const [colleague] = all(staffRecords)
  if (!colleague) throw new Error('Nobody works here.')
  const [id, phone] = ['YG101', '13811112222']
  // A copy of somebody real fills every other field. It has to be there before the app starts, so
  // that the picker can offer it.
  all(staffRecords).push({ ...colleague, id, JobNum: id, staffName: '苏晴', StaffTel: phone })
  await page.clock.install()
  await app.startAs('manager', 'UserRights')

  await tap(app, '添加')
  await top.getByText('角色权限').tap()
  await app.says('请先选择用户')
  await top.getByText('用户', { exact: true }).tap()
  await top.locator('.van-picker').getByText('苏晴').tap()
  await expect(top.getByLabel('用户ID')).toHaveValue(id)
  await top.getByLabel('密码').fill('suqing1')
  await rest(app)
  await top.getByText('角色权限').tap()
  await top.getByRole('option').filter({ hasText: '门店导购' }).tap()
  await rest(app)
  await top.getByRole('button', { name: /^确定/ }).tap()
  await box(app, '福田门店 浏览').tap()
  // It was kept, but no answer says so: the next tap doesn't make them a user twice.
  demo.answer('/User/sqlAddUserItem', 'lost on the way back')
  await submit(app, '提交添加')
  await app.says('网络异常！')
  await submit(app, '提交添加')
  await app.says('修改成功！')
  await expect(top.getByRole('article').filter({ hasText: '苏晴' })).toHaveCount(0)
  // toMatchObject compares the length of arrays too: had the second submit added the user again,
  // two records would stand here and fail.
  expect(all(staff).filter(({ name }) => name === '苏晴')).toMatchObject([
    { id, roles: ['sales'], password: 'suqing1' },
  ])

  const register = (password: string) =>
    ask(demo, 'POST', '/maker/user/register', {
      ...{ serverurl: address, username: id, password, accounttype: 2, account: phone },
    })
  // The token is taken while the account is open and serves all later calls of asks, those after
  // the lock included.
  const { token } = (await register('suqing1')).data
  const asks = async (path: string, fields: Record<string, string>) =>
    (await ask(demo, 'GET', `/zwapi${path}`, fields, token)).data
  expect(await asks('/query/GetBranchList', { jobnum: id })).toMatchObject([{ ComName: '福田门店' }])
  expect(await asks('/author/checkauthor', { authorid: 'M04I00', objform: 'FrmMDIMain' })).toBe(true)
  expect(await asks('/author/checkauthor', { authorid: 'M09I01', objform: 'FrmMDIMain' })).toBe(false)

  await app.open('UserRights_details', { struserId: id })
  await tap(app, '修改资料')
  await expect(top).toHaveAttribute('data-window', 'UserRights_modify')
  // The password that is set while the form is open stays.
  const member = find(staff, id)
  if (!member) throw new Error('The new user is gone.')
  await box(app, '停用').tap()
  await rest(app)
  await top.getByText('角色权限').tap()
  await expect(top.getByRole('option').filter({ hasText: '门店导购' })).toHaveAttribute('aria-selected', 'true')
  await tap(app, '取消')
  // Changed behind the form's back, after it has loaded and before it is submitted. A form that
  // sent back the password it had read would restore 'suqing1'.
  member.password = 'suqing2'
  await submit(app, '提交修改')
  await expect(app.window('UserRights_modify')).toHaveCount(0)
  expect(member).toMatchObject({ password: 'suqing2', locked: true, roles: ['sales'] })
  // The token is still the one from before the lock, so the lock must also count for those who are
  // already registered.
  expect(await asks('/query/GetBranchList', { jobnum: id })).toBeNull()
  // The password is the current one, which leaves the lock as the reason for the refusal.
  expect((await register('suqing2')).message).toBe('该用户已停用，请联系管理员！')
})

test('a password is set for somebody else; the dialog stays until the server has taken it', async ({ app }) => {
  const { demo, top } = app
  const member = demo.business.find(staff, 'FT002')
  await app.startAs('manager', 'UserRights')
  await app.open('UserRights_details', { struserId: 'FT002' })
  await tap(app, '修改密码')
  await top.getByLabel('新密码').fill('新的')
  await top.getByLabel('确定密码').fill('新的')
  await tap(app, '确定')
  await app.says('输入的密码含有中文字符')
  for (const name of ['新密码', '确定密码']) await top.getByLabel(name).fill('hejia26')
  demo.answer('/User/sqlUpdateAnyUserPwd', 'no connection')
  await tap(app, '确定')
  await app.says('网络异常！')
  await expect(top.getByLabel('新密码')).toHaveValue('hejia26')
  // Takes the staged failure away, so that the same dialog, still filled in, can succeed.
  demo.answer('/User/sqlUpdateAnyUserPwd', undefined)
  await tap(app, '确定')
  await app.says('密码修改成功！')
  expect(member?.password).toBe('hejia26')
})

test('roles that could not be read stay as they are, and so does what is on its way to the server', async ({ app }) => {
  const { demo, page, top } = app
  await page.clock.install()
  await app.startAs('manager', 'UserRights')
  await app.open('UserRights_modify', { struserId: 'FT001' })
  demo.answer('/User/getUserAuthorUserGroup', 'no connection')
  await top.getByText('角色权限').tap()
  await expect(top.getByRole('button', { name: '重新加载' })).toBeVisible()
  // With no list of roles read, confirming could replace the real roles with none.
  await expect(top.getByRole('button', { name: '确定' })).toBeDisabled()
  await rest(app)
  await tap(app, '取消')
  demo.delay('/User/sqlEditUserItem', 1500)
  await submit(app, '提交修改')
  // What is ticked now would be lost: it isn't taken.
  await expect.poll(() => app.sent('/User/sqlEditUserItem')).toHaveLength(1)
  // A tap on bare coordinates doesn't wait for the box to become enabled, as a locator's tap
  // would. A box at 16, 300 is tapped at 24, 308.
  const { x, y } = (await box(app, '停用').boundingBox()) ?? { x: 0, y: 0 }
  await page.touchscreen.tap(x + 8, y + 8)
  await expect(box(app, '停用')).not.toBeChecked()
  await app.says('修改成功！')
  expect(demo.business.find(staff, 'FT001')).toMatchObject({ roles: ['manager', 'sales'], locked: false })
})
