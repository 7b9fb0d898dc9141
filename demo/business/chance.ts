/** Numbers that look random and are the same at every start. */
export interface Chance {
  /** A whole number from `least` to `most`. */
  between(least: number, most: number): number
  oneOf<T>(options: readonly T[]): T
  /** True in so many of a hundred cases. */
  percent(share: number): boolean
}

export function chance(seed: string): Chance {
  let state = [...seed].reduce((sum, letter) => Math.imul(sum ^ letter.charCodeAt(0), 16777619), 2166136261)
  const next = () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
  const between = (least: number, most: number) => least + Math.floor(next() * (most - least + 1))
  return {
    between,
    oneOf: <T>(options: readonly T[]) => options[between(0, options.length - 1)] as T,
    percent: (share) => next() * 100 < share,
  }
}
