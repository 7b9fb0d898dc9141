import { dayCode, daysBefore, timeText } from './calendar.ts'
import type { Chance } from './chance.ts'

/** What every document of the office has: its number, when it was written, and how far it has got. */
export interface Paper {
  BillNo: string
  CreateDate: string
  /** Locked, and approved by finance. */
  ifApprove: boolean
  fAcc: boolean
}

/** Documents that were written at these times, newest first: those of late are open, the older ones settled. */
export const papersOf = (times: Date[], prefix: string): Paper[] =>
  times.map((time, index) => {
    const age = index / times.length
    const ifApprove = age >= 0.45 || index % 4 === 2
    return {
      BillNo: `${prefix}${dayCode(time)}${String(times.length - index).padStart(4, '0')}`,
      CreateDate: timeText(time),
      ifApprove,
      fAcc: ifApprove && (age >= 0.7 || index % 4 === 1),
    }
  })

/** So many documents, one every so many days. */
export const papers = (today: Date, chance: Chance, prefix: string, count: number, days: number) =>
  papersOf(
    Array.from({ length: count }, (_, index) =>
      daysBefore(today, Math.floor(index * days), chance.between(18, 35) / 2),
    ),
    prefix,
  )

/** The day and the month of a time: 2026-06-18T09:41:00 lies on 2026-06-18T00:00:00 and in 2026-06. */
export const dayOf = (time: string) => `${time.slice(0, 10)}T00:00:00`
export const monthOf = (time: string) => time.slice(0, 7)

/** How the superior approval of a document stands: every seventh has one, and it runs while the document is open. */
export const approvalOf = ({ BillNo, ifApprove }: Paper, index: number) =>
  index % 7 === 3
    ? { fsuperior: ifApprove ? '审批通过' : '发起审批', fsuperiorbill: `SP${BillNo.slice(2)}` }
    : { fsuperior: '', fsuperiorbill: '' }
