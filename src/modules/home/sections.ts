import { toast } from '@/host/toast'
import { appRights, power } from '@/server/rights'

type Rights = Pick<Set<string>, 'has'>

/** The rights that are listed for somebody, and those of them that the tab has confirmed. */
export interface HomeRights {
  listed: Rights
  confirmed: Rights
  /** Nobody could be asked. */
  lost?: boolean
}

const everything: Rights = { has: () => true }
export const allRights: HomeRights = { listed: everything, confirmed: everything }

/** Which sections of the tab somebody sees. Everybody sees the schedule. */
export function sectionsFor({ listed, confirmed }: HomeRights) {
  const figures = (right: string) => listed.has(right) && confirmed.has(right)
  return {
    business: listed.has('M04I00') || listed.has('M04I023'),
    salesTotals: figures('M04I00'),
    ranking: listed.has('M04I51'),
    dailyTotals: figures('M04I023'),
    unpaidOrders: listed.has('M04I00'),
    pending: figures('M04I00'),
  }
}

/** Asks for all rights at once; without an answer nobody has any. */
export async function loadRights(unwanted: AbortSignal): Promise<HomeRights> {
  const confirmable = ['M04I00', 'M04I023']
  const [list, ...answers] = await Promise.all([
    appRights('index', unwanted),
    ...confirmable.map((right) => power(right, 'FrmMDIMain', unwanted)),
  ])
  if (!list.ok && !list.failure) toast('网络异常！ AuthList')
  return {
    listed: list.ok ? list.data : new Set(),
    confirmed: new Set(confirmable.filter((_, index) => answers[index] === 'true')),
    lost: !!list.failure,
  }
}
