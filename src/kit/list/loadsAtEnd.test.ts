import { expect, test, vi } from 'vitest'
import { createApp, defineComponent, h, ref } from 'vue'
import { loadsAtEnd } from './loadsAtEnd'

test('whoever has reached the end gets more, though a slow phone tells of it together with the moment before', () => {
  let tell: IntersectionObserverCallback = () => {}
  class Watcher {
    constructor(told: typeof tell) {
      tell = told
    }
    observe() {}
    disconnect() {}
  }
  vi.stubGlobal('IntersectionObserver', Watcher)
  const more = vi.fn()
  const end = ref(document.createElement('i'))
  const List = defineComponent(() => {
    loadsAtEnd({ end, rows: ref([]), area: () => null, ahead: 300, more })
    return () => h('i')
  })
  createApp(List).mount(document.createElement('div'))
  const at = (isIntersecting: boolean) => ({ isIntersecting }) as IntersectionObserverEntry
  tell([at(false), at(true)], {} as IntersectionObserver)
  expect(more).toHaveBeenCalledOnce()
  vi.unstubAllGlobals()
})
