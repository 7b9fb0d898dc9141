import { readFileSync } from 'node:fs'
import { activityShares, caseShares, productShares } from '../demo/business/shares.ts'
import { refused } from '../demo/http/endpoints.ts'
import { type App, expect, tapUntil, test } from './app.ts'

const picture = readFileSync(new URL('../demo/photos/room-living.jpg', import.meta.url))
/** What lies over a page comes after it, and can have a button of the same name. */
const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last()
const poster = ({ top }: App) => top.getByRole('img', { name: '海报' })
/** Where requests get lost, the browser says so. */
test.use({ allowedErrors: [/Failed to load resource/] })
/** A busy machine takes its time to draw. */
const patiently = { timeout: 20_000 }

declare global {
  /** What the phone's own sheet was given, in place of one that Chromium under test doesn't have. */
  var handedOn: { name: string; type: string; size: number }[]
  /** Ends the sheet. */
  var endSheet: () => void
}

/** Gives the browser a sheet for sharing, which stays open until it's ended. */
const withSheet = ({ page }: App) =>
  page.addInitScript(() => {
    globalThis.handedOn = []
    navigator.canShare = () => true
    navigator.share = ({ files = [] } = {}) => {
      globalThis.handedOn.push(...files.map(({ name, type, size }) => ({ name, type, size })))
      return new Promise((resolve) => {
        globalThis.endSheet = resolve
      })
    }
  })
const whatWasHandedOn = ({ page }: App) => page.evaluate(() => globalThis.handedOn)

async function openFirst(app: App, list: 'CaseSharing' | 'share_case' | 'ActivitySharing') {
  await app.startAs('sales', list)
  await tapUntil(app.top.getByRole('article').first(), app.window(`${list}_details`))
}

async function addPictures(app: App, area: string, count = 1) {
  const place = app.top.locator('section', { has: app.page.getByRole('heading', { name: area, exact: true }) }).last()
  const before = await place.locator('.remove').count()
  await place.getByRole('button', { name: '上传图片' }).tap()
  const chooser = app.page.waitForEvent('filechooser')
  await app.top.getByText('从手机相册选择').tap()
  const file = (at: number) => ({ name: `${at}.jpg`, mimeType: 'image/jpeg', buffer: picture })
  await (await chooser).setFiles(Array.from({ length: count }, (_, at) => file(at)))
  await expect(place.locator('.remove')).toHaveCount(before + count)
}

test('a case becomes a poster, which two quick taps hand on once', async ({ app }) => {
  await withSheet(app)
  await openFirst(app, 'CaseSharing')
  await expect(app.top.getByText('浏览量：236')).toBeVisible()
  await button(app, '海报').tap()
  await expect(poster(app)).toBeVisible(patiently)
  const size = await poster(app).evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight])
  expect(size).toEqual([640, 946])

  await button(app, '分享').dblclick()
  await expect
    .poll(() => whatWasHandedOn(app))
    .toMatchObject([{ type: 'image/png', name: expect.stringMatching(/^\d+\.png$/) }])
  const shared = () => app.sent('/Share/getShareRecordsitemExamples').map(({ fields }) => fields.strShareExamplesItem)
  const billno = app.demo.business.all(caseShares)[0]?.id
  expect(shared()).toEqual([JSON.stringify({ billno, type: '微信' })])
  await app.page.evaluate(() => globalThis.endSheet())
  await expect(button(app, '分享')).toBeEnabled()
  await button(app, '分享').tap()
  await expect.poll(async () => (await whatWasHandedOn(app)).length).toBe(2)
  expect(shared()).toHaveLength(2)

  const [scene] = app.sent('/user/getAppletQRcode')
  expect(scene?.fields).toEqual({
    scene: `a=${app.demo.business.all(caseShares)[0]?.serial}&b=${app.demo.business.address.replace(':', '')}&c=NS002`,
    page: 'pages/work/CaseSharing_details',
    width: '100',
  })
})

test('a sheet that the browser refuses comes with the next tap, and counts once', async ({ app }) => {
  await withSheet(app)
  await app.page.addInitScript(() => {
    const share = navigator.share
    navigator.share = async () => {
      navigator.share = share
      throw new DOMException('The tap is too long ago.', 'NotAllowedError')
    }
  })
  await openFirst(app, 'share_case')
  await button(app, '分享').tap()
  await app.says('海报已生成，请点击分享')
  await button(app, '分享').tap()
  await expect.poll(async () => (await whatWasHandedOn(app)).length).toBe(1)
  expect(app.sent('/Share/getShareRecordsitem')).toHaveLength(1)
})

