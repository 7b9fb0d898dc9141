import { records } from './business.ts'

export interface Product {
  ffgcode: string
  ffgName: string
  /** Measures. */
  ffgDesc: string
  fClrCode: string
  fClrName: string
  fBrandCode: string
  fBrandName: string
  fGroupName: string
  fRmTypeName: string
  fUnit: string
  /** Sold at, and bought at. */
  fStdUp: number
  fPchsUP: number
  /** The name under which its picture lies in the photo folder. */
  fPic: string
  /** The file in `photos` that this is. */
  photo: string
}

const brandNames: Record<string, string> = { MJ: '慕居', SM: '拾木', YZ: '云枕' }

const product = (
  ffgcode: string,
  ffgName: string,
  ffgDesc: string,
  [fClrCode, fClrName]: [string, string],
  fGroupName: string,
  fRmTypeName: string,
  fStdUp: number,
  photo: string,
): Product => {
  const fBrandCode = ffgcode.slice(0, 2)
  return {
    ffgcode,
    ffgName,
    ffgDesc,
    fClrCode,
    fClrName,
    fBrandCode,
    fBrandName: brandNames[fBrandCode] ?? '',
    fGroupName,
    fRmTypeName,
    fUnit: '件',
    fStdUp,
    fPchsUP: Math.round(fStdUp * 0.56),
    fPic: ffgcode,
    photo,
  }
}

export const products = records<Product>('products', () => [
  product('MJ-SF2380', '云朵三人布艺沙发', '2380×960×820', ['MH', '米灰'], '沙发', '客厅', 6980, 'sofa'),
  product('MJ-SF3200', '云朵四人布艺沙发', '3200×960×820', ['MH', '米灰'], '沙发', '客厅', 9280, 'sofa'),
  product('MJ-XY780', '半山真皮休闲单椅', '780×820×860', ['JT', '焦糖'], '休闲椅', '客厅', 3260, 'armchair'),
  product('MJ-CJ900', '双层圆形茶几组合', '900+560', ['BS', '白色'], '茶几', '客厅', 2360, 'coffee'),
  product('MJ-DSG2000', '白橡电视柜', '2000×400×450', ['BX', '白橡'], '电视柜', '客厅', 3680, 'tvcabinet'),
  product('MJ-LD1650', '暖光落地灯', '380×1650', ['NB', '暖白'], '灯具', '客厅', 680, 'lamp'),
  product('SM-CZ1600', '鱼肚白岩板餐桌', '1600×850×750', ['YD', '鱼肚白'], '餐桌', '餐厅', 4580, 'table'),
  product('SM-CZ1800', '鱼肚白岩板长餐桌', '1800×900×750', ['YD', '鱼肚白'], '餐桌', '餐厅', 5280, 'table'),
  product('SM-CY480', '一木软垫餐椅', '480×520×830', ['YM', '原木'], '餐椅', '餐厅', 880, 'chair'),
  product('SM-SZ1200', '单斗书桌', '1200×600×750', ['YM', '原木'], '书桌', '书房', 2480, 'desk'),
  product('YZ-C1800', '雾蓝软包双人床', '1800×2000', ['WL', '雾蓝'], '床', '卧室', 5980, 'bed'),
  product('YZ-CD1800', '静眠乳胶床垫', '1800×2000×220', ['BS', '白色'], '床垫', '卧室', 3980, 'mattress'),
  product('YZ-CTG500', '二斗床头柜', '500×400×480', ['BX', '白橡'], '床头柜', '卧室', 980, 'nightstand'),
  product('YZ-YG2000', '双色四门衣柜', '2000×600×2200', ['SS', '双色'], '衣柜', '卧室', 7680, 'wardrobe'),
])
