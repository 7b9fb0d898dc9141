/*
 * Checks scanning from the camera to the product page: with a filmed label, with a photo when the
 * camera is denied, with the torch, and when the server or the code reader fails. The browser is
 * started with a film of the label as its camera, so opening the scanner is enough to have a code
 * read. Some tests replace the camera inside the page instead, and others skip it by opening the
 * result window with a text. The requests recorded by `app.sent` show what a scan asked the server
 * for.
 */
import { renderSVG } from 'uqr'
import { products } from '../demo/business/products.ts'
import { stockOf } from '../demo/business/stock.ts'
import { ok, refused } from '../demo/http/endpoints.ts'
import { expect, test } from './app.ts'
import { film } from './scannedLabel.ts'

/**
 * The text itself has 78 characters; the blanks fill it up to 110, which makes for a denser code
 * and leaves trailing blanks after the last field.
 */
const label = 'A:MJ-SF2380,B:MH,C:260611,D:7,E:3,F:1,G:RK2606180031,H:2026-06-18 08:30:00,I:0'.padEnd(110)

/** A busy machine takes its time to start a camera and to read a picture. */
const patiently = { timeout: 20_000 }
// A test here waits patiently at most twice, 40 seconds in all, so a minute leaves time for the
// rest.
test.describe.configure({ timeout: 60_000 })

// The flags replace the camera, grant access to it without asking, and name the film to play. They
// only work at launch, so the film must be written before the browser starts. An empty `CHROMIUM`
// counts as unset because of the `||`.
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

test('a label held before the camera shows its product and the stock of every warehouse', async ({ app }) => {
  await app.startAs('warehouse')
  await app.top.getByRole('button', { name: '扫一扫' }).tap()
  const result = app.window('ScanCode')
  await expect(result.getByRole('heading', { name: '云朵三人布艺沙发' })).toBeVisible(patiently)
  await expect(result.getByText('MJ-SF2380（1-3）')).toBeVisible()
  const { find } = app.demo.business
  // Stock made for a particular order is left out; each remaining entry is expected as one table
  // body.
  const held = stockOf(app.demo.business, find(products, 'MJ-SF2380')).filter(({ madeFor }) => !madeFor)
  await expect(result.locator('tbody')).toHaveCount(held.length)
  // The batch is the label's field C, 260611. Order and line stay empty, since this label names
  // neither.
  expect(app.sent('/StoCheck/GetCustProductDetailbyStore')[0]?.fields).toEqual({
    storecode: '',
    strSPositionCode: '',
    strfBatchNO: '260611',
    strso: '',
    strfid: '',
    strffg: 'MJ-SF2380',
  })

  // Scanning again from the result opens the camera, which reads the same film and closes by
  // itself. A single result window must remain, so that one step back reaches the index.
  await result.getByRole('button', { name: '扫一扫' }).tap()
  await expect(app.window('barcode_scan')).toBeVisible()
  await expect(app.window('barcode_scan')).toHaveCount(0, patiently)
  await expect(result).toHaveCount(1)
  await app.back()
  await expect(app.window('index')).toBeVisible()
})

test('without the right to use the camera a photo of the label does', async ({ app, context }) => {
  // Runs before the page's own scripts, so the app meets the refusal on its very first request.
  // `NotAllowedError` is what a browser reports when the camera is denied.
  await context.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'))
  })
  // A second page serves as the paper: its screenshots become the two pictures, one without a code
  // and one with it.
  const paper = await context.newPage()
  await paper.setContent('a wall without a code')
  const wall = await paper.screenshot()
  await paper.setContent(`<div style="width: 60%; margin: 20%">${renderSVG(label)}</div>`)
  const photo = await paper.screenshot()
  await paper.close()

  await app.startAs('warehouse')
  await app.open('barcode_scan')
  await expect(app.top.getByText('没有相机权限')).toBeVisible(patiently)
  // The order matters: the picture without a code must fail and leave the scanner open for the
  // second try, whereas the readable one leads on to the result.
  for (const buffer of [wall, photo]) {
    // Waiting starts before the tap, or the event could pass unnoticed. The promise is awaited
    // only afterwards, as nothing would open the chooser until then.
    const chooser = app.page.waitForEvent('filechooser')
    await app.top.getByRole('button', { name: '拍照识别' }).tap()
    await (await chooser).setFiles({ name: 'label.png', mimeType: 'image/png', buffer })
    if (buffer === wall) await app.says('没有识别到二维码，请靠近一些重新拍照')
  }
  await expect(app.window('ScanCode').getByText('MJ-SF2380（1-3）')).toBeVisible(patiently)
})

