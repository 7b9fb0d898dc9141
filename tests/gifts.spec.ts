import { customers } from '../demo/business/customers.ts'
import { exchanges, pointsLeft } from '../demo/business/exchanges.ts'
import { otherGoodsOut } from '../demo/business/other-goods.ts'
import { stockOf } from '../demo/business/stock.ts'
import { type App, expect, tapUntil, test } from './app.ts'

test.use({ allowedErrors: [/Failed to load resource/] })

const tap = ({ top }: App, name: string | RegExp) => top.getByRole('button', { name }).last().tap()
const gift = ({ top }: App, name: string, colour: string) =>
  top.getByRole('button', { name: new RegExp(`${name}.*${colour}`) })
const line = ({ top }: App, at: number) => top.getByRole('article').nth(at)
/** Chooses the entry that stands ready, or another one. */
async function pick(app: App, field: string, at: number, entry?: string) {
  const sheet = app.top.getByRole('dialog')
  await tapUntil(line(app, at).locator(`[data-field=${field}]`), sheet)
  await sheet.getByText(entry ?? '确定').tap()
  await expect(sheet).toHaveCount(0)
}

/** Somebody with points has chosen a lamp in two colours. */
async function chooseLamps(app: App) {
  await app.startAs('sales', 'PointsManagement')
  await tap(app, '添加')
  await app.top.getByPlaceholder('根据卡号/手机匹配客户信息').fill('V20260001')
  await tap(app, '匹配')
  await app.top.getByRole('option').tap()
  await tap(app, '确定')
  await expect(app.top.getByRole('heading', { name: '王敏' })).toBeVisible()
  await tapUntil(app.top.getByRole('button', { name: '添加产品' }), gift(app, '暖光台灯', '暖白'))
  await gift(app, '暖光台灯', '暖白').tap()
  await gift(app, '暖光台灯', '白色').tap()
  await gift(app, '月影台灯', '暖白').tap()
}

test('gifts go out for points: both are lowered, and what is typed outlives a refusal', async ({ app }) => {
  await chooseLamps(app)
  // The other colour stays chosen.
  await gift(app, '暖光台灯', '暖白').tap()
  await tap(app, /^确定/)
  await expect(line(app, 0)).toContainText('白色')
  await line(app, 1).getByText('月影台灯').tap()
  await tap(app, '删除')
  await tap(app, '是')
  await app.says('删除成功')
  await expect(app.top.getByRole('article')).toHaveCount(1)

  await pick(app, 'storeName', 0)
  await pick(app, 'SPositionCode', 0)
  await pick(app, 'fBatchNo', 0)
  const field = (name: string) => line(app, 0).locator(`[data-field=${name}] input`)
  await expect(field('SPositionCode')).not.toHaveValue('')
  const batch = await field('fBatchNo').inputValue()
  await pick(app, 'storeName', 0, '龙岗周转仓')
  await expect(field('SPositionCode')).toHaveValue('')
  await expect(field('fBatchNo')).toHaveValue(batch)
  await pick(app, 'storeName', 0, '南山中心仓')

  const { business } = app.demo
  const customer = business.all(customers).find(({ name }) => name === '王敏')
  if (!customer) throw new Error('Nobody is called 王敏.')
  const before = pointsLeft(business, customer)
  const lying = () =>
    stockOf(business)
      .filter(({ product, colour, warehouse }) => `${product.id}${colour.id}${warehouse.id}` === 'MJ-LD420BSCK01')
      .reduce((sum, { quantity }) => sum + quantity, 0)
  const lamps = lying()

  for (let more = 0; more < 9; more++) await line(app, 0).getByRole('button', { name: '增加' }).tap()
  await tapUntil(app.top.getByRole('button', { name: '立即提交' }), app.top.getByRole('dialog'))
  await tap(app, '是')
  await app.says(/积分不足/)
  await expect(line(app, 0).getByLabel('数量')).toHaveText('10')
  for (let fewer = 0; fewer < 9; fewer++) await line(app, 0).getByRole('button', { name: '减少' }).tap()
  await tapUntil(app.top.getByRole('button', { name: '立即提交' }), app.top.getByRole('dialog'))
  await tap(app, '是')
  await app.says(/兑换成功，出库单号QC/)

  const [exchange] = business.all(exchanges)
  expect(business.all(otherGoodsOut)[0]).toBe(exchange?.paper)
  expect([pointsLeft(business, customer), lying()]).toEqual([before - 380, lamps - 1])
  await expect(app.top.getByRole('article').first()).toContainText(exchange?.paper.id ?? '-')
})

test('after a lost reply an exchange goes out again only when somebody wants it to', async ({ app }) => {
  await chooseLamps(app)
  for (const colour of ['暖白', '白色']) await gift(app, '暖光台灯', colour).tap()
  await tap(app, /^确定/)
  await pick(app, 'storeName', 0)
  const { business } = app.demo
  const before = business.all(exchanges).length
  app.demo.answer('/CustPointsChange/SQLAddCustPointsChange', 'lost on the way back')
  const submit = app.top.getByRole('button', { name: '立即提交' })
  await tapUntil(submit, app.top.getByRole('dialog'))
  await tap(app, '是')
  await app.says('网络异常！')
  expect(business.all(exchanges)).toHaveLength(before + 1)
  await tapUntil(submit, app.top.getByRole('dialog'))
  await tap(app, '是')
  await expect(app.top.getByRole('dialog')).toContainText('可能已经保存成功')
  await tap(app, '取消')
  await expect(app.top.getByRole('article')).toHaveCount(1)
  expect(business.all(exchanges)).toHaveLength(before + 1)
})
