import { expect, test } from 'vitest'
import { registerWindows } from './pages'
import { AppWindow, callWindow, open, openWindow } from './windows'

interface Line {
  product: string
}

declare module './windows' {
  interface Windows {
    'test form': { extras: { number: string }; calls: { getData: (line: Line) => void } }
    'test editor': { opener: { getText: (text: string) => void } }
  }
}

// The type check reads these lines; where it finds a call marked as wrong to be right, it fails.
test('openings and calls are held against what the windows declare', async () => {
  registerWindows({})
  const opener = new AppWindow('any', {}, {})

  await openWindow('test form', { number: '1' })
  callWindow('test form', 'getData', { product: 'sofa' })
  callWindow('test form', 'refresh')
  opener.call('getData', { product: 'sofa' })
  opener.call('getText', 'sofa')

  // @ts-expect-error: no such window
  await openWindow('test from')
  // @ts-expect-error: an extra is missing
  await openWindow('test form')
  // @ts-expect-error: an extra is misspelt
  await open(['test form', { nubmer: '1' }])
  // @ts-expect-error: no such function
  callWindow('test form', 'getDate', { product: 'sofa' })
  // @ts-expect-error: another kind of line
  callWindow('test form', 'getData', { customer: 'Li' })
  // @ts-expect-error: nobody offers this
  opener.call('getDate')
  // @ts-expect-error: a text is wanted
  opener.call('getText', 1)
  expect(opener.isOpen).toBe(false)
})
