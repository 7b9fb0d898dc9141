import { type Chance, chance } from './chance.ts'
import type { Staff } from './staff.ts'

/** A set of records: its name, and how a business that opens today has them. */
export interface Records<T> {
  name: string
  make: (business: Business, chance: Chance) => T[]
}

const known: Records<unknown>[] = []

export function records<T>(name: string, make: Records<T>['make']): Records<T> {
  const set = { name, make }
  known.push(set)
  return set
}

export interface Picture {
  type: string
  content: Buffer
}

/** One furniture business with everything that it has written down. */
export class Business {
  readonly #sets = new Map<string, unknown[]>()
  readonly #opened = Date.now()
  /** Who is signed in, by token. */
  readonly sessions = new Map<string, Staff>()
  /** Pictures that were uploaded, by file name. */
  readonly uploads = new Map<string, Picture>()
  /** Pictures of products, by product code, that were uploaded in place of the first ones. */
  readonly photos = new Map<string, Picture>()

  constructor(
    /** The day on which the business opens. */
    readonly today: Date,
    /** Host and port of both servers. */
    public address = '',
  ) {}

  now = () => new Date(this.today.getTime() + Date.now() - this.#opened)

  /** Where a picture of the photo folder is seen. */
  photoAddress = (name: string) => `http://${this.address}/photo/${name}.jpg`

  /** The records of one set, made when they are first asked for. Change them in place: the next read shows it. */
  all = <T>(set: Records<T>): T[] => {
    const known = this.#sets.get(set.name)
    if (known) return known as T[]
    const made = set.make(this, chance(set.name))
    this.#sets.set(set.name, made)
    return made
  }

  /** Everything that is written down, by the names of the sets. */
  everything = () => {
    this.closePast()
    return Object.fromEntries(this.#sets)
  }

  /** Makes what nobody has asked for yet: it tells of the time before whatever is written now. */
  closePast() {
    for (const set of known) this.all(set)
  }

  /** The record that the business knows by this number or code. */
  find = <T extends { id: string }>(set: Records<T>, id: string | undefined): T | undefined =>
    this.all(set).find((one) => one.id === id)
}
