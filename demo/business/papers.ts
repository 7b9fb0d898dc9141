import { dayCode, daysBefore, timeText } from './calendar.ts'
import type { Chance } from './chance.ts'

/** What every document has: its number, when it was written, and how far it has got. */
export interface Paper {
  id: string
  written: string
  locked: boolean
  /** By finance. */
  approved: boolean
}

/** Documents that were written at these times, newest first: those of late are open, the older ones settled. */
export const papersOf = (times: Date[], prefix: string): Paper[] =>
  times.map((time, index) => {
    const age = index / times.length
    const locked = age >= 0.45 || index % 4 === 2
    return {
      id: `${prefix}${dayCode(time)}${String(times.length - index).padStart(4, '0')}`,
      written: timeText(time),
      locked,
      approved: locked && (age >= 0.7 || index % 4 === 1),
    }
  })

/** So many documents, on average one every so many days: what is older has been tidied away more and more. */
export const papers = (today: Date, chance: Chance, prefix: string, count: number, days: number) =>
  papersOf(
    Array.from({ length: count }, (_, index) =>
      daysBefore(today, Math.floor((index ** 2 / count) * days), chance.between(18, 35) / 2),
    ).sort((one, other) => other.getTime() - one.getTime()),
    prefix,
  )

/** The day and the month of a time: 2026-06-18T09:41:00 lies on 2026-06-18T00:00:00 and in 2026-06. */
export const dayOf = (time: string) => `${time.slice(0, 10)}T00:00:00`
export const monthOf = (time: string) => time.slice(0, 7)
