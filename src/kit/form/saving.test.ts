import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { overlay } from '@/host/dialogs'
import { toastText } from '@/host/toast'
import { AppWindow, type Overlay, windows } from '@/host/windows'
import { attach, attached, noPictures, type PictureAreas } from '../pictures/attachments'
import type { Filled, FormDefinition } from './definition'
import { savingOf } from './saving'

interface Guest {
  name: string
  /** Addresses of pictures. */
  Images: string
}
const told = vi.fn()
let here: AppWindow
let guest: Guest
let attachments = noPictures
/** What the server was sent, in this order. */
let sent: { path: string; fields: Record<string, unknown> }[]
let answers: Record<string, object>

const formWith = (how: Partial<FormDefinition<Guest>> = {}, adds = true) =>
  savingOf<Guest, Record<never, never>, undefined>(
    {
      title: () => '',
      start: () => guest,
      rows: [],
      checks: [
        { stop: ({ form }) => !form.name && '请输入姓名！' },
        { stop: ({ form }) => form.name === '某人' && '请输入真实姓名！' },
      ],
      save: ({ form }) => ({ path: '/guest/add', fields: { ...form } }),
      tells: () => told(here.isOpen),
      ...how,
    },
    here,
    async () => true,
    (): Filled<Guest> => ({ form: { ...guest }, adds, attachments }),
  )

beforeEach(() => {
  localStorage.setItem('serverurl', 'tenant')
  localStorage.setItem('userinfo', '{}')
  here = new AppWindow('guest_add', {}, {})
  windows.push(here)
  guest = { name: '王敏', Images: '' }
  attachments = noPictures
  sent = []
  answers = { '/guest/add': { code: -200, message: '已保存', data: null } }
  vi.stubGlobal('fetch', async (address: string, { body }: { body: FormData | URLSearchParams }) => {
    const path = new URL(address).pathname.replace('/zwapi', '')
    sent.push({ path, fields: Object.fromEntries(body) })
    return new Response(JSON.stringify(answers[path]))
  })
})
afterEach(() => {
  here.close()
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.clearAllMocks()
})

test('the first check that fails has its word, and the next tap may save', async () => {
  const { save } = formWith()
  for (const [name, says] of [
    ['某人', '请输入真实姓名！'],
    ['', '请输入姓名！'],
  ] as const) {
    guest = { ...guest, name }
    await save()
    expect(toastText.value).toBe(says)
  }
  expect(sent).toEqual([])
  guest = { ...guest, name: '王敏' }
  await save()
  expect(toastText.value).toBe('已保存')
  expect(told).toHaveBeenCalledExactlyOnceWith(false)
})

test('what is typed while a check waits for the server is checked and saved as well', async () => {
  const typed = ['', '李雯']
  const mayWrite = vi.fn(async () => {
    guest = { ...guest, name: typed.pop() ?? guest.name }
  })
  const { save } = formWith({ checks: [{ stop: () => !guest.name && '请输入姓名！' }, { does: mayWrite }] })
  await save()
  expect([toastText.value, sent]).toEqual(['请输入姓名！', []])
  guest = { ...guest, name: '王敏' }
  typed.push('李雯')
  await save()
  expect(sent).toMatchObject([{ fields: { name: '李雯' } }])
})

test('a sheet that was opened while a check waits is answered before the form goes', async () => {
  const choosing = async () => {
    if (guest.name === '李雯') return
    overlay<string>(here, {}).then((name = '') => {
      guest = { ...guest, name }
    })
  }
  const saving = formWith({ checks: [{ does: choosing }] }).save()
  await vi.waitFor(() => expect(here.front).toBeDefined())
  await new Promise((settled) => setTimeout(settled))
  expect([here.isOpen, sent]).toEqual([true, []])
  here.front?.done('李雯')
  expect([await saving, sent]).toMatchObject([true, [{ fields: { name: '李雯' } }]])
})

/** Answers the question that lies over the form. */
async function reply(answer: boolean) {
  await vi.waitFor(() => expect(here.overlays).toHaveLength(1))
  const [question] = here.overlays
  question?.done(answer)
  return question && 'message' in question.props && question.props.message
}

