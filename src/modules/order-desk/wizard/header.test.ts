import { beforeEach, expect, test, vi } from 'vitest'
import type { AppWindow } from '@/host/windows'
import { deviceStorage } from '@/phone/storage'
import { anybodysDesk } from './desk'
import { headerOf } from './header'

vi.mock('@/host/dialogs', async (original) => ({ ...(await original<object>()), confirm: async () => true }))
const draft = {
  name: '陈静怡',
  mobile: '13800002615',
  address: '翡翠湾花园 8 栋',
  fCommission: '500',
  CustLink: 'KH0001',
}
beforeEach(() => {
  vi.stubGlobal('fetch', async () => new Response('{"code":-200,"data":null}'))
  deviceStorage.set('serverurl', 'shop.example')
  deviceStorage.set('userinfo', '{"UserName":"李雯","UserID":"1"}')
  deviceStorage.set('newCustomerInformation', JSON.stringify(draft))
})

test.each<[says: string, typed: Partial<typeof draft>, stays: boolean]>([
  ['another name is a correction', { name: '陈静宜' }, true],
  ['another number is a correction', { mobile: '13800002616' }, true],
  [
    'a name and a number that are typed to their end are the same person’s',
    { name: '陈静怡女士', mobile: '138000026151' },
    true,
  ],
  ['another name and another number are the next customer’s', { name: '王敏', mobile: '13720001000' }, false],
])('%s', async (_, typed, stays) => {
  const { form, begin, fill, leave } = headerOf(anybodysDesk())
  begin()
  for (const field of Object.entries(typed)) {
    fill(Object.fromEntries([field]), true)
    await leave({} as AppWindow)
  }
  expect(form).toMatchObject({ ...draft, ...typed, ...(!stays && { address: '', fCommission: '', CustLink: '' }) })
})
