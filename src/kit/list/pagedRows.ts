import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { type Reply, sayWhy } from '@/server/request'

/** What a list's server answers: the rows of a page, how many there are over all pages, and counts for the tabs. */
export interface Page<R> {
  list: R[] | null
  total?: number
  [count: string]: unknown
}

interface Source<R> {
  /** None: everything comes in one request. */
  pageSize?: number
  /** Where everything comes in one request, some servers answer the rows alone. */
  load: (page: number, more: boolean) => Promise<Reply<Page<R> | R[]>>
}

/**
 * The rows of a list that grows page by page. The page number moves only when a page has arrived, and a reply to an
 * earlier question is dropped.
 */
export function pagedRows<R>({ pageSize, load }: Source<R>) {
  const rows = shallowRef<R[]>([])
  const counts = shallowRef<Record<string, number>>({})
  const loading = ref(false)
  /** Why the last request came to nothing; the rows that are there stay. */
  const failure = ref('')
  const page = ref(0)
  const pages = ref(0)
  const loaded = computed(() => page.value > 0)
  const atEnd = computed(() => loaded.value && page.value >= pages.value)
  let question = 0
  /** What comes when the page has gone is nobody's business. */
  onScopeDispose(() => question++, true)

  async function ask(next: number) {
    const asked = ++question
    loading.value = true
    const reply = await load(next, next > 1)
    if (asked !== question) return
    loading.value = false
    if (!reply.ok) {
      failure.value = reply.failure ? '网络异常！' : reply.message || '加载失败'
      return sayWhy(reply)
    }
    const { data } = reply
    const { list, total = 0, ...others }: Partial<Page<R>> = Array.isArray(data) ? { list: data } : (data ?? {})
    const arrived = list ?? []
    failure.value = ''
    rows.value = next === 1 ? arrived : [...rows.value, ...arrived]
    counts.value = others as Record<string, number>
    page.value = next
    pages.value = pageSize && arrived.length ? Math.ceil(total / pageSize) : next
  }

  return {
    rows,
    counts,
    loading,
    failure,
    loaded,
    atEnd,
    /** Loads the first page again; the rows stay until it is there. */
    reload: () => ask(1),
    /** Starts over for another question: what stands there answers it no longer. */
    restart() {
      rows.value = []
      page.value = 0
      failure.value = ''
      return ask(1)
    },
    async more() {
      if (!loading.value && loaded.value && !atEnd.value) await ask(page.value + 1)
    },
  }
}
