import { afterEach, beforeEach, expect, test, vi } from 'vitest'

vi.mock('@/phone/sharing', () => ({ canShareCards: () => true, shareCard: vi.fn() }))

import { AppWindow, windows } from '@/host/windows'
import { shareCard } from '@/phone/sharing'
import { storeSession } from '@/server/session'
import { sharing } from './sharing'

const asked: string[] = []
let thumbnail = (_data: string) => {}

beforeEach(() => {
  storeSession({ token: 'T0K3N', serverurl: 'shop.example:88', account: '138', userinfo: { UserID: 'NS001' } as never })
  vi.stubGlobal('fetch', async (address: string, { body }: RequestInit) => {
    asked.push(`${address} ${body ?? ''}`)
    const data = /CompressImage/.test(address) ? await new Promise<string>((resolve) => (thumbnail = resolve)) : null
    return new Response(JSON.stringify({ code: -200, data }))
  })
})
afterEach(() => vi.unstubAllGlobals())

test('a card waits for its thumbnail, leads to the record and holds no token', async () => {
  const { share } = sharing({
    id: 312,
    number: 'AL01',
    words: { name: '暖木之家' },
    picture: '',
    page: 'pages/work/CaseSharing_details',
    records: { path: '/Share/getShareRecordsitemExamples', field: 'strShareExamplesItem' },
  })
  const here = new AppWindow('CaseSharing_details', {}, {})
  windows.push(here)
  const sharingCard = share(here)
  await vi.waitFor(() => expect(asked).toHaveLength(2))
  expect(decodeURIComponent(asked.join())).toContain('{"billno":"AL01","type":"微信"}')
  expect(decodeURIComponent(asked.join())).toContain('strimageurl=http://shop.example:88/photo/Handler.jpg')
  expect(shareCard).not.toHaveBeenCalled()
  thumbnail('/9j/4AAQ')
  await sharingCard
  const card = vi.mocked(shareCard).mock.lastCall?.[1]
  expect(card).toMatchObject({
    title: '暖木之家',
    thumbnail: 'data:image/jpeg;base64,/9j/4AAQ',
    path: '/pages/work/CaseSharing_details?strbillno=AL01&urls=http://shop.example:88/zwapi&fshareJobNum=NS001',
  })
  expect(JSON.stringify(card)).not.toContain('T0K3N')
})
