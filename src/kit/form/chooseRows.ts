import { overlay } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import ChooserSheet from './ChooserSheet.vue'
import type { Chooser, FieldChooser } from './chooser'

/** Lays a chooser's sheet over the form; it answers the rows that were chosen, or none when it was left. */
export async function chooseRows<R, F>(here: AppWindow, chooser: Chooser<R, F>, form: F, several = true): Promise<R[]> {
  if (!here.taps.opens(chooser.guard)) return []
  return (await overlay<R[]>(here, ChooserSheet, { chooser, form, several })) ?? []
}

/** Lets one row be chosen, and answers what it fills in the form. */
export async function chooseForField<R, F>(here: AppWindow, chooser: FieldChooser<R, F>, form: F) {
  const [chosen] = await chooseRows(here, chooser, form, false)
  return chosen && chooser.fills(chosen, form)
}
