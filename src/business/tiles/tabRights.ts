import { toast } from '@/host/toast'
import { appRights, power } from '@/server/rights'

type Rights = Pick<Set<string>, 'has'>

/** The rights that are listed for somebody, and those of them that a tab has confirmed. */
export interface TabRights {
  listed: Rights
  confirmed: Rights
  /** Nobody could be asked. */
  lost?: boolean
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
    ...confirmable.map((right) => power(right, 'FrmMDIMain', unwanted)),
  ])
  if (!list.ok && !list.failure) toast('网络异常！ AuthList')
  return {
    listed: list.ok ? list.data : new Set(),
    confirmed: new Set(confirmable.filter((_, index) => answers[index] === 'true')),
    lost: !!list.failure,
  }
}
