import { nextTick, type Ref, watch } from 'vue'

/**
 * When a card that was scrolled into leaves the list, such as a long notice that was read to its end, the next one begins
 * at the top: otherwise as many as the long one was high would be passed over.
 */
export function goesOnWithNext(rows: Readonly<Ref<unknown[]>>, area: () => HTMLElement | null | undefined) {
  watch(rows, async () => {
    const list = area()
    if (!list) return
    const { left, top, width } = list.getBoundingClientRect()
    const there = document.elementsFromPoint(left + width / 2, top + 1)
    const card = there.find((one) => one.matches('article') && list.contains(one))
    const next = card?.parentElement?.nextElementSibling
    await nextTick()
    if (next && !card?.isConnected) next.scrollIntoView()
  })
}