test('where nothing can be handed on, the poster can still be saved', async ({ app }) => {
  await openFirst(app, 'share_case')
  await button(app, '分享').tap()
  await expect(app.top.getByText('当前环境不支持微信分享操作!')).toBeVisible(patiently)
  expect(app.sent('/Share/getShareRecordsitem')).toHaveLength(1)
  await button(app, '确定').tap()
  const download = app.page.waitForEvent('download')
  await button(app, '保存到相册').tap()
  expect((await download).suggestedFilename()).toMatch(/^\d+\.png$/)
  await expect(app.top.getByText('图片已下载')).toBeVisible()
  await button(app, '确定').tap()
  await expect(poster(app)).toHaveCount(0)
})

test('a tap asks again for a code that didn’t come, and the poster waits for its picture', async ({ app }) => {
  const { demo } = app
  const code = '/user/getAppletQRcode'
  demo.answer(code, refused('今日次数已用完'))
  demo.delay('/Share/getImagetobase64', 2500)
  await openFirst(app, 'CaseSharing')
  await app.says('获取页面二维码失败！今日次数已用完')
  demo.answer(code, 'no connection')
  await button(app, '海报').tap()
  await app.says('网络异常！')
  demo.answer(code, undefined)
  await tapUntil(button(app, '海报'), poster(app))
  // The wall of the room, and not the ground that a missing picture leaves.
  const [red = 0, , blue = 255] = await poster(app).evaluate((image: HTMLImageElement) => {
    const canvas = document.createElement('canvas')
    const context = canvas.getContext('2d')
    context?.drawImage(image, 0, 0)
    return [...(context?.getImageData(40, 40, 1, 1).data ?? [])]
  })
  expect(red - blue).toBeGreaterThan(8)
})

test('a case grows section by section, and keeps what was typed when a picture fails', async ({ app }) => {
  const { demo, top } = app
  await app.startAs('sales', 'work')
  await app.open('CaseSharing')
  await tapUntil(button(app, '添加'), app.window('CaseSharing_add'))
  const field = (name: string) => top.getByRole('textbox', { name, exact: true })
  await button(app, '提交').tap()
  await app.says('案例标题不能为空！！！')
  await field('案例名称').first().fill('山海间')
  await expect(field('案例详情图片标题2')).toHaveCount(0)
  await addPictures(app, '案例详情图片1', 2)
  await field('案例详情图片标题2').fill('阳台')
  await expect(field('案例详情图片标题3')).toBeVisible()
  await addPictures(app, '图片轮播图')

  demo.answer('/upfileload/UploadImg3', { status: 500 })
  await button(app, '提交').tap()
  await app.says('上传失败')
  expect(app.sent('/Share/SQLAddShareExamples')).toEqual([])
  await expect(field('案例详情图片标题2')).toHaveValue('阳台')
  demo.answer('/upfileload/UploadImg3', undefined)
  await tapUntil(button(app, '提交'), app.window('CaseSharing').getByText('山海间'))
  expect(
    app
      .sent('/upfileload/UploadImg3')
      .at(-1)
      ?.files.map(({ name }) => name),
  ).toEqual(['SizeImages2', 'HouseImages10', 'HouseImages11'])
  const [stored] = demo.business.all(caseShares)
  expect(stored?.content).toMatchObject({ fTitle: '山海间', fTitle2: '阳台', fImages2: '', fTitle8: '' })
  expect(stored?.content.fImages1?.split('|')).toHaveLength(2)
  expect(stored?.content.fImages?.split('|')).toHaveLength(1)
})

test('an activity is changed twice from what the server has, and its tags by themselves', async ({ app }) => {
  const { demo, top } = app
  await openFirst(app, 'ActivitySharing')
  const [share] = demo.business.all(activityShares)
  await button(app, '更多').tap()
  await tapUntil(top.getByText('修改', { exact: true }), app.window('ActivitySharing_add'))
  const name = top.getByRole('textbox', { name: '活动名称' })
  await name.fill('夏日搭配课')

  await top.getByText('标签管理').tap()
  await expect(button(app, '限时活动')).toHaveAttribute('aria-pressed', 'true')
  await button(app, '新品').tap()
  await button(app, '确定').tap()
  await app.says('标签已更新')
  expect(share?.tags).toEqual(['S01', 'S08'])
  await expect(name).toHaveValue('夏日搭配课')

  // What is typed while it's being saved stays there for the next time.
  demo.delay('/Share/SQLEditShareActivities', 1500)
  await button(app, '立即提交').tap()
  const amount = top.getByRole('textbox', { name: '活动金额' })
  await amount.press('8')
  await amount.press('Enter')
  await app.says(/^修改成功\s之后修改的内容尚未保存$/)
  await expect(app.window('ActivitySharing_details')).toContainText('夏日搭配课')
  demo.delay('/Share/SQLEditShareActivities', 0)
  await expect(async () => {
    await button(app, '立即提交').tap({ timeout: 1000 })
    // Another save that is on its way would keep back from leaving.
    await expect.poll(() => share?.content.fAmount, { timeout: 2000 }).toBe('8')
  }).toPass()
  expect(share?.content.Activitydesc).toBe('夏日搭配课')
  expect(share?.tags).toEqual(['S01', 'S08'])

  await expect(button(app, '立即提交')).toBeEnabled()
  await top.getByText('标签管理').tap()
  await button(app, '新品').tap()
  await button(app, '确定').tap()
  await expect(button(app, '新品')).toHaveCount(0)
  expect(share?.tags).toEqual(['S08'])
  await app.back()
  await expect(app.window('ActivitySharing_add')).toHaveCount(0)
})

