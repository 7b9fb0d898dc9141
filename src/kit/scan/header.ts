import Scan from '~icons/ph/scan'
import type { AnyForm, FormDefinition, Row } from '../form/definition'
import type { DeskForm, ScanDesk } from './definition'

/** A desk's header as a form, and the row of its storage position, beside which the camera opens for its label. */
export function headerOf<F extends DeskForm>(
  { title, header, position: row, tabs }: ScanDesk<F, never>,
  scans: () => void,
) {
  const position = row && {
    ...(row as unknown as Row<AnyForm>),
    button: { text: '扫仓位', icon: Scan, does: () => scans() as undefined },
  }
  const { rows } = header as unknown as FormDefinition<AnyForm>
  const form = {
    ...header,
    title: () => title,
    // A short header has the position among its rows.
    rows: (filled: AnyForm) => {
      const groups = typeof rows === 'function' ? rows(filled) : rows
      return position && !tabs ? [...groups.slice(0, -1), [groups.at(-1), position].flat()] : groups
    },
  } as unknown as FormDefinition<AnyForm, object, unknown>
  return { header: form, position }
}
