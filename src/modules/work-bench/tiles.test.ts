import { expect, test } from 'vitest'
import { groups } from './tiles'

test('tiles open their windows as they start by themselves; only the leaderboard is told which days it covers', () => {
  const tiles = groups.flatMap((group) => group.tiles)
  expect(tiles.map(({ opens }) => opens).filter(([, extras]) => extras)).toEqual([
    ['PerformanceRanking', { hqj_li: true }],
  ])
})
