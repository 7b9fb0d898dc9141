import { ref } from 'vue'

/**
 * Requests that an order can't do without, such as the price of a piece. Whoever goes on or saves waits for them, and
 * stops where one of them came to nothing: why has been said, and what stands there now counts for the next tap.
 */
export function underway() {
  const tasks = new Set<Promise<boolean>>()
  const isAwaited = ref(false)
  return {
    /** Somebody waits for them. */
    isAwaited,
    /** Each answers whether it brought what was wanted. */
    add(task: Promise<boolean>) {
      tasks.add(task)
      task.finally(() => tasks.delete(task))
    },
    /** Whether all have brought it; what is tapped meanwhile is waited for as well, as is `other`. */
    async arrived(other?: Promise<unknown>): Promise<boolean> {
      isAwaited.value = true
      await other
      let areWhole = true
      while (tasks.size) areWhole = (await Promise.all(tasks)).every(Boolean) && areWhole
      isAwaited.value = false
      return areWhole
    },
  }
}
