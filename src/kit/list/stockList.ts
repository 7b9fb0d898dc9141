import type { Request } from '@/server/request'
import type { Ask } from './definition'

export interface ByStatus {
  strtype: string
}

/** How the lists of stock documents ask: their later pages go by GET. */
export const stockRequest =
  <F extends object = ByStatus>(path: string) =>
  ({ search, page, more, filters }: Ask<F>): Request => ({
    path,
    method: more ? 'GET' : undefined,
    fields: { strQuery: search, pageSize: 7, pageIndex: page, ...filters },
  })
