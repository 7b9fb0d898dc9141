import { expect, test } from 'vitest'
import type { DisplayLine } from './records'
import { sentLine } from './sending'

const line: DisplayLine = {
  ffgcode: 'MJ-XY780',
  ffgName: '半山"真皮"休闲椅',
  ffgdesc: null,
  fBrandCode: '慕居',
  frmTypeName: '头层牛皮',
  fClrCode: null,
  fClrName: null,
  fPic: null,
  fStdUp: 1299.9,
  fQty: 3,
  fdz: 0,
  fRemark: null,
}

test('goods on show count at their list price', () => {
  expect(sentLine(line)).toMatchObject({
    FStdUp: '1299.90',
    FOrderUp: '1299.90',
    FgDiscount: '100.00',
    famount: '3899.70',
  })
  expect(sentLine({ ...line, fQty: 0.5 })).toMatchObject({ FQty: '0.50', famount: '649.95' })
})

test('what a line lacks goes out empty, or as 0', () => {
  const sent = JSON.parse(JSON.stringify(sentLine({ ...line, FactID: undefined, fPchStatusRemark: '待定' as never })))
  expect(sent).toMatchObject({
    FfgName: line.ffgName,
    FfgDesc: '',
    FClrName: '',
    FfgCust: '',
    fCustQty: '0.00',
    FactID: 0,
  })
  expect(sent.fPchStatusRemark).toBe('待定')
})
