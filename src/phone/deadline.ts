/**
 * Ends a transfer that takes too long, or that nobody wants any more. What moves on, such as a download, puts its end off
 * with each piece that arrives. (`AbortSignal.any` would do the same, but older phones lack it.)
 */
export function deadline(after: number, unwanted?: AbortSignal) {
  const ending = new AbortController()
  let timer: ReturnType<typeof setTimeout>
  const over = () => {
    clearTimeout(timer)
    unwanted?.removeEventListener('abort', callOff)
  }
  const end = (why?: DOMException) => {
    over()
    ending.abort(why)
  }
  const callOff = () => end()
  const putOff = () => {
    clearTimeout(timer)
    timer = setTimeout(() => end(new DOMException('Nothing came in time.', 'TimeoutError')), after)
  }
  putOff()
  unwanted?.addEventListener('abort', callOff)
  if (unwanted?.aborted) callOff()
  return { signal: ending.signal, putOff, over }
}
