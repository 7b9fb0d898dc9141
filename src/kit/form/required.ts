import type { Step } from '../action/action'
import type { Filled } from './definition'

/** Stops a save where a text is missing, says so, and puts the cursor there. */
export const required = <F extends object>(
  key: keyof F & string,
  says: string,
  isMissing: (value: unknown) => boolean = (value) => !value,
): Step<Filled<F>> => ({
  stop({ form }) {
    if (!isMissing(form[key])) return false
    // The form that is being saved lies on top of all others.
    const field = [...document.querySelectorAll<HTMLElement>(`[data-field="${key}"] :is(input, textarea)`)].at(-1)
    field?.focus()
    return says
  },
})
