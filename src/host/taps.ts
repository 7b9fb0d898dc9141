import { toast } from './toast'

/** What was tapped last. Only a second tap on the same thing is one too many. */
let tapped: Element | null | undefined

export const lastTapped = () => tapped

export function listenToTaps() {
  const notes = ({ target }: Event) => {
    tapped = target instanceof Element ? target.closest('button, [role="button"], article') : undefined
  }
  addEventListener('click', notes, true)
}

/** The end of a held action. */
export interface Hold {
  release: () => void
  /** Ends the action but keeps the guard down: the next tap is told to wait. */
  leaveDown: () => void
}

/**
 * Keeps a second tap from doing again what the first one does. One guard serves all taps that share it. Only a tap on what
 * has just opened something goes by in silence: it has its answer already. Any other that comes too early is told.
 */
export class TapGuard {
  private state: 'up' | 'acting' | 'down' = 'up'
  /** What has just opened something; a tap on anything else may do the same. */
  private opener: { tapped?: Element | null } | undefined
  private life = 0

  get isRun() {
    return this.state === 'up' && !this.opener
  }

  /** For a tap that opens something: whether it may. Tapped again, the same thing acts after a while. */
  opens(rearmAfter = 1000): boolean {
    if (this.state !== 'up') return !!this.tooSoon()
    if (this.opener && this.opener.tapped === tapped) return false
    const opener = { tapped }
    this.opener = opener
    setTimeout(() => {
      if (this.opener === opener) this.opener = undefined
    }, rearmAfter)
    return true
  }

  /** What was opened is gone again: whoever comes back may tap at once. */
  comesBack() {
    this.opener = undefined
  }

  /** For an action that ends with its reply or its dialog; a tap meanwhile gets the message and nothing else. */
  hold(): Hold | undefined {
    if (this.state !== 'up') return this.tooSoon()
    this.state = 'acting'
    const { life } = this
    const end = (state: 'up' | 'down') => {
      if (life === this.life && this.state === 'acting') this.state = state
    }
    return { release: () => end('up'), leaveDown: () => end('down') }
  }

  /** Tells an impatient finger to wait. */
  tooSoon(): undefined {
    toast('点击过于频繁，请10秒后再试！！！')
    const { life } = this
    setTimeout(() => {
      if (life === this.life && this.state === 'down') this.state = 'up'
    }, 10_000)
  }

  /** A page that loads anew starts with its guard up. */
  reset() {
    this.life++
    this.state = 'up'
    this.opener = undefined
  }
}
