import { type Component, h } from 'vue'
import type { Placed } from '@/kit/look/Podium.vue'
import { readable } from '@/kit/money'
import { inlinePicture } from '@/kit/poster/inlinePicture'
import Leaderboard from './Leaderboard.vue'
import type { Amount, LeaderboardReply, PosterReply, Ranked } from './records'

export interface LeaderboardDefinition {
  title: string
  path: string
  /** Brings the same with all pictures in it, as a poster can't have those of another server. */
  posterPath: string
  /** Where the names stand. */
  name: 'StaffName' | 'comName'
}

/** A whole screen from its definition. */
export const leaderboard =
  (definition: LeaderboardDefinition): Component =>
  () =>
    h(Leaderboard, { definition })

/** Who stands where, and what all have sold. */
export function placesIn(
  reply: LeaderboardReply | null,
  name: LeaderboardDefinition['name'],
  pictureOf = ({ HeadPortrait }: Ranked) => HeadPortrait,
) {
  const amountIn = (amount?: Amount) => (reply ? readable(amount ?? 0) : '–')
  const placed = (rows: Ranked[] | null | undefined) =>
    (rows ?? []).map(
      (row): Placed => ({ name: row[name] ?? '', picture: pictureOf(row), amount: amountIn(row.TotalAmountSum) }),
    )
  /** The steps stand there until it's known who stands on them. */
  const step = (rows: Ranked[] | null | undefined) => (reply ? placed(rows) : [{ name: '', amount: '–' }])
  const sums = reply?.list4?.[0]
  return {
    podium: { first: step(reply?.list1), second: step(reply?.list2), third: step(reply?.list3) },
    others: placed(reply?.Item),
    sums: [
      { label: '总业绩', amount: amountIn(sums?.TotalAmountAllSum) },
      { label: '平均业绩', amount: amountIn(sums?.faverageValue) },
    ],
  }
}
export type Places = ReturnType<typeof placesIn>

/** The same for a poster. */
export const posterOf = (reply: PosterReply | null, name: LeaderboardDefinition['name']) => ({
  places: placesIn(reply, name, ({ HeadPortraitBase64 }) => inlinePicture(HeadPortraitBase64) ?? null),
  crowns: [reply?.strImageOne, reply?.strImageTwo, reply?.strImagethree].map(inlinePicture),
  wall: inlinePicture(reply?.strImagebackground),
})
