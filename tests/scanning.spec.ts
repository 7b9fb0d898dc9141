import { deliveries, toDeliver } from '../demo/business/deliveries.ts'
import { goodsIn } from '../demo/business/goods-in.ts'
import { labelsOf, labelsOn } from '../demo/business/labels.ts'
import { orders } from '../demo/business/orders.ts'
import { sessionOf } from '../demo/business/scanned.ts'
import { stockOf } from '../demo/business/stock.ts'
import { stockCounts } from '../demo/business/stock-counts.ts'
import { warehouses } from '../demo/business/warehouses.ts'
import { ok, refused } from '../demo/http/endpoints.ts'
import type { PackageLabel } from '../src/kit/scan/label.ts'
import { type App, expect, test } from './app.ts'
import { withCamera } from './heldLabels.ts'

test.describe.configure({ timeout: 90_000 })

/** Picks one of the options that a row brings up. */
async function pick(app: App, row: string, option: string) {
  await app.top.getByRole('textbox', { name: row }).tap()
  const picker = app.page.locator('.van-picker')
  await picker.getByText(option, { exact: true }).tap()
  await expect(picker).toHaveCount(0)
}
const scan = (app: App) => app.top.getByRole('button', { name: '扫一扫' }).tap()
const answer = (app: App, word: string) => app.page.getByRole('dialog').getByText(word, { exact: true }).tap()

/** Labels of goods that lie in the central warehouse, one of each product. */
function lyingLabels({ business }: App['demo'], madeToOrder = false): PackageLabel[] {
  return stockOf(business)
    .filter(
      ({ warehouse, madeFor, quantity }) =>
        warehouse.id === 'CK01' && !!madeFor === madeToOrder && (madeFor || quantity > 1),
    )
    .filter(({ product }, at, all) => all.findIndex((one) => one.product === product) === at)
    .flatMap((stock) => labelsOn(business, stock).slice(0, 1))
}
/** Holds labels before the open camera, one after the other, until each is counted. */
async function scanAll(app: App, hold: (code: PackageLabel | string) => Promise<void>, labels: PackageLabel[]) {
  for (const label of labels) {
    await hold(label)
    await expect(app.top.locator('.last .says')).toBeVisible({ timeout: 20_000 })
    await expect(app.top.getByText(`${label.A}（${label.F}-${label.E}）`)).toBeVisible()
  }
  await hold('')
}
/** A lost reply is written down by the browser. */
test.use({ allowedErrors: [/Failed to load resource/] })
/** What scans are kept for, one entry for each. */
const kept = (app: App) =>
  app.page.evaluate(() => Object.keys(localStorage).flatMap((key) => /^scan\["\w+",(.*)\]/.exec(key)?.[1] ?? []))

test('packages from a factory are scanned one after the other, kept, and become a document', async ({ app, page }) => {
  const { hold } = await withCamera(page)
  const { business } = app.demo
  const paper = business.all(goodsIn).find(({ locked }) => !locked)
  const line = paper?.lines.find(({ product }) => product.packages > 1)
  if (!paper || !line) throw new Error('Nothing has arrived.')
  const [one, two] = labelsOf(paper, line)
  await app.startAs('warehouse', 'ScanningWarehousing')
  await app.top.getByRole('button', { name: '新增' }).tap()
  await scan(app)
  await app.says('请先选择仓库！！！')
  await pick(app, '仓库', '南山中心仓')
  await scan(app)
  const count = app.top.locator('.count b')
  const lookup = '/StoCheck/GetCustProductDetailbyStore'
  app.demo.answer(lookup, ok({ detail: [] }))
  await hold(one ?? '')
  await expect(count).toHaveText('1', { timeout: 20_000 })
  const again = app.top.getByRole('button', { name: '重新获取' })
  await expect(again).toBeVisible()
  app.demo.answer(lookup, undefined)
  await again.tap()
  await expect(app.top.getByRole('heading', { name: line.product.name })).toBeVisible()
  // A factory's own code beside the label, and a hand that trembles.
  await hold('6901234567892')
  await page.waitForTimeout(900)
  await hold(one ?? '')
  await page.waitForTimeout(500)
  await hold(two ?? '')
  await expect(count).toHaveText('2')
  // One that was deleted by mistake is held before the camera again.
  await hold('')
  await app.top.getByRole('button', { name: '删除' }).first().tap()
  await answer(app, '是')
  await expect(count).toHaveText('1')
  await hold(two ?? '')
  await expect(count).toHaveText('2')
  // The camera is opened again while the package still lies there.
  await app.top.getByRole('button', { name: '关闭' }).tap()
  await scan(app)
  await page.waitForTimeout(500)
  expect(await kept(app)).toHaveLength(2)
  await hold('')

  // Back closes the camera, and then the page. Opened again, what was scanned is still there.
  await app.back()
  await expect(app.top.getByRole('button', { name: '关闭' })).toHaveCount(0)
  await expect(count).toHaveText('2')
  await app.back()
  // It joins a document that is still open only if the person says so.
  await app.open('ScanningWarehousing')
  await app.top.getByRole('button', { name: '继续' }).tap()
  await pick(app, '仓库', '南山中心仓')
  await app.top.getByRole('textbox', { name: '入库单号' }).tap()
  await app.top.getByRole('option').first().tap()
  await app.top.getByRole('button', { name: '确定' }).tap()
  await page.getByRole('button', { name: '留在原处，以后再提交' }).tap()
  await app.top.getByRole('tab', { name: '扫码明细' }).tap()
  await expect(count).toHaveText('0')
  await app.back()
  await app.open('ScanningWarehousing')
  await app.top.getByRole('button', { name: '新增' }).tap()
  await pick(app, '仓库', '南山中心仓')
  await app.top.getByRole('tab', { name: '扫码明细' }).tap()
  await expect(count).toHaveText('2')

  const before = business.all(goodsIn).length
  await app.top.getByRole('button', { name: '提交入库' }).tap()
  await answer(app, '是')
  await expect(app.top.getByRole('button', { name: '新增' })).toBeVisible()
  expect(business.all(goodsIn)).toHaveLength(before + 1)
  expect(business.all(goodsIn)[0]?.lines).toMatchObject([{ product: line.product, quantity: 1 }])
  expect(await kept(app)).toEqual([])
})

