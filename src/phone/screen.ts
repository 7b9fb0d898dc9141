type Lockable = ScreenOrientation & { lock?: (orientation: 'portrait') => Promise<void> }

/** Keeps the screen upright where the phone can; in a browser window its user decides. */
export const lockPortrait = () => {
  ;(screen.orientation as Lockable | undefined)?.lock?.('portrait').catch(() => undefined)
}
