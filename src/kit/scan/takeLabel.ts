import { toast } from '@/host/toast'
import type { DeskForm, ScanDesk } from './definition'
import { isObjectValueEqual, parsePackageLabel, parsePositionLabel } from './label'
import type { Taking } from './scan'
import { type Scan, scanOf } from './scans'

const refuse = (why: string): Taking => {
  toast(why)
  return 'ends'
}
const passOver = (why: string): Taking => {
  toast(why)
  return 'passed'
}

/** Reads a package's label for a desk. One that can't be read, or doesn't belong here, says so. */
export function takePackage<F extends DeskForm>(
  { refuses, adds, repeated }: ScanDesk<F, never>,
  form: F,
  text: string,
): { scan: Scan; says: string } | Taking {
  const read = parsePackageLabel(text)
  if (!read) return passOver('二维码格式错误，不是产品标签！')
  const why = refuses?.(read, form) || (!read.A && '二维码格式错误，没有产品编号！')
  if (why) return refuse(why)
  const label: Scan['label'] = { ...read, L: 0, ...adds }
  // Equal labels have equally many entries.
  if (repeated) label.bshowdiscount = 1
  const isRepeat = !!repeated && form.scans.some((scan) => isObjectValueEqual(scan.label, label))
  if (isRepeat) label.bshowdiscount = 0
  const { SPositionName } = form
  const scan = scanOf(label, { ...label, SPositionName })
  return { scan, says: isRepeat ? repeated : '获取二维码数据成功！' }
}

/** Reads a storage position's label, which fills in the header. The package that was scanned last may still be in sight. */
export function takePosition(text: string, says = '获取二维码数据成功！') {
  const { SPositionCode, SPositionName = '' } = parsePositionLabel(text) ?? {}
  if (!SPositionCode) return passOver('二维码格式错误，没有此仓位！')
  toast(says)
  return { SPositionCode, SPositionName }
}
