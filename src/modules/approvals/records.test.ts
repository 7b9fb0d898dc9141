import { expect, test } from 'vitest'
import { type ApprovalBill, type FlowStep, ownPart, standingsOf, waitsFor } from './records'

const step = (fstatus: string, ApproveDate: string | null = null) => ({ fstatus, ApproveDate }) as FlowStep
const approved = step('已同意', '2026-12-20 10:00')

test.each([
  [
    [approved, step('待审批'), step('待审批')],
    ['done', 'waiting', 'coming'],
  ],
  [
    [approved, step('已驳回', '2026-12-21 10:00'), step('待审批')],
    ['done', 'refused', 'coming'],
  ],
  [
    [approved, approved],
    ['done', 'done'],
  ],
])('%o stands at %o', (steps, standings) => expect(standingsOf(steps)).toEqual(standings))

test('a bill waits for whoever has the next step, and for nobody once it is refused', () => {
  const of = (names: string, fstatus: string) => ({ ...step(fstatus), fAppUserName: names })
  const steps = [approved, of('李雯, 吴静', '待审批'), of('林晓燕', '待审批')]
  expect(['李雯', '吴静', '林晓燕'].filter((name) => waitsFor(name, steps))).toEqual(['李雯', '吴静'])
  expect(waitsFor('林晓燕', [of('李雯', '已驳回'), of('林晓燕', '待审批')])).toBe(false)
})

test('a document that was handed in twice lends no bill the reason and the steps of the other', () => {
  const bill = { billno: 'SP1', staffName: '' } as ApprovalBill
  const other = { billno: 'SP9', staffName: '李雯' } as ApprovalBill
  expect(ownPart(bill, { list: [other], item: [approved] })).toEqual({ bill, steps: [] })
  const own = { ...bill, staffName: '林晓燕' }
  expect(ownPart(bill, { list: [other, own], item: [approved] })).toEqual({ bill: own, steps: [approved] })
})
