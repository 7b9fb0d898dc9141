import type { Row } from '@/kit/form/definition'
import { citiesOf, countiesOf, provinces } from '../lookup/places'

interface Region {
  fprovince: string
  fcity: string
  fCounty: string
}

/** Where an order goes, before the street: another province has other cities, and another city other counties. */
export const regionRows = [
  { as: 'option', label: '省份', key: 'fprovince', from: provinces, fills: () => ({ fcity: '', fCounty: '' }) },
  {
    as: 'option',
    label: '城市',
    key: 'fcity',
    from: ({ fprovince }) => citiesOf(fprovince),
    fills: () => ({ fCounty: '' }),
  },
  { as: 'option', label: '区/县', key: 'fCounty', from: ({ fprovince, fcity }) => countiesOf(fprovince, fcity) },
] satisfies Row<Region>[]
