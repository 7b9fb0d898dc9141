import { expect, tapUntil, test } from './app.ts'

test.use({ allowedErrors: [/Failed to load resource/], permissions: ['clipboard-read', 'clipboard-write'] })

test('a firm’s own server is asked at the address that the register names', async ({ app }) => {
  await app.startAs('manager', 'ZWInsiderCRM')
  const { top, demo } = app
  await top.getByRole('article').filter({ hasText: '慕居家居' }).tap()
  const server = top.getByRole('article').filter({ hasText: '正式服务器' })
  await server.getByRole('button', { name: '复制' }).tap()
  await app.says(`已复制${demo.url}`)

  demo.answer('/Query/GetBranchListForCRM', 'no connection')
  await tapUntil(server.getByRole('button', { name: '查看分店' }), app.window('ZWInsiderCRM_branch'))
  await expect(top).toContainText('网络异常！（error）')
  demo.answer('/Query/GetBranchListForCRM', undefined)
  await top.getByRole('button', { name: '重新加载' }).tap()
  await expect(top.getByRole('article').filter({ hasText: '宝安体验馆' })).toContainText('已失效')
  await top.getByRole('button', { name: '返回上一页' }).tap()

  await tapUntil(server.getByRole('button', { name: '操作日志' }), app.window('ZWInsiderCRM_Operate'))
  await top.getByPlaceholder('操作内容/操作人查询').fill(' 登录 ')
  await top.getByRole('button', { name: '查询' }).tap()
  await expect(top.getByRole('article').first()).toContainText('登录系统')
  expect(app.sent('/Query/GetERPRiZhiForCRM').map(({ fields }) => fields.strquery)).toEqual(['', ' 登录 '])
})
