/*
 * Needs nothing from the demo: both target windows share one fixed user and store.
 */
import type { Samples } from './sample.ts'

const store = { UserID: 'NS001', UserComCode: 'NS01' }

export const samples: Samples = {
  PerformanceRanking: () => [{ hqj_li: true }],
  target: () => [store],
  target_stores: () => [store],
}
