import { shallowRef } from 'vue'
import type { Action } from './action'
import { begin, type Ground } from './run'

/** What buttons do, mostly those of one record. The one whose action is under way shows it. */
export function useActing<D>(record: () => D | undefined, ground: Ground) {
  const busy = shallowRef<{ button: object; on: D }>()
  return {
    async act(button: object, action: Action<D>, row?: D) {
      const on = row ?? record()
      if (!on) return
      const running = begin(action, on, ground, row ? undefined : record)
      if (!running) return
      const mine = { button, on }
      busy.value = mine
      await running
      if (busy.value === mine) busy.value = undefined
    },
    /** A question that lies over the page waits for the person, not the person for the button. */
    isBusy: (button: object, on?: D) =>
      busy.value?.button === button && (!on || busy.value.on === on) && !ground.here.overlays.length,
  }
}
