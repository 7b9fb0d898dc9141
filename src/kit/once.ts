/** Does something once, however often it's called for. What came to nothing is tried again the next time. */
export function once<T>(task: () => Promise<T | undefined>): () => Promise<T | undefined> {
  let running: Promise<T | undefined> | undefined
  return () => {
    running ??= task().then((result) => {
      if (result === undefined) running = undefined
      return result
    })
    return running
  }
}
