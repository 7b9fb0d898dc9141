import type { Business, Records } from '../../demo/business/business.ts'
import type { DocumentKind } from '../../demo/documents/kind.ts'
import type { OpenArguments, WindowId } from '../../src/host/windows.ts'

/** With what the walk opens windows that need extras, or bear several pages. */
export type Samples = { [Id in WindowId]?: (business: Business) => OpenArguments<Id> }

/** The number of the newest document of a kind. */
export const newest = <T extends object>({ rows, key }: DocumentKind<T>, { all }: Business) =>
  String(all(rows)[0]?.[key])

/** What the newest record of a set is known by. */
export const newestOf = ({ all }: Business, set: Records<{ id: string }>) => all(set)[0]?.id ?? ''
