import { isDeepStrictEqual } from 'node:util'
import type { Business } from '../demo/business/business.ts'
import { customerReturns } from '../demo/business/customer-returns.ts'
import { goodsIn } from '../demo/business/goods-in.ts'
import { purchaseOrders } from '../demo/business/purchase-orders.ts'
import type { WindowId } from '../src/host/windows.ts'
import { type App, expect, test } from './app.ts'
import { samples } from './samples.ts'

const open = { reviewed: false, locked: false, approved: false }

for (const how of ['old', 'bare'] as const)
  test(`papers that are saved unchanged stay what they were, however a server tells them: ${how}`, async ({ app }) => {
    const { all } = app.demo.business
    const [purchase, arrival, back] = [all(purchaseOrders)[0], all(goodsIn)[0], all(customerReturns)[0]]
    if (!purchase || !arrival || !back) throw new Error('The business has no papers.')
    for (const paper of [purchase, arrival, back]) Object.assign(paper, open)
    const told = () =>
      [purchase, arrival, back].map(({ lines, warehouse, ...paper }) => ({
        warehouse: warehouse.id,
        factory: 'factory' in paper && paper.factory.id,
        freight: 'freight' in paper && paper.freight,
        refund: 'refund' in paper && paper.refund,
        lines: lines.map((line) => ({
          ...{ product: line.product.id, colour: line.colour.id, quantity: line.quantity, remark: line.remark },
          ...{ madeFor: line.madeFor?.line.id, place: 'place' in line && line.place?.id },
          ...{ price: 'price' in line && line.price, amount: 'amount' in line && line.amount },
        })),
      }))
    const before = told()
    // Rights are always told in the same way.
    app.demo.answer('/author/checkauthor', { code: -200, message: '', data: true })
    await app.startAs('manager', 'work')
    for (const [detail, extras, form] of [
      ['PchsOrderdetails', { strSo: purchase.id }, 'PchsOrder_Add'],
      ['warehouseentryOrder_details', { strStkMoveInNo: arrival.id }, 'StkInMst_Add'],
    ] as const) {
      app.demo.answerAs(how)
      await app.page.evaluate((opening) => globalThis.shell.open(...opening), [detail, extras] as never)
      await expect(app.window(detail).getByRole('article').first()).toBeVisible()
      await app.window(detail).getByRole('button', { name: '修改', exact: true }).click()
      await expect(app.window(form).getByRole('button', { name: '确定' }).last()).toBeVisible()
      app.demo.answerAs()
      await app.window(form).getByRole('button', { name: '确定' }).last().click()
      await app.says(/修改成功/)
      await expect(app.window(form)).toHaveCount(0)
    }
    // This one reads its paper itself.
    app.demo.answerAs(how)
    await app.open('StkCustReturn_Modify', { strStkRetNo: back.id })
    await app.top.getByRole('button', { name: '确定' }).last().click()
    await expect(app.window('StkCustReturn_Modify')).toHaveCount(0)
    expect(app.sent('/StoReturn/SQLEditStoReturn')).toHaveLength(1)
    expect(told()).toEqual(before)
  })

/** Pages whose record can be changed from there. */
const changeable: WindowId[][] = [
  ['order_details', 'OrderChange_detail', 'receipt_detail', 'PrePayForOrder_details', 'CustomerPayable_details'],
  ['PchsOrderdetails', 'warehouseentryOrder_details', 'customerReturnNote_Details', 'transferringOrder_details'],
  ['FinancialExpenditureSheet_details', 'FactoryPayment_details', 'DisplayApplication_detail', 'productDetails'],
  ['Add_Monthly_detail', 'ShopPatrolManagement_details', 'Employee_details', 'UserRights_details', 'task_details'],
  ['record_details', 'track_details', 'visit_details', 'designer_details', 'GetStoSendPlanList_details'],
  ['ServiceRecord_detail', 'ReturnVisit_detail', 'InitiateApproval_details'],
]

/** Everything that the business has written down, field by field, without what is empty; other records by their numbers. */
function writtenIn(business: Business) {
  const told = (value: unknown): unknown => {
    if (typeof value !== 'object' || value === null) return value || undefined
    if ('id' in value && typeof value.id === 'string') return value.id
    const fields = Object.entries(value instanceof Map ? [...value] : value).map(([name, one]) => [name, told(one)])
    const known = fields.filter(([, one]) => one !== undefined)
    return known.length ? Object.fromEntries(known) : undefined
  }
  const sets = Object.entries(business.everything() as Record<string, object[]>)
  return new Map(
    sets.flatMap(([set, rows]) =>
      rows.flatMap((row, at) => Object.entries(row).map(([field, value]) => [`${set} ${at}: ${field}`, told(value)])),
    ),
  )
}

for (const pages of changeable)
  test(`what is opened to be changed and saved as it is stays what it was: ${pages[0]} …`, async ({ app }) => {
    const { business } = app.demo
    for (const rows of Object.values(business.everything()))
      for (const row of rows.slice(0, 8) as Record<string, unknown>[])
        for (const flag of ['locked', 'approved', 'reviewed', 'finished', 'submitted', 'ifApprove', 'fAcc', 'fBusApp'])
          if (row[flag] === true) row[flag] = false
    await app.startAs('manager', 'work')
    for (const page of pages) {
      const before = writtenIn(business)
      await app.open(...([page, ...(samples[page]?.(business as never) ?? [])] as Parameters<App['open']>))
      await app.window(page).getByRole('button', { name: /^修改/ }).last().click()
      await expect(app.window(page)).toBeHidden()
      const save = app.top.getByRole('button', { name: /^(确定|立即提交|提交修改)$/ }).last()
      const yes = app.page.getByRole('dialog').getByRole('button', { name: /^(确定|是)$/ })
      const said = app.page.locator('html[data-said*=成功]')
      await app.page.evaluate(() => document.documentElement.removeAttribute('data-said'))
      // Some have to load first, and some ask once more.
      await expect(async () => {
        await ((await yes.isVisible()) ? yes : save).click({ timeout: 1000 })
        await expect(said).toHaveCount(1, { timeout: 1000 })
      }).toPass()
      // Who has changed it last may be told.
      const changed = [...writtenIn(business)].filter(
        ([field, now]) => !/: edit/.test(field) && !isDeepStrictEqual(now, before.get(field)),
      )
      expect(changed.map(([field, now]) => ({ page, field, now, before: before.get(field) }))).toEqual([])
    }
  })
