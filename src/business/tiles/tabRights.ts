import { type Trouble, troubleOf } from '@/kit/answer'
import { appRights, checkRight } from '@/server/rights'

type Rights = Pick<Set<string>, 'has'>

/** The rights that are listed for somebody, and those of them that a tab has confirmed. */
export interface TabRights {
  listed: Rights
  confirmed: Rights
  /** Why some of them aren't known: what they show is missing, not refused. */
  trouble?: Trouble
}

const everything: Rights = { has: () => true }
export const allRights: TabRights = { listed: everything, confirmed: everything }

/** Asks for all rights at once; without an answer nobody has any. */
export async function loadTabRights(
  tab: 'index' | 'cust',
  confirmable: string[],
  unwanted: AbortSignal,
): Promise<TabRights> {
  const [list, ...answers] = await Promise.all([
    appRights(tab, unwanted),
    ...confirmable.map((right) => checkRight(right, 'FrmMDIMain', 'GET', unwanted)),
  ])
  const lost = answers.find((answer) => typeof answer === 'object')
  return {
    listed: list.ok ? list.data : new Set(),
    confirmed: new Set(confirmable.filter((_, index) => answers[index] === 'granted')),
    trouble: list.ok ? lost && troubleOf(lost) : troubleOf(list),
  }
}
