// @vitest-environment node
import { afterEach, beforeEach, expect, test } from 'vitest'
import { approvals } from '../../business/approvals.ts'
import { expenditures } from '../../business/finance/expenditures.ts'
import { signIn } from '../../client.ts'
import { type Demo, serveDemo } from '../../serve.ts'

/**
 * Started anew before each test, so that bills saved in one test do not show up in another.
 */
let demo: Demo
beforeEach(async () => {
  // A fixed moment keeps the dates independent of the day of the run. Months count from 0, so 5 is
  // June.
  demo = await serveDemo({ today: new Date(2026, 5, 18, 9, 41) })
})
afterEach(() => demo.close())

test('a document goes from its applicant over the manager to the accountant, and tells how it stands', async () => {
  const { all } = demo.business
  // Takes an expenditure that no approval is about yet, so that the request below has to make up a
  // new bill.
  const sheet = all(expenditures).find(({ BillNo }) => !all(approvals).some(({ about }) => about === BillNo))
  const document = { strfmodular: '财务支出单', strrelationNo: String(sheet?.BillNo) }
  const [seller, manager, accountant] = await Promise.all(['FT002', 'FT001', 'CW001'].map((id) => signIn(demo, id)))
  const standing = async () =>
    (await accountant?.get('/AccFeiPayBill/GetAccFeiPayBillItemByBillNo', { strBillNo: document.strrelationNo }))?.data
      .list[0].fsuperior
  // The total counts all that wait, even beyond the 30 entries of the page.
  const waiting = async (who: typeof manager) =>
    (await who?.post('/query/getorderlist', { pagesize: 30, pageindex: 1, IsAudited: false }))?.data.total

  const { data } = (await seller?.post('/superior/getSuperiorSetinfo', document)) ?? {}
  const [bill] = data.list
  // Taken after the bill was asked for but before it is sent: asking alone does not yet put it
  // before the manager.
  const before = await waiting(manager)
  const sent = { ...bill, fUserDesc1: '门店急用' }
  const add = { strsuperiorbill: JSON.stringify(sent), strflowName: bill.flowName, strImage: '' }
  // The code -200 marks success in these replies.
  expect((await seller?.post('/superior/sqlAddsuperiorbill', add))?.code).toBe(-200)
  expect([await waiting(manager), await standing()]).toEqual([before + 1, '发起审批'])

  const decision = { strbillno: bill.billno, strAppremark: '' }
  const approve = (who: typeof manager) => who?.post('/superior/ApproveLocksuperiorbill', decision)
  // The accountant comes second, so an approval is refused until the manager has decided.
  expect((await approve(accountant))?.message).toContain('不需要您审批')
  expect((await approve(manager))?.code).toBe(-200)
  // One decision is enough to close the bill to changes, even by its applicant.
  expect((await seller?.post('/superior/sqlEditSuperiorbill', add))?.message).toContain('不能修改')
  expect((await approve(accountant))?.code).toBe(-200)
  expect(await standing()).toBe('审批通过')
  // Taking the approval back opens the accountant's step again, without which the rejection that
  // follows would be refused.
  expect((await accountant?.post('/superior/UnApproveLocksuperiorbill', decision))?.code).toBe(-200)
  expect((await accountant?.post('/superior/RejectLocksuperiorbill', decision))?.code).toBe(-200)
  expect(await standing()).toBe('审批驳回')
  expect(demo.complaints).toEqual([])
})
