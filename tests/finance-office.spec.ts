import { fileURLToPath } from 'node:url'
import { type Approval, approvals } from '../demo/business/approvals.ts'
import { ok, refused } from '../demo/http/endpoints.ts'
import { bookkeeping } from '../demo/tenant/finance/bookkeeping.ts'
import { expenditure } from '../demo/tenant/finance/expenditure.ts'
import { type App, expect, test } from './app.ts'

const sheetsPath = '/AccFinancialAccountsheet/GetAccFinancialAccountsheetList'
const lockPath = '/AccFinancialAccountsheet/ApproveLockAccFinancialAccountsheet'
const tooSoon = '点击过于频繁，请10秒后再试！！！'
const picture = fileURLToPath(new URL('../demo/photos/sofa.jpg', import.meta.url))

const cards = ({ top }: App) => top.getByRole('article')
const card = ({ top }: App, number: string) => top.getByRole('article').filter({ hasText: number })
const tab = ({ top }: App, name: string) => top.getByRole('tab', { name })
const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })

async function search(app: App, text: string) {
  if (await button(app, '查找').isVisible()) await button(app, '查找').tap()
  await app.top.getByRole('searchbox').fill(text)
  await app.page.keyboard.press('Enter')
}

/** Taps a button and says yes to the question that follows. */
async function agree(app: App, name: string, question: string) {
  await button(app, name).tap()
  await expect(app.top.getByRole('dialog')).toContainText(question)
  await button(app, '确定').tap()
}

test('an accountant finds a sheet on the third page, locks and approves it, and the list knows', async ({ app }) => {
  const sheet = app.demo.business.all(bookkeeping.rows).filter((row) => !row.fAcc)[15]
  const BillNo = String(sheet?.BillNo)
  Object.assign(sheet ?? {}, { ifApprove: false })

  await app.startAs('accountant', 'work')
  await button(app, '记账单').tap()
  await expect(cards(app).first()).toBeVisible()
  await tab(app, '财务未核').tap()
  await search(app, ' JZ ')
  await expect(async () => {
    await cards(app).last().scrollIntoViewIfNeeded()
    await expect(card(app, BillNo)).toBeVisible({ timeout: 100 })
  }).toPass()
  const pages = app.sent(sheetsPath).slice(-3)
  expect(pages.map(({ fields }) => fields)).toEqual(
    ['1', '2', '3'].map((pageIndex) => ({
      strQuery: 'JZ',
      pageSize: '7',
      pageIndex,
      strtype: 'unfacc',
      strComCode: '',
    })),
  )

  await card(app, BillNo).tap()
  await agree(app, '未锁定', '确定锁定财务记账单？')
  await app.says(`财务记账单[${BillNo}]锁定成功！`)
  await agree(app, '财务核准', '确定核准财务记账单？')
  await expect(button(app, '财务已核')).toBeVisible()

  // The server lets nobody unlock what is approved.
  await agree(app, '已锁定', '确定解锁财务记账单？')
  await app.says(/不能取消锁定/)
  await expect(button(app, '已锁定')).toBeVisible()

  await app.back()
  await expect(tab(app, '财务未核')).toHaveText('财务未核16')
  await tab(app, '财务已核').tap()
  await expect(card(app, BillNo)).toContainText('已核准')
})

test('whoever may not lock is told so, and the next tap has to wait', async ({ app }) => {
  const [sheet] = app.demo.business.all(bookkeeping.rows)
  await app.page.clock.install()
  await app.startAs('sales', 'FinancialAccounting_details', { strBillNo: String(sheet?.BillNo) })
  await agree(app, '未锁定', '确定锁定财务记账单？')
  await app.says('没有[锁定财务记账单]权限,请联系管理员')
  await button(app, '未锁定').tap()
  await app.says(tooSoon)
  await app.page.clock.fastForward(10_000)
  await button(app, '未锁定').tap()
  await button(app, '取消').tap()
  expect(app.sent('/author/checkauthor')).toHaveLength(1)
  expect(app.sent(lockPath)).toEqual([])
})

