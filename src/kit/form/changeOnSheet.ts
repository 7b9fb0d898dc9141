import { reactive } from 'vue'
import { overlay } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import type { Row } from './definition'
import SavingSheet from './SavingSheet.vue'

interface Change<F> {
  title: string
  /** Tells the records apart that a window shows. */
  record: string
  rows: Row<F>[]
  stored: F
  /** Answers whether it is stored. */
  store: (form: F) => Promise<boolean>
}

/** What was typed and not stored stays with its record, also when the sheet was left. */
const typed = new WeakMap<AppWindow, Map<string, object>>()

/**
 * Changes a few fields of a record on a sheet over its page. Answers whether anything was sent: it may be stored although
 * the reply got lost, or the sheet was left before it came.
 */
export async function changeOnSheet<F extends object>(
  here: AppWindow,
  { title, record, rows, stored, store }: Change<F>,
) {
  const unsent = typed.get(here) ?? new Map<string, object>()
  typed.set(here, unsent)
  const form = reactive({ ...stored, ...unsent.get(record) }) as F
  let storing: Promise<boolean> | undefined
  const save = () => (storing = store(form))
  await overlay(here, SavingSheet, { title, rows, form, save }, { keeps: true })
  const isStored = await storing
  const others = Object.entries(form).filter(([key, value]) => value !== stored[key as keyof F])
  unsent.set(record, isStored ? {} : Object.fromEntries(others))
  return storing !== undefined
}
