import { ask } from '@/phone/http'
import { settings } from '@/settings'

/** A place on the map, as customers keep it. */
export interface MapPosition {
  Position: string
  Longitude: string
  Latitude: string
}

/** What the address service answers for a point. */
interface Found {
  lat?: string
  lon?: string
  address?: Partial<Record<string, string>>
}

/** Province, city, district, street and number; services name them by what a place has. */
const parts = [
  ['state', 'province'],
  ['city', 'municipality', 'town'],
  ['city_district', 'district', 'county', 'suburb'],
  ['road', 'pedestrian'],
  ['house_number'],
]

function addressFrom({ lat, lon, address = {} }: Found): MapPosition | undefined {
  const names = parts.map((keys) => keys.map((key) => address[key]).find(Boolean) ?? '')
  // A city that is a province of its own is named once.
  const Position = names.filter((name, index) => names.indexOf(name) === index).join('')
  return lat && lon && Position ? { Position, Longitude: lon, Latitude: lat } : undefined
}

const patience = 10_000

/** Asks the address service what stands at a point. */
export async function addressAt(latitude: number, longitude: number) {
  const place = settings.map?.addresses.replace('{lat}', String(latitude)).replace('{lon}', String(longitude))
  try {
    const reply = await ask(place ?? '', { signal: AbortSignal.timeout(patience) }, patience)
    return reply.ok ? addressFrom(JSON.parse(await reply.text())) : undefined
  } catch {
    return
  }
}
