import { reactive } from 'vue'
import { overlay } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import type { Row } from './definition'
import SavingSheet from './SavingSheet.vue'

interface Change<F> {
  title: string
  rows: Row<F>[]
  stored: F
  /** Answers whether it is stored. */
  store: (form: F) => Promise<boolean>
}

/**
 * Changes a few fields of a record on a sheet over its page. Answers whether anything was sent: it may be stored although
 * the reply got lost.
 */
export async function changeOnSheet<F extends object>(here: AppWindow, { title, rows, stored, store }: Change<F>) {
  const form = reactive({ ...stored }) as F
  let isSent = false
  const save = () => {
    isSent = true
    return store(form)
  }
  await overlay(here, SavingSheet, { title, rows, form, save })
  return isSent
}
