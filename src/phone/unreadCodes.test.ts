import { expect, test } from 'vitest'
import { unreadCodes } from './unreadCodes'

/** Holds labels before a camera and tells what of it is read. */
function camera() {
  let time = 0
  const unread = unreadCodes(() => time)
  /** What is read when these labels are in sight for so long, the one in the middle first; ten pictures a second. */
  const see = (ms: number, ...labels: string[]) => {
    const read: string[] = []
    for (const end = time + ms; time < end; time += 100)
      read.push(...(unread.in(labels.map((text) => ({ type: 'QR', text })))?.text ?? ''))
    return read.join('')
  }
  const pause = (ms: number) => {
    time += ms
  }
  return { see, pause }
}

test('a label is read once, until it has left the picture', () => {
  const { see, pause } = camera()
  expect([see(200, 'A'), see(500), see(500, 'A')]).toEqual(['A', '', ''])
  // The neighbour counts once it is held into the middle; the one beside it is still there.
  expect([see(100, 'A', 'B'), see(100, 'B', 'A'), see(600, 'A', 'B')]).toEqual(['', 'B', ''])
  expect([see(900), see(100, 'A')]).toEqual(['', 'A'])
  // A question was answered meanwhile, and the label hasn't moved; or the phone had no time for pictures.
  pause(5000)
  expect(see(100, 'A')).toBe('')
})

test('equal labels count each time when others come between them', () => {
  const { see } = camera()
  const seen = [...'ABCADEA'].map((label) => see(200, label))
  expect(seen.join('')).toBe('ABCADEA')
})
