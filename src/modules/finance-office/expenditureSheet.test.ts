import { expect, test } from 'vitest'
import { storedSheet, storeIsUnknown } from './expenditureSheet'
import type { Expenditure } from './records'

const stores = [{ ComCode: 'NS', ComName: '南山旗舰店' }]

test.each<[string, Partial<Expenditure>, [string, string, boolean]]>([
  ['a store that can be chosen', { BranchName: '南山旗舰店' }, ['南山旗舰店', 'NS', false]],
  ['one that was closed', { BranchName: '宝安店' }, ['宝安店', '', true]],
  ['one that was closed, with its code', { BranchName: '宝安店', BranchCode: 'BA' }, ['宝安店', 'BA', false]],
  ['none', { BranchName: null }, ['', '', false]],
])('a sheet of %s keeps it', (_, stored, [name, code, isUnknown]) => {
  const sheet = storedSheet(stored as Expenditure, [], stores)
  expect([sheet.BranchName, sheet.BranchCode, storeIsUnknown(sheet)]).toEqual([name, code, isUnknown])
  // The kind of order that the form shows is the one that it sends.
  expect(sheet.fSOtype).toBe('客户订单')
})
