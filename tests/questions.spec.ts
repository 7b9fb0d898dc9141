import { expect, test } from './app.ts'

test.use({ allowedErrors: [/Failed to load resource/] })

test('an answer is typed above the keyboard, whose key sends it; one that may have been stored isn’t sent again unasked', async ({
  app,
}) => {
  const { demo, page, top } = app
  await app.startAs('sales', 'questions')
  await top.getByRole('article').first().tap()
  const field = top.getByRole('textbox', { name: '回答' })
  await field.tap()
  await page.setViewportSize({ width: 390, height: 500 })
  await page.keyboard.type('先量电梯。')
  await expect(field).toBeInViewport()
  await expect(field).toHaveValue('先量电梯。')

  const answer = '/questionanswer/answer'
  demo.answer(answer, 'lost on the way back')
  await page.keyboard.press('Enter')
  await app.says('网络异常！')
  await app.back()
  await expect(top.getByText('资料未保存')).toBeVisible()
  await top.getByRole('button', { name: '取消' }).tap()
  demo.answer(answer, undefined)
  await top.getByRole('button', { name: '发送' }).tap()
  await expect(top.getByText(/可能已经保存成功/)).toBeVisible()
  await top.getByRole('button', { name: '确定' }).tap()
  await expect(field).toHaveValue('')
  expect(app.sent(answer)).toHaveLength(2)
})
