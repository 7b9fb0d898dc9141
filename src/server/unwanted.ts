import { onScopeDispose } from 'vue'

/**
 * Requests that only read, and that nobody waits for any more, are called off, so that they don't hold up the next ones.
 * This is for what a component asks until it goes: its window is closed or loads anew, or it is taken off the page.
 */
export function untilGone(): AbortSignal {
  const gone = new AbortController()
  onScopeDispose(() => gone.abort(), true)
  return gone.signal
}

/** The same where only the newest question counts: each call calls off what was asked with the one before. */
export function newestOnly(): () => AbortSignal {
  let question = new AbortController()
  onScopeDispose(() => question.abort(), true)
  return () => {
    question.abort()
    question = new AbortController()
    return question.signal
  }
}
