declare module '@/host/windows' {
  interface WindowEvents {
    /** The tags that were chosen for a list, when the window that offers them is left. */
    taglists: { tags: string }
  }
}

/**
 * Chosen tags as lists keep and send them: each code in single quotes, joined by commas. A code that holds either can't
 * travel so, and stays out.
 */
export const tagSelection = (codes: string[]) =>
  codes
    .filter((code) => code && !/[',]/.test(code))
    .map((code) => `'${code}'`)
    .join(',')

/** The codes of a selection. */
export const codesIn = (selection: string) => selection.replaceAll("'", '').split(',').filter(Boolean)
