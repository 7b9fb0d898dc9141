import type { Business } from '../business/business.ts'
import type { Endpoint } from '../http/endpoints.ts'
import type { DocumentKind } from './kind.ts'
import { recordEndpoints } from './pictures.ts'
import { detailEndpoint, listEndpoint } from './reading.ts'
import { savingEndpoints } from './saving.ts'
import { toggleEndpoints } from './toggles.ts'

/** All that the tenant's server answers about documents of these kinds. */
// biome-ignore lint/suspicious/noExplicitAny: each kind has rows of its own type
export function documentEndpoints(kinds: DocumentKind<any>[], business: Business): Endpoint[] {
  return [
    ...kinds.flatMap((kind) => [
      ...listEndpoint(kind, business),
      ...detailEndpoint(kind, business),
      ...toggleEndpoints(kind, business),
      ...savingEndpoints(kind, business),
    ]),
    ...recordEndpoints(kinds, business),
  ]
}
