import { type App, expect, tapUntil, test } from './app.ts'
import { film } from './scannedLabel.ts'

const label = 'A:MJ-SF2380,B:MH,C:260611,D:7,E:3,F:1,G:RK2606180031,H:2026-06-18 08:30:00,I:0'.padEnd(110)
test.use({
  launchOptions: {
    executablePath: process.env.CHROMIUM || '/usr/bin/chromium',
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      `--use-file-for-fake-video-capture=${film(label)}`,
    ],
  },
})

/** A busy machine takes its time to start a camera and to read a picture. */
const patiently = { timeout: 20_000 }
const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const tab = ({ top }: App, name: string) => top.getByRole('tab', { name })
const cards = ({ top }: App) => top.getByRole('article')

test('a label finds its product in the stock, and each tab keeps its own search', async ({ app }) => {
  test.setTimeout(60_000)
  await app.startAs('sales', 'inventory')
  await expect(cards(app)).toHaveCount(7)
  await button(app, '扫一扫').tap()
  await expect(app.top.getByRole('searchbox')).toHaveValue('MJ-SF2380', patiently)
  await expect(cards(app)).toHaveCount(1)
  expect(app.sent('/query/GetStockListBarCode')[0]?.fields).toEqual({
    query: 'MJ-SF2380',
    pageIndex: '1',
    pageSize: '7',
    strstoreCode: '',
  })

  await tab(app, '定制库存').tap()
  await expect(app.top.getByRole('searchbox')).toHaveValue('')
  await button(app, '仓库').tap()
  await app.top.locator('.van-picker').getByText('龙岗周转仓').tap()
  await expect.poll(() => app.sent('/QueryInventory/GetCustStoreList').at(-1)?.fields.strstoreCode).toBe('CK02')
  await tab(app, '常规库存').tap()
  await expect(app.top.getByRole('searchbox')).toHaveValue('MJ-SF2380')
  await cards(app).tap()
  await expect(app.window('inventory_Details')).toContainText('MJ-SF2380')
  expect(app.sent('/Query/GetInStockDetailByffgCode')[0]?.fields).toEqual({
    ffgcode: 'MJ-SF2380',
    strstoreCode: 'CK02',
  })
})

test('the catalogue is narrowed by brand and groups, and forgets the groups when it is left', async ({ app }) => {
  const list = '/query/getproductlist'
  await app.startAs('sales', 'work')
  await app.open('product')
  await button(app, '品牌').tap()
  await app.top.locator('.van-picker').getByText('拾木').tap()
  await app.top.getByRole('button', { name: '分组' }).tap()
  await button(app, '餐桌').tap()
  await button(app, '书柜').tap()
  await app.back()
  await expect(app.top.getByRole('button', { name: '分组 2' })).toBeVisible()
  await expect.poll(() => app.sent(list).at(-1)?.fields).toMatchObject({ strbrand: '拾木', strGroup: "'G06','G14'" })
  const firstPages = app.sent(list).filter(({ fields }) => fields.pageindex === '1')
  expect(firstPages.map(({ method }) => method)).toEqual(['GET', 'POST', 'GET'])
  await app.back()
  await app.open('product')
  await expect.poll(() => app.sent(list).at(-1)?.fields).toMatchObject({ strbrand: '全部', strGroup: '' })
  await button(app, '添加').tap()
  await app.says('没有[添加产品资料]权限,请联系管理员')
})

test('a product is changed by those who may, and shows it everywhere', async ({ app }) => {
  await app.startAs('manager', 'work')
  await app.open('product')
  await cards(app).first().tap()
  const detail = app.window('productDetails')
  await detail.getByRole('button', { name: '修改' }).tap()
  const name = app.top.getByLabel('产品名称')
  await expect(app.top.getByLabel('产品编号')).not.toBeEditable()
  await expect(app.top.getByLabel('采购成本')).toBeVisible()
  await name.fill('云朵 "大" 沙发 & 脚踏')
  await button(app, '确定').tap()
  await app.says('修改成功')
  await expect(detail.getByRole('heading', { name: '云朵 "大" 沙发 & 脚踏' })).toBeVisible()
  const [sent] = app.sent('/product/SQLEditProduct')
  expect(sent?.method).toBe('GET')
  expect(JSON.parse(sent?.fields.strProductinfo ?? '')).toMatchObject({ ffgcode: 'MJ-SF1680', ffgnw: '0' })

  const chooser = app.page.waitForEvent('filechooser')
  const gallery = app.top.getByText('从手机相册选择')
  await tapUntil(detail.getByRole('button', { name: '上传图片' }), gallery)
  await gallery.tap()
  const buffer = await app.page.screenshot()
  await (await chooser).setFiles({ name: 'sofa.png', mimeType: 'image/png', buffer })
  await app.says('上传成功')
  const shown = await detail.locator('img').first().getAttribute('src')
  await app.back()
  await expect(cards(app).first()).toContainText('云朵 "大" 沙发 & 脚踏')
  await expect(cards(app).first().locator('img')).toHaveAttribute('src', shown ?? '')
})

test('a brand’s figures lead on to what lies behind them', async ({ app }) => {
  const list = '/OrderStoPchsQuery/OrderStoPchsList'
  await app.startAs('sales', 'Purchase')
  await button(app, '品牌').tap()
  app.demo.delay(list, 3000)
  await button(app, '确定').tap()
  await expect(app.top.getByRole('status')).toContainText('正在加载...')
  const search = app.top.getByRole('searchbox')
  const rows = app.top.locator('tbody')
  await expect(rows).toHaveCount(30)
  await expect(rows.first()).not.toContainText('成本')

  // Found rows lead on to themselves, by the figure that was tapped.
  await search.fill('焦糖')
  await search.press('Enter')
  await expect(rows.first()).toContainText('焦糖')
  const code = /（(.+)）/.exec(await rows.first().getByRole('heading').innerText())?.[1]
  await rows.first().locator('td').nth(6).tap()
  await button(app, '确定').tap()
  await expect(app.window('Purchase_details')).toContainText('进销存库存明细')
  const asked = () => app.sent('/OrderStoPchsQuery/getOrderStoPchsItem')[0]?.fields
  await expect.poll(asked).toEqual({ strtype: 'fstoqty', strcomArea: '慕居', strffgcode: code, strfclrcode: 'JT' })
})

test('what came and went of a product is told for a warehouse and some months', async ({ app }) => {
  await app.startAs('warehouse', 'ProductReceipt')
  const product = app.top.getByRole('searchbox')
  await product.fill(' MJ-SF2380')
  await button(app, '查询').tap()
  await app.says('请选择仓库！！！')
  await button(app, '请选择仓库').tap()
  await button(app, '确定').tap()
  await button(app, '查询').tap()
  await expect(app.top).toContainText('暂无数据哦~')
  await product.fill('MJ-SF2380')
  await product.press('Enter')
  await expect(cards(app)).toHaveCount(10)
  const month = new Date().toLocaleDateString('sv', { timeZone: 'Asia/Shanghai' }).slice(0, 7).replace('-', '')
  expect(app.sent('/Query/GetFgMXK').map(({ fields }) => fields)).toMatchObject([
    { strffgcode: ' MJ-SF2380', strBeginYM: String(Number(month) - 100), strEndYM: month },
    { strffgcode: 'MJ-SF2380', strstorecode: 'CK01', pageSize: '10', pageIndex: '1' },
  ])
})
