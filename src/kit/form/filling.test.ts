import { afterEach, beforeEach, expect, test } from 'vitest'
import { AppWindow, windows } from '@/host/windows'
import type { FormDefinition } from './definition'
import { fillingOf } from './filling'

let here: AppWindow

const note: FormDefinition<{ store: string; order: string; remark: string }> = {
  title: () => '',
  start: () => ({ store: '南山', order: 'XS1', remark: '' }),
  rows: [],
  changed: (_, key) => key === 'store' && { order: '' },
  save: ({ form }) => ({ path: '/note/add', fields: { ...form } }),
}
const filled = () => fillingOf(note as unknown as Parameters<typeof fillingOf>[0], here)

beforeEach(() => {
  here = new AppWindow('note_add', {}, {})
  windows.push(here)
})
afterEach(() => here.close())

test('only another choice clears what hangs on it', () => {
  const { form, fill } = filled()
  fill({ store: '南山' })
  expect(form.value).toMatchObject({ order: 'XS1' })
  fill({ store: '福田' })
  expect(form.value).toMatchObject({ order: '' })
})
