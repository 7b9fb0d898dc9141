import { onMounted, type Ref, watch } from 'vue'

interface Paging {
  /** Stands below the last row. */
  end: Readonly<Ref<HTMLElement | null>>
  rows: Readonly<Ref<unknown[]>>
  /** What scrolls. */
  area: () => HTMLElement | null | undefined
  /** How many pixels before the end is reached. */
  ahead: number
  more: () => unknown
}

/** Asks for the next page shortly before somebody reaches the end; a hidden window asks for none. */
export function loadsAtEnd({ end, rows, area, ahead, more }: Paging) {
  onMounted(() => {
    // A slow phone tells of several moments at once: the last one counts.
    const watcher = new IntersectionObserver((seen) => seen.at(-1)?.isIntersecting && more(), {
      root: area(),
      rootMargin: `${ahead}px`,
    })
    // Watched anew after each page: its end may still be near.
    watch(
      [end, rows],
      ([element]) => {
        watcher.disconnect()
        if (element) watcher.observe(element)
      },
      { immediate: true, flush: 'post' },
    )
  })
}
