import { pickOption } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import { type Lookup, optionsFor } from '../lookup/lookup'

/** Asks a server for records, lets one be picked, and answers what it fills in: for a button beside what was typed. */
export async function pickInto<R, Filled>(here: AppWindow, lookup: Lookup<R>, fills: (row: R) => Filled) {
  const entries = await optionsFor(here, lookup)
  const picked =
    lookup.isSearch && entries?.length === 1
      ? entries[0]
      : entries && (await pickOption(here, entries, { title: lookup.title }))
  return picked?.row && fills(picked.row)
}
