import { computers } from '../demo/business/computers.ts'
import { type App, expect, test } from './app.ts'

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
