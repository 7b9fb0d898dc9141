import { type Component, defineAsyncComponent, markRaw } from 'vue'

type Load = () => Promise<{ default: Component }>

/** What was put off. Loaded beforehand, it opens at once, and without a connection as well. */
export const putOff: Load[] = []

/** What lies over a page now and then, such as a dialog, isn't loaded with it. */
export function later(load: Load) {
  let loaded: { default: Component } | undefined
  const fetch = async () => (loaded ??= await load())
  putOff.push(fetch)
  return markRaw(defineAsyncComponent(fetch))
}
