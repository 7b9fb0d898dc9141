import { type Customer, customers } from '../demo/business/customers.ts'
import { tags } from '../demo/business/tags.ts'
import { type App, expect, tapUntil, test } from './app.ts'

const path = '/precustomer/getprecustomerlist'
const cards = ({ top }: App) => top.getByRole('article')
const button = ({ top }: App, name: string | RegExp) => top.getByRole('button', { name, exact: true })
const asked = (app: App) => app.sent(path).at(-1)?.fields
/** Whom the list shows of one grade. */
const opportunities = ({ demo }: App, grade: Customer['grade']) =>
  demo.business
    .all(customers)
    .filter((one) => one.kind === 'opportunity' && !one.lost && one.seller && one.grade === grade)
    .sort((one, other) => other.firstCame.localeCompare(one.firstCame))

const pick = (app: App, option: string) => app.top.getByRole('option', { name: option, exact: true }).tap()

test('the chosen grade counts for the next opening, but not for one from a figure', async ({ app }) => {
  await app.startAs('manager')
  await app.open('customer_prelist')
  await app.top.getByRole('tab', { name: '潜在' }).tap()
  await expect.poll(() => asked(app)?.strCustGrade).toBe('潜在')
  await app.back()
  await app.open('customer_prelist')
  await expect(app.top.getByRole('tab', { name: '潜在' })).toHaveAttribute('aria-selected', 'true')
  await app.open('customer_prelist', { datatype: '0', custgrade: '意向' })
  await expect(app.top.getByRole('tab', { name: '意向' })).toHaveAttribute('aria-selected', 'true')
  expect(asked(app)).toMatchObject({ strCustGrade: '意向', strSearchCondition: '', strTagCode: '' })
})

test('store, staff, whose and how long narrow the list; a search begins without them', async ({ app }) => {
  await app.startAs('manager')
  await app.open('customer_prelist')
  await button(app, '全部分店').tap()
  await pick(app, '福田门店')
  await button(app, '全部员工').tap()
  await pick(app, '何佳')
  await expect(cards(app).first()).toContainText('何佳')
  await button(app, '全部').tap()
  await app.top.getByRole('textbox', { name: '多少天未跟进' }).fill('7天')
  await button(app, '筛选').tap()
  await expect(button(app, '筛选')).toHaveAttribute('aria-pressed', 'true')
  await expect.poll(() => asked(app)).toMatchObject({ comCode: 'FT01', strjobnum: 'FT002', iOverDay: '7' })
  // Nobody of the former store works in another one.
  await button(app, '福田门店').tap()
  await pick(app, '南山旗舰店')
  await expect.poll(() => asked(app)).toMatchObject({ comCode: 'NS01', strjobnum: '' })

  const [somebody] = opportunities(app, '重要')
  await button(app, '查找').tap()
  await app.top.getByRole('searchbox').fill(` ${somebody?.name} `)
  await app.page.keyboard.press('Enter')
  await expect(cards(app)).toHaveCount(1)
  expect(asked(app)).toMatchObject({
    strSearchCondition: somebody?.name,
    strCustGrade: '重要',
    comCode: '',
    strjobnum: '',
    iOverDay: '0',
  })
  await expect(button(app, '全部分店')).toBeVisible()
  await app.top.getByRole('searchbox').fill(`+86 ${somebody?.mobile.replace(/^(...)(....)/, '$1 $2 ')}`)
  await app.page.keyboard.press('Enter')
  await expect.poll(() => asked(app)?.strSearchCondition).toBe(somebody?.mobile)
  await app.top.getByRole('searchbox').fill(somebody?.name ?? '')
  await app.page.keyboard.press('Enter')
  await app.top.getByRole('tab', { name: '潜在' }).tap()
  await expect(app.top.getByText(`“潜在”中没有找到“${somebody?.name}”，请看其他分类`)).toBeVisible()
})

test('what was typed without a tap on the button begins the list anew with the next page', async ({ app }) => {
  await app.startAs('manager')
  await app.open('customer_prelist')
  await expect(cards(app)).toHaveCount(7)
  await button(app, '全部').tap()
  await app.top.getByRole('textbox', { name: '多少天未跟进' }).fill('20')
  await cards(app).last().scrollIntoViewIfNeeded()
  await expect
    .poll(() => app.sent(path).some(({ fields }) => fields.iOverDay === '20' && fields.PageIndex === '1'))
    .toBe(true)
})

test('tags are chosen in a window of their own, and forgotten with the list', async ({ app }) => {
  const tag = app.demo.business.all(tags).find(({ name }) => name === '北欧')
  await app.startAs('manager')
  await app.open('customer_prelist')
  await button(app, '标签').tap()
  await button(app, '北欧').tap()
  await app.back()
  await expect(button(app, '标签 1')).toBeVisible()
  await expect.poll(() => asked(app)).toMatchObject({ strTagCode: `'${tag?.id}'`, CodeCount: '1' })
  await tapUntil(button(app, '标签 1'), button(app, '北欧'))
  await expect(button(app, '北欧')).toHaveAttribute('aria-pressed', 'true')
  await button(app, '清除选择').tap()
  await button(app, '确定').tap()
  await expect.poll(() => asked(app)).toMatchObject({ strTagCode: '', CodeCount: '0' })
})

test('whoever was looked at is remembered, and a call is kept as a follow-up', async ({ app }) => {
  const [somebody] = opportunities(app, '重要')
  Object.assign(somebody ?? {}, { name: '欧阳,娜娜' })
  await app.page.clock.install()
  await app.startAs('manager')
  await app.open('customer_prelist')
  await cards(app).first().getByRole('heading').tap()
  await expect(app.window('customer_details')).toBeVisible()
  expect(JSON.parse((await app.held('recent')) ?? '')).toEqual([
    { CustCode: somebody?.opportunity, custtype: '0', CustName: '欧阳,娜娜', CustAddress: somebody?.address },
  ])
  await app.back()
  // Taps are held off for a while after the one that opened the customer.
  await app.page.clock.fastForward(2000)
  // The browser may ask with what to ring the number, and takes no taps meanwhile: that comes last.
  await button(app, '联系客户').first().tap()
  await expect(app.top).toContainText(`欧阳,娜娜：${somebody?.mobile}`)
  await button(app, '呼叫').tap()
  await expect(app.top.getByRole('dialog')).toContainText(`是否拨打欧阳,娜娜的手机号码 : ${somebody?.mobile}?`)
  await button(app, '拨打').tap()
  await expect.poll(() => app.sent('/precustfollow/add')).toHaveLength(1)
  expect(app.sent('/precustfollow/add')[0]?.fields).toMatchObject({
    FPreCode: somebody?.opportunity,
    CustCode: somebody?.id,
    FollowType: '电话',
  })
})

test('nobody is called without a number', async ({ app }) => {
  const [somebody] = opportunities(app, '重要')
  Object.assign(somebody ?? {}, { mobile: '' })
  await app.startAs('manager')
  await app.open('customer_prelist')
  await button(app, '联系客户').first().tap()
  await app.says('客户手机号为空！！！')
})

test.describe('when a reply gets lost', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('a tag that the server has stands among the others, and isn’t added twice', async ({ app }) => {
    await app.startAs('manager', 'sign')
    app.demo.answer('/tag/addtag', 'lost on the way back')
    await app.top
      .getByRole('button', { name: /^添加标签/ })
      .first()
      .tap()
    await app.top.getByLabel('标签', { exact: true }).fill('爱安静')
    await button(app, '确定').tap()
    await app.says('网络异常！')
    await app.back()
    await expect(app.top.getByText('爱安静')).toHaveCount(1)
  })
})
