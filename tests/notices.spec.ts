import { notices as written } from '../demo/business/notices.ts'
import { expect, test } from './app.ts'

test('a notice that was read no longer waits on the home tab, and however long it was, the next one follows', async ({
  app,
}) => {
  const [newest] = app.demo.business.all(written).filter(({ to, read }) => to.job === '会计' && !read)
  if (newest) newest.text = newest.text.repeat(60)
  await app.page.setViewportSize({ width: 390, height: 320 })
  await app.startAs('accountant')
  const bell = app.top.getByRole('button', { name: '消息' })
  await expect(bell).toHaveText('3')
  await bell.tap()
  const unread = app.top.getByRole('tab', { name: '未读' })
  const notices = app.top.getByRole('article')
  await expect(unread).toHaveText('未读3')
  await notices.nth(1).getByRole('heading').scrollIntoViewIfNeeded()
  await notices.first().tap()
  await expect(notices).toHaveCount(2)
  await expect(notices.first().getByRole('heading')).toBeInViewport()
  await expect(unread).toHaveText('未读2')

  // What is read already has nothing more to it.
  await app.top.getByRole('tab', { name: '已读' }).tap()
  await expect(app.top.getByRole('heading', { name: '价目表更新' })).toBeVisible()
  await expect(app.top.getByRole('button', { name: '价目表更新' })).toHaveCount(0)
  await app.back()
  await expect(bell).toHaveText('2')

  await app.open('Message')
  await app.top.getByRole('button', { name: '清除未读' }).tap()
  await app.top.getByRole('button', { name: '确定' }).tap()
  await expect(app.top).toContainText('没有更多数据了')
  await app.back()
  await expect(bell).toHaveText('')
})
