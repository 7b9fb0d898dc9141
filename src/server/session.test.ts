import { expect, test } from 'vitest'
import { temporaryStorage } from '@/phone/storage'
import { type StaffUser, storeSession } from './session'

const signIn = (UserID: string, serverurl = 'shop.example') =>
  storeSession({ token: 't', serverurl, account: '138', userinfo: { UserID } as StaffUser })

test('a search that is kept for other lists is nobody else’s', () => {
  signIn('A')
  temporaryStorage.set('search', '王敏')
  signIn('A')
  expect(temporaryStorage.get('search')).toBe('王敏')
  signIn('B')
  expect(temporaryStorage.get('search')).toBeUndefined()
  temporaryStorage.set('search', '王敏')
  signIn('B', 'other.example')
  expect(temporaryStorage.get('search')).toBeUndefined()
})