test('what is scanned for a transfer stays with its warehouses, and after a lost reply only a question sends it again', async ({
  app,
  page,
  demo,
}) => {
  const { hold } = await withCamera(page)
  const [first, second] = lyingLabels(demo)
  if (!first || !second) throw new Error('The warehouse is empty.')
  await app.startAs('warehouse', 'ScanningTransfer')
  await pick(app, '调出仓库', '龙岗周转仓')
  await pick(app, '调入仓库', '福田门店仓')
  await scan(app)
  await scanAll(app, hold, [{ ...first, D: '' }])
  await app.top.getByRole('button', { name: '修改' }).tap()
  await app.top.getByRole('button', { name: '增加' }).tap()
  await app.top.getByRole('textbox', { name: '备注' }).fill('轻放')
  await app.top.getByRole('button', { name: '确定' }).tap()
  await expect(app.top.getByText('轻放')).toBeVisible()

  await app.top.getByRole('tab', { name: '调拨资料' }).tap()
  const count = app.top.locator('.count b')
  const isCounted = async (number: string) => {
    await app.top.getByRole('tab', { name: '扫码明细' }).tap()
    await expect(count).toHaveText(number)
    await app.top.getByRole('tab', { name: '调拨资料' }).tap()
  }
  await pick(app, '调出仓库', '南山中心仓')
  await page.getByRole('button', { name: '留在原处，以后再提交' }).tap()
  await isCounted('0')
  await pick(app, '调出仓库', '龙岗周转仓')
  await isCounted('1')
  await pick(app, '调出仓库', '南山中心仓')
  await page.getByRole('button', { name: '一起带过去' }).tap()
  await isCounted('1')
  expect(await kept(app)).toEqual(['"CK01","CK03"'])

  const path = '/StoMove/SQLAddStkMovebyBarcode'
  demo.answer(path, 'lost on the way back')
  const submit = app.top.getByRole('button', { name: '提交调拨' })
  await submit.tap()
  await answer(app, '是')
  await app.says('网络异常！异常代码 BarcodeList')
  demo.answer(path, undefined)
  expect(JSON.parse(app.sent(path)[0]?.fields.strStkMoveItem ?? '')).toMatchObject([
    { ffgcode: first.A, fSendQty: 2, fRemark: '轻放', fDZ: 0 },
  ])

  // The app was closed meanwhile.
  await page.reload()
  await page.waitForFunction(() => !!globalThis.shell)
  await page.evaluate(() => globalThis.shell.openAlone('ScanningTransfer'))
  await pick(app, '调出仓库', '南山中心仓')
  await pick(app, '调入仓库', '福田门店仓')
  await submit.tap()
  await expect(page.getByRole('dialog').getByText('上次提交没有收到回复')).toBeVisible()
  await answer(app, '否')
  expect(app.sent(path)).toHaveLength(1)
  // Another try that is refused says nothing of the first.
  demo.answer(path, refused('服务器忙'))
  await submit.tap()
  await answer(app, '是')
  await app.says('服务器忙')
  demo.answer(path, undefined)
  // What was scanned since can go out alone.
  await scan(app)
  await scanAll(app, hold, [second])
  await submit.tap()
  await expect(page.getByText('上次提交的 1 件没有收到回复')).toBeVisible()
  await page.getByRole('button', { name: '只提交其余 1 件' }).tap()
  await app.says(/添加成功/)
  expect(JSON.parse(app.sent(path).at(-1)?.fields.strStkMovebarCodeItem ?? '')).toMatchObject([{ A: second.A }])
  await submit.tap()
  await expect(page.getByRole('dialog').getByText('上次提交没有收到回复')).toBeVisible()
  await answer(app, '是')
  await expect.poll(() => kept(app)).toEqual([])

  // After a success it isn't asked again. What is scanned while a reply is awaited waits for the next time.
  await pick(app, '调出仓库', '南山中心仓')
  await pick(app, '调入仓库', '福田门店仓')
  await scan(app)
  await scanAll(app, hold, [second])
  demo.delay(path, 4000)
  await submit.tap()
  await expect(page.getByRole('dialog').getByText('是否提交扫码记录')).toBeVisible()
  // A label that is held up behind the question counts once somebody can see it.
  await hold(first)
  await page.waitForTimeout(300)
  await answer(app, '否')
  await expect(count).toHaveText('2')
  await submit.tap()
  await answer(app, '是')
  // What somebody put in now would go nowhere.
  await expect(app.top.locator('[inert]').getByLabel('备注')).toHaveCount(1)
  await hold({ ...first, D: 'another' })
  await expect(count).toHaveText('3')
  await expect(count).toHaveText('1')
  expect(await kept(app)).toEqual(['"CK01","CK03"'])
  // What was made to order can be changed as soon as it's known.
  demo.delay('/StoCheck/GetCustProductDetailbyStore', 1000)
  await hold(lyingLabels(demo, true)[0] ?? '')
  await expect(count).toHaveText('2')
  await app.top.getByRole('button', { name: '修改' }).first().tap()
  await expect(app.top.getByRole('textbox', { name: '定制' })).toHaveValue(/./)
  await app.back()
  // What is typed into the header isn't kept.
  await app.top.getByRole('tab', { name: '调拨资料' }).tap()
  await app.top.getByRole('textbox', { name: '备注' }).fill('周五送到')
  await app.back()
  await expect(page.getByRole('dialog').getByText('资料未保存')).toBeVisible()
})

