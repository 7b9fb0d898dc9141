import { expect, test } from 'vitest'
import { productForm, productInfo } from './productInfo'
import type { ProductMaster } from './records'

test('what nobody has filled in is sent as the server wants it', () => {
  const sent = productInfo(productForm(undefined, false))
  expect(Object.keys(sent)).toHaveLength(51)
  expect(sent).toMatchObject({ ffgDesc: '0*0*0', fStdUp: 0, fPchsUP: 0, fRemark: '' })
})

test('a known product keeps what isn’t changed, and its codes stand for their names', () => {
  const hidden = { fPic: 'SF1680', fifApprove: 1, PUnit: '件' }
  const known = { ffgcode: 'A 1', DistCode: 'GC01', fBrandCode: 'MJ', fStdUp: 6980, fRemark: null, ...hidden }
  const form = productForm(known as unknown as ProductMaster, true)
  expect(form).toMatchObject({ isKnown: true, DistName: 'GC01', fBrandName: 'MJ', fRemark: '' })
  expect(productInfo(form)).toMatchObject({ ffgcode: 'A 1', DistCode: 'GC01', fStdUp: '6980', ...hidden })
})
