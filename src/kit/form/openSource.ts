import { type AppWindow, open } from '@/host/windows'
import { run } from '../action/run'
import type { WindowSource } from './definition'

/** Opens the window that a form's new lines come from; it hands them back by itself. */
export async function openSource<F, L>(here: AppWindow, { first = [], opens }: WindowSource<F, L>, form: F) {
  if (await run([{ guard: 1000 }, ...first], form, { here })) await open(opens(form))
}
