/*
 * Servers spell one thing in several ways: null for an empty text or list, numbers and flags as text, 1 for true. What is
 * shown or tested goes through here. Records that travel on keep what they are.
 */

/** Whether a flag is set: true, 1, "1" or "true". */
export const isTrue = (flag: unknown) => /^(1|true)$/i.test(textOf(flag))

/** Whether a flag is set where any number but 0 says so: some servers write -1. */
export const isOn = (flag: unknown) => !!textOf(flag) && !isOff(flag)

/** Whether a flag hides what it belongs to, such as a cost: 0, "0", false or "false". One that is missing hides nothing. */
export const isOff = (flag: unknown) => /^(0|false)$/i.test(textOf(flag))

/** A text as it is read: nothing is empty, and never "null". */
export const textOf = (value: unknown) => String(value ?? '')

/**
 * A tag for texts that join what a record tells: `joined`${name} (${number})``. What is missing is never read as "null",
 * brackets around nothing are left out, and words that would stand alone aren't said.
 */
export function joined(words: TemplateStringsArray, ...values: unknown[]): string {
  const texts = values.map(textOf)
  if (!texts.some((text) => text.trim())) return ''
  return String.raw({ raw: words }, ...texts)
    .replace(/\s*(\(\s*\)|（\s*）)/g, '')
    .trim()
}

/** A number, also one that is written as text; nothing where there is none. */
export function numberIn(value: unknown): number | undefined {
  const text = textOf(value).trim()
  return text && Number.isFinite(Number(text)) ? Number(text) : undefined
}

/** The rows of a reply, wherever it holds them: they are the reply itself, or lie in its `list` or another place. */
export function rowsIn<R>(data: unknown, at?: string): R[] {
  const found = at || !Array.isArray(data) ? (data as Record<string, unknown> | null)?.[at ?? 'list'] : data
  return Array.isArray(found) ? found : []
}
