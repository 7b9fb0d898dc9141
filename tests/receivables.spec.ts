import { otherReceivables } from '../demo/business/other-receivables.ts'
import { advanceOffsets } from '../demo/business/receipts.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const card = ({ top }: App, number: string) => top.getByRole('article').filter({ hasText: number })
const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })

/** Taps a button and says yes to the question that follows. */
async function agree(app: App, name: string, question: string) {
  await button(app, name).tap()
  await expect(app.top.getByRole('dialog')).toContainText(question)
  await button(app, '确定').tap()
}

function first<T>(rows: T[], fits: (row: T) => boolean): T {
  const found = rows.find(fits)
  if (!found) throw new Error('The business has no such record.')
  return found
}

test('an advance tells what it paid for; once it is locked nobody changes it or adds pictures', async ({ app }) => {
  const { advance, order } = first(app.demo.business.all(advanceOffsets), (one) => !one.advance.locked)
  await app.startAs('manager', 'work')
  await button(app, '客户预收').tap()
  await button(app, '查找').tap()
  await app.top.getByRole('searchbox').fill(` ${advance.id} `)
  await app.page.keyboard.press('Enter')
  await expect(card(app, advance.id)).toContainText('未锁定')
  await card(app, advance.id).tap()
  await expect(card(app, order.id)).toContainText(String(advance.amount))

  await agree(app, '未锁定', '确定锁定预收款冲账处理单？')
  await app.says(`预收款冲账处理单[${advance.id}]锁定成功！`)
  await button(app, '修改').tap()
  await app.says('预收款冲账处理已经锁定不能修改！')
  await button(app, '上传图片').first().tap()
  await app.says('预收款冲账处理单已经锁定不能上传图片！！！')
  expect(app.sent('/author/checkauthor')).toEqual([])

  await app.back()
  await expect(card(app, advance.id)).toContainText('已锁定')
})

test('what a customer owes is locked for good, but written off and back at any time', async ({ app }) => {
  const bill = first(app.demo.business.all(otherReceivables), ({ locked }) => !locked)
  const rights = () => app.sent('/author/checkauthor').map(({ fields }) => fields.authorid)
  await app.startAs('accountant', 'work')
  await button(app, '其他应收').tap()
  await card(app, bill.id).tap()
  await agree(app, '未锁定', '确定锁定客户其他应收单？')
  await agree(app, '财务核准', '确定核准客户其他应收单？')
  await expect(button(app, '财务已核')).toBeVisible()
  expect(rights()).toEqual(['M04I04I08', 'M04I04I04', 'M04I04I07'])

  await agree(app, '未核销', '确定核销客户其他应收单？')
  await agree(app, '已核销', '确定取消核销客户其他应收单？')
  await expect(button(app, '未核销')).toBeVisible()
  await button(app, '已锁定').tap()
  await app.says('客户其他应收单据已锁定')
  await button(app, '修改').tap()
  await app.says('客户其他应收单已财务核准，不能修改！')
  expect(rights()).toHaveLength(3)

  app.demo.answer('/AccOtherPayBill/fGovPayed', refused('本月账期已关闭'))
  await agree(app, '未核销', '确定核销客户其他应收单？')
  await app.says('本月账期已关闭')
  await expect(button(app, '未核销')).toBeVisible()
})
