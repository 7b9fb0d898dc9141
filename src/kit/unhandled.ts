import { shallowRef } from 'vue'
import { type Reply, sayWhy, tenant } from '@/server/request'

interface Unhandled {
  UnProcesslist?: { strUnhandle: number }[]
}

/** What waits for the signed-in person: unread notices, and work. */
export const unhandled = shallowRef({ notices: 0, work: 0 })

/** Asks anew what waits. Without unread notices neither number is shown. */
export async function UnProcesslist() {
  const reply: Reply<Unhandled> = await tenant.post('/user/GetUnhandleList')
  if (reply.ok) {
    const [notices, work] = (reply.data.UnProcesslist ?? []).map(({ strUnhandle }) => Number(strUnhandle))
    unhandled.value = notices ? { notices, work: work ?? 0 } : { notices: 0, work: 0 }
  } else if (!reply.failure) sayWhy(reply)
}
