/** Lines carry it along as what no copy in an array or a request would name. */
const key = Symbol('key')
let last = 0

/** What a line is known by while its form is open: every copy keeps it, and no request tells it. */
export function keyOf(line: { [key]?: number }): number {
  line[key] ??= ++last
  return line[key]
}

/** What takes a line's place, such as the line as another window hands it back. */
export const inPlaceOf = <L extends object>(line: object, changed: L): L => ({ ...changed, [key]: keyOf(line) })
