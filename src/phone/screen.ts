type Lockable = ScreenOrientation & { lock?: (orientation: 'portrait') => Promise<void> }

/** Keeps the screen upright where the phone can; in a browser window its user decides. */
export const lockPortrait = () => {
  ;(screen.orientation as Lockable | undefined)?.lock?.('portrait').catch(() => undefined)
}

/** Resolves once what has just been changed on the screen can be seen. */
export const painted = () => new Promise<void>((seen) => requestAnimationFrame(() => setTimeout(seen)))
