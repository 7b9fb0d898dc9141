/** Nothing on the machine opens such a link when nothing has come up after this time. */
const patience = 3000

/** Opens a link in another program of the machine, such as the one that rings numbers; answers whether one came up. */
export function handOver(link: string): Promise<boolean> {
  return new Promise((resolve) => {
    const heard = new AbortController()
    const end = (isOpen: boolean) => {
      heard.abort()
      clearTimeout(timer)
      resolve(isOpen)
    }
    const timer = setTimeout(() => end(false), patience)
    const { signal } = heard
    // The app is left behind, not gone: nobody has to be asked whether they want to lose what they have typed.
    addEventListener('beforeunload', (event) => event.stopImmediatePropagation(), { capture: true, signal })
    addEventListener('blur', () => end(true), { signal })
    document.addEventListener('visibilitychange', () => end(true), { signal })
    location.href = link
  })
}
