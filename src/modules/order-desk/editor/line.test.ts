import { expect, test } from 'vitest'
import type { ProductRecord } from '@/business/products/records'
import type { OwnFieldKinds } from '../records'
import { type AnyLine, cartLineOf, type Mode, returnedLine, startOf } from './line'
import { priced } from './prices'

const product = {
  ffgcode: 'P1',
  ffgName: '云朵沙发',
  fclrName: '米灰',
  fClrCode: 'MH',
  fStdUp: 100,
  fPchsUP: 60,
  fUnit: '套',
  fPic: 'P1',
} as ProductRecord
const titles = { fuserDesctitle1: '安装位置' } as OwnFieldKinds

const ordered = {
  Ffgcode: 'P1',
  FStdUp: 100,
  FOrderUp: 90,
  FgDiscount: 90,
  FQty: 2,
  famount: 179.99,
  FDZ: 'true',
  FfgCust: '加宽 "5"\\公分',
  FClrName: '深灰',
  FClrCode: 'SH',
  fid: 7,
  SO: 'XS1',
  fUserDesc1: '客厅',
}
const changed = {
  ...ordered,
  ffgcode: 'P1',
  fStdUp: 100,
  fOrderUp: 90,
  fgDiscount: 90,
  fqty: 2,
  fDZ: 1,
  ffgCust: '加宽 "5"\\公分',
  fClrName: '深灰',
  fClrCode: 'SH',
}

test.each<{ says: string; mode: 3 | 4 | 5; line: AnyLine; goesBack: AnyLine; without: string[] }>([
  {
    says: 'an order takes the product and what was edited',
    mode: 3,
    line: ordered,
    goesBack: { fuserDesctitle1: '安装位置', fUserDesc1: '客厅' },
    without: ['SO'],
  },
  {
    says: 'a change keeps the rest of its line',
    mode: 4,
    line: changed,
    goesBack: { fuserDesctitle1: '安装位置', SO: 'XS1' },
    without: [],
  },
  {
    says: 'a purchase has cost prices and keeps fields of its own',
    mode: 5,
    line: { ...ordered, fBatchNo: 'B1' },
    goesBack: { FStdUp: 60, fStdUp: 60, fPchsUP: 60, SO: 'XS1', fUserDesc1: '客厅', fBatchNo: 'B1' },
    without: ['fuserDesctitle1'],
  },
])('back to its form: $says', ({ mode, line, goesBack, without }) => {
  const back: AnyLine = returnedLine(mode, product, line, startOf(mode, line, product), titles)
  expect(back).toMatchObject({
    ...{ FQty: 2, fqty: 2, fSendQty: 2, FOrderUp: 90, fOrderUp: 90, famount: 179.99 },
    ...{ FDZ: true, fDZ: 1, FTJ: false, fTJ: 0, FfgCust: '加宽 "5"\\公分', fclrName: '深灰', fid: 7, fUnit: '套' },
    ...goesBack,
  })
  for (const name of without) expect(back).not.toHaveProperty(name)
})

test('a line comes out of the cart as it went in, and a price of its own outlives a new list price', () => {
  const edited = { ...startOf(1, {}, product), ...priced(startOf(1, {}, product), 'deal', '90'), remark: '加急' }
  const line = cartLineOf(product, edited, titles)
  expect(line).toMatchObject({ updataFStdUp: 100, updateActualPrice: 90, updateAmount: '90.00', productColor: '米灰' })
  const again = startOf(2 satisfies Mode, { ...line }, { ...product, fStdUp: 120 })
  expect(again).toMatchObject({ list: '100', deal: '90', rate: '90', amount: '90.00', remark: '加急' })
})

test('a line says what it is in either spelling, and a typed cost stays with it', () => {
  const gift: AnyLine = { fID: 7, fZP: 1, fTJ: 0, fDZ: 1, FQty: 1, ffgCust: '加宽' }
  const again = returnedLine(4, product, gift, startOf(4, gift, product))
  expect(again).toMatchObject({ fid: 7, fID: 7, FZP: true, fZP: 1, FTJ: false, FDZ: true, FfgCust: '加宽' })
  const dearer = { ...startOf(5, {}, product), ...priced(startOf(5, {}, product), 'list', '75') }
  const line: AnyLine = returnedLine(5, product, {}, dearer)
  expect(line).toMatchObject({ fPchsUP: 75, FOrderUp: 75 })
  expect(startOf(5, line, product).list).toBe('75')
})
