import { type Component, defineAsyncComponent, defineComponent, markRaw, onMounted } from 'vue'
import { sayNotLoaded } from './pages'
import { useWindow } from './windows'

type Load = () => Promise<{ default: Component }>

/** What was put off. Loaded beforehand, it opens at once, and without a connection as well. */
export const putOff: Load[] = []

/** In place of what couldn't be loaded: it says so, and is left at once, as nobody sees what covers the page. */
const Missing = defineComponent(
  () => {
    const here = useWindow()
    onMounted(() => {
      sayNotLoaded()
      here.front?.done()
    })
    return () => undefined
  },
  { inheritAttrs: false },
)

/** What lies over a page now and then, such as a dialog, isn't loaded with it. */
export function later(load: Load) {
  let loaded: { default: Component } | undefined
  const fetch = async () => (loaded ??= await load())
  putOff.push(fetch)
  return markRaw(defineAsyncComponent({ loader: fetch, errorComponent: Missing }))
}
