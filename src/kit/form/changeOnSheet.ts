import { reactive } from 'vue'
import { overlay } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import type { AnyForm, Row } from './definition'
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

/**
 * What was typed and not stored stays with its record where back has left the sheet, and what was stored by then. Whoever
 * cancels has given it up.
 */
const typed = new WeakMap<AppWindow, Map<string, { form: AnyForm; stored: AnyForm }>>()

/** What is left of it: others may have changed some of the fields since. */
const leftOf = ({ form, stored }: { form: AnyForm; stored: AnyForm }, now: AnyForm) =>
  Object.fromEntries(Object.entries(form).filter(([key]) => stored[key] === now[key]))

/**
 * Changes a few fields of a record on a sheet over its page. Answers whether anything was sent: it may be stored although
 * the reply got lost, or the sheet was left before it came.
 */
export async function changeOnSheet<F extends object>(
  here: AppWindow,
  { title, record, rows, stored, store }: Change<F>,
) {
  const unsent = typed.get(here) ?? new Map()
  typed.set(here, unsent)
  const before = unsent.get(record)
  const form = reactive({ ...stored, ...(before && leftOf(before, stored as AnyForm)) }) as F
  let storing: Promise<boolean> | undefined
  const save = () => (storing = store(form))
  const isSaved = await overlay<boolean>(here, SavingSheet, { title, rows, form, save }, { keeps: true })
  if (isSaved === false || (await storing)) unsent.delete(record)
  else unsent.set(record, { form: { ...form }, stored })
  return storing !== undefined
}
