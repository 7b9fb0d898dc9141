import type { DocumentKind } from '../documents/kind.ts'
import { income } from './finance/income.ts'

/** Every kind of document that the tenant's server keeps. */
// biome-ignore lint/suspicious/noExplicitAny: each kind has rows of its own type
export const documentKinds: DocumentKind<any>[] = [income]
