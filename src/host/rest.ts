import { ref, watch } from 'vue'
import { topWindow } from './windows'

/** Something that is true for a while after it was begun last. */
function lasting(ms: number) {
  const on = ref(false)
  let timer: ReturnType<typeof setTimeout> | undefined
  function begin() {
    on.value = true
    clearTimeout(timer)
    timer = setTimeout(() => {
      on.value = false
    }, ms)
  }
  return { on, begin }
}

/**
 * Where taps are caught for a moment, since they were meant for what stood there before. Whoever taps several times quickly
 * doesn't hit the window that the first tap has brought to the front. What comes to stand where the finger has just tapped
 * rests longer: phones take two taps within 300 ms for a double one, and its second half isn't meant for what the first
 * has uncovered. It rests on as long as the finger goes on there. Whoever leaves several pages in a row is not held up.
 */
export function useRest() {
  const windows = lasting(250)
  watch(topWindow, windows.begin)

  const finger = lasting(350)
  let tapped: { left: string; top: string } | undefined
  const spot = ref<typeof tapped>()
  watch([topWindow, () => topWindow()?.overlays.at(-1), () => topWindow()?.steps], () => {
    spot.value = tapped
    finger.begin()
  })

  return {
    windowsRest: windows.on,
    fingerRests: finger.on,
    spot,
    noteTap({ clientX, clientY, target, currentTarget }: PointerEvent) {
      if (windows.on.value) windows.begin()
      if ((target as Element).matches('.finger')) finger.begin()
      const { left, top } = (currentTarget as Element).getBoundingClientRect()
      const leaves = (target as Element).closest('[data-leaves]')
      tapped = leaves ? undefined : { left: `${clientX - left}px`, top: `${clientY - top}px` }
    },
  }
}
