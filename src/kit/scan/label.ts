import type { Code } from '@/phone/barcode'

type Mark = string | number | null

/** What the QR label on a product's package tells, under the letters that are printed. */
export interface PackageLabel {
  /** Product code. */
  A?: Mark
  /** Colour code, batch, and the package's serial number; any of them may be empty. */
  B?: Mark
  C?: Mark
  D?: Mark
  /** How many packages the product comes in, and which of them this is. */
  E?: Mark
  F?: Mark
  /** The goods-in document that brought it, and when. */
  G?: Mark
  H?: Mark
  /** 1 for a product made to order; J and K are then the customer's order and its line. */
  I?: Mark
  J?: Mark
  K?: Mark
  /** 0 good, 1 defective: set by whoever scans. */
  L?: Mark
  /** Storage position. */
  P?: Mark
}

/**
 * Reads a label in either form: as the phones print it, A:…,B:…, filled up with blanks, or as the JSON text of the
 * desktop program. Any other text gives nothing.
 */
export const parsePackageLabel = (text: string): PackageLabel | undefined =>
  text.includes('"') ? readRecord(text) : readPairs(text)

function readRecord(text: string) {
  try {
    const record = JSON.parse(text)
    return typeof record === 'object' && !Array.isArray(record) ? (record ?? undefined) : undefined
  } catch {
    return
  }
}

function readPairs(text: string) {
  // Midnight stands behind a date without a time. A blank means something only before a time of day.
  const plain = text.replaceAll('00:00:00', '').replace(/\s+(?!\d{1,2}:\d\d)/g, '')
  const pairs = plain.split(',').map((pair) => /^([^:{]+):(.*)$/.exec(pair)?.slice(1) ?? [])
  return pairs.every((pair) => pair.length) ? Object.fromEntries(pairs) : undefined
}

/** What a label says; phones print a value that the server lacked as "null". */
export const saidBy = (mark: Mark | undefined) => (String(mark) === 'null' ? '' : String(mark ?? ''))

/** Factories put bar codes of their own beside the labels. */
export const isFactoryCode = ({ type }: Code) => type.startsWith('EAN')

/** Whether a code is a label with a serial number, which only one package has. */
export const isUnique = (text: string) => !!saidBy(parsePackageLabel(text)?.D)

/** What a storage position's own label says. */
export interface PositionLabel {
  SPositionCode?: string
  SPositionName?: string
}
export const parsePositionLabel = (text: string): PositionLabel | undefined => readRecord(text)

const letters = ['A', 'B', 'C', 'D', 'E', 'F', 'G', 'H', 'I', 'J', 'K', 'L', 'P'] as const

/**
 * The text that a package's code holds, as phones print it: never cut, and filled up with blanks to a width, so that all
 * codes are of one size.
 */
export function formatPackageLabel(label: PackageLabel, width: number) {
  const told = letters.slice(0, Number(label.I) ? 11 : 9)
  return told
    .map((letter) => `${letter}:${label[letter]}`)
    .join()
    .padEnd(width)
}

/** Among a thousand scans all are compared with each new one. */
const identities = new WeakMap<PackageLabel, string>()
/** Tells labels apart: two are equal when they say the same in the same way, and have as many entries. */
function identityOf(label: PackageLabel) {
  const known = identities.get(label)
  if (known) return known
  const told = letters.map((letter) => (letter in label ? [label[letter]] : 0))
  const identity = JSON.stringify([Object.keys(label).length, ...told])
  identities.set(label, identity)
  return identity
}

export const isObjectValueEqual = (one: PackageLabel, other: PackageLabel) => identityOf(one) === identityOf(other)

/** How many packages were scanned: one that has a serial number counts once, however often it was read. */
export function countPackages(labels: PackageLabel[]) {
  const unique = labels.filter(({ D }) => saidBy(D))
  return labels.length - unique.length + new Set(unique.map(identityOf)).size
}

/** The order that a product was made for; empty for one from stock, whatever its label holds. */
export const customOrderOf = ({ I, J, K }: PackageLabel) =>
  Number(I) === 1 ? { strso: J, strfid: K } : { strso: '', strfid: '' }

/** Which package of how many, such as 1-3; empty where the label doesn't tell. */
export function packageMark({ E, F }: PackageLabel) {
  const told = [F, E].every((number) => (number ?? '') !== '' && !(Number(number) < 0))
  return told ? `${F}-${E}` : ''
}
