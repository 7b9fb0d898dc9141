import { followUps } from '../demo/business/activities.ts'
import { type Face, faces } from '../demo/business/faces.ts'
import { staff } from '../demo/business/staff.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const mark = '/PreCustomer/UserIDSetType'
const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()
/** Taps are held off for a while after each other. */
const rest = ({ page }: App) => page.clock.fastForward(2000)

/** A new face of today's list, on its way to be marked. */
async function openNewFace(app: App): Promise<Face> {
  await app.page.clock.install()
  await app.startAs('manager', 'face')
  await app.top.getByRole('article').filter({ hasText: '未打标' }).first().getByText('编辑资料').tap()
  await expect(app.top.getByRole('textbox', { name: '姓名' })).toBeVisible()
  const { fields } = app.sent('/precustomer/GetFaceDesc')[0] ?? {}
  const face = app.demo.business.all(faces).find(({ visits }) => visits.some(({ id }) => String(id) === fields?.fid))
  if (!face) throw new Error('no face was asked for')
  return face
}

test('a new face gets a name, and the list knows it', async ({ app }) => {
  const face = await openNewFace(app)
  await tap(app, '提交')
  await app.says('客户姓名不能为空')
  await app.top.getByRole('textbox', { name: '姓名' }).fill('林可')
  await app.top.getByRole('textbox', { name: '手机' }).fill('13900001234')
  await rest(app)
  await tap(app, '提交')
  await expect(app.top).toHaveAttribute('data-window', 'face')
  await expect(app.top.getByRole('heading', { name: '林可' }).first()).toBeVisible()
  expect(app.sent(mark)).toHaveLength(1)
  expect(face.markings[0]?.said).toMatchObject({ UserType: 'NEW', CustType: '0', FF: '0', CustFrom: '自然进店' })
  await expect.poll(() => app.demo.business.all(followUps)[0]?.said).toContain('手机:[null->13900001234]')
  const { customer, means } = app.demo.business.all(followUps)[0] ?? {}
  expect([customer?.name, means]).toEqual(['林可', '打标'])
})

test('who is told apart from earlier visitors is marked, and not they', async ({ app }) => {
  const face = await openNewFace(app)
  const [visit] = face.visits
  await app.top.getByRole('textbox', { name: '姓名' }).fill('林可')
  await app.top.getByRole('button', { name: '拆分' }).first().tap()
  await tap(app, '是')
  await expect(app.top.getByRole('button', { name: '拆分' })).toHaveCount(1)
  await tap(app, '提交')
  await expect(app.top).toHaveAttribute('data-window', 'face')
  const marked = app.demo.business.all(faces).filter(({ markings }) => markings[0]?.said.CustName === '林可')
  expect(marked.map(({ visits }) => visits)).toEqual([[visit]])
})

test('whom a colleague has marked meanwhile stays theirs', async ({ app }) => {
  const face = await openNewFace(app)
  const [colleague] = app.demo.business.all(staff).filter(({ role }) => role === 'sales')
  if (!colleague) throw new Error('there is no colleague')
  face.markings.unshift({ id: 999, by: colleague, said: { UserType: 'NEW', CustName: '林可', CustMob: '13900001234' } })
  await app.top.getByRole('textbox', { name: '姓名' }).fill('别人')
  await tap(app, '提交')
  await app.says(`此客户已被[${colleague.name}]打标，您不可以更改！`)
  expect(app.sent(mark)).toHaveLength(0)
  // Nor does their customer become part of somebody else.
  await app.top
    .getByRole('button', { name: /本人$|是本人吗/ })
    .first()
    .tap()
  await tap(app, '确定')
  await expect.poll(() => app.sent('/precustomer/GetFaceDesc')).toHaveLength(3)
  await expect(app.top).toHaveAttribute('data-window', 'camare_details')
  expect(app.demo.business.all(faces)).toContain(face)
})

test.describe('on a bad day', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('a known face takes others of the day into its company, and lets them go', async ({ app }) => {
    const { demo, top } = app
    await app.page.clock.install()
    await app.startAs('manager', 'face')
    await top.getByRole('article').filter({ hasText: '已打标' }).first().getByText('导购').tap()
    await tap(app, '关联')
    const others = top.getByRole('button', { name: /^客户\d+$/ })
    await others.first().tap()
    demo.answer('/precustomer/SetUserIDRelation', refused('服务器忙'))
    await tap(app, '确认关联')
    await tap(app, '是')
    await app.says('服务器忙')
    demo.answer('/precustomer/SetUserIDRelation', undefined)
    await expect(top.getByText(/已选择/)).toContainText('1')
    // A colleague has picked somebody else meanwhile.
    const { UserID, UserID2 = '' } = app.sent('/precustomer/SetUserIDRelation')[0]?.fields ?? {}
    const all = demo.business.all(faces)
    const known = all.find(({ id }) => id === UserID)
    const other = all.find(
      (one) => one !== known && !UserID2.includes(one.id) && one.visits[0]?.store === known?.visits[0]?.store,
    )
    if (other) other.company = known
    await tap(app, '确认关联')
    await tap(app, '是')
    await app.says('关联成功！')
    await expect(top.getByRole('heading', { name: '已关联：2人' })).toBeVisible()

    await rest(app)
    await top.getByRole('button', { name: /打标：/ }).tap()
    await expect(app.window('marking_details')).toBeVisible()
    await app.back()
    await tap(app, '关联的客户')
    await expect(app.window('camare')).toBeVisible()
    // No reply says so, but whoever is asked again knows that it was done.
    demo.answer('/precustomer/DelUserIDRela', 'lost on the way back')
    await tap(app, '取消关联')
    await tap(app, '是')
    await expect(top).toHaveAttribute('data-window', 'face_details')
    await expect(top.getByRole('heading', { name: '已关联：1人' })).toBeVisible()
  })
})
