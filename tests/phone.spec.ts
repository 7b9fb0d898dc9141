import { fileURLToPath } from 'node:url'
import { goodsIn } from '../demo/business/goods-in.ts'
import { ok } from '../demo/http/endpoints.ts'
import { type App, expect, tapUntil, test } from './app.ts'
import { LabelPrinter } from './labelPrinter.ts'
import { type Plugins, Refused, standInForShell } from './shell.ts'

const picture = fileURLToPath(new URL('../demo/photos/sofa.jpg', import.meta.url))
const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).tap()

const android = 'Mozilla/5.0 (Linux; Android 14; Pixel 8; wv) AppleWebKit/537.36 Chrome/140.0 Mobile'

/** Opens the installed app. Servers let none of its pages ask them, so it fails when one does. */
async function install(app: App, platform: 'android' | 'ios', own?: Plugins) {
  await app.page.route(/\/(maker|zwapi)\//, (route) => {
    throw new Error(`The page itself asked ${route.request().url()}`)
  })
  return standInForShell(app.page, platform, own)
}

test.describe('on Android', () => {
  test.use({ userAgent: android })

  test('a phone that is too old for the app is told what to update', async ({ app }) => {
    await install(app, 'android')
    await app.page.addInitScript(() => {
      CSS.supports = () => false
    })
    await app.page.goto(app.demo.url, { waitUntil: 'commit' })
    await expect(app.page.getByRole('heading')).toHaveText('请更新系统 WebView')
    await expect(app.page.getByRole('link', { name: '去更新' })).toHaveAttribute('href', /^market:/)
    expect(await app.page.evaluate(() => 'shell' in globalThis)).toBe(false)
  })

  test('whoever has signed in once is signed in after a restart, and photos go up', async ({ app }) => {
    const { page, demo, top } = app
    const [person] = demo.people
    const shell = await install(app, 'android')
    await app.start()
    await page.getByRole('checkbox').tap()
    await page.getByLabel('手机号').fill(person?.phone ?? '')
    await page.getByLabel('验证码', { exact: true }).fill(person?.captcha ?? '')
    await tap(app, '立即登录')
    await app.window('account').getByRole('button', { name: person?.name }).first().tap()

    await tap(app, '上传图片')
    const chooser = page.waitForEvent('filechooser')
    await tap(app, '拍照')
    // The shell opens the camera for nothing less.
    await expect(page.locator('input[type=file]')).toHaveAttribute('accept', 'image/*')
    await (await chooser).setFiles(picture)
    await expect(top.locator('img.avatar')).toHaveAttribute('src', /\/upload\//)
    const [file] = app.sent('/upfileload/UploadImg2').at(-1)?.files ?? []
    expect(file).toMatchObject({ name: 'uploadkey1', type: 'image/jpeg' })

    await page.reload()
    await expect(app.window('index')).toBeVisible()
    const [password, ...others] = shell.vault.values()
    expect([password, others]).toEqual([expect.stringMatching(/./), []])
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain(password)
  })

  test('a save whose reply gets lost goes out once, and one that takes too long ends', async ({ app }) => {
    const { demo, page, top } = app
    const path = '/QDWApi/WeeklyMeeting/sqlAddWeeklyMeeting'
    await install(app, 'android')
    await page.clock.install()
    await app.startAs('sales', 'center')
    await app.open('AddBusiness')
    demo.answer(path, 'lost on the way back')
    const submit = top.getByRole('button', { name: '立即提交' }).last()
    const message = page.locator('.toast')
    await submit.tap()
    await expect(message).toHaveText(/^网络异常/)
    expect(app.sent(path)).toHaveLength(1)

    demo.answer(path, undefined)
    demo.delay(path, 13_000)
    const question = top.getByRole('dialog').filter({ hasText: '上次提交没有收到回复' })
    await tapUntil(submit, question)
    await question.getByRole('button', { name: '确定' }).tap()
    await expect.poll(() => app.sent(path)).toHaveLength(2)
    await page.clock.fastForward(5000)
    await expect(message).toHaveCount(0)
    await page.clock.fastForward(5000)
    await expect(message).toHaveText(/^网络异常/)
  })

  test('the back key closes a window, and the app when it is pressed twice on a tab', async ({ app }) => {
    const shell = await install(app, 'android')
    await app.startAs('sales', 'center')
    await app.open('about_us')
    await shell.fire('App.backButton')
    await expect(app.window('about_us')).toHaveCount(0)
    await shell.fire('App.backButton')
    await app.says('再按一次退出应用')
    expect(shell.calls).not.toContain('App.exitApp')
    await shell.fire('App.backButton')
    await expect.poll(() => shell.calls).toContain('App.exitApp')
  })

  test('the address book can be left without a choice, and once forbidden leads to the settings', async ({ app }) => {
    const called = (number: string) => ({ contact: { name: { display: '王敏' }, phones: [{ number }] } })
    const choices: unknown[] = [new Promise(() => undefined), called('+86 139 0000 1234'), called('+1 604 555 1234')]
    let contacts = 'granted'
    const shell = await install(app, 'android', {
      Contacts: {
        checkPermissions: () => ({ contacts }),
        requestPermissions: () => ({ contacts }),
        pickContact: () => choices.shift(),
      },
    })
    await app.startAs('manager', 'work')
    await app.open('AfterSales_add', {})
    await app.top.getByRole('switch').first().tap()
    const book = app.top.getByRole('button', { name: '通讯录' })
    await book.tap()
    await app.page.waitForTimeout(1100)
    await app.page.evaluate(() => dispatchEvent(new Event('focus')))
    const number = app.top.getByLabel('手机')
    // Without its country's code, a foreign number would be the mobile of somebody here.
    for (const taken of ['13900001234', '+1 604 555 1234'])
      await expect(async () => {
        await book.tap()
        await expect(number).toHaveValue(taken, { timeout: 1000 })
      }).toPass()

    contacts = 'denied'
    await expect(async () => {
      await book.tap()
      expect(shell.calls).toContain('NativeSettings.open')
    }).toPass()
  })

  test('a label printer is found, paired and named when it is off', async ({ app }) => {
    const printer = new LabelPrinter()
    const device = { name: '标签机 58', address: '66:22:3C:4F:81:0A', pairing: 'none' }
    const scale = { name: '手环 8', address: 'D4:A3:65:0C:7B:51', pairing: 'none' }
    let isOn = false
    let isLocated = false
    const shell = await install(app, 'android', {
      Printer: {
        isOn: () => ({ on: isOn }),
        switchOn() {
          isOn = true
          return { on: isOn }
        },
        search() {
          if (!isLocated) throw new Refused('LOCATION_OFF')
        },
        endSearch: () => undefined,
        pair({ address }) {
          if (address === device.address) device.pairing = 'paired'
        },
        state: ({ address }) => (address === device.address ? device : scale),
        print: ({ bytes }) => printer.take([...Buffer.from(bytes, 'base64')]),
      },
    })
    const [paper] = app.demo.business.all(goodsIn)
    await app.startAs('warehouse', 'work')
    await app.open('warehouseentryOrder_details', { strStkMoveInNo: paper?.id ?? '' })
    await tap(app, '打印机')
    await app.top.getByText('蓝牙处于关闭状态，是否打开？').waitFor()
    await tap(app, '确定')
    await app.top.getByText(/^手机的定位服务已关闭/).waitFor()
    await tap(app, '前往设置')
    await expect.poll(() => shell.calls).toContain('NativeSettings.open')
    isLocated = true
    await tap(app, '重新搜索设备')
    await expect(app.top.getByText('正在搜索蓝牙设备...')).toBeVisible()
    for (const found of [{ address: '00:00' }, scale, device, device]) await shell.fire('Printer.found', found)
    const found = app.top.getByRole('button', { name: /:/ })
    await expect(found).toHaveText([/手环 8/, /标签机 58/])
    await found.first().tap()
    await app.says('配对失败')

    await shell.fire('Printer.searched')
    await found.last().tap()
    await app.says('配对失败请重新搜索设备')
    await tap(app, '重新搜索设备')
    await expect(found).toHaveCount(0)
    await shell.fire('Printer.found', device)
    await found.tap()
    await app.says('打印机已就绪，可正常打印！')
    await expect(app.window('PrintCode_detail')).toHaveCount(0)
    expect(await app.held('bleId')).toBe(device.address)

    printer.isOn = false
    await app.top.getByRole('button', { name: '打印标签' }).first().tap()
    await expect(app.top.getByText(/^连接不上打印机“标签机 58”/)).toBeVisible()
    expect(app.sent('/StoIn/GetBarCodeString')).toEqual([])
    await tap(app, '确定')
    printer.isOn = true
    await app.top.getByRole('button', { name: '打印标签' }).first().tap()
    // The last package of several.
    await expect.poll(() => printer.labels.at(-1)?.text).toMatch(/\((\d+)-\1\)/)

    printer.labels.length = 0
    await app.open('camareface')
    await tap(app, '搜索设备')
    await expect(app.top.getByText('正在搜索请稍候')).toBeVisible()
    await shell.fire('Printer.found', device)
    await found.tap()
    await expect.poll(() => printer.labels).toEqual([{ code: '', text: '打印测试\r\n' }])
  })

  test('a package that isn’t the app’s own is refused aloud', async ({ app }) => {
    const offered: string[] = []
    await install(app, 'android', {
      Update: {
        install({ address }) {
          offered.push(address)
          throw new Refused('FOREIGN')
        },
      },
    })
    const fapkpath = 'http://maker.example/app.apk'
    app.demo.answer('/user/GetNewVersion', ok([{ fver: '9.0', fIOSVer: '9.0', fapkpath, fipapath: '' }]))
    await app.startAs('sales', 'center')
    await tap(app, '检查更新')
    await tap(app, '确定')
    await app.says('更新包的签名与本应用不符，已停止安装')
    expect(offered).toEqual([fapkpath])
  })
})

test.describe('what staff share', () => {
  test.use({ userAgent: android })

  /** Opens a case on a phone whose shell hears what is shared and saved. */
  async function openCase(app: App) {
    const heard: { scene?: number; type?: string; path?: string }[] = []
    const hears = (told: object) => void heard.push(told)
    await install(app, 'android', {
      Media: { getAlbumsPath: () => ({ path: '/albums' }), savePhoto: hears },
      Share: { share: hears },
      CapacitorWechat: { initialize: () => undefined, isInstalled: () => ({ installed: true }), share: hears },
    })
    await app.startAs('sales', 'CaseSharing')
    await tapUntil(app.top.getByRole('article').first(), app.window('CaseSharing_details'))
    return heard
  }
  const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last()

  test('goes to WeChat as a card or a poster, and into the phone’s album', async ({ app }) => {
    await app.page.addInitScript(() => {
      let settings: object
      Object.defineProperty(globalThis, 'appSettings', {
        get: () => ({ ...settings, weChat: { appId: 'wx1' } }),
        set: (read) => {
          settings = read
        },
      })
    })
    const heard = await openCase(app)
    await button(app, '分享').tap()
    await expect.poll(() => heard).toMatchObject([{ scene: 0, type: 'miniprogram' }])

    await button(app, '海报').tap()
    await tapUntil(button(app, '保存到相册'), app.top.getByText('保存图片到相册成功'))
    expect(heard[1]).toMatchObject({
      albumIdentifier: '/albums',
      path: expect.stringMatching(/^data:image\/png;base64,/),
    })
    await button(app, '确定').tap()
    await tapUntil(button(app, '海报'), button(app, '保存到相册'))
    await tapUntil(button(app, '分享'), app.top.getByText('分享图片到微信'))
    await app.top.getByText('朋友圈').tap()
    await expect.poll(() => heard[2]).toMatchObject({ scene: 1, type: 'image' })
  })

  test('goes through the phone’s own sheet where the business isn’t registered with WeChat', async ({ app }) => {
    const heard = await openCase(app)
    await button(app, '分享').tap()
    await expect.poll(() => heard, { timeout: 20_000 }).toMatchObject([{ type: 'image/png' }])
  })
})

test.describe('on an iPhone', () => {
  test.use({ userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148' })

  test('a camera that was refused leads to the settings, and scans after that', async ({ app }) => {
    const shell = await install(app, 'ios')
    await app.page.addInitScript(() => {
      navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'))
    })
    await app.startAs('warehouse')
    await app.open('barcode_scan')
    await tap(app, '前往设置')
    expect(shell.calls).toContain('NativeSettings.open')
    await app.page.evaluate(() => {
      navigator.mediaDevices.getUserMedia = () => new Promise(() => undefined)
      dispatchEvent(new Event('focus'))
    })
    await expect(app.top.getByText('将二维码或条形码放入框内')).toBeVisible()
  })

  test('lists follow the phone’s network, and strange pages stay out of the app', async ({ app }) => {
    const shell = await install(app, 'ios', {
      Network: { getStatus: () => ({ connected: true, connectionType: 'cellular' }) },
    })
    await app.startAs('manager', 'work')
    await app.open('AfterSales')
    await expect(app.top.locator('article').first()).toBeVisible()
    await shell.fire('Network.networkStatusChange', { connected: true, connectionType: 'wifi' })
    await app.says('切换到wifi!')

    await app.open('PrivacyPolicy')
    await expect(app.top.getByRole('button', { name: '在浏览器中打开' })).toBeVisible()
    await expect(app.top.locator('iframe, object')).toHaveCount(0)

    await app.open('PrintCode_detail')
    await expect(app.top.getByText(/^iPhone 无法连接蓝牙标签打印机/)).toBeVisible()
  })
})
