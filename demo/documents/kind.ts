import type { Business, Records } from '../business/business.ts'
import type { Staff } from '../business/staff.ts'
import type { Method, Path } from '../http/endpoints.ts'

/**
 * A kind of document: its list with status tabs and counts, its detail, the toggles that lock and approve it, its
 * pictures, and how it is saved. The tenant's endpoints follow from it; leave out what a kind doesn't have.
 *
 * `shows` tells a document as the server spells it, or the document is kept as the server spells it and needs none.
 * Arrays are its lines: the list leaves them out, and the detail answers them beside the master under their own names.
 */
export interface DocumentKind<T extends object> {
  /** What messages call it. */
  title: string
  /** The field that holds its number. */
  key: keyof T & string
  /** Newest first. */
  rows: Records<T>
  shows?: Shows<T>
  list?: List<T>
  detail?: Detail<T>
  toggles?: Toggle<T>[]
  pictures?: Pictures<T>
  saves?: Saves<T>
}

/** A document as an endpoint answers it to somebody, who may not see all of it. What is set to undefined isn't told. */
export type Shows<T> = (row: T, business: Business, me: Staff) => object

export interface List<T> {
  path: Path
  /** POST when left out. */
  methods?: Method[]
  /** The parameters of search text, page number and page size: strQuery, pageIndex and pageSize when left out. */
  names?: [search: string, page: string, size: string]
  /** Where the search text is looked for: fields, or texts of the document. */
  searches: ((keyof T & string) | ((row: T) => string))[]
  /** What each further parameter lets through: a rule for each of its values, as tabs have, or one for all. */
  filters?: Record<string, Record<string, Filter<T>> | Filter<T>>
  /** Where the list tells a document in another way than the detail. */
  shows?: Shows<T>
  /** Counts beside the rows: as many as the list would have if these parameters were set so. */
  counts?: Record<string, Record<string, string>>
  /** What else the reply holds beside the rows. */
  beside?: (rows: T[], business: Business) => object
}

export type Filter<T> = (row: T, value: string, me: Staff, business: Business) => boolean

export interface Detail<T> {
  path: Path
  /** GET when left out. */
  methods?: Method[]
  /** The parameter that carries the number, and others that the app sends. */
  by: string
  sends?: string[]
  /** Where the master stands in the reply: "list" when left out. */
  masterAt?: string
  /** A number that doesn't exist is answered with no master; otherwise it is refused. */
  unknownIsEmpty?: boolean
  /** What the reply holds beside the master and its lines. */
  beside?: (row: T, business: Business) => Record<string, unknown[]>
}

export interface Toggle<T> {
  flag: keyof T & string
  /** What setting it is called in messages, such as 锁定. */
  name: string
  /** The parameter that carries the number, and others that the app sends. */
  by: string
  sends?: string[]
  does: Path
  /** The same path as `does` where one endpoint turns the flag over; none where it can't be taken back. */
  undoes?: Path
  /** The flag that must be set before this one, and that stays set as long as this one is. */
  after?: keyof T & string
  /** Rights that the server insists on by itself. */
  right?: string
  undoRight?: string
  /** Why the server refuses to set it on this document, if it does. */
  refuses?: (row: T, business: Business) => string | undefined
  /** What follows for other documents when it is set. */
  follows?: (row: T) => void
}

/** Fields that hold picture addresses, or places in `pictures`, by the number that the app gives a picture. */
export type Slots<T> = Record<number, Slot<T>>
export type Slot<T> = (keyof T & string) | number

export interface Pictures<T> {
  /** The field that pictures name their document by, where it isn't the document's number. */
  by?: keyof T & string
  /** The picture that /upfileload/UploadBillImg stores. */
  bill?: Slot<T>
  /** Those that /upfileload/UploadImgbyImageNamePathName stores under a folder's name. */
  folder?: { name: string; slots: Slots<T> }
  /** Those that are uploaded first and then recorded with a request of their own. Kinds may share its path. */
  record?: { path: string; by: string; slots: Slots<T> }
}

export interface Saves<T> {
  /** A new document with its number and all else that the server fills in. */
  fresh: (business: Business, me: Staff) => T
  /**
   * Writes what was sent into the document. Without it the fields of the master fill those of the same name, and no save
   * may name a field that the document lacks.
   */
  takes?: (row: T, sent: Sent, business: Business) => void
  /** A new line, where lines are kept as the server spells them; without it they are taken as they come. */
  freshLine?: object
  add?: Save<T>
  edit?: Save<T>
  delete?: { path: string; by: string }
  /** Sets what follows from the saved fields: names of codes, sums of lines. */
  completes?: (row: T, business: Business) => void
  /** Why the server doesn't take the document as it would then be, if it doesn't. */
  refuses?: (row: T, business: Business) => string | undefined
}

/** What a save brings: the master, and lines by the name of their parameter. Values are text or numbers. */
export interface Sent {
  master: SentRecord
  lines: Record<string, SentRecord[]>
}
// biome-ignore lint/suspicious/noExplicitAny: whoever takes a save knows what the app sends
export type SentRecord = Record<string, any>

export interface Save<T> {
  path: string
  /** The parameter that carries the master as JSON text: "strName", or "strName[]" where it is an array of one. */
  master: string
  /** The key of the master that carries the document's number, where it isn't the document's own. */
  by?: string
  /** What the master consists of, where the server wants all of it; any field of the row when left out. */
  keys?: readonly string[]
  /** Keys of the master that fill a field of another name. */
  fills?: Record<string, keyof T & string>
  /** The parameters that carry lines, and the arrays of the document that they fill. */
  lines?: Record<string, keyof T & string>
  sends?: string[]
  /** `data` of the reply. */
  answers?: (row: T) => unknown
}

/** Status tabs of documents that are kept in the business's own words, under the values that the app sends. */
export const byStatus = {
  all: () => true,
  locked: (row: { locked: boolean }) => row.locked,
  unlocked: (row: { locked: boolean }) => !row.locked,
  approved: (row: { approved: boolean }) => row.approved,
  unapproved: (row: { approved: boolean }) => !row.approved,
  reviewed: (row: { reviewed: boolean }) => row.reviewed,
  unreviewed: (row: { reviewed: boolean }) => !row.reviewed,
}

/** Status tabs of most stock documents; that of those to approve is spelt in two ways. */
export const stockTabs = (unapproved: 'unFacc' | 'unfacc') => ({
  all: byStatus.all,
  unLock: byStatus.unlocked,
  Lock: byStatus.locked,
  [unapproved]: byStatus.unapproved,
  facc: byStatus.approved,
})

/** Status tabs of most finance documents. */
export const financeTabs = {
  all: () => true,
  unlock: (row: { ifApprove: boolean }) => !row.ifApprove,
  lock: (row: { ifApprove: boolean }) => row.ifApprove,
  unfacc: (row: { fAcc: boolean }) => !row.fAcc,
  facc: (row: { fAcc: boolean }) => row.fAcc,
}

/** Lets through the rows whose field has the value asked for, and all rows when nothing or "all" is asked for. */
export const having =
  <K extends string>(field: K) =>
  (row: Record<K, string>, value: string) =>
    value === '' || value === 'all' || row[field] === value
