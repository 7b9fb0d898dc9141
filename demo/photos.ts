import type { Business, Picture } from './business/business.ts'
import { products } from './business/products.ts'
import { staff } from './business/staff.ts'
import { portraitOf } from './drawn/portraits.ts'

/** The pictures in `photos` as data addresses, so that they travel inside the bundle. */
const files = import.meta.glob<string>('./photos/*.jpg', { query: '?inline', import: 'default', eager: true })

function photo(name: string): Picture | undefined {
  const data = files[`./photos/${name}.jpg`]
  return data ? { type: 'image/jpeg', content: Buffer.from(data.slice(data.indexOf(',') + 1), 'base64') } : undefined
}

function portrait(name = ''): Picture | undefined {
  const content = portraitOf(name)
  return content && { type: 'image/png', content }
}

/**
 * A picture of the tenant's photo folder: a product's by its code, somebody's by their staff id, a document's by its name,
 * and Handler for a missing one.
 */
export const photoNamed = ({ find, photos, uploads }: Business, name: string): Picture | undefined =>
  photos.get(name) ??
  uploads.get(`${name}.jpg`) ??
  portrait(find(staff, name)?.name) ??
  photo(find(products, name)?.photo ?? name)
