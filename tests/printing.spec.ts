import { goodsIn } from '../demo/business/goods-in.ts'
import { stockOf } from '../demo/business/stock.ts'
import { parsePackageLabel } from '../src/kit/scan/label.ts'
import { type App, expect, tapUntil, test } from './app.ts'
import { withPrinter } from './labelPrinter.ts'

const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const codes = (labels: { code: string }[]) => labels.map(({ code }) => parsePackageLabel(code))

/** Opens goods that have come, six of the first kind. */
async function openGoods(app: App) {
  const [paper] = app.demo.business.all(goodsIn)
  const [line] = paper?.lines ?? []
  if (!paper || !line) throw new Error('Nothing has come.')
  line.quantity = 6
  await app.startAs('warehouse', 'warehouseentryOrder_details', { strStkMoveInNo: paper.id })
  return { paper, line, count: 6 * line.product.packages }
}

/** Chooses the printer where the app leads when it has none. */
async function choosePrinter(app: App, tapped: string) {
  await tapUntil(button(app, tapped).first(), app.top.getByText('打印机未设置，是否前往设置？'))
  await button(app, '确定').tap()
  await app.window('PrintCode_detail').getByRole('button', { name: '选择打印机' }).tap()
  await app.says('打印机已就绪，可正常打印！')
  await expect(app.window('PrintCode_detail')).toHaveCount(0)
}

test('each package of a line gets a label that can be scanned', async ({ app }) => {
  const printer = await withPrinter(app.page)
  const { paper, line, count } = await openGoods(app)
  await choosePrinter(app, '打印标签')
  expect(printer.labels).toEqual([])

  await button(app, '打印标签').first().tap()
  await expect.poll(() => printer.labels.length).toBe(count)
  const serials = Array.from({ length: count }, (_, at) => ({ A: line.product.id, D: `${at + 1}`, G: paper.id }))
  expect(codes(printer.labels)).toMatchObject(serials)
  expect(printer.labels[0]?.code).toHaveLength(110)
  expect(printer.labels[0]?.text).toContain(`产品：${line.product.name}(${line.product.packages}-1)`)
})

test('a printer that stops is told, with what it has printed, and goes on from there', async ({ app }) => {
  const printer = await withPrinter(app.page)
  const { count } = await openGoods(app)
  await choosePrinter(app, '打印标签')
  printer.isOn = false
  await tapUntil(button(app, '打印标签').first(), app.top.getByText(/^连接不上打印机/))
  expect(app.sent('/StoIn/GetBarCodeString')).toEqual([])
  await button(app, '确定').tap()

  printer.isOn = true
  printer.paper = 2
  await tapUntil(button(app, '打印标签').first(), app.top.getByText(`已打印 2 张，还有 ${count - 2} 张未打印。`))
  printer.paper = count
  await button(app, '继续打印').tap()
  await expect.poll(() => printer.labels.length).toBe(count)
  expect(new Set(codes(printer.labels).map((label) => label?.D)).size).toBe(count)
})

test('packages in stock get labels, those of the warehouse that is chosen', async ({ app }) => {
  const printer = await withPrinter(app.page)
  const lying = stockOf(app.demo.business).filter(({ madeFor }) => !madeFor)
  const product = lying.find((one) =>
    lying.some((other) => other.product === one.product && other.warehouse !== one.warehouse),
  )?.product
  const warehouses = [...new Set(lying.filter((one) => one.product === product).map(({ warehouse }) => warehouse))]
  const chosen = warehouses.at(-1)
  if (!product || !chosen) throw new Error('Each product lies in one warehouse only.')
  await app.startAs('warehouse', 'inventory_Details', { ffgcode: product.id, strstoreCode: '' })
  await choosePrinter(app, '打印二维码')
  expect(app.sent('/Query/GetBarCodeString')).toEqual([])

  await tapUntil(button(app, '仓库'), app.top.locator('.van-picker'))
  await app.top.locator('.van-picker').getByText(chosen.name, { exact: true }).tap()
  await button(app, '打印二维码').tap()
  await expect.poll(() => printer.labels.length).toBeGreaterThan(0)
  expect(app.sent('/Query/GetBarCodeString')[0]?.fields).toEqual({ strStoreCode: chosen.id, strffgcode: product.id })
  expect(printer.labels[0]?.text).toContain(`产品：${product.name}\n`)
})

test('a sample tries the printer out', async ({ app }) => {
  const printer = await withPrinter(app.page)
  await app.startAs('warehouse', 'PrintCode')
  await button(app, '打印产品二维码').tap()
  await app.says('请选择蓝牙打印机')
  await button(app, '选择连接打印机').tap()
  await app.window('PrintCode_detail').getByRole('button', { name: '选择打印机' }).tap()
  await expect(app.window('PrintCode_detail')).toHaveCount(0)
  await button(app, '打印产品二维码').tap()
  await expect.poll(() => printer.labels).toEqual([{ code: '', text: expect.stringContaining('天青色or天蓝色') }])
})
