/** White space travels in remarks as words, since the tenant's desktop program can't carry it otherwise. */
const tokens: [token: string, text: string][] = [
  ['[SPA]', ' '],
  ['[Ent]', '\n'],
  ['[TAB]', '\t'],
]
/** Words that the desktop program writes for the same. */
const foreign: [token: string, text: string][] = [
  ['[SPACE]', ' '],
  ['[Enter]', '\n'],
  ['[MHF]', ''],
]

/** A remark as people read it. */
export const replaceEmpty = (text: string | null | undefined) =>
  [...tokens, ...foreign].reduce((read, [token, mark]) => read.replaceAll(token, mark), text ?? '')

/** A remark as it travels; reading it again gives the same text. */
export const encodeRemark = (text: string) =>
  tokens.reduce((sent, [token, mark]) => sent.replaceAll(mark, token), text.replace(/\r\n?/g, '\n'))
