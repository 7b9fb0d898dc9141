import { overlay } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import ChooserSheet from './ChooserSheet.vue'
import type { Chooser, FieldChooser, LineChooser } from './chooser'

/** Lays a chooser's sheet over the form; it answers what came of the rows that were chosen, or nothing when it was left. */
async function openSheet<R, F, Answer>(
  here: AppWindow,
  chooser: Chooser<R, F>,
  form: F,
  { several, accept }: { several: boolean; accept: (rows: R[]) => Answer },
) {
  const why = chooser.stop?.(form)
  if (why) toast(why)
  else if (chooser.guard === 0 || here.taps.opens(chooser.guard))
    return overlay<Awaited<Answer>>(here, ChooserSheet, { chooser, form, several, accept })
}

/** Lets rows be chosen, and answers what they fill in the form. */
export const chooseForField = <R, F>(here: AppWindow, chooser: FieldChooser<R, F>, form: F) =>
  'fills' in chooser
    ? openSheet(here, chooser, form, {
        several: false,
        accept: ([row]) => (row && !chooser.marked?.(row, form) ? chooser.fills(row, form, here) : {}),
      })
    : openSheet(here, chooser, form, { several: true, accept: (rows) => chooser.fillsAll(rows, form, here) })

/** Lets rows be chosen that become lines, or one that brings them. */
export const chooseLines = <R, F, L>(here: AppWindow, chooser: LineChooser<R, F, L>, form: F) =>
  'becomes' in chooser
    ? openSheet(here, chooser, form, {
        several: true,
        accept: (rows) => rows.map((row) => chooser.becomes(row, form)),
      })
    : openSheet(here, chooser, form, {
        several: false,
        accept: ([row]) => (row ? chooser.brings(row, form, here) : []),
      })
