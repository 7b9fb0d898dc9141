import { expect, test } from 'vitest'
import type { Refusal } from '@/server/request'
import { discountToLock, discountToSave, isDiscountRefusal, secondsLeft } from './discountRequest'

const sentence = '您折扣权限不足,请联系管理员'
const refusal = (message: string, more: Partial<Refusal> = {}): Refusal => ({ ok: false, code: -1, message, ...more })
const order = { SO: 'XS2606180012', CUser: '李雯', ComName: '南山旗舰店', SCSo: null, CustName: '陈静怡' }

test.each([
  [sentence, true],
  [`整单折扣为8.5折，${sentence}`, true],
  [`请您核对，${sentence}`, false],
  ['您折扣权限不足', false],
  ['订单不存在', false],
])('"%s" asks for an authorisation: %s', (message, asks) => {
  expect(isDiscountRefusal(refusal(message))).toBe(asks)
})

test.each([
  [-104000402, 3],
  [-1, 1],
])('a lock refused with code %i is of kind %i, and names the order to its approver', (code, strtype) => {
  const request = discountToLock(refusal(`整单8.5折，${sentence}`, { code, data: { strcomcode: 'NS01' } }), order)
  expect(request.approvers.fields).toEqual({ strDiscount: '8.5', strtype, strcomcode: 'NS01' })
  expect(request.asksForCode.fields).toEqual({
    strDesc: '系统用户李雯申请授权客户订单[南山旗舰店][][陈静怡]整单[8.5]折',
    strso: 'XS2606180012',
  })
})

test('a refused save has no order to name: it tells the discount that the server has worked out', () => {
  const request = discountToSave(refusal(`整单8.5折，${sentence}`, { data: { Discount: 8.47 } }), order)
  expect(request.approvers.fields).toEqual({ strDiscount: '8.5' })
  expect(request.asksForCode.fields).toMatchObject({ 'strdisCount ': 8.47 })
})

test('a code can be asked for again after 61 seconds, the last 60 of them counted down', () => {
  const after = (seconds: number) => secondsLeft({ sentAt: 5000 }, 5000 + seconds * 1000)
  expect([0.9, 1, 1.9, 60, 60.9, 61, 500].map(after)).toEqual([61, 60, 60, 1, 1, 0, 0])
  expect(secondsLeft({ sentAt: 0 })).toBe(0)
})
