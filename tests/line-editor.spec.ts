import { products } from '../demo/business/products.ts'
import { type App, expect, test } from './app.ts'

const button = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true })
const flag = (app: App, name: string) => expect(button(app, name))
const price = ({ top }: App) => expect(top.getByRole('textbox', { name: '折价' }))

/** Opens a product that has a special price, as somebody does who tapped it at the order desk. */
async function editLine(app: App) {
  const product = app.demo.business.all(products).find(({ specialPrice }) => specialPrice)
  if (!product) throw new Error('The demo has no product at a special price.')
  await app.startAs('manager', 'order_create_mui')
  await app.open('GoodDetail', { title: '', fromTo: 1, goodId: product.id, hqj_fclrCode: product.colours[0]?.id ?? '' })
  await expect(button(app, '加入购物车')).toBeVisible()
  return product
}
const cart = async (app: App) => {
  await expect(app.window('GoodDetail')).toHaveCount(0)
  await app.page.waitForTimeout(100)
  return JSON.parse((await app.held('shoppingCar')) ?? '[]').flat()
}

test('a line waits for its special price before it goes into the cart', async ({ app }) => {
  const product = await editLine(app)
  app.demo.delay('/Query/GetProductPrice', 700)
  await button(app, '特价').tap()
  await button(app, '加入购物车').tap()
  expect(await cart(app)).toMatchObject([{ AStatus: true, updateActualPrice: product.specialPrice }])
})

test('what is no longer made to measure stays what it is otherwise', async ({ app }) => {
  const product = await editLine(app)
  await button(app, '赠品').tap()
  await button(app, '定制').tap()
  await flag(app, '定制').toHaveAttribute('aria-pressed', 'true')
  await button(app, '定制').tap()
  await flag(app, '定制').toHaveAttribute('aria-pressed', 'false')
  await price(app).toHaveText(/^折价0(\.00)?$/)
  await button(app, '特价').tap()
  await price(app).toHaveText(`折价${product.specialPrice}`)
  await button(app, '定制').tap()
  await flag(app, '定制').toHaveAttribute('aria-pressed', 'true')
  await button(app, '定制').tap()
  await price(app).toHaveText(`折价${product.specialPrice}`)
  await button(app, '加入购物车').tap()
  expect(await cart(app)).toMatchObject([{ AStatus: true, BStatus: false, DStatus: false, status: ['特价'] }])
})

test('two quick taps on a flag leave it as it was; one that stays isn’t lost in silence', async ({ app }) => {
  await editLine(app)
  app.demo.delay('/Query/GetSysParameter', 500)
  await button(app, '定制').tap()
  await button(app, '定制').tap()
  await app.page.waitForTimeout(1200)
  await flag(app, '定制').toHaveAttribute('aria-pressed', 'false')
  await button(app, '赠品').tap()
  await app.giveUp()
  await expect(app.window('GoodDetail')).toHaveCount(0)
})
