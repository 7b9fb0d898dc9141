import { expect, test, vi } from 'vitest'
import { settings } from '@/settings'
import { signOffLink } from './link'

test('the link holds its pieces as they are, with only the separators of its inner query escaped', () => {
  vi.spyOn(settings, 'signOff', 'get').mockReturnValue({
    authorisationHost: 'ask.example',
    appId: 'wx1',
    pageHost: 'maker.example',
  })
  const time = new Date(1_718_700_000_789)
  expect(
    signOffLink({ kind: 'SALE', number: 'SH01', server: 'shop.example:8080', token: 'a+b=', userId: 'NS001', time }),
  ).toBe(
    'https://ask.example/connect/oauth2/authorize?appid=wx1' +
      '&redirect_uri=https%3A%2F%2Fmaker.example%2Fwixin%2Fclientsigns.aspx' +
      '?url=shop.example:8080%26Tok=a+b=%26stkoutno=SH01%26userid=NS001%26stime=1718700000000' +
      '&response_type=code&scope=snsapi_base&state=SALE#wechat_redirect',
  )
})
