const unknown = '?'.charCodeAt(0)
let pairs: Map<string, [first: number, second: number]> | undefined

/** Every two bytes that make a character. Phones and browsers read GBK but don't write it: all of it is read once. */
function readPairs() {
  const all: [number, number][] = []
  for (let first = 0x81; first <= 0xfe; first++)
    for (let second = 0x40; second <= 0xfe; second++) all.push([first, second])
  // What isn't a pair reads as two characters, or as none that is known: line breaks keep the others in their places.
  const lines = new TextDecoder('gbk').decode(Uint8Array.from(all.flatMap((pair) => [...pair, 10]))).split('\n')
  const read = new Map<string, [number, number]>()
  all.forEach((pair, at) => {
    const character = lines[at] ?? ''
    if ([...character].length === 1 && character !== '\ufffd' && !read.has(character)) read.set(character, pair)
  })
  return read
}

/** A text as label printers read it: one byte for each plain letter, two for a Chinese character. */
export function gbk(text: string): number[] {
  return [...text].flatMap((character) => {
    const code = character.charCodeAt(0)
    if (code < 0x80) return code
    pairs ??= readPairs()
    return pairs.get(character) ?? unknown
  })
}
