import type { Business } from './business/business.ts'
import { documentEndpoints } from './documents/endpoints.ts'
import type { DocumentKind } from './documents/kind.ts'
import { uploadEndpoints } from './documents/uploads.ts'
import type { Endpoint } from './http/endpoints.ts'

/** What a file of an area exports: its `endpoints`, if it has any, and the kinds of documents that it describes. */
interface Area {
  endpoints?: (business: Business) => Endpoint[]
  [name: string]: unknown
}

const maker = import.meta.glob<Area>('./maker/*.ts', { eager: true })
const tenant = import.meta.glob<Area>(['./tenant/**/*.ts', '!**/*.test.ts'], { eager: true })

// biome-ignore lint/suspicious/noExplicitAny: each kind has rows of its own type
const isKind = (value: unknown): value is DocumentKind<any> =>
  typeof value === 'object' && value !== null && 'title' in value && 'rows' in value

/** Every kind of document that the tenant's server keeps. */
export const documentKinds = Object.values(tenant).flatMap((area) => Object.values(area).filter(isKind))

const endpointsOf = (areas: Record<string, Area>, business: Business) =>
  Object.values(areas).flatMap((area) => area.endpoints?.(business) ?? [])

export const makerEndpoints = (business: Business) => endpointsOf(maker, business)
export const tenantEndpoints = (business: Business) => [
  ...endpointsOf(tenant, business),
  ...documentEndpoints(documentKinds, business),
  ...uploadEndpoints(documentKinds, business),
]
