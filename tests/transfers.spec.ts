import { reservations } from '../demo/business/reservations.ts'
import { promisedLines, type Stock, stockOf } from '../demo/business/stock.ts'
import { transfers } from '../demo/business/transfers.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, test } from './app.ts'

test.use({ allowedErrors: [/ERR_EMPTY_RESPONSE/] })

const add = '/StoMove/SQLAddStkMove'
const edit = '/StoMove/SQLEditStkMove'
const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()
/** Taps are held off for a while after each other. */
const rest = ({ page }: App) => page.clock.fastForward(2000)

async function pick(app: App, label: string, name: string) {
  await app.top.getByText(label, { exact: true }).tap()
  await app.top.getByText(name, { exact: true }).last().tap()
  await rest(app)
}
const stock = ({ top }: App) => top.getByRole('button', { name: /库存/ })

test('goods are ticked and move; a lost answer is remembered with them', async ({ app }) => {
  await app.page.clock.install()
  await app.startAs('warehouse', 'transferringOrder')
  await tap(app, '添加')
  await expect(app.top).toHaveAttribute('data-window', 'transferringOrder_add')
  await tap(app, '选择库存')
  await app.says('请选择调出仓库！！！')
  await pick(app, '调出仓库', '南山中心仓')
  await pick(app, '调入仓库', '福田门店仓')
  await tap(app, '选择库存')
  await expect(app.top).toHaveAttribute('data-window', 'transferringOrder_inventorySelection')
  await stock(app).nth(0).tap()
  await app.top.getByRole('switch', { name: '取全部数量' }).tap()
  await stock(app).nth(1).tap()
  await tap(app, '确定（2）')
  await expect(app.top.getByRole('article')).toHaveCount(2)
  // They lie in that warehouse, and in no other.
  await pick(app, '调出仓库', '福田门店仓')
  await expect(app.top.getByRole('dialog')).toContainText('已选的 2 种产品在南山中心仓')
  await tap(app, '取消')
  app.demo.answer(add, 'lost on the way back')
  await rest(app)
  await tap(app, '确定')
  await app.says('网络异常！！！')
  // Another try that is refused says nothing of the first.
  app.demo.answer(add, refused('服务器忙'))
  await rest(app)
  await tap(app, '确定')
  await expect(app.top.getByRole('dialog')).toContainText('上次提交没有收到回复')
  await tap(app, '确定')
  await app.says('服务器忙')
  app.demo.answer(add, undefined)
  await app.back()
  await rest(app)
  await app.open('transferringOrder_add', {})
  await expect(app.top.getByRole('article')).toHaveCount(2)
  await expect(app.top.getByLabel('调出仓库')).toHaveValue('南山中心仓')
  await tap(app, '确定')
  await expect(app.top.getByRole('dialog')).toContainText('上次提交没有收到回复')
  await tap(app, '取消')
  expect(app.sent(add)).toHaveLength(2)
  const lines = JSON.parse(app.sent(add)[0]?.fields.strStkMoveItem ?? '')
  expect(lines).toMatchObject([
    { fSendQty: 1, fDZ: 0, FID: 0, SO: '' },
    { fDZ: 0, sPositionCode: expect.stringMatching(/./) },
  ])
  expect(Number(lines[1].fSendQty)).toBeGreaterThan(1)
})

test('lines are changed where they stand; those that a search hides are saved too', async ({ app }) => {
  await app.page.clock.install()
  await app.startAs('warehouse', 'transferringOrder')
  const paper = app.demo.business.all(transfers).find(({ locked, lines }) => !locked && lines.length > 1)
  const [first, second] = paper?.lines ?? []
  await app.open('transferringOrder_details', { strStkMoveNo: paper?.id ?? '' })
  await tap(app, '修改')
  await expect(app.top).toHaveAttribute('data-window', 'transferringOrder_details/lines')
  await app.top.getByPlaceholder('请输入产品编号/产品名称').fill(second?.product.name ?? '')
  await tap(app, '搜索')
  await expect(app.top.getByRole('article')).toHaveCount(1)
  await tap(app, '增加')
  await rest(app)
  await tap(app, '确定')
  await app.says(/修改成功/)
  const sent = JSON.parse(app.sent(edit)[0]?.fields.strStkMoveItem ?? '')
  expect(sent.map(({ fsendQty }: { fsendQty: number }) => fsendQty)).toEqual([
    first?.quantity,
    (second?.quantity ?? 0) + 1,
    ...(paper?.lines.slice(2).map(({ quantity }) => quantity) ?? []),
  ])
})

test('while a month is being closed nobody writes a stock document', async ({ app }) => {
  await app.page.clock.install()
  await app.startAs('accountant', 'StoTransallstoreYM')
  await tap(app, '开始')
  await expect(app.top.getByRole('button', { name: '全部结转' })).toBeVisible()
  await rest(app)
  // Whoever left it so would hold up all warehouses.
  await app.back()
  await expect(app.top.getByRole('dialog')).toContainText('可能尚未结束')
  await tap(app, '取消')
  await rest(app)
  const close = async () => {
    await tap(app, '全部结转')
    await tap(app, '确定')
  }
  // What has come is locked first; what hasn't left goes on in the next month.
  await close()
  await app.says(/未锁定，请先锁定后结转/)
  const numbers = app.top.locator('td:first-child')
  const lines = await numbers.evaluateAll((cells) =>
    cells.map((cell) => {
      const number = document.createRange()
      number.selectNodeContents(cell.firstChild ?? cell)
      return number.getClientRects().length
    }),
  )
  expect([...new Set(lines)], 'each number stands on one line').toEqual([1])
  await rest(app)
  await tap(app, '锁定')
  await tap(app, '确定')
  await app.says('锁定成功！')
  await rest(app)
  await close()
  await app.says('结转成功！')
  await expect(app.top.getByText('没有单据')).toHaveCount(2)
  await rest(app)
  await tap(app, '结束')
  await expect(app.top.getByRole('button', { name: '全部结转' })).toHaveCount(0)
})

test('what another store holds of the same goods meanwhile stays', async ({ app }) => {
  const { all } = app.demo.business
  const lying = stockOf(app.demo.business)
  const lines = promisedLines(app.demo.business)
  const wanting = ({ product, colour }: Stock) =>
    lines.filter(({ line }) => line.product === product && line.colour === colour)
  const stock = lying.find((one) => !one.madeFor && one.quantity > 2 && wanting(one).length > 1)
  const [ours, theirs] = stock ? wanting(stock) : []
  if (!stock || !ours || !theirs) throw new Error('Nothing is wanted by two customers.')
  all(reservations).length = 0
  await app.startAs('warehouse', 'LnventoryRetention')
  await app.open('LnventoryRetention_details/lines', {
    ffgCode: stock.product.id,
    fclrCode: stock.colour.id,
    StoreCode: stock.warehouse.id,
    SPositionCode: stock.place?.id ?? '',
    fBatchNo: stock.batch,
  })
  await app.top.getByRole('article').filter({ hasText: ours.order.id }).first().getByLabel('增加').tap()
  all(reservations).push({ stock, heldFor: theirs, quantity: 1 })
  await tap(app, '确定')
  await app.says('留货成功！')
  expect(all(reservations).map(({ heldFor, quantity }) => [heldFor.line.id, heldFor.order.id, quantity])).toEqual(
    expect.arrayContaining([ours, theirs].map(({ order, line }) => [line.id, order.id, 1])),
  )
})