test('a form that stays open does nothing for a double tap, and asks before it adds another record', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const { save } = formWith({ stays: true })
  answers['/guest/add'] = { code: -1, message: '请稍后再试', data: null }
  await save()
  answers['/guest/add'] = { code: -200, message: '已保存', data: null }
  await save()
  await save()
  expect([sent.length, here.overlays.length]).toEqual([2, 0])
  for (const [answer, requests] of [
    [false, 2],
    [true, 3],
  ] as const) {
    vi.setSystemTime(Date.now() + 1000)
    const saved = save()
    expect(await reply(answer)).toBe('已经添加成功，要再添加一条吗？')
    await saved
    expect(sent).toHaveLength(requests)
  }
  expect(told.mock.calls).toEqual([[true], [true]])
})

/** A new guest is found by their name among the others. */
const found = {
  save: ({ form, adds }) => ({ path: adds ? '/guest/add' : '/guest/edit', fields: { ...form } }),
  findsAdded: {
    request: ({ name }) => ({ path: '/guest/find', fields: { name } }),
    fills: (guest: Partial<Guest> | null) => guest ?? undefined,
  },
} satisfies Partial<FormDefinition<Guest>>
const names = () => sent.map(({ path, fields: { name } }) => `${path.slice(7)} ${name}`)

test.each([
  ['修改刚才添加的', { number: 'G1' }, ['add 王敏', 'find 王敏', 'edit 王敏慧'], '已修改'],
  ['修改刚才添加的', null, ['add 王敏', 'find 王敏'], '没有找到刚才添加的记录，请从列表中打开修改'],
  ['再添加一条', null, ['add 王敏', 'add 王敏慧'], '已保存'],
])(
  'a form that was changed after it has added a record asks what is meant: %s, found %o',
  async (way, data, requests, says) => {
    vi.useFakeTimers({ toFake: ['Date'] })
    answers['/guest/find'] = { code: -200, message: '', data }
    answers['/guest/edit'] = { code: -200, message: '已修改', data: null }
    const { save } = formWith({ stays: true, ...found })
    await save()
    vi.setSystemTime(Date.now() + 1000)
    guest = { ...guest, name: '王敏慧' }
    here.holdsInput('form', () => true)
    const saved = save()
    await vi.waitFor(() => expect(here.overlays).toHaveLength(1))
    const sheet = here.overlays[0] as Overlay
    const { choices } = sheet.props as { choices: { text: string }[] }
    sheet.done(choices.find(({ text }) => text === way))
    await saved
    expect(names()).toEqual(requests)
    expect([sent.at(-1)?.fields.number, toastText.value]).toEqual([data?.number, says])
  },
)

test('a correction that was refused may be meant for another record after all', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  answers['/guest/find'] = { code: -200, message: '', data: { number: 'G1' } }
  answers['/guest/edit'] = { code: -1, message: '该记录不存在！', data: null }
  const { save } = formWith({ stays: true, ...found })
  here.holdsInput('form', () => true)
  await save()
  vi.setSystemTime(Date.now() + 1000)
  guest = { ...guest, name: '王敏慧' }
  for (const way of [0, 1]) {
    const saved = save()
    await vi.waitFor(() => expect(here.overlays).toHaveLength(1))
    const sheet = here.overlays[0] as Overlay
    sheet.done((sheet.props as { choices: object[] }).choices[way])
    await saved
  }
  expect(names()).toEqual(['add 王敏', 'find 王敏', 'edit 王敏慧', 'add 王敏慧'])
})

test('a new record without a reply that nothing else looks like is changed where it is found', async () => {
  const { save } = formWith({ ...found, findsAdded: { ...found.findsAdded, isDistinct: () => true } })
  answers = { '/guest/find': { code: -200, data: { number: 'G1' } }, '/guest/edit': { code: -200, message: '已修改' } }
  await save()
  const change = answers['/guest/edit']
  answers['/guest/edit'] = undefined as never
  await save()
  answers['/guest/edit'] = change as never
  await save()
  expect(names()).toEqual(['add 王敏', 'find 王敏', 'edit 王敏', 'edit 王敏'])
  expect(here.isOpen).toBe(false)
})

