type Lockable = ScreenOrientation & { lock?: (orientation: 'portrait') => Promise<void> }

/** Keeps the screen upright where the phone can; in a browser window its user decides. */
export const lockPortrait = () => {
  ;(screen.orientation as Lockable | undefined)?.lock?.('portrait').catch(() => undefined)
}

/** Resolves once the phone has nothing more urgent to do, such as drawing what was tapped; WebKit doesn't tell. */
export const idle = () =>
  new Promise<void>((free) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(() => free(), { timeout: 1000 })
    else setTimeout(free, 300)
  })

/** Resolves once what has just been changed on the screen can be seen. */
export const painted = () => new Promise<void>((seen) => requestAnimationFrame(() => setTimeout(seen)))
