import type { Code } from './barcode'

/** A label that trembles is lost now and then; one that has been out of sight for so long has left the picture. */
const longestGap = 700
/** Or for so long, when another one was read in its place. */
const shortestGap = 300

/** What has been read: since when it has been out of sight, and whether another one has come since. */
interface Read {
  missing?: number
  isReplaced?: boolean
}

/** Tells what is to be read of the codes in sight: each once, and again only when it has left the picture between. */
export function unreadCodes(now = () => performance.now()) {
  const read = new Map<string, Read>()
  const hasLeft = ({ missing = now(), isReplaced }: Read) => now() - missing > (isReplaced ? shortestGap : longestGap)
  return {
    /** The codes in sight come with the one in the middle first. Only that one counts: others just lie beside it. */
    in<C extends Code>(codes: C[]): C | undefined {
      const inSight = codes.map(({ text }) => text)
      for (const [text, one] of read) {
        if (hasLeft(one)) read.delete(text)
        else if (inSight.includes(text)) read.set(text, {})
        else one.missing ??= now()
      }
      const [held] = codes
      if (!held || read.has(held.text)) return
      for (const one of read.values()) one.isReplaced = one.missing !== undefined
      read.set(held.text, {})
      return held
    },
    /** One that nobody had time for is read once more. */
    forget: ({ text }: Code) => read.delete(text),
  }
}
