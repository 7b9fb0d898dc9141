/** Runs something when one finger pushes the page to the right. Scrolling and tapping don't count. */
export function onSwipeRight(then: () => void) {
  let from: Touch | undefined
  return {
    begin({ touches }: TouchEvent) {
      from = touches.length === 1 ? touches[0] : undefined
    },
    end({ changedTouches: [to] }: TouchEvent) {
      const across = from && to ? to.clientX - from.clientX : 0
      const along = from && to ? Math.abs(to.clientY - from.clientY) : 0
      from = undefined
      if (across > 80 && across > 2 * along) then()
    },
  }
}
