import { expect, test } from './app.ts'

test('a notice that was read no longer waits on the home tab', async ({ app }) => {
  await app.startAs('accountant')
  const bell = app.top.getByRole('button', { name: '消息' })
  await expect(bell).toHaveText('3')
  await bell.tap()
  const unread = app.top.getByRole('tab', { name: '未读' })
  const notices = app.top.getByRole('article')
  await expect(unread).toHaveText('未读3')
  await notices.first().tap()
  await expect(notices).toHaveCount(2)
  await expect(unread).toHaveText('未读2')

  // What is read already has nothing more to it.
  await app.top.getByRole('tab', { name: '已读' }).tap()
  await notices.first().tap()
  expect(app.sent('/Notice/fsetNoticeReaded')).toHaveLength(1)
  await app.back()
  await expect(bell).toHaveText('2')

  await app.open('Message')
  await app.top.getByRole('button', { name: '清除未读' }).tap()
  await app.top.getByRole('button', { name: '确定' }).tap()
  await expect(app.top).toContainText('没有更多数据了')
  await app.back()
  await expect(bell).toHaveText('')
})
