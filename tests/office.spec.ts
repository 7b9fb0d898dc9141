import { approvals, standingOf, waitsFor } from '../demo/business/approvals.ts'
import { dailyReports } from '../demo/business/daily-reports.ts'
import { questions } from '../demo/business/questions.ts'
import { refused } from '../demo/http/endpoints.ts'
import { expenditure } from '../demo/tenant/finance/expenditure.ts'
import { type App, expect, tapUntil, test } from './app.ts'

const tap = ({ top }: App, name: string) => top.getByRole('button', { name, exact: true }).last().tap()
/** Taps are held off for a while after each other. */
const rest = ({ page }: App) => page.clock.fastForward(2000)

async function decide(app: App, decision: string, remark: string) {
  await tap(app, decision)
  await app.top.getByRole('dialog').getByRole('textbox').fill(remark)
  await tap(app, '确定')
  await expect(app.top.getByRole('dialog')).toContainText(`确定${decision}审批单？`)
  await rest(app)
  await tap(app, '确定')
}

test('whoever decides on a document goes on with the next one, until nothing waits', async ({ app }) => {
  const waiting = () =>
    app.demo.business
      .all(approvals)
      .filter((approval) => waitsFor(approval)?.job === '店长' && waitsFor(approval)?.store.id === 'NS01')
  const [first, second, ...others] = waiting()
  if (!first || !second) throw new Error('Nothing waits for the manager.')
  await app.page.clock.install()
  await app.startAs('manager', 'work')
  await app.open('superiorbill')
  await expect(app.top.getByRole('tab', { name: '待审核' })).toContainText(String(waiting().length))
  await app.top.getByRole('article').filter({ hasText: first.id }).tap()
  await expect(app.top).toContainText(first.id)
  await decide(app, '审核', '')
  await expect(app.top).not.toContainText(first.id)
  // An accountant may have to agree as well.
  expect(waitsFor(first)?.job).not.toBe('店长')
  await expect(app.top).toContainText(second.id)
  await rest(app)
  await decide(app, '驳回', '金额不对')
  await expect.poll(() => standingOf(second)).toBe('已驳回')
  await rest(app)
  await app.back()
  await expect(app.top.getByRole('article')).toHaveCount(others.length)
})

test('a question finds its answer', async ({ app }) => {
  await app.startAs('sales', 'questions')
  const [question] = app.demo.business.all(questions)
  await app.top.getByText(question?.title ?? '').tap()
  await expect(app.top).toContainText(question?.answers[0]?.text ?? '?')
})

test('an appointment waits for the customer’s name, and leads back to the day that was looked at', async ({ app }) => {
  await app.startAs('sales', 'task')
  const day = app.top.getByRole('button', { name: / \d{4}-\d\d-15$/ })
  await day.tap()
  await tap(app, '添加')
  await expect(app.window('task_add')).toBeVisible()
  await tap(app, '立即提交')
  await app.says('请输入客户姓名')
  await expect(app.top.getByLabel('客户姓名', { exact: true })).toBeFocused()
  expect(app.sent('/schedule/add')).toHaveLength(0)
  for (const label of ['客户姓名', '客户电话', '日程内容'])
    await app.top.getByLabel(label, { exact: true }).fill('13900001234')
  await tap(app, '立即提交')
  await app.says(/成功/)
  await app.back()
  await expect(day).toHaveAttribute('aria-pressed', 'true')
})

test('what was said about a bill stays until it is decided; whoever sees what waits gets to where it is decided', async ({
  app,
}) => {
  await app.page.clock.install()
  await app.startAs('manager', 'work')
  await app.open('pending')
  const bill = app.demo.business.all(approvals).find((one) => waitsFor(one)?.id === 'NS001' && one.kind !== '客户订单')
  if (!bill) throw new Error('Nothing waits for the manager.')
  await app.top.getByRole('button').filter({ hasText: bill.about }).tap()
  await expect(app.top).toContainText(bill.id)
  await rest(app)

  app.demo.answer('/superior/RejectLocksuperiorbill', refused('服务器忙'))
  await decide(app, '驳回', '金额太高')
  await app.says('服务器忙')
  app.demo.answer('/superior/RejectLocksuperiorbill', undefined)
  await rest(app)
  await tap(app, '驳回')
  await expect(app.top.getByRole('dialog').getByRole('textbox')).toHaveValue('金额太高')
  await tap(app, '确定')
  await rest(app)
  await tap(app, '确定')
  await expect(app.top).toContainText('已驳回')
  await expect(app.top).not.toContainText('待审批')
  await rest(app)
  await app.back()
  await expect(app.top.getByText(bill.about)).toHaveCount(0)
})

