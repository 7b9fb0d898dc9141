import { expect, test, vi } from 'vitest'
import { currentUser, type StaffUser, storeSession } from './session'
import { refreshUserInfo } from './user'

test.each<[unknown, string]>([
  [{ UserID: 'ns001', UserName: '李雯' }, '李雯'],
  [{ UserID: null, UserName: '' }, '雯'],
  [{}, '雯'],
  ['NS001', '雯'],
  [{ UserID: 'FT002', UserName: '周启明' }, '雯'],
])('of %j, the signed-in person is called %s afterwards', async (answered, name) => {
  const userinfo = { UserID: 'NS001', UserName: '雯' } as StaffUser
  storeSession({ token: 'T', serverurl: 'shop.example', account: '138', userinfo })
  vi.stubGlobal('fetch', async () => Response.json({ code: -200, message: '', data: [answered] }))
  await refreshUserInfo()
  expect(currentUser()?.UserName).toBe(name)
})
