/** 1 day, 2 week, 3 month, 4 year. */
export type PeriodKind = 1 | 2 | 3 | 4

/** The period that a screen's figures are about, as servers and other windows are told of it. */
export interface PeriodSelector {
  iTabNavDataID: PeriodKind
  /** 0 for the current period, -1 for the one before it, and so on; never above 0. */
  ipageIndex: number
}

export const periodKinds = [
  { value: '1', label: '今日' },
  { value: '2', label: '本周' },
  { value: '3', label: '本月' },
  { value: '4', label: '本年' },
]

/** Where every screen starts. */
export const currentDay: PeriodSelector = { iTabNavDataID: 1, ipageIndex: 0 }

const two = (n: number) => String(n).padStart(2, '0')

/** A period by its name, as 2024年05月7日, 上 2 周, 2024年05月 or 2024年. Some screens write the day with two digits. */
export function periodLabel(
  { iTabNavDataID, ipageIndex }: PeriodSelector,
  { twoDigitDay = false, today = new Date() } = {},
) {
  const year = today.getFullYear()
  const month = today.getMonth()
  if (iTabNavDataID === 4) return `${year + ipageIndex}年`
  if (iTabNavDataID === 2) return ipageIndex ? `上 ${-ipageIndex} 周` : '本周'
  const first =
    iTabNavDataID === 3 ? new Date(year, month + ipageIndex, 1) : new Date(year, month, today.getDate() + ipageIndex)
  const monthLabel = `${first.getFullYear()}年${two(first.getMonth() + 1)}月`
  if (iTabNavDataID === 3) return monthLabel
  return `${monthLabel}${twoDigitDay ? two(first.getDate()) : first.getDate()}日`
}
