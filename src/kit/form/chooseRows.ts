import { overlay } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import ChooserSheet from './ChooserSheet.vue'
import type { Chooser, FieldChooser } from './chooser'

/** Lays a chooser's sheet over the form; it answers the rows that were chosen, or nothing when it was left. */
export async function chooseRows<R, F>(here: AppWindow, chooser: Chooser<R, F>, form: F): Promise<R[]> {
  if (!here.taps.opens(chooser.guard)) return []
  return (await overlay<R[]>(here, ChooserSheet, { chooser, form, several: true })) ?? []
}

export async function chooseRow<R, F>(here: AppWindow, chooser: FieldChooser<R, F>, form: F): Promise<R | undefined> {
  if (!here.taps.opens(chooser.guard)) return
  return (await overlay<R[]>(here, ChooserSheet, { chooser, form }))?.[0]
}
