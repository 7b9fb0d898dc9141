import { computers } from '../demo/business/computers.ts'
import { staff } from '../demo/business/staff.ts'
import { staffRecords } from '../demo/business/staff-records.ts'
import { stores } from '../demo/business/stores.ts'
import { type App, expect, test } from './app.ts'

test.use({ allowedErrors: [/ERR_EMPTY_RESPONSE/] })

const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()

test('a computer is let in and shut out again; one that a colleague has decided on stays as it is', async ({ app }) => {
  await app.page.clock.install()
  await app.startAs('manager', 'work')
  await app.open('MacSettings')
  const [first, second] = app.demo.business.all(computers)
  if (!first || !second) throw new Error('No computer waits.')
  const card = (text: string) => app.top.getByRole('article').filter({ hasText: text })
  const decide = async (mac: string, decision: string) => {
    await app.page.clock.fastForward(2000)
    await card(mac).getByRole('button', { name: decision }).tap()
    await tap(app, '确定')
  }
  await decide(first.mac, '通过')
  await expect(card(first.mac)).toHaveCount(0)
  expect(first.state).toBe('已生效')

  second.state = '已拒绝'
  await decide(second.mac, '通过')
  await app.says('该申请已经处理！')
  expect(second.state).toBe('已拒绝')

  await app.top.getByRole('tab', { name: '已生效' }).tap()
  await expect(card(first.mac)).toContainText('李雯')
  await decide(first.mac, '删除')
  await expect(card(first.mac)).toHaveCount(0)
  expect(first.state).toBe('已失效')
})

async function pick(app: App, label: string, name: string) {
  await app.top.getByText(label, { exact: true }).tap()
  await app.top.locator('.van-picker').getByText(name, { exact: true }).tap()
  await app.page.clock.fastForward(3000)
}

test('a new record gets a number that nobody else has, and is kept once', async ({ app }) => {
  const { demo, page, top } = app
  const records = demo.business.all(staffRecords)
  await page.clock.install()
  await app.startAs('manager', 'Employee')
  demo.delay('/StaffData/fGetJobnum', 1500)
  await tap(app, '添加')
  await top.getByLabel('姓名').fill('苏晴')
  await top.getByLabel('手机').fill('13811112222')
  // The number isn't there yet: the save waits for it.
  await tap(app, '立即提交')
  await app.says('请选择分店！')
  expect(JSON.parse(app.sent('/StaffData/SQLAddStaffData')[0]?.fields.strStaffData ?? '')).toMatchObject({
    ...{ JobNum: 'YG101', staffName: '苏晴', WorkStatus: 0, DateType: '公历', companyname: '' },
  })
  demo.delay('/StaffData/fGetJobnum', 0)
  await pick(app, '分店', '福田门店')
  await pick(app, '仓库', '福田门店仓')

  const [other] = records
  if (!other) throw new Error('Nobody works here.')
  records.push({ ...other, id: 'YG101', JobNum: 'YG101' })
  await tap(app, '立即提交')
  await app.says('工号已经存在！')
  await expect(top.getByLabel('工号')).toHaveValue('YG102')
  await expect(top.getByLabel('姓名')).toHaveValue('苏晴')

  demo.answer('/StaffData/SQLAddStaffData', 'lost on the way back')
  await page.clock.fastForward(3000)
  await tap(app, '立即提交')
  await app.says('网络异常！')
  await page.clock.fastForward(11_000)
  await tap(app, '立即提交')
  await app.says('修改成功！')
  expect(records.filter(({ staffName }) => staffName === '苏晴')).toHaveLength(1)
  await expect(top.getByRole('article').filter({ hasText: '苏晴' })).toContainText('YG102')
})

test('who may not see identity papers leaves them as they are', async ({ app }) => {
  const { all, find } = app.demo.business
  const me = find(staff, 'NS001')
  const record = find(staffRecords, 'FT002')
  if (!me || !record) throw new Error('They have left.')
  me.store = all(stores)[2] ?? me.store
  const before = { ...record }
  await app.startAs('manager', 'Employee')
  await app.open('Employee_details', { struserId: 'FT002' })
  await expect(app.top.getByText('现住址')).toBeVisible()
  await expect(app.top.getByText('身份证号码')).toHaveCount(0)
  await tap(app, '修改资料')
  await expect(app.top.getByLabel('工号')).toHaveAttribute('readonly')
  await expect(app.top.getByText('身份证号码')).toHaveCount(0)
  await app.top.getByLabel('短号').fill('677')
  await tap(app, '立即提交')
  await expect(app.top.getByText('677')).toBeVisible()
  expect(record).toMatchObject({
    ...before,
    LinkName: '',
    LinkTel: '',
    remark: '',
    LeaveTime: '',
    ThreeLike: record.ThreeLike,
    fProfile: null,
    StaffShort: '677',
  })
})
