import { shallowRef } from 'vue'
import type { Action } from '../action/action'
import { type Ground, run } from '../action/run'

/** What the buttons of a document do. The one whose action is under way shows it. */
export function useActing<D>(doc: () => D | undefined, ground: Ground) {
  const busy = shallowRef<object>()
  return {
    async act(button: object, action: Action<D>) {
      const acted = doc()
      if (!acted) return
      const running = run(action, acted, ground)
      if (busy.value) return
      busy.value = button
      await running
      busy.value = undefined
    },
    /** A question that lies over the page waits for the person, not the person for the button. */
    isBusy: (button: object) => busy.value === button && !ground.here.overlays.length,
  }
}
