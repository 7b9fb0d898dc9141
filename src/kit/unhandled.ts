import { computed, shallowRef } from 'vue'
import { type Reply, sayWhy, tenant } from '@/server/request'
import { currentUser } from '@/server/session'

interface Unhandled {
  UnProcesslist?: { strUnhandle: number }[]
}

const nothing = { notices: 0, work: 0 }
const counted = shallowRef<typeof nothing & { whose?: string }>(nothing)

/** What waits for the signed-in person: unread notices, and work. */
export const unhandled = computed(() => (counted.value.whose === currentUser()?.UserID ? counted.value : nothing))

/** Asks anew what waits. Without unread notices neither number is shown. */
export async function UnProcesslist() {
  const whose = currentUser()?.UserID
  const reply: Reply<Unhandled> = await tenant.post('/user/GetUnhandleList')
  if (reply.ok) {
    const [notices, work] = (reply.data.UnProcesslist ?? []).map(({ strUnhandle }) => Number(strUnhandle))
    counted.value = { whose, ...(notices ? { notices, work: work ?? 0 } : nothing) }
  } else if (!reply.failure) sayWhy(reply)
}
