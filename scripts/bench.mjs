// How quick the app is on a mid-range phone: Chromium with a processor slowed down four times, several runs, the middle
// one counts. A bare page with one button, measured in the same runs, tells how quick anything can be here.
import { createServer } from 'node:http'
import { join } from 'node:path'
import { openDemo } from './demo.mjs'
import { build, dist, prepareBrowser } from './prepare.mjs'

const runs = Number(process.env.RUNS ?? 9)
const slowness = 4
/** How long a finger stays on what it taps, in milliseconds. */
const touch = 80

build()
const { chromium } = await import('@playwright/test')
const { runnerImport } = await import('vite')
const executablePath = prepareBrowser()
const browser = await chromium.launch({ executablePath })
const demo = await openDemo({ appDir: join(dist, 'app') })
const bare = createServer((_, response) => {
  response.setHeader('content-type', 'text/html')
  response.end(`<!doctype html><meta name="viewport" content="width=device-width"><button style="height:44px">go</button>
    <script>onclick = () => document.body.insertAdjacentHTML('beforeend', '<p>here</p>')</script>`)
})
await new Promise((listening) => bare.listen(0, '127.0.0.1', listening))
const bareUrl = `http://127.0.0.1:${bare.address().port}`

/** Runs in the page: when something was painted, in milliseconds since the page was asked for or since the last tap. */
function watchPaint() {
  let tapped = 0
  addEventListener('click', ({ timeStamp }) => (tapped = timeStamp), true)
  globalThis.painted = (selector) =>
    new Promise((done) => {
      const look = () => {
        const found = document.querySelector(selector)
        if (found?.checkVisibility()) setTimeout(() => done(performance.now() - tapped))
        else requestAnimationFrame(look)
      }
      look()
    })
}

async function openPage(url, opened = browser) {
  const context = await opened.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true })
  const page = await context.newPage()
  const phone = await context.newCDPSession(page)
  await phone.send('Emulation.setCPUThrottlingRate', { rate: slowness })
  await phone.send('Network.enable')
  const scripts = new Set()
  let scriptBytes = 0
  phone.on('Network.responseReceived', ({ requestId, type }) => type === 'Script' && scripts.add(requestId))
  phone.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) scriptBytes += encodedDataLength
  })
  await page.addInitScript(watchPaint)
  const painted = (selector) => page.evaluate((wanted) => globalThis.painted(wanted), selector)
  /** Taps something and waits for what it brings. */
  const tap = async (target, brings) => {
    await target.tap({ trial: true })
    const { x, y, width, height } = await target.boundingBox()
    const shown = painted(brings)
    const finger = { x: x + width / 2, y: y + height / 2 }
    await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [finger] })
    await page.waitForTimeout(touch)
    await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    return shown
  }
  await page.goto(url, { waitUntil: 'commit' })
  return { page, painted, tap, scriptBytes: () => scriptBytes, close: () => context.close() }
}

/** Opens something, and once more after its reply has been made a thousand rows long. */
async function tapForMany({ page, tap }, { path, rows, target, brings }) {
  const reply = page.waitForResponse((response) => response.url().includes(path))
  await tap(target, brings)
  const { code, message, data } = await (await reply).json()
  demo.answer(path, { code, message, data: { ...data, [rows]: Array(1000).fill(data[rows][0]) } })
  await page.evaluate(() => globalThis.shell.pressBack())
  await page.waitForTimeout(1200)
  const many = await tap(target, brings)
  demo.answer(path, undefined)
  return many
}

/** How soon a tap on "+" and a key show while a hundred products lie in the cart. */
async function measureCart({ page, tap }) {
  const open = () => page.evaluate(() => globalThis.shell.open('order_create_mui'))
  await open()
  await page
    .getByRole('button', { name: /^加入 / })
    .first()
    .tap()
  await page.waitForFunction(() => localStorage.getItem('shoppingCar'))
  await page.evaluate(() => {
    const [[line]] = JSON.parse(localStorage.getItem('shoppingCar'))
    const cart = Array.from({ length: 100 }, (_, index) => [{ ...line, ffgcode: `${line.ffgcode}-${index}` }])
    localStorage.setItem('shoppingCar', JSON.stringify(cart))
    globalThis.shell.pressBack()
  })
  await open()
  const moreThanOne = (id) => `[data-window="${id}"] [aria-label="减少"]:enabled`
  const plus = page.getByRole('button', { name: '增加', exact: true })
  await page.getByRole('button', { name: '已选' }).tap()
  await plus.first().waitFor()
  await page.waitForTimeout(1000)
  const quantity = await tap(plus.first(), moreThanOne('ShoppingCar'))
  await page.evaluate(() => globalThis.shell.pressBack())

  await page.locator('[data-window="order_create_mui"] article button').first().tap()
  await page.getByRole('textbox', { name: '数量' }).tap()
  await page.waitForTimeout(1000)
  const key = page.getByLabel('金额键盘').getByRole('button', { name: '8', exact: true })
  return { quantity, key: await tap(key, moreThanOne('GoodDetail')) }
}

