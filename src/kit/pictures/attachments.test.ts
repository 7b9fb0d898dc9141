import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { toastText } from '@/host/toast'
import {
  attach,
  attached,
  detach,
  isFull,
  noPictures,
  type PictureAreas,
  storeAttachments,
  tooMany,
} from './attachments'

const purpose = { camera: '用于拍照上传量房尺寸图', gallery: '用于相册选择上传量房尺寸图' }
const rooms: PictureAreas = {
  areas: [
    { id: 'SizeImages', caption: '尺寸图' },
    { id: 'HouseImages', caption: '房屋图' },
  ],
  upload: '/upfileload/UploadImg3',
  purpose,
}
const approval: PictureAreas = {
  areas: [{ id: 'Images', caption: '相关图片' }],
  upload: '/upfileload/UploadImg2',
  purpose,
}
const photo = (name: string) => ({ address: `blob:${name}`, compressed: Promise.resolve(new Blob([name])) })

/** What went up, by the names of the parts. */
let sent: string[][]
const server = vi.fn()
beforeEach(() => {
  sent = []
  localStorage.setItem('serverurl', 'tenant')
  localStorage.setItem('userinfo', '{}')
  toastText.value = ''
  vi.stubGlobal('fetch', async (_: string, { body }: { body: FormData }) => {
    sent.push([...body.keys()])
    return server()
  })
})
afterEach(() => vi.unstubAllGlobals())
const answers = (data: unknown, code = -200, status = 200) =>
  server.mockResolvedValue(new Response(JSON.stringify({ code, message: '', data }), { status }))

test('a record keeps what is still on the form, then what is new, area by area', async () => {
  const before = attached(rooms, { SizeImages: 'A|B', HouseImages: null })
  const [a] = before.pictures
  if (!a) throw new Error('The record has pictures.')
  const withHouse = attach(before, 'HouseImages', [photo('h')])
  const now = detach(attach(withHouse, 'SizeImages', [photo('s'), photo('t')]), a)

  answers({ SizeImages: 'S|T', HouseImages: 'H' })
  expect(await storeAttachments(rooms, now)).toEqual({ SizeImages: 'B|S|T', HouseImages: 'H' })
  expect(sent).toEqual([['SizeImages1', 'SizeImages2', 'HouseImages0']])
})

test('a number is never used again', async () => {
  const three = attach(attached({ ...rooms, first: 1 }, {}), 'SizeImages', [photo('1'), photo('2'), photo('3')])
  const [, second, third] = three.pictures
  if (!second || !third) throw new Error('There are three.')
  const now = attach(detach(detach(three, second), third), 'SizeImages', [photo('4')])
  answers({ SizeImages: 'one|four' })
  await storeAttachments(rooms, now)
  expect(sent).toEqual([['SizeImages1', 'SizeImages4']])
})

test('an upload goes out without pictures, too, and needs no more than to arrive', async () => {
  answers(null, -1)
  expect(await storeAttachments(rooms, attached(rooms, { SizeImages: 'A' }))).toEqual({
    SizeImages: 'A',
    HouseImages: '',
  })
  expect(sent).toEqual([[]])
  server.mockRejectedValue(new TypeError('no connection'))
  expect(await storeAttachments(rooms, noPictures)).toBeUndefined()
  expect(toastText.value).toBe('网络异常！')
})

test.each([
  ['the server refuses them', { SizeImages: 'S' }, -1, 200],
  ['the upload breaks off', { SizeImages: 'S' }, -200, 500],
  ['one of them is missing', { SizeImages: '' }, -200, 200],
])('nothing counts as stored when %s', async (_, data, code, status) => {
  answers(data, code, status)
  expect(await storeAttachments(rooms, attach(noPictures, 'SizeImages', [photo('s')]))).toBeUndefined()
  expect(toastText.value).toBe('上传失败')
})

test('a picture that nobody can read stops the upload', async () => {
  const broken = { address: 'blob:x', compressed: Promise.resolve(undefined) }
  expect(await storeAttachments(rooms, attach(noPictures, 'SizeImages', [broken]))).toBeUndefined()
  expect(sent).toEqual([])
  expect(toastText.value).toBe('上传失败')
})

test('one address for all fits a form with one area', async () => {
  answers('X|Y')
  const now = attach(attached(approval, { Images: 'A' }), 'Images', [photo('x'), photo('y')])
  expect(await storeAttachments(approval, now)).toEqual({ Images: 'A|X|Y' })
})

test('limits count what they are meant to', () => {
  const six = { most: 6, counts: 'all', says: '审批只能上传六张照片！', fullSays: '审批只能上传六张照片' } as const
  const nine = { most: 9, counts: 'new', area: 'SizeImages', says: '尺寸图单次上传数量不能大于9张！' } as const
  const photos = (count: number) => Array.from({ length: count }, (_, index) => photo(String(index)))
  const full = attach(attached(approval, { Images: 'A|B' }), 'Images', photos(4))
  expect([isFull(full, 'Images', [six]), tooMany(full, [six])]).toEqual([six.fullSays, undefined])
  expect(tooMany(attach(full, 'Images', photos(1)), [six])).toBe(six.says)
  const many = attach(attached(rooms, { SizeImages: 'A|B|C' }), 'SizeImages', photos(9))
  expect([isFull(many, 'SizeImages', [nine]), tooMany(many, [nine])]).toEqual([undefined, undefined])
  expect(tooMany(attach(many, 'HouseImages', photos(3)), [nine])).toBeUndefined()
  expect(tooMany(attach(many, 'SizeImages', photos(1)), [nine])).toBe(nine.says)
  const three = { most: 3, counts: 'all', area: 'HouseImages', says: '', fullSays: '房屋图只能上传三张' } as const
  const rest = attach(many, 'HouseImages', photos(3))
  expect([isFull(rest, 'SizeImages', [three]), isFull(rest, 'HouseImages', [three])]).toEqual([
    undefined,
    three.fullSays,
  ])
})
