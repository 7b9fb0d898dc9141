import { plainLabel } from '@/kit/card/field'
import { checks } from './records'

/** The tenant's own words for the nine, in their order. */
export interface CheckNames {
  item: { fItem: string | null }[] | null
}
export const checkNames = { path: '/CustRevisit/GetCustRevisitItem' }
export const namedChecks = (names: CheckNames | null | undefined) =>
  checks.map(({ key, label }, index) => ({ key, label: plainLabel(names?.item?.[index]?.fItem || label) }))
