import { goodsIn, toReceive } from '../demo/business/goods-in.ts'
import { refused } from '../demo/http/endpoints.ts'
import { expect, test } from './app.ts'

test('what was bought arrives whole, keeps what is special about it, and lies where somebody put it', async ({
  app,
}) => {
  const { business } = app.demo
  const coming = toReceive(business).find(
    ({ purchase, line }) => purchase.brand.id === 'MJ' && line.madeFor?.line.madeTo,
  )
  if (!coming) throw new Error('Nothing made to measure is on its way.')
  const { purchase, line } = coming
  line.quantity = 3
  await app.startAs('warehouse', 'StkInMst_Add', {})
  const form = app.window('StkInMst_Add')
  const confirm = form.getByRole('button', { name: /^确定/ }).last()
  const choose = async (name: string, option: string) => {
    await form.getByLabel(name, { exact: true }).first().tap()
    await form.locator('.van-picker').getByText(option, { exact: true }).tap()
  }
  await expect(form.getByLabel('品牌', { exact: true }).first()).toHaveValue('慕居')
  await choose('工厂', purchase.factory.name)
  await choose('仓库', '南山中心仓')

  const lines = '/StoIn/getpchsSOitembystoinbypchsSO'
  app.demo.answer(lines, refused('订货单正在修改！'))
  await form.getByRole('button', { name: '订货单入库', exact: true }).click()
  await form.getByRole('option').filter({ hasText: purchase.id }).tap()
  await confirm.click()
  await app.says('订货单正在修改！')
  app.demo.answer(lines, undefined)
  await expect(async () => {
    await confirm.click()
    await expect.poll(() => app.sent(lines).length, { timeout: 500 }).toBe(2)
  }).toPass()
  const card = form.getByRole('article').filter({ hasText: line.product.id }).first()
  await card.getByRole('button', { name: '减少' }).click()

  await card.getByRole('button', { name: '修改' }).click()
  const editor = app.window('DisplayApplicationFormmodify')
  await expect(editor.getByLabel('定制', { exact: true })).toHaveValue(line.madeFor?.line.madeTo ?? '')
  await editor.getByLabel('仓位', { exact: true }).first().tap()
  await editor.locator('.van-picker__confirm').click()
  await editor.getByRole('button', { name: '确定' }).last().click()
  await expect(card).toContainText('A-01-04')
  await confirm.click()
  await app.says(/添加成功/)
  const [paper] = business.all(goodsIn)
  const arrived = paper?.lines.find(({ product }) => product === line.product)
  expect(arrived).toMatchObject({ quantity: 2, place: { name: 'A-01-04' }, purchase: { id: purchase.id } })
  const sent = app.sent('/StoIn/SQLAddStoInbyManually').at(-1)?.fields.strStkInItem ?? '[]'
  expect(JSON.parse(sent)[0]).toMatchObject({ fSendQty: 2, fQty: 3, fDZ: 1, ffgCust: line.madeFor?.line.madeTo })
  expect(toReceive(business).find((one) => one.line === line)?.quantity).toBe(1)
})

test('a changed document keeps what its form doesn’t show; another warehouse has other positions', async ({ app }) => {
  const [paper] = app.demo.business.all(goodsIn)
  if (!paper) throw new Error('Nothing has arrived.')
  Object.assign(paper, { reviewed: false, locked: false, approved: false })
  Object.assign(paper.lines[0] ?? {}, { defective: 1, batch: '261201' })
  const [before] = structuredClone(paper.lines)
  await app.startAs('manager', 'work')
  await app.open('warehouseentryOrder_details', { strStkMoveInNo: paper.id })
  const change = async () => {
    await app.window('warehouseentryOrder_details').getByRole('button', { name: '修改' }).click()
    await expect(app.window('StkInMst_Add').getByText('修改工厂入库单')).toBeVisible()
  }
  const save = () => app.window('StkInMst_Add').getByRole('button', { name: '确定' }).last().click()
  await change()
  await save()
  await app.says(/修改成功/)
  expect(paper.lines[0]).toMatchObject({ ...before, purchase: expect.anything() })

  await expect(app.window('StkInMst_Add')).toHaveCount(0)
  await change()
  const form = app.window('StkInMst_Add')
  await form.getByLabel('仓库', { exact: true }).first().tap()
  await form.locator('.van-picker').getByText('福田门店仓', { exact: true }).tap()
  await form.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await save()
  await expect.poll(() => paper.warehouse.name).toBe('福田门店仓')
  expect(paper.lines[0]).toMatchObject({ place: undefined, batch: '261201', defective: 1 })
})

test('what a colleague has scanned into an open document isn’t overwritten unasked', async ({ app }) => {
  const [paper] = app.demo.business.all(goodsIn)
  if (!paper) throw new Error('Nothing has arrived.')
  Object.assign(paper, { reviewed: false, locked: false, approved: false })
  await app.startAs('manager', 'work')
  await app.open('warehouseentryOrder_details', { strStkMoveInNo: paper.id })
  await app.window('warehouseentryOrder_details').getByRole('button', { name: '修改' }).click()
  const form = app.window('StkInMst_Add')
  await form.getByLabel('发票号', { exact: true }).fill('FP2250')
  const scanned = { ...structuredClone(paper.lines[0]), id: 99 } as (typeof paper.lines)[0]
  paper.lines.push(scanned)
  const save = form.getByRole('button', { name: '确定' }).last()
  await save.click()
  const question = form.getByRole('dialog').filter({ hasText: '保存会覆盖这些改动' })
  await question.getByRole('button', { name: '取消' }).click()
  await expect(question).toHaveCount(0)
  expect(app.sent('/StoIn/StkInEdit')).toEqual([])
  paper.lines.pop()
  await expect(async () => {
    await save.click({ timeout: 1000 })
    await app.says(/修改成功/)
  }).toPass()
  expect(paper.invoice).toBe('FP2250')
})

test.describe('without a reply', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('what got into the document all the same is no colleague’s change', async ({ app }) => {
    const [paper] = app.demo.business.all(goodsIn)
    const [line] = paper?.lines ?? []
    if (!paper || !line) throw new Error('Nothing has arrived.')
    Object.assign(paper, { reviewed: false, locked: false, approved: false, purchase: undefined })
    Object.assign(line, { quantity: 3, purchase: undefined })
    await app.startAs('manager', 'work')
    await app.open('warehouseentryOrder_details', { strStkMoveInNo: paper.id })
    await app.window('warehouseentryOrder_details').getByRole('button', { name: '修改' }).click()
    const form = app.window('StkInMst_Add')
    const lessen = form.getByRole('button', { name: '减少' }).first()
    const save = form.getByRole('button', { name: '确定' }).last()
    await lessen.click()
    app.demo.answer('/StoIn/StkInEdit', 'lost on the way back')
    await save.click()
    await app.says(/网络异常/)
    expect(paper.lines[0]?.quantity).toBe(2)
    app.demo.answer('/StoIn/StkInEdit', undefined)
    await lessen.click()
    await save.click()
    await app.says(/修改成功/)
    expect(paper.lines[0]?.quantity).toBe(1)
  })
})
