import { refused } from '../demo/http/endpoints.ts'
import { expect, test } from './app.ts'

/** What no finger has tapped may open nothing outside the browser. */
test.use({ allowedErrors: [/Not allowed to launch/] })

test('a message from a template goes out through the phone, and is kept once its program has come up', async ({
  app,
}) => {
  const { page, top } = app
  await app.startAs('sales')
  await app.open('SendMessage', {
    telno: '138 0000 0131',
    custname: '林晓',
    precustcode: 'YX0131',
    custcode: 'KH0131',
  })
  const text = top.getByRole('textbox')
  await text.fill('您好')
  await top.getByRole('button', { name: '模板' }).tap()
  await top.getByRole('button', { name: '常用短信模板' }).tap()
  await top.getByRole('button', { name: /活动邀约/ }).tap()
  await top.getByRole('button', { name: '选好了' }).tap()
  await expect(text).toHaveValue(/会员专场/)

  // Nothing here opens such a link. The browser may ask with what to, and takes no taps from then on.
  await top.getByRole('button', { name: '发送' }).dispatchEvent('click')
  await expect(top.getByRole('dialog')).toContainText('短信发送失败！')
  await top.getByRole('button', { name: '确定' }).dispatchEvent('click')
  expect(app.sent('/precustfollow/add')).toHaveLength(0)

  app.demo.answer('/precustfollow/add', refused('客户已流失！'))
  await top.getByRole('button', { name: '发送' }).dispatchEvent('click')
  await page.evaluate(() => globalThis.dispatchEvent(new Event('blur')))
  await app.says('客户已流失！')
  expect(app.sent('/precustfollow/add').at(-1)?.fields).toMatchObject({
    FPreCode: 'YX0131',
    CustCode: 'KH0131',
    FollowType: '短信',
    Follow: await text.inputValue(),
    STime: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/),
  })
})
