import { expect, test } from 'vitest'
import { typeDigits } from './digits'

/** What stands in the field afterwards, with the caret as "|". */
function after(typed: string, before: string, most = 11) {
  const input = document.createElement('input')
  input.value = typed.replace('|', '')
  input.setSelectionRange(typed.indexOf('|'), typed.indexOf('|'))
  const kept = typeDigits({ target: input } as unknown as Event, before, most)
  expect(input.value).toBe(kept)
  return `${kept.slice(0, input.selectionStart ?? 0)}|${kept.slice(input.selectionStart ?? 0)}`
}

test.each([
  ['the next digit', '138|', '13', '138|'],
  ['a digit taken out of a number in groups', '138 0|00 0001', '13800000001', '1380|000001'],
  ['a digit put into the gap', '1385|0000001', '1380000001', '1385|0000001'],
  ['a letter', '13a|8', '138', '13|8'],
  ['one digit too many', '1389|00000001', '13800000001', '138|00000001'],
  ['a number with its country', '+86 138 0000 0001|', '', '13800000001|'],
  ['a long text', '138000000019|', '', '13800000001|'],
])('%s', (_, typed, before, stands) => {
  expect(after(typed, before)).toBe(stands)
})
