import { type Component, h } from 'vue'
import type { Key } from '@/kit/card/field'
import type { Column } from '@/kit/look/ReportTable.vue'
import Ranking from './Ranking.vue'

export interface RankingDefinition<R> {
  title: string
  /** In the search box. */
  hint: string
  /** Above the table. */
  caption: string
  path: string
  /** The fields that a search looks through. */
  among: Key<R>[]
  columns: (shown: R[]) => Column<R>[]
  /** What the server can put together, and its code for that. */
  groups?: { names: string[]; codeOf: (ticked: string[]) => string }
}

/** A whole screen from its definition. */
export const ranking =
  <R extends object>(definition: RankingDefinition<R>): Component =>
  () =>
    h(Ranking as Component, { definition })
