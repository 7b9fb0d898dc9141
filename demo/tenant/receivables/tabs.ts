import { byStatus } from '../../documents/kind.ts'

/** The tabs of both lists, and the counts of those that wait for somebody. */
export const tabs = {
  all: byStatus.all,
  unlock: byStatus.unlocked,
  lock: byStatus.locked,
  unfacc: byStatus.unapproved,
  facc: byStatus.approved,
}
export const counts = { SumunLock: { strtype: 'unlock' }, SumunFacc: { strtype: 'unfacc' } }
