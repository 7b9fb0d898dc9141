import { expect, test } from 'vitest'
import type { OrderDraft } from '../records'
import { orderHeader } from './order'

test.each([
  ['翡翠湾花园 8 栋 1602', '广东省深圳市南山区翡翠湾花园 8 栋 1602'],
  ['深圳市南山区前海时代 4 栋 904', '广东省深圳市南山区前海时代 4 栋 904'],
  ['南山区前海时代 4 栋 904', '广东省深圳市南山区前海时代 4 栋 904'],
  ['老南山区红卫路 3 号', '广东省深圳市南山区老南山区红卫路 3 号'],
  ['广东省深圳市南山区翡翠湾花园 8 栋 1602', '广东省深圳市南山区翡翠湾花园 8 栋 1602'],
])('an order to "%s" names its region once', (address, whole) => {
  const form = { address, fprovince: '广东省', fcity: '深圳市', fCounty: '南山区' } as OrderDraft
  expect(orderHeader(form).CustSendAddress).toBe(whole)
})
