import type { AppWindow, Opening } from '@/host/windows'
import type { Request } from '@/server/request'
import type { Action, Button } from '../action/action'
import type { FormDefinition, Row } from '../form/definition'
import type { Place } from './keptScans'
import type { PackageLabel } from './label'
import type { LookupPlace } from './lookup'
import type { Scan, ScannedRow } from './scans'

/** What every header of a scan desk holds. */
export interface DeskForm {
  /** In the order in which they are sent. */
  scans: Scan[]
  /** Where the packages lie, or go to. */
  SPositionName: string
  SPositionCode: string
}

/** Why something can't be done, if it can't. */
export type Refusal<F> = (form: F) => string | false | undefined

/** What a choice changes in the header, and the header before it. */
export interface Choice<F> {
  chosen: Partial<F>
  form: F
}

/** What is told of each package beside its product. */
export interface PackageLook {
  /** Its serial number. */
  numbered?: true
  /** A tap tells whether it's damaged; what was made to order has no such mark. */
  marked?: true
  /** How many there are of it, which another window changes: it calls `by` with what became of the row. */
  edited?: { opens: (scan: Scan) => Opening; by: string; takes: (changed: never, before: ScannedRow) => ScannedRow }
  /** What the product's code is called; "产品代号" when not given. */
  code?: string
}

/**
 * A desk at which packages are scanned one after the other, to be submitted together: what they are scanned for stands in
 * its header.
 */
export interface ScanDesk<F extends DeskForm, Extras = Record<never, never>> {
  title: string
  header: Pick<FormDefinition<F, Extras>, 'start' | 'rows' | 'changed' | 'asides'>
  /** What has to be agreed to before a choice in the header counts. */
  mayChoose?: Action<Choice<F>>
  /** A long header has a tab of its own. */
  tabs?: [header: string, scans: string]
  /** The storage position, which its own label fills in as well; `says` when it does. */
  position?: Row<F> & { says?: string }
  /** Names the number of packages that were scanned. */
  counts?: string
  /** Stands above the list, such as how many should go at once. */
  note?: string

  /** What has to be there before anything is scanned. */
  needs: Refusal<F>[]
  /** When enough has been scanned: the camera closes. */
  full?: Refusal<F>
  /** Why a label isn't taken, if it isn't. */
  refuses?: (label: PackageLabel, form: F) => string | false | undefined
  /** What belongs to each label besides what it says. */
  adds?: Partial<PackageLabel>
  /** What a label is told that was scanned before, which is then marked as a repeat. */
  repeated?: string
  /** Each label takes a tap of its own. */
  once?: true
  /** They are sent in the order in which they were scanned; otherwise the latest comes first. */
  oldestFirst?: true
  looksUp: (form: F) => LookupPlace
  /** What a colour says that the server doesn't know. */
  unknownColour?: string
  look?: PackageLook

  /**
   * What the scans are kept for until they are submitted, as the header tells it, behind the desk's own name. Another
   * choice takes them along only if the person says so. Earlier versions kept them under one name.
   */
  kept?: { as: (form: F) => Place | undefined; formerly: (form: F) => string }
  /** How the server's copy of the scans is called. */
  cloud: (form: F) => { strtype: string; billno: string }

  /** Other ways on, beside the one that submits. */
  buttons?: (form: F) => Button<F>[]
  submit: {
    text: string
    /** What has to be there, where it isn't what scanning needs. */
    needs?: Refusal<F>[]
    /** What it asks: "提交扫码记录" when not given. */
    asks?: string
    /** The form holds the scans that go out; `labels` is the text that carries them. */
    request: (form: F, labels: string) => Request
    /** It tells the products as well, and waits until they are known. */
    tellsProducts?: true
    /** What follows for the header; the next ones can begin with a new one. Not as long as anything is left to submit. */
    after?: ((form: F) => Partial<F>) | 'startsAfresh'
    /** What the window that opened the desk learns of it. */
    tells?: (opener: AppWindow | undefined) => void
  }
  /** A row can be deleted without a question. */
  deletesAtOnce?: true
}
