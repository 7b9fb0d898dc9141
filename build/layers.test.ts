import { expect, test } from 'vitest'
import { importFault } from './layers.ts'

test.each([
  ['modules/orders/List.vue', 'kit/list/DocumentList.vue'],
  ['modules/orders/List.vue', 'modules/orders/sums.ts'],
  ['modules/orders/List.vue', 'business/order/records.ts'],
  ['business/unhandled.ts', 'kit/dates.ts'],
  ['kit/answer.ts', 'server/request.ts'],
  ['server/session.ts', 'phone/storage.ts'],
  ['app/main.ts', 'modules/orders/windows.ts'],
  ['host/windows.ts', 'settings.ts'],
])('%s may import %s', (from, to) => {
  expect(importFault(from, to)).toBeUndefined()
})

test.each([
  ['modules/orders/List.vue', 'modules/receipts/sums.ts'],
  ['kit/list/DocumentList.vue', 'business/tags/tags.ts'],
  ['business/unhandled.ts', 'modules/home/Home.vue'],
  ['phone/storage.ts', 'server/request.ts'],
  ['host/windows.ts', 'kit/dates.ts'],
  ['modules/home/Home.vue', 'app/tabs.ts'],
])('%s may not import %s', (from, to) => {
  expect(importFault(from, to)).toContain(`${from} imports ${to}`)
})
