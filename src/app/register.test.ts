import { expect, test } from 'vitest'

const modules = import.meta.glob<object>('../modules/*/windows.ts', { eager: true, import: 'default' })

test('no two modules build the same window', () => {
  const ids = Object.values(modules).flatMap(Object.keys)
  expect(ids.filter((id, at) => ids.indexOf(id) < at)).toEqual([])
})
