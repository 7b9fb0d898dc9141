import type { Component } from 'vue'
import type { Tile } from '@/business/tiles/tiles'
import type { Opening } from '@/host/windows'
import Compass from '~icons/ph/compass-tool-duotone'
import Handshake from '~icons/ph/handshake-duotone'
import People from '~icons/ph/users-duotone'

export interface CustomerTile {
  name: string
  /** Shows the tile, and is asked for once more at a tap. */
  right: string
  icon: Component
  does: Tile
}

const kinds = [
  ['销售机会', 'M02I12', Handshake],
  ['老客户', 'M02I02', People],
  ['设计师', 'M02I05', Compass],
] as const

/** A tile for each kind of customer, with the list that it opens. */
export const tilesOpening = (lists: Record<(typeof kinds)[number][0], Opening>) =>
  kinds.map(
    ([name, right, icon]): CustomerTile => ({
      name,
      right,
      icon,
      does: { opens: lists[name], recheck: { right, name } },
    }),
  )
