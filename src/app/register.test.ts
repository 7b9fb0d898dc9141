import { expect, test } from 'vitest'
import { groups } from '@/modules/work-bench/tiles'

const modules = import.meta.glob<object>('../modules/*/windows.ts', { eager: true, import: 'default' })

test('no two modules build the same window', () => {
  const ids = Object.values(modules).flatMap(Object.keys)
  expect(ids.filter((id, at) => ids.indexOf(id) < at)).toEqual([])
})

test('whatever a tile opens is built', () => {
  const ids = Object.values(modules).flatMap(Object.keys)
  const opened = groups.flatMap(({ tiles }) => tiles.map(({ opens: [id] }) => id))
  expect(opened.filter((id) => !ids.includes(id))).toEqual([])
})
