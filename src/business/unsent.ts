import { keptScans } from '@/kit/scan/keptScans'
import { deviceStorage, storedRecord } from '@/phone/storage'

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + (number || 0), 0)

/** What would be lost with the person's carts and scans, in words; empty where there are none. */
export function unsentGoods(): string {
  const keys = deviceStorage.keys()
  const carts = keys.filter((key) => /(^|:)extras$/.test(key))
  const pieces = sum(carts.map((key) => storedRecord<{ productNumber: number }>(key)?.productNumber ?? 0))
  const scanned = keptScans.count()
  return [pieces && `购物车里还有 ${pieces} 件产品没有下单`, scanned && `已扫的 ${scanned} 件还没有提交`]
    .filter(Boolean)
    .join('，')
}