/** How many of fifty labels are read that pass before the camera, five a second, from the moment that it opens. */
async function measureScanning() {
  const { film } = (await runnerImport('./tests/scannedLabel.ts', { configFile: false })).module
  const codes = Array.from({ length: 50 }, (_, at) => `A:MJ-SF2380,B:,C:260611,D:${at + 1},E:3,F:1,G:RK2606180031`)
  const none = Array(15).fill('')
  const sight = film(...none, ...codes.map((code) => code.padEnd(110)), ...none)
  const args = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream']
  const withCamera = await chromium.launch({
    executablePath,
    args: [...args, `--use-file-for-fake-video-capture=${sight}`],
  })
  const { page } = await openPage(demo.url, withCamera)
  await page.waitForFunction(() => globalThis.shell)
  await page.evaluate(() => globalThis.shell.openAlone('order_create_mui'))
  await page.getByRole('button', { name: '扫一扫' }).tap()
  const counted = page.getByText(/^已扫 \d+ 个/)
  const count = async () => Number(/\d+/.exec(await counted.textContent())[0])
  let read = await count()
  for (let before = 0; read > before; read = await count()) {
    before = read
    await page.waitForTimeout(1500)
  }
  await withCamera.close()
  return read
}

async function measureBare() {
  const { page, painted, tap, close } = await openPage(bareUrl)
  const start = await painted('button')
  const tapped = await tap(page.locator('button'), 'p')
  await close()
  const all = { first: tapped, again: tapped, home: tapped, lines: tapped, choices: tapped }
  return { start, ...all, quantity: tapped, key: tapped, script: 0, labels: 50 }
}

async function measureApp() {
  const opened = await openPage(demo.url)
  const { page, painted, tap, scriptBytes, close } = opened
  const start = await painted('[data-window="login"] button[type="submit"]')
  await page.waitForLoadState('networkidle')
  const script = scriptBytes() / 1024

  const [{ phone, captcha }] = demo.people
  await page.getByRole('checkbox').tap()
  await page.getByLabel('手机号').fill(phone)
  await page.getByLabel('验证码', { exact: true }).fill(captcha)
  await page.getByRole('button', { name: '立即登录' }).tap()
  await page.locator('[data-window="account"] li button').first().tap()
  const tab = (name) => page.getByRole('button', { name: new RegExp(`^${name}(，|$)`) }).last()
  const home = await tap(tab('首页'), '[data-window="index"] h2')
  await tap(tab('工作'), '[data-window="work"] h2')
  const tile = page.getByRole('button', { name: '收入单' })
  const list = '[data-window="FinancialIncome"]'
  await tile.scrollIntoViewIfNeeded()
  await page.waitForTimeout(500)
  const first = await tap(tile, list)
  await page.waitForTimeout(1000)
  await page.evaluate(() => globalThis.shell.pressBack())
  const again = await tap(tile, list)

  const open = (...opening) => page.evaluate((wanted) => globalThis.shell.open(...wanted), opening)
  await open('MallStatement')
  const lines = await tapForMany(opened, {
    path: '/AccMarketPayBill/GetMarketPayBillItemByBillNo',
    rows: 'item',
    target: page.locator('[data-window="MallStatement"] article').first(),
    brings: '[data-window="MallStatement_details"] article',
  })
  await open('FinancialExpenditureSheet_add', { hqj_li: true })
  const choices = await tapForMany(opened, {
    path: '/AccFeiPayBill/GetFeiType',
    rows: 'list',
    target: page.getByRole('button', { name: '添加支出类别' }),
    brings: '[role="option"]',
  })
  const cart = await measureCart(opened)
  await close()
  return { start, first, again, home, lines, choices, ...cart, script, labels: await measureScanning() }
}

const middle = (numbers) => numbers.sort((one, other) => one - other)[Math.floor(numbers.length / 2)]
const results = { app: [], bare: [] }
for (let run = 0; run < runs; run++) {
  results.bare.push(await measureBare())
  results.app.push(await measureApp())
}

/** What is measured, and the most that it should be. */
const rows = {
  script: ['script of the first load, KiB', 100],
  start: ['start to the sign-in page, ms', 450],
  first: ['tap to a window, first time, ms', 100],
  again: ['tap to a window, later, ms', 80],
  home: ['tap to the home tab with its figures, ms', 200],
  lines: ['tap to a document of 1,000 lines, ms', 250],
  choices: ['tap to a sheet of 1,000 rows, ms', 150],
  quantity: ['tap to a quantity among 100 lines, ms', 100],
  key: ['key to its price, ms', 100],
  labels: ['labels read of 50, five a second', ''],
}
const line = (...cells) =>
  console.info(cells.map((cell, column) => String(cell)[column ? 'padStart' : 'padEnd'](column ? 11 : 42)).join(''))
line('', 'app', 'at most', 'bare page')
for (const [name, [text, most]] of Object.entries(rows)) {
  const of = (which) => middle(results[which].map((run) => run[name])).toFixed(0)
  line(text, of('app'), most, of('bare'))
}
await browser.close()
await demo.close()
bare.close()
