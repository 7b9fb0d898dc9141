import { expect, test } from 'vitest'
import { unreadCodes } from './unreadCodes'

test('a label is read once, until it has left the picture', () => {
  let time = 0
  const unread = unreadCodes(() => time)
  /** What is read when these labels are in sight, the one in the middle first. */
  const see = (after: number, ...labels: string[]) => {
    time += after
    return unread.in(labels.map((text) => ({ type: 'QR', text })))?.text
  }
  expect(see(0, 'A')).toBe('A')
  expect([see(100, 'A'), see(100), see(500, 'A')]).toEqual([undefined, undefined, undefined])
  // The neighbour counts once it is held into the middle; the one beside it is still there.
  expect([see(100, 'A', 'B'), see(100, 'B', 'A'), see(600, 'A', 'B')]).toEqual([undefined, 'B', undefined])
  expect([see(100), see(700), see(100, 'A')]).toEqual([undefined, undefined, 'A'])
  // A question was answered meanwhile, and the label hasn't moved.
  time += 5000
  unread.goOn()
  expect(see(100, 'A')).toBeUndefined()
})
