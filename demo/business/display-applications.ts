import { records } from './business.ts'
import { daysFrom, timeText } from './calendar.ts'
import type { Colour } from './colours.ts'
import { papers } from './papers.ts'
import { type Product, products } from './products.ts'
import { type Staff, sellers } from './staff.ts'
import type { Store } from './stores.ts'

/** What a store wants to show its visitors. */
export interface DisplayApplication {
  id: string
  store: Store
  by: Staff
  written: string
  /** The day by which the goods are to stand in the store. */
  due: string
  remark: string
  printed: number
  pictures: string[]
  locked: boolean
  approved: boolean
  lines: DisplayLine[]
}

export interface DisplayLine {
  id: number
  product: Product
  colour: Colour
  quantity: number
  /** How many have been bought for it, and how many of them are there. */
  bought: number
  arrived: number
  madeTo: string
  remark: string
}

const remarks = ['新品上样', '', '替换旧款样品\n旧款特价处理', '门口橱窗']

export const displayApplications = records<DisplayApplication>('display applications', (business, chance) =>
  papers(business.today, chance, 'BC', 16, 9).map((paper, index): DisplayApplication => {
    const by = chance.oneOf(sellers(business))
    const stocked = business.all(products).filter(({ discontinued }) => !discontinued)
    const from = (index * 11) % (stocked.length - 4)
    return {
      id: paper.id,
      store: by.store,
      by,
      written: paper.written,
      due: timeText(daysFrom(new Date(paper.written), 20)),
      remark: remarks[index % remarks.length] as string,
      printed: index % 3,
      pictures: index % 3 ? [] : [business.photoAddress('sofa')],
      locked: paper.locked,
      approved: paper.approved,
      lines: stocked.slice(from, from + 1 + (index % 4)).map((product, at) => ({
        id: at + 1,
        product,
        colour: product.colours[0] as Colour,
        quantity: 1,
        bought: paper.locked ? 1 : 0,
        arrived: paper.approved ? 1 : 0,
        madeTo: '',
        remark: '',
      })),
    }
  }),
)
