import { afterEach, expect, test, vi } from 'vitest'
import { shownNotice } from '@/host/notice'
import { deviceStorage } from './storage'

afterEach(() => vi.unstubAllGlobals())

test('what a full phone has no room for is there as long as the app runs', async () => {
  const phone = new Map<string, string>()
  let isFull = false
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => phone.get(key) ?? null,
    removeItem: (key: string) => phone.delete(key),
    setItem(key: string, value: string) {
      if (isFull) throw new DOMException('', 'QuotaExceededError')
      phone.set(key, value)
    },
  })
  deviceStorage.set('JxPD001', '["A"]')
  isFull = true
  deviceStorage.set('JxPD001', '["A","B"]')
  expect(deviceStorage.get('JxPD001')).toBe('["A","B"]')
  await expect.poll(() => shownNotice.value?.title).toBe('手机存储空间已满')
  isFull = false
  deviceStorage.set('JxPD001', '["A","B","C"]')
  expect([deviceStorage.get('JxPD001'), phone.get('JxPD001')]).toEqual(Array(2).fill('["A","B","C"]'))
  deviceStorage.remove('JxPD001')
  expect(deviceStorage.get('JxPD001')).toBeUndefined()
})
