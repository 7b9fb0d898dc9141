/*
 * Runs fillSlot from the chosen photo to the answered address, with only the phone's photo source
 * and fetch replaced. The replaced fetch notes each request in sent and takes its reply from the
 * front of answers, so replies must stand in the order of the calls: the upload first, then the
 * call that records it. Each test starts with a new window, whose overlays show whether the wait
 * has been closed again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { toastText } from '@/host/toast'
import { AppWindow, windows } from '@/host/windows'
import { fillSlot, type Route } from './slots'

/** What becomes of the photo that is taken; nothing when it can't be read. */
let picture: Blob | undefined
// picture is read only when a photo is chosen, so a test can still change it after this is set up.
vi.mock('@/phone/photoSource', () => ({
  choosePhotoSource: async () => [{ compressed: Promise.resolve(picture) }],
}))

const stored = { code: -200, data: 'http://tenant/upload/1.jpg' }
let here: AppWindow
const reload = vi.fn()
let sent: { path: string; body: Record<string, unknown> }[]
let answers: object[]
beforeEach(() => {
  localStorage.setItem('serverurl', 'tenant')
  localStorage.setItem('userinfo', '{}')
  here = new AppWindow('bill', {}, {})
  windows.push(here)
  picture = new Blob(['picture'])
  sent = []
  // The second reply is used only by routes that tell the document of the picture in a call of
  // their own.
  answers = [stored, { code: -200, message: '', data: null }]
  toastText.value = ''
  vi.stubGlobal('fetch', async (address: string, { body }: { body: FormData | URLSearchParams }) => {
    sent.push({ path: address.replace('http://tenant/zwapi', ''), body: Object.fromEntries(body as URLSearchParams) })
    return new Response(JSON.stringify(answers.shift()))
  })
})
afterEach(() => {
  windows.length = 0
  reload.mockReset()
  vi.unstubAllGlobals()
})

const folder = '/upfileload/UploadImgbyImageNamePathName?strPathName=bills&strImageName=A1'
const record: Route = { record: '/bill/picture', number: 'strBillNo' }
// A main picture has no slot: its part is plain A1, though the folder's query falls back to 1.
// Slot 0 is a slot like the others and gives A10.
test.each<[string, { route: Route; slot?: number; recordedAs?: number }, string, string, object?]>([
  ['the main picture of a bill', { route: { upload: '/upfileload/UploadBillImg' } }, '/upfileload/UploadBillImg', 'A1'],
  ['a main picture in a folder', { route: { folder: 'bills' } }, `${folder}&strImageno=1&strtype=APP`, 'A1'],
  ['a slot in a folder', { route: { folder: 'bills' }, slot: 3 }, `${folder}&strImageno=3&strtype=APP`, 'A13'],
  ['a recorded slot', { route: record, slot: 0 }, '/upfileload/UploadImg2', 'A10', { strImageNo: '0' }],
  [
    'one that counts otherwise',
    { route: record, slot: 2, recordedAs: 1 },
    '/upfileload/UploadImg2',
    'A12',
    { strImageNo: '1' },
  ],
])('%s goes where it belongs', async (_, fill, path, part, recorded) => {
  // The random ending runs from 10000000 to 109999999, hence eight or nine digits.
  expect(await fillSlot({ here, reload }, 'A1', '单据', fill)).toMatch(/^http:\/\/tenant\/upload\/1\.jpg\?\d{8,9}$/)
  expect(sent[0]?.path).toBe(path)
  expect(Object.keys(sent[0]?.body ?? {})).toEqual([part])
  // Without a recorded entry both sides are undefined, which also proves that no second request
  // went out.
  expect(sent[1]?.body).toEqual(recorded && { strBillNo: 'A1', ...recorded, strImageAddress: stored.data })
  expect([toastText.value, here.overlays.length]).toEqual(['上传成功', 0])
})

test('a document can learn of its picture in a way of its own', async () => {
  const tells = (strStkInNo: string, strStkInImage: string) => ({
    path: '/StoIn/StkUpLoadImage',
    fields: { strStkInNo, strStkInImage },
  })
  await fillSlot({ here, reload }, 'A1', '单据', { route: { tells } })
  expect(sent.map(({ path }) => path)).toEqual(['/upfileload/UploadImg2', '/StoIn/StkUpLoadImage'])
  expect(sent[1]?.body).toEqual({ strStkInNo: 'A1', strStkInImage: stored.data })
})

test('back calls an upload off that stands still', async () => {
  // Settles only by the abort, so the upload hangs until Back is pressed. The test waits for the
  // request first, so that Back meets an upload under way.
  vi.stubGlobal('fetch', (_: string, { signal }: RequestInit) => {
    sent.push({ path: '', body: {} })
    return new Promise((_, reject) => signal?.addEventListener('abort', reject))
  })
  const filling = fillSlot({ here, reload }, 'A1', '单据', { route: record, slot: 1 })
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  here.pressBack()
  expect(await filling).toBeUndefined()
  // Back takes away the wait alone: the window below it stays open.
  expect([toastText.value, here.isOpen, here.overlays.length]).toEqual(['上传失败', true, 0])
})

test.each([
  ['an upload without an address', [{ code: -200, data: '' }], 1, '上传失败'],
  ['a refused upload', [{ code: -1, message: '', data: 'x' }], 1, '上传失败'],
  ['a record that is refused', [stored, { code: -1, message: '单据已锁定' }], 2, '单据已锁定'],
])('%s leaves the old picture', async (_, replies, requests, says) => {
  answers = replies
  expect(await fillSlot({ here, reload }, 'A1', '单据', { route: record, slot: 1 })).toBeUndefined()
  expect([sent.length, toastText.value, here.overlays.length]).toEqual([requests, says, 0])
  // A failed upload changed no record, so one request means no reload. A refused record is the
  // second request and reloads once, as the document may have changed.
  expect(reload).toHaveBeenCalledTimes(requests - 1)
})

test('a photo that can’t be read sends nothing, and says so', async () => {
  // The photo is there but its compressed file is undefined, which ends the work before any
  // request.
  picture = undefined
  expect(await fillSlot({ here, reload }, 'A1', '单据', { route: record, slot: 1 })).toBeUndefined()
  expect([sent, toastText.value, here.overlays.length]).toEqual([[], '上传失败', 0])
})