test('a change under way shows on its button, and a second tap sends nothing', async ({ app }) => {
  const [sheet] = app.demo.business.all(bookkeeping.rows)
  await app.startAs('accountant', 'FinancialAccounting_details', { strBillNo: String(sheet?.BillNo) })
  app.demo.delay(lockPath, 1000)
  await agree(app, '未锁定', '确定锁定财务记账单？')
  await expect(button(app, '未锁定')).toHaveAttribute('aria-busy', 'true')
  await button(app, '未锁定').tap()
  await app.says(tooSoon)
  await expect(button(app, '已锁定')).toHaveAttribute('aria-busy', 'false')
  expect(app.sent(lockPath)).toHaveLength(1)
})

test('a picture goes into its slot and stays there; a refused one changes nothing', async ({ app }) => {
  const [sheet] = app.demo.business.all(bookkeeping.rows)
  const slot = ({ top }: App) => top.getByRole('button', { name: '图片 3' }).locator('img')
  async function fill() {
    await button(app, '上传图片').nth(2).tap()
    const chooser = app.page.waitForEvent('filechooser')
    await button(app, '从手机相册选择').tap()
    await (await chooser).setFiles(picture)
  }
  await app.startAs('accountant', 'FinancialAccounting_details', { strBillNo: String(sheet?.BillNo) })
  await fill()
  await app.says('上传成功')
  const shown = await slot(app).getAttribute('src')
  expect(shown).toBe(`${sheet?.PicName2}${new URL(shown ?? '').search}`)

  await app.open('FinancialAccounting_details', { strBillNo: String(sheet?.BillNo) })
  await expect(slot(app)).toHaveAttribute('src', String(sheet?.PicName2))
  app.demo.answer('/upfileload/UploadImgbyImageNamePathName', refused('磁盘已满'))
  await fill()
  await app.says('上传失败')
  await expect(slot(app)).toHaveAttribute('src', String(sheet?.PicName2))

  Object.assign(sheet ?? {}, { ifApprove: true, fAcc: true })
  await app.open('FinancialAccounting_details', { strBillNo: String(sheet?.BillNo) })
  await button(app, '上传图片').first().tap()
  await app.says('财务记账单已经财务核准不能上传图片！')
  expect(app.sent('/author/checkauthor')).toHaveLength(2)
})

test('a sheet is changed only as long as nobody has approved, locked or reviewed it', async ({ app }) => {
  const [sheet] = app.demo.business.all(expenditure.rows)
  await app.startAs('accountant', 'work')
  for (const [flags, says] of [
    [{ fAcc: true, ifApprove: true, fBusApp: true }, '财务支出单已财务核准不能修改！'],
    [{ fAcc: false }, '财务支出单已锁定不能修改！'],
    [{ ifApprove: false }, '财务支出单已业务审核不能修改！'],
  ] as const) {
    Object.assign(sheet ?? {}, flags)
    await app.open('FinancialExpenditureSheet_details', { strBillNo: String(sheet?.BillNo) })
    await button(app, '修改').tap()
    await app.says(says)
  }
  const rights = () => app.sent('/author/checkauthor').map(({ fields }) => fields.authorid)
  expect(new Set(rights())).toEqual(new Set(['M06I02I09']))

  Object.assign(sheet ?? {}, { fBusApp: false })
  await app.open('FinancialExpenditureSheet_details', { strBillNo: String(sheet?.BillNo) })
  await button(app, '修改').tap()
  await expect(app.window('FinancialExpenditureSheet_add')).toBeVisible()
  expect(rights().at(-1)).toBe('M06I02I02')
})

