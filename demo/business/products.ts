import { type Brand, brands } from './brands.ts'
import { records } from './business.ts'
import { type Colour, colours } from './colours.ts'
import { isFactory, type Partner, partners } from './partners.ts'
import { ranges } from './ranges.ts'

export interface Product {
  id: string
  name: string
  /** Length, width and height in millimetres, as the catalogue writes them. */
  measures: string
  brand: Brand
  factory: Partner
  group: string
  room: string
  style: string
  material: string
  /** The first is the usual one. */
  colours: Colour[]
  unit: string
  listPrice: number
  purchasePrice: number
  /** What it costs as long as it's on offer. */
  specialPrice?: number
  /** Can be made to other measures. */
  madeToMeasure: boolean
  /** The number below its bar code. */
  barCode: string
  /** In how many packages a piece comes, and their volume in cubic metres. */
  packages: number
  volume: number
  remark: string
  description: string
  /** Isn't sold any more. */
  discontinued: boolean
  /** The name under which its picture lies in the photo folder; some have none. */
  picture: string
  /** The file in `photos` that this is. */
  photo: string
  /** What somebody has written down besides, under the names that the server has for it. */
  notes: Record<string, string | number>
}

/** 13 digits, of which the last checks the others. */
function barCodeOf(number: number) {
  const digits = `6920${String(number).padStart(8, '0')}`
  const sum = [...digits].reduce((total, digit, at) => total + Number(digit) * (at % 2 ? 3 : 1), 0)
  return digits + ((10 - (sum % 10)) % 10)
}

/** Many names say it; otherwise it's what such things are made of. */
const materials: [RegExp, string][] = [
  [/真皮/, '头层牛皮'],
  [/布艺|软包/, '棉麻'],
  [/科技布/, '科技布'],
  [/岩板/, '岩板'],
  [/乳胶|床垫/, '天然乳胶'],
  [/沙发|休闲椅/, '绒布'],
  [/灯/, '铁艺'],
  [/./, '白橡木'],
]
/** What the catalogue says of them. */
const sentences: Record<string, string> = {
  头层牛皮: '头层黄牛皮，附保养说明；框架质保五年。',
  棉麻: '布套可拆洗，框架质保三年。',
  科技布: '耐磨易清洁，框架质保三年。',
  岩板: '耐高温耐刮，边角请勿磕碰；质保三年。',
  天然乳胶: '外套可拆洗，支持 30 天试睡。',
  绒布: '布套可拆洗，框架质保三年。',
  铁艺: '含 LED 光源，质保一年。',
  白橡木: '环保板材，附检测报告；质保三年。',
}
const materialOf = (name: string, group: string) => materials.find(([word]) => word.test(name + group))?.[1] ?? ''

/** Most furniture is plain. */
const styles: Record<number, string> = { 2: '北欧', 4: '轻奢', 5: '新中式' }

/** Prices end on 80. */
const rounded = (price: number) => Math.round(price / 100) * 100 - 20

export const products = records<Product>('products', ({ all, find }) => {
  const catalogue = ranges.flatMap((range) =>
    range.series.flatMap((series) => range.sizes.map((size) => ({ range, series, size }))),
  )
  return catalogue.map(
    ({ range, series: [code, name, shades, factor], size: [size, word, measures, price] }, index) => {
      const id = `${range.brand}-${code}${size}`
      const material = materialOf(name, range.group)
      const listPrice = factor === 1 ? price : rounded(price * factor)
      const factories = all(partners).filter((one) => isFactory(one) && one.brand?.id === range.brand)
      const [length = 0, width = 0, height = 500] = measures.split(/[×+]/).map(Number)
      return {
        id,
        name: name.replace('{}', word),
        measures,
        brand: find(brands, range.brand) as Brand,
        factory: factories[index % factories.length] as Partner,
        group: range.group,
        room: range.room,
        style: styles[index % 7] ?? '现代简约',
        material,
        colours: shades.split(' ').map((shade) => find(colours, shade) as Colour),
        unit: range.group === '沙发' ? '套' : '件',
        listPrice,
        purchasePrice: Math.round(listPrice * 0.56),
        specialPrice: index % 9 === 4 ? Math.round(listPrice * 0.72) : undefined,
        madeToMeasure: ['沙发', '衣柜', '书柜', '餐桌', '床'].includes(range.group),
        barCode: barCodeOf(10_000 + index * 37),
        packages: range.packages,
        volume: Math.round((length * (width || length) * height) / 1e7) / 100,
        remark: index % 11 === 6 ? '预订 30 天' : '',
        description: index % 4 ? '' : (sentences[material] ?? ''),
        discontinued: index % 47 === 46,
        picture: index % 31 === 30 ? '' : id,
        photo: range.photo,
        notes: {},
      }
    },
  )
})

export const usualColour = ({ colours: [first] }: Product) => first as Colour

/** Whether a product is found by a part of its name or its code. */
export const isCalled = ({ id, name }: Product, text: string) => id.includes(text) || name.includes(text)
