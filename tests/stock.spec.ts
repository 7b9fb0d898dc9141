import { deliveries } from '../demo/business/deliveries.ts'
import { goodsIn } from '../demo/business/goods-in.ts'
import { loans } from '../demo/business/loans.ts'
import { stockOf } from '../demo/business/stock.ts'
import { stockCounts } from '../demo/business/stock-counts.ts'
import { type App, expect, test } from './app.ts'

const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const unlocked = ({ demo }: App) => {
  const paper = demo.business.all(goodsIn).find(({ locked }) => !locked)
  if (!paper) throw new Error('All goods are locked.')
  return paper
}

test('one line is found among hundreds', async ({ app }) => {
  const paper = unlocked(app)
  const [line] = paper.lines
  if (!line) throw new Error('There are no goods.')
  paper.lines = Array.from({ length: 400 }, (_, at) => ({ ...line, id: at + 1 }))
  paper.lines.push({ ...line, id: 401, colour: { id: 'XX', name: '孔雀绿' } })
  await app.startAs('warehouse', 'warehouseentryOrder_details', { strStkMoveInNo: paper.id })
  const search = app.top.getByPlaceholder('请输入产品编号/产品名称')
  await search.fill('孔雀绿')
  await button(app, '搜索').tap()
  await expect(app.top.getByRole('article')).toHaveCount(1)
  await search.fill('没有')
  await search.press('Enter')
  await expect(app.top.getByText('------没有搜索到产品明细------')).toBeVisible()
})

test('goods are changed only while they are unlocked and their month is open', async ({ app }) => {
  const month = '/StkTrans/GetStoreYMPeriodStatus'
  const paper = unlocked(app)
  await app.startAs('warehouse', 'warehouseentryOrder_details', { strStkMoveInNo: paper.id })
  await button(app, '锁定').tap()
  await button(app, '确定').tap()
  await button(app, '已锁定').waitFor()
  await button(app, '修改').tap()
  await app.says('工厂入库单已锁定不能修改！')
  await button(app, '已锁定').tap()
  await button(app, '确定').tap()
  await button(app, '锁定').waitFor()
  expect(app.sent(month)).toEqual([])
  app.demo.answer(month, { code: -1, message: '本月账期已关闭', data: null })
  await button(app, '修改').tap()
  await expect(app.top.getByText('本月账期已关闭')).toBeVisible()
})

test('a note keeps the dates that were chosen for it, and gives them to no other', async ({ app }) => {
  const day = app.top.getByLabel('安装时间')
  const dispatch = (note: number) =>
    expect(async () => {
      await app.top.getByRole('button', { name: '配送派单' }).nth(note).tap()
      await expect(day).toBeVisible({ timeout: 1000 })
    }).toPass()
  for (const note of app.demo.business.all(deliveries)) Object.assign(note, { state: '安装中', driver: '郑大力' })
  await app.startAs('warehouse', 'warehouseSendOuttryOrder')
  await dispatch(2)
  await day.tap()
  await app.top.locator('.van-picker').getByRole('button', { name: '确定' }).tap()
  await expect(day).not.toHaveValue('')
  await app.top.getByLabel('派单状态').tap()
  await app.top.locator('.van-picker').getByText('待配送').tap()
  await button(app, '确定').tap()
  // The other date may have been filled in elsewhere, and would go out empty.
  await app.top
    .getByRole('dialog', { name: /^收尾日期是空的/ })
    .getByRole('button', { name: '确定' })
    .tap()
  await app.says(/派单成功/)
  await expect(app.top.getByRole('article').nth(2)).toContainText('待配送')
  await dispatch(3)
  await expect(day).toHaveValue('')
  await app.top.getByRole('dialog').getByRole('button', { name: '取消' }).tap()
  await dispatch(2)
  await expect(day).not.toHaveValue('')
})

test('a dispatch begins with the driver whom a colleague has chosen since', async ({ app }) => {
  await app.startAs('warehouse', 'warehouseSendOuttryOrder')
  const card = app.top.getByRole('article').first()
  const shown = await card.textContent()
  const note = app.demo.business.all(deliveries).find(({ id }) => shown?.includes(id))
  if (!note) throw new Error('No delivery note is listed.')
  note.driver = '罗师傅'
  await card.getByRole('button', { name: '配送派单' }).tap()
  await expect(app.top.getByLabel('送货司机')).toHaveValue('罗师傅')
  await expect(card).toContainText('罗师傅')
})

test('goods that go on loan leave the stock that their label shows, once the loan is locked', async ({ app }) => {
  const { all } = app.demo.business
  const loan = all(loans).find(({ locked, reviewed, lines }) => {
    const [line] = lines
    return !locked && !reviewed && line && stockOf({ all }, line.product).some(({ colour }) => colour === line.colour)
  })
  const [line] = loan?.lines ?? []
  if (!loan || !line) throw new Error('Nothing is about to go on loan.')
  const lying = async () => {
    await app.open('ScanCode', { type: 'QR', result: `A:${line.product.id},B:${line.colour.id}`, file: '' })
    const rows = app.window('ScanCode').last().locator('tbody')
    await expect(rows.first()).toBeVisible()
    const counts = await rows.locator('td:nth-child(2)').allTextContents()
    await app.back()
    return counts.reduce((sum, count) => sum + Number.parseInt(count, 10), 0)
  }
  await app.startAs('warehouse', 'work')
  const before = await lying()
  await app.open('LoanManagement')
  await app.top.getByText(loan.id).tap()
  await button(app, '未锁定').tap()
  await button(app, '确定').tap()
  await button(app, '已锁定').waitFor()
  await button(app, '上传图片').tap()
  await app.says('借货管理单已锁定不能上传图片！')
  await app.back()
  await expect(app.top.getByText(loan.id)).toBeVisible()
  expect(await lying()).toBe(before - line.quantity)
})

test('a count shows its differences alone, and all of it once it is locked', async ({ app }) => {
  const sheet = app.demo.business.all(stockCounts).find(({ locked }) => !locked)
  const [line] = sheet?.lines ?? []
  if (!sheet || !line) throw new Error('Nothing is counted.')
  sheet.lines = [line, { ...line, id: 2, counted: line.quantity + 1 }]
  await app.startAs('warehouse', 'work')
  await app.open('Warehouse')
  await app.top.getByText(sheet.id).tap()
  const lines = app.top.getByRole('article')
  await expect(lines).toHaveCount(2)
  await button(app, '显示差异').tap()
  await expect(lines).toHaveCount(1)
  await button(app, '锁定').tap()
  await button(app, '确定').tap()
  await button(app, '已锁定').waitFor()
  await expect(lines).toHaveCount(2)
  await app.back()
  await expect(app.top.getByText(sheet.id)).toHaveCount(0)
})
