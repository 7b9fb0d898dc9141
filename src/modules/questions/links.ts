/** A piece of an answer: plain text, or a web address that a tap opens. */
export interface Piece {
  text: string
  address?: string
}

/** What is shorter than this is a word or a number, and leads nowhere. */
const shortest = 9
const run = /(?:https?:\/\/)?[\w=?./&-]+/g

/** The web addresses in a text, with what stands between them. */
export function piecesOf(text: string): Piece[] {
  const pieces: Piece[] = []
  let from = 0
  for (const { 0: found, index } of text.matchAll(run)) {
    if (found.length < shortest) continue
    pieces.push({ text: text.slice(from, index) }, { text: found, address: withScheme(found) })
    from = index + found.length
  }
  return [...pieces, { text: text.slice(from) }].filter((piece) => piece.text)
}

const withScheme = (address: string) => (address.startsWith('http') ? address : `http://${address}`)
