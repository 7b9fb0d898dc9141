import { expect, test } from 'vitest'
import { kept } from './kept'

test('a changed record keeps what its form doesn’t show; a new one says what it is told', () => {
  const usual = { CreateUser: '', CreateDate: null, YM: '', UsePoints: 0 }
  const stored = { createUser: '李雯', CreateDate: '2026-06-01T09:41:00', YM: null, UsePoints: '30', PayAmount: 5 }
  expect(JSON.stringify(kept(stored, usual))).toBe(
    '{"CreateUser":"李雯","CreateDate":"2026-06-01T09:41:00","YM":"","UsePoints":"30"}',
  )
  expect(kept(undefined, usual)).toEqual(usual)
})
