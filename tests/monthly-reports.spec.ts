import { expect, test } from './app.ts'

test('a monthly report is written, read, changed and deleted', async ({ app }) => {
  await app.page.clock.install()
  await app.startAs('manager', 'work')
  await app.open('Add_Monthly')
  const button = (name: string) => app.top.getByRole('button', { name, exact: true })
  const cards = app.top.getByRole('article')
  await button('添加').tap()
  await button('立即提交').tap()
  await app.says('重点工作内容不能为空！')
  await app.top.getByLabel('重点工作').fill('样板间 换新\n邀约老客户')
  await button('立即提交').tap()
  await expect(app.window('Add_Monthly_add')).toHaveCount(0)
  const sent = JSON.parse(app.sent('/DailyMonth/SQLAddDailyMonth')[0]?.fields.strDailyMonthItem ?? '')
  expect(sent).toMatchObject({ billNo: '', fworkKey: '样板间[SPA]换新[Ent]邀约老客户', fwork: '', CreateDate: null })

  await expect(cards.first()).toContainText('样板间 换新')
  // Whoever is back within a second taps once more.
  await app.page.clock.fastForward(1000)
  await cards.first().tap()
  await expect(app.top.getByText('样板间 换新\n邀约老客户')).toBeVisible()
  await button('修改').tap()
  await app.top.getByLabel('下月计划').fill('交付及时率 95%')
  await button('立即提交').tap()
  await expect(app.top.getByText('交付及时率 95%')).toBeVisible()
  expect(JSON.parse(app.sent('/DailyMonth/SQLEditDailyMonth')[0]?.fields.strDailyMonthItem ?? '')).toMatchObject({
    fworkKey: sent.fworkKey,
    fPlan: '交付及时率[SPA]95%',
    EUser: '李雯',
  })

  await app.page.clock.fastForward(1000)
  await button('删除').tap()
  await button('是').tap()
  await app.says(/删除成功/)
  await expect(app.window('Add_Monthly_detail')).toHaveCount(0)
  await expect(cards.first()).not.toContainText('样板间 换新')
})
