/*
 * Builds the endpoints that set and clear a document's flags, such as an approval. Each finds its
 * row, works out the wanted state and leaves the rest to turn, which checks the right, then
 * repetition, then the order among flags, and changes the row only when nothing objects.
 */
import type { Business } from '../business/business.ts'
import { holds } from '../business/rights.ts'
import type { Staff } from '../business/staff.ts'
import { type Endpoint, ok, type Path, post, type Reply, refused } from '../http/endpoints.ts'
import type { DocumentKind, Toggle } from './kind.ts'
import { find, numberOf, unknownNumber } from './reading.ts'

/** The endpoints that set a flag of a document and take it back. */
export function toggleEndpoints<T extends object>(kind: DocumentKind<T>, business: Business): Endpoint[] {
  return (kind.toggles ?? []).flatMap((toggle) => {
    const endpoint = (path: Path, to: (row: T) => boolean) =>
      post(path, [toggle.by, ...(toggle.sends ?? [])], (fields, me) => {
        const row = find(kind, business, fields[toggle.by])
        return row ? turn(kind, toggle, row, to(row), me, business) : unknownNumber(kind.title, fields[toggle.by])
      })
    const { does, undoes } = toggle
    // With one path for both directions, the wanted state is the opposite of the present one, so
    // the check for repetition in turn can't strike.
    if (undoes === does) return [endpoint(does, (row) => !row[toggle.flag])]
    return [endpoint(does, () => true), ...(undoes ? [endpoint(undoes, () => false)] : [])]
  })
}

function turn<T extends object>(
  kind: DocumentKind<T>,
  { flag, name, after, ...toggle }: Toggle<T>,
  row: T,
  to: boolean,
  me: Staff,
  business: Business,
): Reply {
  const document = `${kind.title}[${numberOf(kind, row)}]`
  const right = to ? toggle.right : toggle.undoRight
  if (right && !holds(me, right)) return refused(`您没有${to ? '' : '取消'}${name}${kind.title}的权限！`)
  if (Boolean(row[flag]) === to) return refused(`${document}${to ? '已经' : '尚未'}${name}，不能重复操作！`)
  if (to) {
    // A flag with an after can be set only once that earlier flag is set.
    const before = after && !row[after] && kind.toggles?.find((one) => one.flag === after)
    if (before) return refused(`${document}尚未${before.name}，不能${name}！`)
    const reason = toggle.refuses?.(row, business)
    if (reason) return refused(reason)
  } else {
    // The reverse order holds for clearing: a flag stays while a later one that builds on it is
    // set.
    const later = kind.toggles?.find((one) => one.after === flag && row[one.flag])
    if (later) return refused(`${document}已经${later.name}，不能取消${name}！`)
  }
  Object.assign(row, { [flag]: to })
  if (to) toggle.follows?.(row)
  return ok(null, `${document}${to ? '' : '取消'}${name}成功！`)
}
