import { fileURLToPath } from 'node:url'
import { type FactoryPayment, factoryPayments } from '../demo/business/factory-payments.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

const picture = fileURLToPath(new URL('../demo/photos/sofa.jpg', import.meta.url))

const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const card = ({ top }: App, number: string) => top.getByRole('article').filter({ hasText: number })
const openPayment = ({ demo }: App) =>
  demo.business.all(factoryPayments).find(({ reviewed, locked }) => !reviewed && !locked) as FactoryPayment

async function agree(app: App, name: string, question: string) {
  await button(app, name).tap()
  await expect(app.top.getByRole('dialog')).toContainText(question)
  await button(app, '确定').tap()
}

test('an accountant reviews, locks and approves a payment, and the list knows', async ({ app }) => {
  const { id } = openPayment(app)
  await app.startAs('accountant', 'work')
  await button(app, '工厂付款').tap()
  await card(app, id).tap()
  await agree(app, '业务审核', '确定业务核准吗？')
  await expect(button(app, '业务已审')).toBeVisible()
  await agree(app, '未锁定', '确定锁定工厂付款单？')
  await expect(button(app, '已锁定')).toBeVisible()
  await agree(app, '财务未核', '确定财务核准工厂付款单？')
  await expect(button(app, '财务已核')).toBeVisible()
  expect(app.sent('/author/checkauthor').map(({ fields }) => fields.authorid)).toEqual([
    'M06I07I10',
    'M06I07I09',
    'M06I07I04',
    'M06I07I08',
  ])

  await app.back()
  await expect(card(app, id)).toHaveCount(0)
  await app.top.getByRole('tab', { name: '财务已核' }).tap()
  await expect(card(app, id)).toContainText('已核准')
})

test('a payment takes pictures and changes only as long as nobody has signed it', async ({ app }) => {
  const payment = openPayment(app)
  const extras = { strBillNo: payment.id }
  const asked = () => app.sent('/author/checkauthor').filter(({ fields }) => fields.authorid === 'M06I07I02').length
  await app.startAs('accountant', 'work')
  for (const [flags, change, add] of [
    [
      { approved: true, locked: true, reviewed: true },
      '工厂付款单已财务核准不能修改！！！',
      '工厂付款单已经锁定不能上传图片！！！',
    ],
    [{ approved: false }, '工厂付款单已经锁定不能修改！！！', '工厂付款单已经锁定不能上传图片！！！'],
    [{ locked: false }, '工厂付款单业务已审不能修改！！！', '工厂付款单业务已审不能上传图片！！！'],
  ] as const) {
    Object.assign(payment, flags)
    await app.open('FactoryPayment_details', extras)
    await button(app, '修改').tap()
    await app.says(change)
    await button(app, '上传图片').first().tap()
    await app.says(add)
  }
  expect(asked()).toBe(0)
})

test('a refused picture leaves the slot as it was', async ({ app }) => {
  const payment = openPayment(app)
  const slot = (at: number) => app.top.getByRole('button', { name: `图片 ${at}` }).locator('img')
  async function add(at: number) {
    await button(app, '上传图片')
      .nth(at - 1)
      .tap()
    const chooser = app.page.waitForEvent('filechooser')
    await button(app, '从手机相册选择').tap()
    await (await chooser).setFiles(picture)
  }
  await app.startAs('accountant', 'work')
  await app.open('FactoryPayment_details', { strBillNo: payment.id })
  await add(1)
  await app.says('上传成功')
  expect(await slot(1).getAttribute('src')).toContain(payment.pictures[0])

  app.demo.answer('/pchsPaybill/fpchspayUpLoadImage', refused('单据正在审核'))
  await add(3)
  await app.says('单据正在审核')
  await expect(slot(3)).toHaveCount(0)
  app.demo.answer('/pchsPaybill/fpchspayUpLoadImage', undefined)
  await add(3)
  await app.says('上传成功')
  expect(await slot(3).getAttribute('src')).toContain(payment.pictures[2])
})