test.describe('when the reply gets lost', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('a comment goes out again only after a question, and leaves a review alone that is being written', async ({
    app,
  }) => {
    const [report] = app.demo.business.all(dailyReports)
    if (!report) throw new Error('Nobody has reported anything.')
    await app.startAs('manager', 'daily_details', { dataid: Number(report.id) })
    await app.top.getByLabel('输入点评').fill('继续')
    await app.top.getByLabel('输入评论').fill('辛苦了')
    app.demo.answer('/comment/add', 'lost on the way back')
    await tap(app, '评论')
    await app.says('网络异常！')
    app.demo.answer('/comment/add', undefined)
    await tap(app, '评论')
    const question = app.top.getByRole('dialog')
    await expect(question).toContainText('可能已经保存成功')
    expect(report.comments).toHaveLength(1)
    await question.getByRole('button', { name: '取消' }).tap()
    await expect(app.top.getByLabel('输入评论')).toHaveValue('辛苦了')
    await expect(app.top.getByLabel('输入点评')).toHaveValue('继续')
    expect(report.comments).toHaveLength(1)
  })

  test('a document is handed in once, and the page of a request that was taken back closes', async ({ app }) => {
    const { all } = app.demo.business
    const sheet = all(expenditure.rows).find(({ BillNo }) => !all(approvals).some(({ about }) => about === BillNo))
    const extras = { SCBillNo: sheet?.BillNo ?? '', ComCode: 'NS01', PType: '财务支出单' }
    const requests = () => all(approvals).filter(({ about }) => about === extras.SCBillNo)
    await app.startAs('manager', 'work')
    await app.open('InitiateApproval', { ...extras, hqj_li: true })
    app.demo.answer('/superior/sqlAddsuperiorbill', 'lost on the way back')
    await tap(app, '确定')
    await app.says('网络异常！')
    await tapUntil(app.top.getByRole('button', { name: '确定' }), app.window('work'))
    expect(requests()).toHaveLength(1)

    await app.open('InitiateApproval_details', { ...extras, hqj_li: false })
    app.demo.answer('/superior/sqldelSuperiorbill', 'lost on the way back')
    await tap(app, '删除')
    await tap(app, '确定')
    await expect(app.window('work')).toBeVisible()
    expect(requests()).toEqual([])
  })
})

test('a review that is being written is not left in silence, whichever report it is for', async ({ app }) => {
  const days = { currentTime: '本月', iTabNavDataID: 3, ipageIndex: 0 } as const
  await app.startAs('manager', 'policy')
  await app.open('daily_listbycom', { ComCode: 'NS01', ComName: '南山旗舰店', ...days })
  await app.top.getByLabel('输入点评').first().fill('继续')
  await app.giveUp()
  await expect(app.top).toHaveAttribute('data-window', 'policy')
})

test('whoever corrects a new daily report changes it', async ({ app }) => {
  const reports = app.demo.business.all(dailyReports)
  const at = reports.findIndex(({ by }) => by.id === 'NS001')
  const [{ day: datadate = '' } = {}] = reports.splice(at, 1)
  await app.startAs('manager', 'daily_addCustFrom', { datadate })
  const ofThatDay = () => reports.filter(({ by, day }) => by.id === 'NS001' && day === datadate)
  for (const text of ['接待两组', '接待三组']) {
    await app.top.getByRole('textbox', { name: '好的' }).fill(text)
    await expect(async () => {
      await tap(app, '立即提交')
      expect(ofThatDay().map(({ filled }) => filled?.fRemark)).toEqual([text])
    }).toPass()
  }
})
