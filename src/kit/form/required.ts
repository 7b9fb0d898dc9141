import { nextTick } from 'vue'
import type { Step } from '../action/action'
import type { Filled } from './definition'

/**
 * Puts the cursor into a field: the form that is being saved lies on top of all others. Where the field's tab is closed,
 * it opens.
 */
export async function putCursor(key: string) {
  const field = [...document.querySelectorAll<HTMLElement>(`[data-field="${key}"] :is(input, textarea)`)].at(-1)
  field?.dispatchEvent(new Event('wanted', { bubbles: true }))
  await nextTick()
  field?.focus()
}

/** Stops a save where a text is missing, says so, and puts the cursor there. */
export const required = <F extends object>(
  key: keyof F & string,
  says: string,
  isMissing: (value: unknown) => boolean = (value) => !value,
): Step<Filled<F>> => ({
  stop({ form }) {
    if (!isMissing(form[key])) return false
    putCursor(key)
    return says
  },
})
