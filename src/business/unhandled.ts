import { computed, shallowRef } from 'vue'
import { rowsIn } from '@/kit/values'
import { sayWhy, tenant } from '@/server/request'
import { signedInAs } from '@/server/session'
import { newestOnly } from '@/server/unwanted'

const nothing = { notices: 0, work: 0 }
const counted = shallowRef<typeof nothing & { whose?: string }>(nothing)

/** What waits for the signed-in person: unread notices, and work. */
export const unhandled = computed(() => (counted.value.whose === signedInAs() ? counted.value : nothing))

const newest = newestOnly()

/** Asks anew what waits. Without unread notices neither number is shown. */
export async function UnProcesslist() {
  const whose = signedInAs()
  const reply = await tenant.post('/user/GetUnhandleList', {}, { unwanted: newest() })
  if (reply.ok) {
    const [notices, work] = rowsIn<{ strUnhandle: number }>(reply.data, 'UnProcesslist').map(({ strUnhandle }) =>
      Number(strUnhandle),
    )
    counted.value = { whose, ...(notices ? { notices, work: work ?? 0 } : nothing) }
  } else if (!reply.failure) sayWhy(reply)
}
