import { dateOf } from '../dates'

const lunar = new Intl.DateTimeFormat('zh-CN-u-ca-chinese', { month: 'long', day: 'numeric' })
const digits = '十一二三四五六七八九十'

function lunarName(day: number) {
  if (day === 20 || day === 30) return `${digits[day / 10]}十`
  return `${day <= 10 ? '初' : day < 20 ? '十' : '廿'}${digits[day <= 10 ? day : day % 10]}`
}

/** The lunar day as calendars write it: 初四, 廿九; a month's first day bears the month's name. */
function lunarDay(date: Date) {
  const parts = lunar.formatToParts(date)
  const read = (type: string) => parts.find((part) => part.type === type)?.value ?? ''
  const day = Number(read('day'))
  return day === 1 ? read('month') : lunarName(day)
}

/** The whole weeks, from Sunday on, that a month (yyyy-MM) lies in. */
export function monthDays(month: string) {
  const [year = 0, number = 0] = month.split('-').map(Number)
  const before = new Date(year, number - 1, 1).getDay()
  const length = new Date(year, number, 0).getDate()
  return Array.from({ length: Math.ceil((before + length) / 7) * 7 }, (_, cell) => {
    const date = new Date(year, number - 1, 1 - before + cell)
    return { key: dateOf(date), day: date.getDate(), lunar: lunarDay(date), other: date.getMonth() !== number - 1 }
  })
}
