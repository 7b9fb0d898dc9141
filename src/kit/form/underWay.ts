import type { AppWindow } from '@/host/windows'

/** What is still on its way into the forms of a window, such as the record of something that was chosen. */
const tasks = new WeakMap<AppWindow, Set<Promise<unknown>>>()

/** Has a save wait until a task is done, and what it brings is in the form. */
export async function bringing<T>(here: AppWindow, task: Promise<T>): Promise<T> {
  const all = tasks.get(here) ?? new Set()
  tasks.set(here, all.add(task))
  try {
    return await task
  } finally {
    all.delete(task)
  }
}

/** Whoever saves has left the field that they were in, though not every phone sees it so. */
export function leaveField() {
  const field = document.activeElement
  if (field instanceof HTMLElement && field.matches('input, textarea, [role="textbox"]')) field.blur()
}

/**
 * Waits for all of it, also for what is asked for meanwhile, such as the names from which somebody is about to choose
 * another one.
 */
export async function everythingIn(here: AppWindow) {
  const all = tasks.get(here)
  while (all?.size) await Promise.allSettled(all)
}