test('a sheet is counted package by package, and nothing is finished before it is submitted', async ({
  app,
  page,
  demo,
}) => {
  const { hold } = await withCamera(page)
  const [one, two] = lyingLabels(demo)
  const [made] = lyingLabels(demo, true)
  if (!one || !two || !made) throw new Error('The warehouse is empty.')
  const sheet = demo.business.all(stockCounts).find(({ locked, madeToOrder }) => !locked && !madeToOrder)
  if (!sheet) throw new Error('Nothing is counted.')
  sheet.scanning = true
  sessionOf(demo.business, sheet.id).packages = []
  await app.startAs('warehouse', 'ScanCodeAndCheck')
  await pick(app, '仓库', '南山中心仓')
  await pick(app, '常规盘点单', `【常规】 ${sheet.id}`)
  await scan(app)
  await app.says('请先点击开始盘点！！！')
  await app.top.getByRole('button', { name: '开始盘点' }).tap()
  await app.says('已经是盘点状态')
  await scan(app)
  await scanAll(app, hold, [one, two])
  await hold(one)
  await expect(app.top.getByText('扫码重复产品！')).toBeVisible()
  await expect(app.top.locator('.count b')).toHaveText('2')
  await hold(made)
  await app.says('常规盘点单不能扫描定制产品二维码')
  await expect(app.top.getByRole('button', { name: '关闭' })).toHaveCount(0)
  await app.top.getByRole('button', { name: '完成盘点' }).tap()
  await app.says('请先提交实盘记录！！！')
  await app.top.getByRole('button', { name: '不良品' }).first().tap()
  await app.says('当前产品被标记成不良品')
  await app.top.getByRole('textbox', { name: '仓库' }).tap()
  await app.says('请先提交实盘记录！！！')

  await app.top.getByRole('button', { name: '提交实盘记录' }).tap()
  await answer(app, '是')
  await app.says('实盘记录提交成功')
  await expect(app.top.locator('.count b')).toHaveText('0')
  const [sent] = app.sent('/stocheck/submitBarcodeList')
  expect(JSON.parse(sent?.fields.strBarCodeList ?? '')).toMatchObject([
    { A: one.A, L: 1, bshowdiscount: 0 },
    { A: two.A, L: 0, bshowdiscount: 1 },
    { A: one.A, L: 0, bshowdiscount: 1 },
  ])

  await app.open('CodeScanning', { AllProducts: sheet.id, formy: 0 })
  await expect(app.top.locator('article')).toHaveCount(3)
  await app.top.getByPlaceholder('请输入产品名称或代号查询').fill(String(two.A))
  await app.top.getByRole('button', { name: '搜索' }).tap()
  await expect(app.top.locator('article')).toHaveCount(1)
  await app.top.getByRole('button', { name: '删除' }).tap()
  await answer(app, '是')
  await app.says('删除成功')
  expect(sessionOf(demo.business, sheet.id).packages.map(({ label }) => label.A)).toEqual([one.A, one.A])
})

