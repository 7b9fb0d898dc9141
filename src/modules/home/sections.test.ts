import { expect, test } from 'vitest'
import { sectionsFor } from './sections'

const shown = (listed: string, confirmed: string) =>
  Object.entries(sectionsFor({ listed: new Set(listed.split(' ')), confirmed: new Set(confirmed.split(' ')) }))
    .filter(([, isShown]) => isShown)
    .map(([section]) => section)

test.each([
  ['nobody special', '', '', []],
  ['a seller who reports only', 'M04I023', 'M04I023', ['business', 'dailyTotals']],
  ['one whose list lacks the orders', 'M04I023', 'M04I00 M04I023', ['business', 'dailyTotals']],
  ['one whose orders are not confirmed', 'M04I00', '', ['business', 'unpaidOrders']],
  ['one who may see all orders', 'M04I00', 'M04I00', ['business', 'salesTotals', 'unpaidOrders', 'pending']],
])('%s', (_, listed, confirmed, sections) => {
  expect(shown(listed, confirmed)).toEqual(sections)
})
