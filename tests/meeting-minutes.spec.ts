import { expect, tapUntil, test } from './app.ts'

test('the minutes go out once, and again only after a question', async ({ app }) => {
  await app.startAs('sales', 'center')
  await app.open('AddBusiness')
  const send = app.top.getByRole('button', { name: '立即提交' })
  await send.last().tap()
  await app.says('提交成功')
  const again = app.top.getByRole('dialog').filter({ hasText: '已经添加成功，要再添加一条吗？' })
  await tapUntil(send.first(), again)
  await again.getByRole('button', { name: '取消' }).tap()
  await app.top.getByLabel('意向客户逼单方面').first().fill('三位客户约了周末')
  await tapUntil(send.last(), again)
  await again.getByRole('button', { name: '确定' }).tap()
  await expect.poll(() => app.sent('/QDWApi/WeeklyMeeting/sqlAddWeeklyMeeting').length).toBe(2)

  const [blank, filled] = app
    .sent('/QDWApi/WeeklyMeeting/sqlAddWeeklyMeeting')
    .map(({ fields }) => JSON.parse(fields.WeeklyMeetingItem ?? ''))
  const today = new Date()
  const fDate = [today.getFullYear(), today.getMonth() + 1, today.getDate()].join('-')
  expect(blank).toMatchObject({ fDate, fAddress: '办公室', fhost: '', fPremaintain: '' })
  expect(filled).toEqual({ ...blank, fPremaintain: '三位客户约了周末' })
})