test('a delivery is checked label by label; another warehouse asks before the scans go', async ({
  app,
  page,
  demo,
}) => {
  const { hold } = await withCamera(page)
  const note = demo.business.all(deliveries).find(({ lines }) => lines.some((line) => labelsOn(demo.business, line)[0]))
  const [label] = note?.lines.flatMap((line) => labelsOn(demo.business, line)) ?? []
  if (!note || !label) throw new Error('Nothing is delivered.')
  const stranger = lyingLabels(demo).find(({ A }) => !note.lines.some(({ product }) => product.id === A))
  await app.startAs('warehouse', 'work')
  const { id: storeCode, name: storeName } = note.warehouse
  await app.open('DeliveryConfirmation', { strOutNo: { list: [{ stkOutNo: note.id, storeName, storeCode }] } })
  await app.top.getByRole('button', { name: '开始检货' }).tap()
  await app.says('点击了开始检货')
  for (const one of [stranger ?? '', label]) {
    await scan(app)
    await hold(one)
    // Each label takes a tap of its own.
    await expect(app.top.getByRole('button', { name: '关闭' })).toHaveCount(0, { timeout: 20_000 })
    await hold('')
  }
  await app.top.getByRole('textbox', { name: '仓库' }).tap()
  await page.locator('.van-picker').getByText('福田门店仓').tap()
  await answer(app, '否')
  await expect(app.top.getByRole('textbox', { name: '仓库' })).toHaveValue(storeName)

  const submit = app.top.getByRole('button', { name: '提交扫码检货' })
  await submit.tap()
  await answer(app, '是')
  await app.says(/不在送货单/)
  await app.top.locator('.product button').first().tap()
  await app.top.locator('.product').getByRole('button', { name: '删除' }).tap()
  await app.says('删除成功')
  await app.back()
  await answer(app, '取消')
  await submit.tap()
  await answer(app, '是')
  await app.says('扫码检货提交成功')
  expect(sessionOf(demo.business, note.id).packages).toMatchObject([{ label: { A: label.A } }])
})

test('goods change their place; a position that is empty again can be chosen with packages there', async ({
  app,
  page,
  demo,
}) => {
  const { hold } = await withCamera(page)
  const lying = stockOf(demo.business).find(
    ({ warehouse, madeFor, place }) => warehouse.id === 'CK01' && place && !madeFor,
  )
  const [label] = lying ? labelsOn(demo.business, lying) : []
  const to = lying?.warehouse.places.find((place) => place !== lying.place)
  if (!lying?.place || !label || !to) throw new Error('The warehouse is empty.')
  await app.startAs('warehouse', 'Displacement')
  await pick(app, '类别', '移位')
  await pick(app, '仓库', '南山中心仓')
  await pick(app, '调入仓位', to.name)
  await scan(app)
  await scanAll(app, hold, [label])
  await app.top.getByRole('button', { name: '关闭' }).tap()
  await app.top.getByRole('textbox', { name: '调入仓位' }).tap()
  await app.says('请先提交已扫产品！！！')
  await pick(app, '调出仓位', lying.place.name)
  expect(await kept(app)).toEqual([`"移位","${lying.place.id}","${to.id}","CK01"`])
  await app.top.getByRole('button', { name: '提交扫码记录' }).tap()
  await answer(app, '是')
  await app.says('提交成功')
  await expect(app.top.getByRole('textbox', { name: '调出仓位' })).toHaveValue('')
  expect(stockOf(demo.business, lying.product)).toContainEqual(expect.objectContaining({ place: to, quantity: 1 }))
})

