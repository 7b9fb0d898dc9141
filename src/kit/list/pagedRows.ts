import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { onceRead, toast } from '@/host/toast'
import type { lostAs, Reply } from '@/server/request'
import { type Trouble, troubleOf } from '../answer'
import { rowsIn } from '../values'

/** What is loaded at once: a page, or from the first one on as many rows as several hold. */
export interface Wanted {
  page: number
  pageSize?: number
  more: boolean
}

interface Source<R> {
  /** None: everything comes in one request. */
  pageSize?: number
  lost?: typeof lostAs
  keyOf: (row: R) => string | number
  load: (wanted: Wanted, unwanted: AbortSignal) => Promise<Reply<unknown>>
}

/**
 * The rows of a list that grows page by page. The page number moves only when a page has arrived. Only the newest
 * question counts: an earlier one is called off.
 */
export function pagedRows<R>({ pageSize, lost, keyOf, load }: Source<R>) {
  const rows = shallowRef<R[]>([])
  /** What else the replies told; each brings up to date what it tells itself. */
  const reply = shallowRef<Record<string, unknown>>({})
  const loading = ref(false)
  /** Why the last request came to nothing; the rows that are there stay. */
  const trouble = shallowRef<Trouble>()
  /** The server has answered a full page, and never told whether there is more. */
  const cutOff = ref(false)
  const page = ref(0)
  const pages = ref(0)
  const loaded = computed(() => page.value > 0)
  const atEnd = computed(() => loaded.value && page.value >= pages.value)
  let question = new AbortController()
  onScopeDispose(() => question.abort(), true)

  /**
   * Rows that are there already are taken for the same: they needn't be drawn anew, and one that has moved on to the next
   * page, because something was written meanwhile, doesn't stand there twice.
   */
  function joined(arrived: R[], isMore: boolean) {
    const known = new Map(rows.value.map((row) => [keyOf(row), row]))
    const same = arrived.map((row) => {
      const before = known.get(keyOf(row))
      return before && JSON.stringify(before) === JSON.stringify(row) ? before : row
    })
    return isMore ? [...new Set([...rows.value, ...same])] : same
  }

  /** How many pages have come at once. A server can answer fewer rows than asked for: the next page follows those. */
  function pagesIn(arrived: number, total: number) {
    const whole = arrived < total ? Math.floor : Math.ceil
    return pageSize ? Math.max(1, whole(arrived / pageSize)) : 1
  }

  async function ask(next: number, atOnce = 1) {
    question.abort()
    const asked = new AbortController()
    question = asked
    loading.value = true
    const size = pageSize && pageSize * atOnce
    const answer = await load({ page: next, pageSize: size, more: next > 1 }, asked.signal)
    if (asked.signal.aborted) return
    loading.value = false
    if (!answer.ok) {
      trouble.value = troubleOf(answer, lost)
      if (rows.value.length) onceRead(() => toast(trouble.value?.text ?? ''))
      return
    }
    const arrived = rowsIn<R>(answer.data)
    const told = Array.isArray(answer.data) ? {} : ((answer.data ?? {}) as Record<string, unknown>)
    trouble.value = undefined
    reply.value = { ...reply.value, ...told }
    const total = Number(told.total ?? 0)
    cutOff.value = told.total === undefined && !!pageSize && arrived.length >= pageSize
    page.value = next > 1 ? next : pagesIn(arrived.length, total)
    pages.value = pageSize && arrived.length ? Math.ceil(total / pageSize) : next
    rows.value = joined(arrived, next > 1)
  }

  /** Starts over for another question: what stands there answers it no longer. */
  function restart() {
    rows.value = []
    page.value = 0
    trouble.value = undefined
    return ask(1)
  }

  let catchingUp: Promise<void> | undefined
  /**
   * Loads as many rows again as are there, for somebody who comes back to one of them; once, however many tell of it in
   * one go.
   */
  function catchUp() {
    catchingUp ??= ask(1, Math.max(1, page.value))
    queueMicrotask(() => {
      catchingUp = undefined
    })
    return catchingUp
  }

  return {
    rows,
    reply,
    loading,
    trouble,
    loaded,
    atEnd,
    cutOff,
    restart,
    /** Loads the first page again; the rows stay until it is there. */
    reload: () => ask(1),
    catchUp,
    /** Loads them as well, and answers what a row has become; nothing where none came, or it has left the list. */
    async anew(row: R) {
      await catchUp()
      if (loading.value || trouble.value) return
      const now = rows.value.find((one) => keyOf(one) === keyOf(row))
      if (!now) toast('没有找到该单据')
      return now
    },
    async more() {
      if (!loading.value && loaded.value && !atEnd.value) await ask(page.value + 1)
    },
  }
}
