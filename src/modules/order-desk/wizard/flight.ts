/**
 * Lets a picture fly over a step to where its product goes, which then shakes: the eye follows, and nobody has to wait.
 * Whoever turns the page leaves it behind.
 */
export function flyTo(step: Element | null, picture?: Element | null, target?: HTMLElement | null) {
  if (!step || !picture || !target || matchMedia('(prefers-reduced-motion: reduce)').matches) return
  const frame = step.getBoundingClientRect()
  const from = picture.getBoundingClientRect()
  const to = target.getBoundingClientRect()
  const copy = picture.cloneNode() as HTMLElement
  Object.assign(copy.style, {
    position: 'absolute',
    zIndex: '200',
    left: `${from.left - frame.left}px`,
    top: `${from.top - frame.top}px`,
    width: '150px',
    height: '150px',
    opacity: '0.5',
    pointerEvents: 'none',
  })
  step.append(copy)
  const [x, y] = [to.left - from.left - 20, to.top - from.top - 20]
  const flight = copy.animate(
    [
      { transform: 'none', transformOrigin: '0 0' },
      { transform: `translate(${x}px, ${y}px) scale(0.5)`, transformOrigin: '0 0', offset: 0.85 },
      { transform: `translate(${x + 38}px, ${y + 38}px) scale(0)`, transformOrigin: '0 0' },
    ],
    { duration: 1000, easing: 'ease-in' },
  )
  flight.finished.finally(() => copy.remove())
  const aside = { transform: 'translateX(4px)' }
  target.animate([{}, aside, {}, aside, {}], { duration: 200, delay: 1500 })
}
