import { digitsOf } from '@/phone/numbers'

/**
 * Keeps a field to digits while somebody types, and the caret where they type. One digit too many is refused: cutting the
 * last one off would make another number. A phone number may come with the country's code before it.
 */
export function typeDigits({ target }: Event, before: string, most: number): string {
  const input = target as HTMLInputElement
  const typed = onlyDigits(input.value)
  const read = digitsOf(typed)
  const kept = read.length <= most ? read : before || read.slice(0, most)
  const caret = onlyDigits(input.value.slice(0, input.selectionStart ?? undefined)).length - typed.length + kept.length
  input.value = kept
  input.setSelectionRange(caret, caret)
  return kept
}

const onlyDigits = (text: string) => text.replace(/\D/g, '')
