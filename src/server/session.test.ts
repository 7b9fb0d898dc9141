import { expect, test } from 'vitest'
import { deviceStorage, temporaryStorage } from '@/phone/storage'
import { endSession, type StaffUser, storeSession } from './session'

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

test('what somebody has begun stays theirs: it outlives their session, and goes with the next person', () => {
  signIn('A')
  deviceStorage.set('KH1:shoppingCar', '[]')
  deviceStorage.set('iPhoneModel', 'True')
  endSession()
  signIn('a')
  expect(deviceStorage.get('KH1:shoppingCar')).toBe('[]')
  endSession()
  signIn('B')
  expect(deviceStorage.get('KH1:shoppingCar')).toBeUndefined()
  expect(deviceStorage.get('iPhoneModel')).toBe('True')
})
