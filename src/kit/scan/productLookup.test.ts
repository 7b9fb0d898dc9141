import { expect, test } from 'vitest'
import { effectScope } from 'vue'
import { toast, toastText } from '@/host/toast'
import { productLookup } from './productLookup'
import { scanOf } from './scans'

test('a lookup that gets lost says so only as long as its package is there', async () => {
  let isThere = true
  const place = () => ({ storecode: 'CK01', strSPositionCode: '' })
  const lookup = effectScope().run(() => productLookup({ place, found: () => undefined, isThere: () => isThere }))
  const lookUp = () => lookup?.lookUp(scanOf({ A: 'P1' }, {}))
  await lookUp()
  expect(toastText.value).toBe('网络异常！异常代码 DetailbyStore')
  toast('提交成功')
  isThere = false
  await lookUp()
  expect(toastText.value).toBe('提交成功')
})