test('a save without a reply may have been stored: another one goes out only after a question', async () => {
  const { save } = formWith()
  answers['/guest/add'] = undefined as never
  await save()
  expect([here.isOpen, toastText.value]).toEqual([true, '网络异常！'])
  answers['/guest/add'] = { code: -200, message: '已保存', data: null }
  const again = save()
  expect(await reply(true)).toBe('上次提交没有收到回复，可能已经保存成功。确定再次提交吗？')
  await again
  expect([sent.length, here.isOpen]).toEqual([2, false])
})

test('a change without a reply may have been stored: others are told of it when the form is left', async () => {
  const { save } = formWith({}, false)
  answers['/guest/add'] = undefined as never
  await save()
  expect(told).not.toHaveBeenCalled()
  here.pressBack()
  await vi.waitFor(() => expect(told).toHaveBeenCalledExactlyOnceWith(false))
})

test('nobody leaves while a save is under way, and what follows a save sees its answer', async () => {
  const { save } = formWith({ after: [{ does: ({ answer }) => told(answer) }] })
  answers['/guest/add'] = { code: -200, message: '已保存', data: 'G001' }
  const saved = save()
  here.pressBack()
  expect([here.isOpen, toastText.value]).toEqual([true, '正在提交，请稍候'])
  await saved
  expect(told.mock.calls).toEqual([['G001'], [false]])
})

test.each([
  [undefined, true],
  ['edits', false],
  [true, false],
] as const)(
  'a change on its way takes no more input where the form closes with it: stays %s',
  async (stays, sealed) => {
    const seen: boolean[] = []
    const look = () => seen.push(isSealed.value)
    const { save, isSealed } = formWith({ stays, after: [{ does: look }] }, false)
    look()
    await save()
    look()
    expect(seen).toEqual([false, sealed, false])
  },
)

const pictures: PictureAreas<'Images'> = {
  areas: [{ id: 'Images', caption: '相关图片' }],
  upload: '/upfileload/UploadImg3',
  purpose: { camera: '', gallery: '' },
  limits: [{ most: 2, counts: 'all', says: '单次上传照片不能大于2张！' }],
}
const photo = { address: 'blob:new', compressed: Promise.resolve(new Blob(['new'])) }
const paths = () => sent.map(({ path }) => path)

test('pictures go up before the record, which keeps the old ones and the new', async () => {
  attachments = attach(attached(pictures, { Images: 'A' }), 'Images', [photo])
  answers['/upfileload/UploadImg3'] = { code: -200, message: '', data: { Images: 'B' } }
  await formWith({ pictures }).save()
  expect(paths()).toEqual(['/upfileload/UploadImg3', '/guest/add'])
  expect(Object.keys(sent[0]?.fields ?? {})).toEqual(['Images0'])
  expect(sent[1]?.fields).toEqual({ name: '王敏', Images: 'A|B' })
})

test('an upload without pictures goes out as well', async () => {
  answers['/upfileload/UploadImg3'] = { code: -200, message: '', data: null }
  await formWith({ pictures }).save()
  expect(paths()).toEqual(['/upfileload/UploadImg3', '/guest/add'])
  expect(sent[0]?.fields).toEqual({})
})

test('a refused upload stops the save; the form keeps its input and may be saved again', async () => {
  const { save, saving } = formWith({ pictures })
  attachments = attach(noPictures, 'Images', [photo])
  answers['/upfileload/UploadImg3'] = { code: -1, message: '', data: null }
  await save()
  expect([paths(), toastText.value]).toEqual([['/upfileload/UploadImg3'], '上传失败'])
  expect([here.isOpen, saving.value, guest.Images]).toEqual([true, false, ''])

  answers['/upfileload/UploadImg3'] = { code: -200, message: '', data: { Images: 'B' } }
  await save()
  expect(sent.at(-1)?.fields).toEqual({ name: '王敏', Images: 'B' })
})

