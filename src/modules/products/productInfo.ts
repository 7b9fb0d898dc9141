import { textsOf } from '@/kit/form/definition'
import { kept } from '@/kit/form/kept'
import type { ProductMaster } from './records'

/** What is sent of a product, in the server's own order: what somebody fills in, and how a new one begins otherwise. */
const info = {
  fAttribute: 'text',
  ffgcode: 'text',
  ffgName: 'text',
  ffgDesc: 'text',
  DistCode: 'text',
  fRmTypeCode: 'text',
  fClrCode: 'text',
  fKitCode: 'text',
  fBrandCode: 'text',
  fStyleCode: 'text',
  fTypeCode: 'text',
  fGroupCode: 'text',
  fUnit: 'text',
  ffgnl: 'number',
  ffgnwd: 'number',
  ffgnh: 'number',
  ffgogl: 0,
  ffgogwd: 0,
  ffgogh: 0,
  ffgnw: 'number',
  ffggw: 'number',
  fGCDay: 'number',
  fKhDay: 'number',
  ffgPackVol: 'number',
  fStdUp: 'number',
  fPchsUP: 'number',
  fPackType: 'text',
  fNeedType: 'text',
  ffgpackpcs: 'number',
  fIfCancel: 0,
  fifApprove: 0,
  fJIEGOU: 'text',
  fPic: '',
  fRemark: 'text',
  fModifier: '',
  fModiDate: '',
  fCreater: '',
  fCreateDate: '',
  fLastTime: '',
  fAccumulate: 'text',
  fStock: 'text',
  FactID: 'text',
  fSkin: 'text',
  fPercentage: 'number',
  fwholePriceUp: 'number',
  fdescNote: 'text',
  PUnit: '',
  PRate: 0,
  BUnit: '',
  BRate: 0,
  Branddesc: 'text',
} as const

type Info = typeof info
type Filled = { [K in keyof Info]: Info[K] extends 'text' | 'number' ? K : never }[keyof Info]
/** Numbers are sent as they were typed, and as 0 where nobody has. */
type Sent = { [K in Filled]: Info[K] extends 'number' ? string | 0 : string }
const filled = (Object.keys(info) as Filled[]).filter((key) => info[key] === 'text' || info[key] === 'number')

/** Of some codes the product tells the names as well. */
const names = ['fclrName', 'fKitName', 'fGroupName', 'fTypeName', 'fRmTypeName'] as const

/** A product while somebody fills it in. Names of codes are only shown. */
export type ProductForm = Record<Filled | (typeof names)[number] | 'DistName' | 'fBrandName', string> & {
  /** Its code can't be changed any more. */
  isKnown: boolean
  /** Whether the person may know what it is bought at. */
  seesCosts: boolean
  /** What it was before. */
  stored?: ProductMaster
}

/** A new product, or one that is known. Its factory and brand are known by their codes alone. */
export function productForm(product: ProductMaster | undefined, seesCosts: boolean): ProductForm {
  const known = textsOf<Partial<ProductMaster>, Filled | (typeof names)[number]>(product ?? {}, [...filled, ...names])
  const shown = { ...known, DistName: known.DistCode, fBrandName: known.fBrandCode }
  return { ...shown, isKnown: !!product, seesCosts, stored: product }
}

export function productInfo(form: ProductForm) {
  const sent: Record<string, unknown> = kept(form.stored, info)
  for (const key of filled) sent[key] = form[key] || (info[key] === 'number' ? 0 : '')
  return { ...sent, ffgDesc: form.ffgDesc || '0*0*0' } as Sent
}
