/*
 * Describes the lookups behind a stepwise address choice: cities are asked for by province,
 * counties by province and city, and the reply's rows sit under one shared key, with the name
 * serving as value and text.
 */
import type { Lookup } from '@/kit/lookup/lookup'

const rows = 'torderUsed'

export const provinces: Lookup<{ province: string }> = {
  request: { path: '/Order/getfprovince' },
  rows,
  value: 'province',
  text: 'province',
}

export const citiesOf = (strProvince: string): Lookup<{ city: string }> => ({
  request: { path: '/Order/getfCity', fields: { strProvince } },
  rows,
  value: 'city',
  text: 'city',
})

export const countiesOf = (strProvince: string, strcity: string): Lookup<{ area: string }> => ({
  request: { path: '/Order/getCounty', fields: { strProvince, strcity } },
  rows,
  value: 'area',
  text: 'area',
})
