import { type Business, records } from './business.ts'
import { type Store, stores } from './stores.ts'

export interface Warehouse {
  id: string
  name: string
  /** The places in it, by which goods are found; a store's own warehouse has none. */
  places: Place[]
  /** The store that it belongs to, where it isn't the business's. */
  store?: Store
}

export interface Place {
  id: string
  name: string
}

const placesOf = (rows: string) =>
  [...rows].flatMap((row) =>
    ['01-04', '02-11', '03-12', '04-07', '05-02'].map((place) => ({
      id: `${row}${place.replace('-', '')}`,
      name: `${row}-${place}`,
    })),
  )

export const warehouses = records<Warehouse>('warehouses', ({ find }) => [
  { id: 'CK01', name: '南山中心仓', places: placesOf('ABC') },
  { id: 'CK02', name: '龙岗周转仓', places: placesOf('DE') },
  { id: 'CK03', name: '福田门店仓', places: [], store: find(stores, 'FT01') },
])

/** The warehouse that a store's customers get their goods from. */
export const warehouseOf = ({ all }: Pick<Business, 'all'>, { id }: Store) =>
  all(warehouses)[id === 'LG01' ? 1 : 0] as Warehouse