test('returned goods are put into the position whose label is scanned', async ({ app, page, demo }) => {
  const { hold } = await withCamera(page)
  const [label] = lyingLabels(demo)
  const place = demo.business.find(warehouses, 'CK01')?.places[1]
  if (!label || !place) throw new Error('The warehouse is empty.')
  await app.startAs('warehouse', 'SPositionCodebyBarcode')
  // Without a warehouse nothing is kept, and nothing is said to be cleared.
  await app.top.getByRole('button', { name: '清除缓存' }).tap()
  await answer(app, '是')
  await app.top.getByRole('textbox', { name: '仓库' }).tap()
  await app.says('请先选择类别！！！')
  await pick(app, '类别', '还货入库单')
  await pick(app, '仓库', '南山中心仓')
  await scan(app)
  await scanAll(app, hold, [label])
  await app.top.getByRole('button', { name: '关闭' }).tap()
  await app.top.getByRole('textbox', { name: '类别' }).tap()
  await app.says('请先提交已扫产品！！！')

  // A package's label is no position; the position comes with packages there.
  const scanPosition = app.top.getByRole('button', { name: '扫仓位', exact: true })
  await scanPosition.tap()
  await hold(label)
  await app.says('二维码格式错误，没有此仓位！')
  await hold(JSON.stringify({ SPositionCode: place.id, SPositionName: place.name }))
  await expect(app.top.getByRole('textbox', { name: '仓位' })).toHaveValue(place.name)
  await app.says('获取仓位成功！')
  expect(await kept(app)).toEqual([`"还货入库单","${place.id}","CK01"`])

  await app.top.getByRole('button', { name: '提交扫码记录' }).tap()
  await answer(app, '是')
  await app.says('提交成功')
  const [sent] = app.sent('/StoLend/SQLAddStoInLendSPositionCodebyBarcode')
  expect(sent?.fields.strSPosition).toBe(place.id)
  expect(JSON.parse(sent?.fields.strStoInLendItem ?? '')).toMatchObject([{ A: label.A, L: 0 }])
  await expect(app.top.getByRole('textbox', { name: '仓位' })).toHaveValue('')
  expect(await kept(app)).toEqual([])
})

test('what a customer takes along at once is picked from the order by hand', async ({ app, page, demo }) => {
  await withCamera(page)
  const { business } = demo
  const order = business
    .all(orders)
    .find((one) => one.locked && !one.finished && toDeliver(business, one).some(({ line }) => !line.madeTo))
  if (!order) throw new Error('Everything is delivered.')
  const [wanted] = toDeliver(business, order)
  await app.startAs('manager', 'CashDelivery', {
    datacodeB: [{ SO: order.id } as never],
    goodItems: [],
    socode: order.id,
  })
  await app.top.getByRole('button', { name: '手动添加' }).tap()
  await app.says('请先选择仓库！！！')
  await pick(app, '仓库', '南山中心仓')
  // Who scans meanwhile doesn't want the lines any more.
  demo.delay('/Order/getsendffg', 1000)
  const answered = page.waitForResponse(/getsendffg/)
  await app.top.getByRole('button', { name: '手动添加' }).tap()
  await scan(app)
  await answered
  await app.top.getByRole('button', { name: '关闭' }).tap()
  await expect(app.top.getByRole('button', { name: '提交扫码记录' })).toBeVisible()
  demo.delay('/Order/getsendffg', 0)
  demo.answer('/StoOut/StoOutItemNow', refused('库存不足'))
  await app.top.getByRole('button', { name: '手动添加' }).tap()
  const line = app.top.locator('article').first()
  await line.getByRole('textbox', { name: '备注' }).fill('门口自提')
  await line.getByRole('button', { name: '减少' }).tap()
  await app.top.getByRole('button', { name: '提交现提出货' }).tap()
  await answer(app, '是')
  await app.says('库存不足')
  const [sent] = app.sent('/StoOut/StoOutItemNow')
  expect(JSON.parse(sent?.fields.strStkoutItem ?? '')[0]).toMatchObject({
    Ffgcode: wanted?.line.product.id,
    fSendQty: String((wanted?.quantity ?? 0) - 1),
    fremark: '门口自提',
    FDZ: wanted?.line.madeTo ? 1 : 0,
  })
  await expect(line.getByRole('textbox', { name: '备注' })).toHaveValue('门口自提')
})
