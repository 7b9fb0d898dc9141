import { type Component, defineAsyncComponent, defineComponent, markRaw, onMounted } from 'vue'
import { toast } from './toast'
import { useWindow } from './windows'

type Load = () => Promise<{ default: Component }>

/** What was put off. Loaded beforehand, it opens at once, and without a connection as well. */
export const putOff: Load[] = []

/** In place of what couldn't be loaded: it says so, and is left at once, as nobody sees what covers the page. */
const Missing = defineComponent({
  inheritAttrs: false,
  setup() {
    const here = useWindow()
    onMounted(() => {
      toast('页面加载失败，请检查网络后重试')
      here.front?.done()
    })
    return () => undefined
  },
})

/** What lies over a page now and then, such as a dialog, isn't loaded with it. */
export function later(load: Load) {
  let loaded: { default: Component } | undefined
  const fetch = async () => (loaded ??= await load())
  putOff.push(fetch)
  return markRaw(defineAsyncComponent({ loader: fetch, errorComponent: Missing }))
}
