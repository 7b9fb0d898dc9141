import { deviceStorage, storedRecord } from '@/phone/storage'

/** What would be lost with the person's carts, in words; empty where they are. */
export function unsentGoods(): string {
  const carts = deviceStorage.keys().filter((key) => /(^|:)extras$/.test(key))
  const pieces = carts.reduce((sum, key) => sum + (storedRecord<{ productNumber: number }>(key)?.productNumber || 0), 0)
  return pieces ? `购物车里还有 ${pieces} 件产品没有下单` : ''
}
