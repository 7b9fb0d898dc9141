import { textsOf } from '@/kit/form/definition'
import type { ProductMaster } from './records'

const texts = [
  'fAttribute',
  'ffgcode',
  'ffgName',
  'ffgDesc',
  'DistCode',
  'fRmTypeCode',
  'fClrCode',
  'fKitCode',
  'fBrandCode',
  'fStyleCode',
  'fTypeCode',
  'fGroupCode',
  'fUnit',
  'fPackType',
  'fNeedType',
  'fJIEGOU',
  'fRemark',
  'fAccumulate',
  'fStock',
  'FactID',
  'fSkin',
  'fdescNote',
  'Branddesc',
] as const
const numbers = [
  'ffgnl',
  'ffgnwd',
  'ffgnh',
  'ffgnw',
  'ffggw',
  'fGCDay',
  'fKhDay',
  'ffgPackVol',
  'fStdUp',
  'fPchsUP',
  'ffgpackpcs',
  'fPercentage',
  'fwholePriceUp',
] as const
const names = ['fclrName', 'fKitName', 'fGroupName', 'fTypeName', 'fRmTypeName'] as const

type Filled = (typeof texts | typeof numbers | typeof names)[number]

/** A product while somebody fills it in. Names of codes are only shown. */
export type ProductForm = Record<Filled | 'DistName' | 'fBrandName', string> & {
  /** Its code can't be changed any more. */
  isKnown: boolean
  /** Whether the person may know what it is bought at. */
  seesCosts: boolean
}

/** A new product, or one that is known. Its factory and brand are known by their codes alone. */
export function productForm(product: ProductMaster | undefined, seesCosts: boolean): ProductForm {
  const known = textsOf<Partial<ProductMaster>, Filled>(product ?? {}, [...texts, ...numbers, ...names])
  return { ...known, DistName: known.DistCode, fBrandName: known.fBrandCode, isKnown: !!product, seesCosts }
}

/** What is sent of a product, in the server's own order. */
export function productInfo(form: ProductForm) {
  const number = (key: (typeof numbers)[number]) => form[key] || 0
  return {
    fAttribute: form.fAttribute,
    ffgcode: form.ffgcode,
    ffgName: form.ffgName,
    ffgDesc: form.ffgDesc || '0*0*0',
    DistCode: form.DistCode,
    fRmTypeCode: form.fRmTypeCode,
    fClrCode: form.fClrCode,
    fKitCode: form.fKitCode,
    fBrandCode: form.fBrandCode,
    fStyleCode: form.fStyleCode,
    fTypeCode: form.fTypeCode,
    fGroupCode: form.fGroupCode,
    fUnit: form.fUnit,
    ffgnl: number('ffgnl'),
    ffgnwd: number('ffgnwd'),
    ffgnh: number('ffgnh'),
    ffgogl: 0,
    ffgogwd: 0,
    ffgogh: 0,
    ffgnw: number('ffgnw'),
    ffggw: number('ffggw'),
    fGCDay: number('fGCDay'),
    fKhDay: number('fKhDay'),
    ffgPackVol: number('ffgPackVol'),
    fStdUp: number('fStdUp'),
    fPchsUP: number('fPchsUP'),
    fPackType: form.fPackType,
    fNeedType: form.fNeedType,
    ffgpackpcs: number('ffgpackpcs'),
    fIfCancel: 0,
    fifApprove: 0,
    fJIEGOU: form.fJIEGOU,
    fPic: '',
    fRemark: form.fRemark,
    fModifier: '',
    fModiDate: '',
    fCreater: '',
    fCreateDate: '',
    fLastTime: '',
    fAccumulate: form.fAccumulate,
    fStock: form.fStock,
    FactID: form.FactID,
    fSkin: form.fSkin,
    fPercentage: number('fPercentage'),
    fwholePriceUp: number('fwholePriceUp'),
    fdescNote: form.fdescNote,
    PUnit: '',
    PRate: 0,
    BUnit: '',
    BRate: 0,
    Branddesc: form.Branddesc,
  }
}
