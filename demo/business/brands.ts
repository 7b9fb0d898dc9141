import { records } from './business.ts'

/** A brand that the business sells, and the company behind it. */
export interface Brand {
  id: string
  name: string
}

export const brands = records<Brand>('brands', () => [
  { id: 'MJ', name: '慕居' },
  { id: 'SM', name: '拾木' },
  { id: 'YZ', name: '云枕' },
])