test('the superiors are asked by those who may, once for each document', async ({ app }) => {
  const [sheet] = app.demo.business.all(expenditure.rows)
  const extras = { strBillNo: String(sheet?.BillNo) }
  app.demo.answer('/superior/getSuperiorSetinfo', ok({ list: [], item: [] }))
  await app.startAs('accountant', 'work')
  for (const [right, opened] of [
    ['M11I0101', 'InitiateApproval'],
    ['M11I01', 'InitiateApproval_details'],
  ] as const) {
    await app.open('FinancialExpenditureSheet_details', extras)
    await button(app, '审批').tap()
    await expect(app.window(opened)).toBeVisible()
    expect(app.sent('/author/checkauthor').map(({ fields }) => fields.authorid)).toContain(right)
    const known = app.demo.business.all(approvals)
    known.unshift({ ...(known[0] as Approval), about: String(sheet?.BillNo) })
  }
  app.demo.answer('/author/checkauthor', { code: -200, message: '', data: false })
  await app.open('FinancialExpenditureSheet_details', extras)
  await expect(button(app, '修改')).toBeVisible()
  await expect(button(app, '审批')).toHaveCount(0)
})

test('a second tap opens nothing', async ({ app }) => {
  await app.startAs('accountant', 'work')
  await app.open('FinancialIncome')
  await cards(app).first().dblclick()
  await expect(app.window('FinancialIncome_details')).toHaveCount(1)
  await app.back()
  await expect(app.window('FinancialIncome')).toBeVisible()
})

test('only the newest tab counts, however late the replies come', async ({ app }) => {
  await app.startAs('accountant', 'FinancialIncome')
  await expect(cards(app).first()).toBeVisible()
  const path = '/AccInPayBill/GetAccInPayBillList'
  app.demo.delay(path, 600)
  await tab(app, '未锁定').tap()
  await expect.poll(() => app.sent(path).at(-1)?.fields.strtype).toBe('unlock')
  app.demo.delay(path, 0)
  await tab(app, '财务已核').tap()
  await expect(cards(app).first()).toContainText('已核准')
  await app.page.waitForTimeout(700)
  await expect(cards(app).first()).toContainText('已核准')
  const before = app.sent(path).length
  await tab(app, '财务已核').tap()
  expect(app.sent(path)).toHaveLength(before)
})

test('a list that is pulled down shows that it loads, until its newest question is answered', async ({ app }) => {
  const path = '/AccInPayBill/GetAccInPayBillList'
  await app.startAs('accountant', 'work')
  await app.open('FinancialIncome')
  await cards(app).first().tap({ trial: true })
  app.demo.delay(path, 3000)
  const phone = await app.page.context().newCDPSession(app.page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints })
  await touch('touchStart', { x: 200, y: 200 })
  for (const y of [250, 300, 350]) await touch('touchMove', { x: 200, y })
  await touch('touchEnd')
  const sign = app.top.locator('.van-pull-refresh__loading')
  await expect(sign).toBeVisible()
  await expect.poll(() => app.sent(path).length).toBe(2)
  app.demo.delay(path, 0)
  await tab(app, '已锁定').tap()
  await expect(cards(app).first()).toContainText('已锁定')
  await expect(sign).toBeHidden({ timeout: 1000 })
})

test('what cannot be loaded says why, and leaves what is there', async ({ app }) => {
  const path = '/AccInPayBill/GetAccInPayBillList'
  await app.startAs('accountant', 'work')
  app.demo.answer(path, refused('服务器正忙'))
  await app.open('FinancialIncome')
  await expect(app.top.locator('main')).toContainText('服务器正忙')
  app.demo.answer(path, ({ fields }) => (fields.pageIndex === '1' ? undefined : refused('服务器正忙')))
  await button(app, '重新加载').tap()
  await expect(cards(app)).toHaveCount(7)

  await cards(app).last().scrollIntoViewIfNeeded()
  await expect(button(app, '重新加载')).toBeVisible()
  await expect(cards(app)).toHaveCount(7)
  app.demo.answer(path, undefined)
  await button(app, '重新加载').tap()
  await expect(cards(app)).toHaveCount(14)
})