test('a product has one share: it’s seen before it goes out, and the next time it’s changed', async ({ app }) => {
  const { demo, top } = app
  const datacodeA = { ffgcode: 'MJ-SF1680', ffgName: '云朵双人布艺沙发' }
  await app.startAs('sales', 'work')
  await app.open('ShareProducts', { datacodeA })
  await button(app, '预览').tap()
  await app.says('售价不能为空！')
  await top.getByRole('textbox', { name: '售价' }).pressSequentially('4980')
  await addPictures(app, '头部轮播图')
  await button(app, '预览').tap()
  const page = top.getByRole('article')
  await expect(page).toContainText('￥4980')
  await expect(page).not.toContainText('原价')
  demo.answer('/Share/SQLAddShareffg', 'lost on the way back')
  await button(app, '提交').tap()
  await app.says('接口调用数据失败，请联系管理员！')
  await button(app, '提交').tap()
  await app.says('修改成功')
  await app.back()
  await expect(app.window('ShareProducts')).toHaveCount(0)
  const made = demo.business.all(productShares).filter(({ content }) => content.ffgcode === datacodeA.ffgcode)
  expect(made).toMatchObject([{ content: { SellingUp: '4980', fImages: expect.stringContaining('/upload/') } }])

  await app.open('ShareProducts', { datacodeA })
  await expect(top.getByRole('heading', { name: '修改产品分享内容' })).toBeVisible()
  await expect(top.getByRole('textbox', { name: '售价' })).toContainText('4980')
})

test('a share that a colleague has deleted says so, and the list catches up', async ({ app }) => {
  const { demo, top } = app
  await app.startAs('sales', 'work')
  await app.open('ActivitySharing')
  const cards = top.getByRole('article')
  await expect(cards).toHaveCount(4)
  demo.business.all(activityShares).shift()
  await tapUntil(cards.first(), top.getByText('该分享已被删除'))
  await app.back()
  await expect(cards).toHaveCount(3)

  await tapUntil(cards.first(), app.window('ActivitySharing_details'))
  await button(app, '更多').tap()
  await top.getByText('删除', { exact: true }).tap()
  await expect(top.getByText('确定删除此活动分享内容吗？')).toBeVisible()
  await button(app, '确定').tap()
  await app.says('删除成功')
  await expect(cards).toHaveCount(2)
})

test('tags narrow a list as long as it’s open', async ({ app }) => {
  const asked = () => app.sent('/Share/GetShareExamplesList').at(-1)?.fields.strTag
  await app.startAs('sales', 'work')
  await app.open('CaseSharing')
  await tapUntil(button(app, '标签'), app.window('CustomTagFilter/share'))
  await button(app, '小户型').tap()
  await button(app, '确定').tap()
  await expect.poll(asked).toBe("'S03'")
  await expect(app.top.getByRole('article')).toHaveCount(2)
  await app.back()
  await app.open('CaseSharing')
  await expect.poll(asked).toBe('')
})

test('a changed business card is seen on its own page and on 我的', async ({ app }) => {
  await app.startAs('manager', 'center')
  await tapUntil(app.top.getByRole('button', { name: '李雯' }), app.window('MyBusinessCard'))
  await tapUntil(button(app, '修改'), app.window('MyBusinessCard_add'))
  await app.top.getByRole('textbox', { name: '个性签名' }).fill('周三店休。')
  await button(app, '删除图片 1').tap()
  await addPictures(app, '相关图片')
  await button(app, '立即提交').tap()
  await expect(app.window('MyBusinessCard_add')).toHaveCount(0)
  await expect(app.window('MyBusinessCard')).toContainText('周三店休。')
  expect(app.sent('/StaffData/SQLEditBusinessCard')[0]?.fields.strfImages).toMatch(/table\.jpg\|.*\/upload\//)
  await app.back()
  await expect(app.window('center')).toContainText('周三店休。')
})
