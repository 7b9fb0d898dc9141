import { checkPoints, patrols } from '../demo/business/patrols.ts'
import { type App, expect, test } from './app.ts'

const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()

test('a store is inspected point by point; what a patrol holds goes back unchanged, and a locked one stays as it is', async ({
  app,
}) => {
  await app.page.clock.install()
  await app.startAs('manager', 'ShopPatrolManagement')
  await tap(app, '添加')
  const [first] = app.demo.business.all(checkPoints)
  const point = app.top.getByRole('article').filter({ hasText: first?.name })
  await point.getByRole('textbox', { name: '分数' }).fill('9')
  await point.getByRole('textbox', { name: '备注' }).fill('灯箱左角不亮')
  await app.top.getByRole('textbox', { name: '总体评分' }).fill('85.5')
  await tap(app, '立即提交')
  // The list that opened the form shows it by itself.
  const card = app.top.getByRole('article').first()
  await expect(card).toContainText('85.5')

  await card.tap()
  await expect(app.top.getByRole('heading', { name: '巡店管理详情' })).toBeVisible()
  await app.page.clock.fastForward(2000)
  await tap(app, '修改')
  await expect(app.top.getByRole('textbox', { name: '总体评分' })).toHaveValue('85.5')
  await tap(app, '立即提交')
  // Apart from the number that the server has given it.
  const sentTo = (path: string) =>
    app.sent(path).map(({ fields }) => {
      const items: Record<string, string>[] = JSON.parse(fields.strShopInspectionItem ?? '')
      return items.map((item) => ({ ...item, fsNo: '' }))
    })
  const added = sentTo('/ShopInspection/SQLAddShopInspection')
  expect(added).toHaveLength(1)
  expect(added[0]?.[0]).toMatchObject({ fScore: '9', fremark: '灯箱左角不亮' })
  await expect.poll(() => sentTo('/ShopInspection/SQLEditshopInspection')).toEqual(added)

  const [patrol] = app.demo.business.all(patrols).filter(({ overall }) => overall === '85.5')
  if (!patrol) throw new Error('The patrol was not stored.')
  await app.page.clock.fastForward(2000)
  await tap(app, '修改')
  await expect(app.top.getByRole('textbox', { name: '总体评分' })).toBeVisible()
  // A colleague locks it while it is being changed.
  patrol.locked = true
  await tap(app, '立即提交')
  await app.says(/已经锁定，不能修改/)
  await expect(app.top.getByRole('textbox', { name: '总体评分' })).toHaveValue('85.5')
})
