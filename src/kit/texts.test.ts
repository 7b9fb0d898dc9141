import { expect, test } from 'vitest'
import { encodeRemark, replaceEmpty } from './texts'

test('a remark comes back as it was typed, however often it is saved', () => {
  const typed = '送货 周六\n\t电梯 小\n'
  const sent = encodeRemark(typed)
  expect(sent).toBe('送货[SPA]周六[Ent][TAB]电梯[SPA]小[Ent]')
  expect(encodeRemark(replaceEmpty(sent))).toBe(sent)
  expect(replaceEmpty(sent)).toBe(typed)
})

test('the words of the desktop program are understood too', () => {
  expect(replaceEmpty('甲[SPACE]乙[Enter]丙[MHF]')).toBe('甲 乙\n丙')
  expect(replaceEmpty(undefined)).toBe('')
})
