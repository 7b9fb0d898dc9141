import type { PickedLine } from '@/business/products/pickedLine'
import type { OwnFields, OwnFieldTitles } from '@/kit/card/namedFields'
import { isTrue, textOf } from '@/kit/values'
import type { ChangeKind, StoredLine } from './records'

type Flag = number | boolean

/**
 * A line of a change, whichever way it came: prices and flags in both spellings that the product picker and the line editor
 * know, and what ends in 3 from before the change.
 */
export interface ChangeLine extends Partial<OwnFields<string | null>>, Partial<OwnFieldTitles<string | null>> {
  fType: ChangeKind
  fID: number | string
  ffgcode: string
  ffgName: string
  ffgDesc: string
  fClrCode: string
  fClrName: string
  fStdUp: number | string
  fOrderUp: number | string
  FOrderUp: number | string
  fgDiscount: number | string
  FgDiscount: number | string
  fqty: number | string
  famount: number | string
  fTJ: Flag
  FTJ: Flag
  fZP: Flag
  FZP: Flag
  fDZ: Flag
  FDZ: Flag
  ffgCust: string
  fRemark: string
  fStoreCode: string
  fUnit: string
  fPchsUP: number | string
  fgDiscount3: number | string
  fOrderUp3: number | string
  fQty3: number | string
  fAmount3: number | string
  fTJ3: Flag
  fZP3: Flag
  fdz3: Flag
  fOrigStdUp: number | string
  forigPchsUP: number | string
}

/** Servers, picker and editor differ in which letters are large. */
function readerOf(record: object) {
  const byName = new Map(Object.entries(record).map(([name, value]) => [name.toLowerCase(), value]))
  const exact = record as Record<string, unknown>
  return (name: string) => exact[name] ?? byName.get(name.toLowerCase())
}

/** What somebody wants done with a line of the order, or one that comes to it. */
export function changeLine(source: object, fType: ChangeKind): ChangeLine {
  const read = readerOf(source)
  const amount = (name: string) => (read(name) ?? 0) as number | string
  const flag = (name: string) => Number(isTrue(read(name)))
  const text = (name: string) => textOf(read(name))
  const [price, percent] = [amount('fOrderUp'), amount('fgDiscount')]
  const [special, gift, made] = [flag('fTJ'), flag('fZP'), flag('fDZ')]
  return {
    ...(source as object),
    fType,
    fID: amount('fID'),
    ffgcode: text('ffgcode'),
    ffgName: text('ffgName'),
    ffgDesc: text('ffgDesc'),
    fClrCode: text('fClrCode'),
    fClrName: text('fClrName'),
    fStdUp: amount('fStdUp'),
    fOrderUp: price,
    FOrderUp: price,
    fgDiscount: percent,
    FgDiscount: percent,
    fqty: amount('fqty'),
    famount: amount('famount'),
    ...{ fTJ: special, FTJ: special, fZP: gift, FZP: gift, fDZ: made, FDZ: made },
    ffgCust: text('ffgCust'),
    fRemark: text('fRemark'),
    fStoreCode: text('fStoreCode'),
    fUnit: text('fUnit'),
    fPchsUP: amount('fPchsUP'),
    fgDiscount3: amount('fgDiscount3'),
    fOrderUp3: amount('fOrderUp3'),
    fQty3: amount('fQty3'),
    fAmount3: amount('fAmount3'),
    fTJ3: flag('fTJ3'),
    fZP3: flag('fZP3'),
    fdz3: flag('fdz3'),
    fOrigStdUp: amount('fOrigStdUp'),
    forigPchsUP: amount('forigPchsUP'),
  }
}

export const addedLine = (picked: PickedLine) => changeLine(picked, '新增')

const kinds = ['新增', '修改', '取消'] as const
export const storedLine = (line: StoredLine) => changeLine(line, kinds.find((kind) => kind === line.fType) ?? '新增')

/** A line as the editor hands it back: what it is in this change, and was before, stays. */
export const editedLine = (changed: object, line: ChangeLine): ChangeLine => ({
  ...changeLine({ ...line, ...changed }, line.fType),
  fID: line.fID,
})
