import { deliveryPlans } from '../demo/business/delivery-plans.ts'
import { factoryReturns } from '../demo/business/factory-returns.ts'
import { patrols } from '../demo/business/patrols.ts'
import { returnVisits } from '../demo/business/return-visits.ts'
import { services } from '../demo/business/services.ts'
import { staffRecords } from '../demo/business/staff-records.ts'
import { type App, expect, tapUntil, test } from './app.ts'
import { samples } from './samples.ts'

const lockPath = '/StoPchsReturn/ApproveLockStoPchsReturn'
const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const area = ({ top }: App) => top.locator('main .area')

async function openUnlocked(app: App) {
  const paper = app.demo.business.all(factoryReturns).find(({ locked, pictures }) => !locked && pictures.length)
  if (!paper) throw new Error('Every return is locked.')
  const line = { ...(paper.lines[0] as (typeof paper.lines)[0]), quantity: 0 }
  paper.lines = Array.from({ length: 8 }, (_, at) => ({ ...line, id: at + 1 }))
  await app.startAs('warehouse', 'returndetails_details', { strStkRetNo: paper.id })
  await expect(button(app, '未锁定')).toBeVisible()
  return paper
}

async function lock(app: App) {
  await button(app, '未锁定').tap()
  await button(app, '确定').tap()
}

test.describe('without a reply', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('a document changes behind what stands there, and loads no picture again', async ({ app }) => {
    await openUnlocked(app)
    await area(app).evaluate((element) => {
      element.scrollTop = 600
    })
    await app.page.waitForLoadState('networkidle')
    const pictures: string[] = []
    app.page.on('request', (request) => {
      if (request.resourceType() === 'image') pictures.push(request.url())
    })
    app.demo.answer(lockPath, 'lost on the way back')
    await lock(app)
    await app.says('网络异常！')
    await expect(button(app, '已锁定')).toBeVisible()
    expect(await area(app).evaluate((element) => element.scrollTop)).toBe(600)
    expect(pictures).toEqual([])
  })
})

test('whoever is refused sees what somebody else has done meanwhile', async ({ app }) => {
  const paper = await openUnlocked(app)
  paper.locked = true
  await lock(app)
  await app.says(/已经锁定/)
  await expect(button(app, '已锁定')).toBeVisible()
})

test('a picture that a colleague has added meanwhile stays, and shows', async ({ app }) => {
  const all = app.demo.business.all(factoryReturns)
  const paper = all.find(({ locked, pictures }) => !locked && !pictures.length)
  const [picture] = all.flatMap(({ pictures }) => pictures)
  if (!paper || !picture) throw new Error('Every return that can be changed has a picture.')
  await app.startAs('warehouse', 'returndetails_details', { strStkRetNo: paper.id })
  await expect(button(app, '上传图片')).toBeVisible()
  paper.pictures.push(picture)
  await button(app, '上传图片').tap()
  await app.says('刚有人上传了图片，请查看后再上传')
  await expect(button(app, '图片 1').locator('img')).toBeVisible()
})

test('a form begins with what a colleague has saved since its page was opened', async ({ app }) => {
  const { business } = app.demo
  await app.startAs('manager', 'work')
  for (const [id, set, word] of [
    ['Employee_details', staffRecords, '修改资料'],
    ['ShopPatrolManagement_details', patrols, '修改'],
    ['GetStoSendPlanList_details', deliveryPlans, '修改'],
    ['ServiceRecord_detail', services, '修改'],
    ['ReturnVisit_detail', returnVisits, '修改'],
  ] as const) {
    const [record] = business.all<object>(set)
    Object.assign(record ?? {}, { locked: false, ended: false })
    await app.open(id, ...((samples[id]?.(business) ?? []) as [never]))
    await expect(button(app, word)).toBeVisible()
    Object.assign(record ?? {}, { remark: '电梯坏了' })
    const remark = app.top.getByRole('textbox', { name: /^备注/ }).first()
    await tapUntil(button(app, word), remark)
    await expect(remark).toHaveValue('电梯坏了')
    await app.back()
    await app.back()
  }
})
