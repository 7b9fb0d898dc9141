import { customerReturns } from '../demo/business/customer-returns.ts'
import { goodsIn } from '../demo/business/goods-in.ts'
import { purchaseOrders } from '../demo/business/purchase-orders.ts'
import { expect, test } from './app.ts'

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