test('the torch is offered where there is one', async ({ app, page }) => {
  await page.addInitScript(() => {
    const lit: unknown[] = []
    // Made global so that `page.evaluate` can read the list by name at the end.
    Object.assign(globalThis, { lit })
    // Claims a torch for every track, as a canvas stream has none of its own.
    MediaStreamTrack.prototype.getCapabilities = () => ({ torch: true }) as MediaTrackCapabilities
    MediaStreamTrack.prototype.applyConstraints = async (wish) => {
      // Only notes the wish and changes nothing; the first advanced constraint is where the torch
      // setting is expected.
      lit.push(wish?.advanced?.[0])
    }
    // There is nothing before the camera, so that the scanner stays.
    navigator.mediaDevices.getUserMedia = async () => {
      const wall = document.createElement('canvas')
      // A canvas stream yields a new picture only when something is drawn, so the wall is painted
      // again every 100 milliseconds.
      setInterval(() => wall.getContext('2d')?.fillRect(0, 0, 300, 150), 100)
      return wall.captureStream()
    }
  })
  await app.startAs('warehouse')
  await app.open('barcode_scan')
  const torch = app.top.getByRole('button', { name: '手电筒' })
  await torch.tap()
  await torch.tap()
  // Two taps must leave two wishes in this order: on, then off.
  expect(await page.evaluate('lit')).toEqual([{ torch: true }, { torch: false }])
})

test('a product made to order is asked for with its order', async ({ app }) => {
  await app.startAs('warehouse')
  // Any piece made for an order will do. If there were none, the values below would be undefined
  // and the test would have nothing to look for.
  const piece = stockOf(app.demo.business).find(({ madeFor }) => madeFor)
  const [A, J, K] = [piece?.product.id, piece?.madeFor?.order.id, piece?.madeFor?.line.id]
  // Hands over the scan's result directly, without the camera. J and K name the order and its
  // line, and B holds the word 'null' as text, which must not be looked up as a colour.
  await app.open('ScanCode', { type: 'QR', result: JSON.stringify({ A, B: 'null', I: 1, J, K }), file: '' })
  await expect(app.top.getByText(piece?.madeFor?.line.madeTo ?? '')).toHaveCount(2)
  expect(app.sent('/query/GetfColor')).toHaveLength(0)
  // The line's id is compared as text, because the form sends its fields as strings.
  expect(app.sent('/StoCheck/GetCustProductDetailbyStore')[0]?.fields).toMatchObject({ strso: J, strfid: String(K) })
})

// The group keeps the tolerated errors to these tests, which provoke failures on purpose;
// elsewhere in the file they aren't allowed for.
test.describe(() => {
  test.use({ allowedErrors: [/Failed to load resource|wasm|ArrayBuffer instantiation/] })

  test('what reads the codes is fetched again after a lost connection', async ({ app, page }) => {
    // Cuts off just the WebAssembly that reads the codes, while the app itself loads as usual.
    await page.route('**/*.wasm', (route) => route.abort())
    await app.startAs('warehouse')
    await app.open('barcode_scan')
    const again = app.top.getByRole('button', { name: '重新加载' })
    await expect(again).toBeVisible(patiently)
    // The way has to be free before the tap, or the second attempt would be cut off too. The film
    // is still running, so the label is then read without further help.
    await page.unroute('**/*.wasm')
    await again.tap()
    await expect(app.window('ScanCode').getByText('MJ-SF2380（1-3）')).toBeVisible(patiently)
  })

  test('what a scan or a server lacks is told, and the rest is shown', async ({ app, demo }) => {
    await app.startAs('warehouse')
    const scan = (result: string) => app.open('ScanCode', { type: 'QR', result, file: '' })
    // One is a bare number without any fields, the other has the product field but leaves it
    // empty; both must get the same message.
    for (const unreadable of ['6901234567892', 'A:,B:MH']) {
      await scan(unreadable)
      await app.says('二维码格式错误，没有产品编号！')
    }
    // Checked before the first good scan, as that one does ask for the colour.
    expect(app.sent('/query/GetfColor')).toHaveLength(0)
    // An empty list isn't a failure: the product is shown although its colour is unknown.
    demo.answer('/query/GetfColor', ok({ list: [] }))
    await scan(label)
    await expect(app.top.getByText('MJ-SF2380（1-3）')).toBeVisible()

    const failures = [
      ['/query/GetfColor', refused('颜色已停用'), '颜色已停用'],
      ['/query/GetfColor', { status: 500 }, '网络异常！异常代码 GetfColor'],
      ['/StoCheck/GetCustProductDetailbyStore', refused('产品[P01]不存在！'), '产品[P01]不存在！'],
      ['/StoCheck/GetCustProductDetailbyStore', 'no connection', '网络异常！异常代码 DetailbyStore'],
    ] as const
    // Each round breaks one request and expects its message, yet the stock must still appear.
    // Refusals are told in the server's own words, a failed connection or status 500 in the app's.
    for (const [path, answer, words] of failures) {
      demo.answer(path, answer)
      await scan(label)
      await app.says(words)
      await expect(app.top.getByRole('heading', { name: '常规库存' })).toBeVisible()
      // Takes the prepared answer away, so that the next round has only its own failure.
      demo.answer(path, undefined)
    }

    // Stock that nobody could ask for isn't the same as none.
    demo.answer('/Query/GetInStockDetailByffgCode', 'no connection')
    await scan(label)
    await expect(app.top.getByText('MJ-SF2380（1-3）')).toBeVisible()
    // The connection must be back before the reload is tapped; the stock then appears without
    // another scan.
    demo.answer('/Query/GetInStockDetailByffgCode', undefined)
    await app.top.getByRole('button', { name: '重新加载' }).tap()
    await expect(app.top.getByRole('heading', { name: '常规库存' })).toBeVisible()
  })
})
