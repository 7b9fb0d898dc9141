import { toast } from './toast'

/** The end of a held action. */
export interface Hold {
  release: () => void
  /** Ends the action but keeps the guard down: the next tap is told to wait. */
  leaveDown: () => void
}

/** Keeps a second tap from doing again what the first one does. One guard serves all taps that share it. */
export class TapGuard {
  isRun = true
  private acting = false
  private life = 0

  /** For a tap that opens something: whether it may. Every such tap lets the next one act after a while. */
  opens(rearmAfter = 1000): boolean {
    const free = this.isRun
    this.isRun = false
    if (!this.acting) this.rearm(rearmAfter)
    return free
  }

  /** For an action that ends with its reply or its dialog; a tap meanwhile gets the message and nothing else. */
  hold(): Hold | undefined {
    if (!this.isRun || this.acting) return this.tooSoon()
    this.isRun = false
    this.acting = true
    const { life } = this
    const end = (isRun: boolean) => {
      if (life !== this.life || !this.acting) return
      this.acting = false
      this.isRun = isRun
    }
    return { release: () => end(true), leaveDown: () => end(false) }
  }

  /** Tells an impatient finger to wait. */
  tooSoon(): undefined {
    toast('点击过于频繁，请10秒后再试！！！')
    this.rearm(10000)
  }

  /** A page that loads anew starts with its guard up. */
  reset() {
    this.life++
    this.isRun = true
    this.acting = false
  }

  private rearm(after: number) {
    const { life } = this
    setTimeout(() => {
      if (life === this.life) this.isRun = true
    }, after)
  }
}
