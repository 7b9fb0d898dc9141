import type { Code } from './barcode'

/** A label that trembles is lost now and then; one that has been out of sight for so long has left the picture. */
const longestGap = 700

/** Tells what is to be read of the codes in sight: each label once, and again only when it has left the picture between. */
export function unreadCodes(now = () => performance.now()) {
  /** When those that have been read were seen last. */
  const read = new Map<string, number>()
  return {
    /** The codes in sight come with the one in the middle first. Only that one counts: others just lie beside it. */
    in<C extends Code>(codes: C[]): C | undefined {
      for (const [text, seen] of read) if (now() - seen > longestGap) read.delete(text)
      for (const { text } of codes) if (read.has(text)) read.set(text, now())
      const [held] = codes
      if (!held || read.has(held.text)) return
      read.set(held.text, now())
      return held
    },
    /** After a pause nobody knows what has left the picture meanwhile: nothing has. */
    goOn() {
      for (const text of read.keys()) read.set(text, now())
    },
  }
}