test('back calls off an upload that stands still, and the record with it', async () => {
  const { save, saving } = formWith({ pictures })
  attachments = attach(noPictures, 'Images', [photo])
  vi.stubGlobal('fetch', (_: string, { signal }: RequestInit) => {
    sent.push({ path: 'upload', fields: {} })
    return new Promise((_, reject) => signal?.addEventListener('abort', reject))
  })
  const stored = save()
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  here.pressBack()
  expect(await stored).toBe(false)
  expect([sent.length, here.isOpen, here.overlays.length, saving.value]).toEqual([1, true, 0, false])
})

test('too many pictures send nothing', async () => {
  attachments = attach(noPictures, 'Images', [photo, photo, photo])
  await formWith({ pictures }).save()
  expect([paths(), toastText.value]).toEqual([[], '单次上传照片不能大于2张！'])
})

test('a picture that is up isn’t sent again when the record is refused', async () => {
  const { save } = formWith({ pictures })
  attachments = attach(noPictures, 'Images', [photo])
  answers['/upfileload/UploadImg3'] = { code: -200, message: '', data: { Images: 'B' } }
  answers['/guest/add'] = { code: -1, message: '请稍后再试', data: null }
  await save()
  answers['/guest/add'] = { code: -200, message: '已保存', data: null }
  await save()
  const uploads = sent.filter(({ path }) => path.includes('UploadImg3'))
  expect(uploads.map(({ fields }) => Object.keys(fields))).toEqual([['Images0'], []])
  expect(sent.at(-1)?.fields).toEqual({ name: '王敏', Images: 'B' })
})

describe('a save of several requests', () => {
  /** The server gives a guest its number, which is read again where it's needed. */
  const visit: Partial<FormDefinition<Guest & { number?: string }>> = {
    save: ({ form, adds }) => ({ path: adds ? '/guest/add' : '/guest/edit', fields: { ...form } }),
    finishes: [{ request: () => ({ path: '/visit/end' }) }],
    readsAgain: {
      request: () => ({ path: '/guest/get' }),
      fills: (data: { number: string } | null) => data ?? undefined,
    },
    says: '操作成功',
  }
  const agreed = { code: -200, message: '已保存', data: null }
  const refused = { code: -1, message: '请稍后再试', data: null }
  beforeEach(() => {
    answers = { '/guest/add': agreed, '/guest/edit': agreed, '/guest/get': { ...agreed, data: { number: 'G1' } } }
  })

  test('goes on where it came to a halt, and closes once the last has agreed', async () => {
    const { save } = formWith(visit)
    answers['/visit/end'] = refused
    await save()
    expect([here.isOpen, toastText.value, told.mock.calls.length]).toEqual([true, '请稍后再试', 0])
    answers['/visit/end'] = agreed
    await save()
    expect(paths()).toEqual(['/guest/add', '/visit/end', '/visit/end'])
    expect([here.isOpen, toastText.value, told.mock.calls.length]).toEqual([false, '操作成功', 1])
  })

  test('saves first what was changed meanwhile, as a change of the new record', async () => {
    const { save } = formWith(visit)
    answers['/visit/end'] = refused
    await save()
    guest = { ...guest, name: '王敏慧' }
    answers['/visit/end'] = agreed
    await save()
    expect(paths()).toEqual(['/guest/add', '/visit/end', '/guest/get', '/guest/edit', '/visit/end'])
    expect(sent[3]?.fields).toEqual({ name: '王敏慧', Images: '', number: 'G1' })
  })

  test.each([
    ['is there', { number: 'G1' }, '/guest/edit'],
    ['isn’t there', null, '/guest/add'],
  ])('reads after a lost reply whether the record %s', async (_, data, then) => {
    const { save } = formWith(visit)
    answers = { ...answers, '/guest/add': undefined as never, '/guest/get': { ...agreed, data }, '/visit/end': agreed }
    await save()
    answers['/guest/add'] = agreed
    await save()
    expect(paths()).toEqual(['/guest/add', '/guest/get', then, '/visit/end'])
    expect(here.isOpen).toBe(false)
  })
})
