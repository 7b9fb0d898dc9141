import {
  type ActivityRow,
  type ActivityShare,
  type CaseSections,
  type CaseShare,
  type ProductShare,
  places,
} from '../../src/modules/sharing/records.ts'
import type { Business } from './business.ts'
import { records } from './business.ts'
import { dayCode, daysBefore } from './calendar.ts'
import { events } from './events.ts'
import { type Product, products, usualColour } from './products.ts'
import { staff } from './staff.ts'

/** What shares are marked with. */
export const shareTags = records<{ id: string; name: string }>('share tags', () =>
  ['新品', '热卖', '小户型', '大平层', '现代简约', '奶油风', '新中式', '限时活动'].map((name, index) => ({
    id: `S${String(index + 1).padStart(2, '0')}`,
    name,
  })),
)

/** Something that staff send to customers: what they read of it, as the app has it, and how often it was sent. */
export interface Share<Content> {
  /** Its number; the mini-program knows it by the serial one. */
  id: string
  serial: number
  /** The codes of its tags. */
  tags: string[]
  sent: number
  content: Content
}

export const firstSerial = 300

/** The next share of a kind, whose numbers begin alike. */
export function shareOf<Content extends { billNo: string }>(
  { today }: Business,
  prefix: string,
  at: number,
  content: Omit<Content, 'billNo'>,
  tags: string[] = [],
): Share<Content> {
  const id = `${prefix}${dayCode(daysBefore(today, Math.max(0, 40 - at * 3), 9))}${String(at + 1).padStart(4, '0')}`
  return { id, serial: firstSerial + at, tags, sent: 0, content: { ...content, billNo: id } as Content }
}

export type Case = CaseShare & CaseSections

interface Told {
  title: string
  project: string
  address: string
  rooms: string
  picture: string
  tags: string[]
  sections: [title: string, text: string, ...pictures: string[]][]
}

const homes: Told[] = [
  {
    title: '云海花园暖木之家',
    project: '云海花园 3 栋 1802',
    address: '南山区云海路 16 号',
    rooms: '3 房 2 厅 118 ㎡',
    picture: 'room-living room-dining room-study',
    tags: ['S03', 'S05'],
    sections: [
      ['餐厅：一张桌子三种用法', '岩板台面不怕烫，早餐、作业、周末的火锅都在这里。', 'room-dining'],
      ['主卧：一整面雾蓝', '软包床头和床架同色，床头柜抽屉带缓冲，夜里取东西不吵人。', 'room-bedroom', 'nightstand'],
      ['', '全屋柜子用同一块白橡木，纹理从玄关一路接到书房。'],
    ],
  },
  {
    title: '滨江壹号，会呼吸的大平层',
    project: '滨江壹号 A 座 2601',
    address: '福田区滨河大道 208 号',
    rooms: '4 房 2 厅 186 ㎡',
    picture: 'room-study room-living',
    tags: ['S04', 'S05'],
    sections: [
      ['书房：两个人各有一边', '书桌靠窗，书柜到顶；门一关，会议里听不见孩子。', 'room-study', 'desk', 'wardrobe'],
      ['客厅：沙发不靠墙', '沙发背后留出一米走道，阳台的光一直照到餐边柜。', 'room-living'],
    ],
  },
  {
    title: '六十平的新婚小家',
    project: '青年里 5 栋 903',
    address: '龙岗区青年路 5 号',
    rooms: '2 房 1 厅 62 ㎡',
    picture: 'room-bedroom',
    tags: ['S03', 'S06'],
    sections: [
      ['床下藏着两只行李箱', '高箱床的气压杆单手就能抬起，换季被子全在里面。', 'bed'],
      ['茶几可大可小', '两张圆几叠在一起，朋友来了就拉开。', 'coffee'],
    ],
  },
  {
    title: '给爸妈换一套好起身的沙发',
    project: '桂苑 12 栋 301',
    address: '罗湖区桂园路 33 号',
    rooms: '3 房 1 厅 96 ㎡',
    picture: 'room-living',
    tags: ['S07'],
    sections: [['坐高 45 厘米，扶手够硬', '老人撑着扶手就能站起来，布套整个拆下来机洗。', 'sofa', 'armchair']],
  },
  {
    title: '把餐厅让给聚会',
    project: '香蜜湖畔 8 栋 1503',
    address: '福田区香蜜湖路 9 号',
    rooms: '4 房 2 厅 143 ㎡',
    picture: 'room-dining',
    tags: ['S04'],
    sections: [['八个人坐得下', '餐桌拉开是 1.8 米，椅子叠放在餐边柜旁。', 'table', 'chair']],
  },
  {
    title: '两个孩子的书房',
    project: '学府一号 2 栋 704',
    address: '南山区学府路 88 号',
    rooms: '3 房 2 厅 125 ㎡',
    picture: 'room-study',
    tags: ['S05'],
    sections: [['一张两米长的桌子', '中间一盏灯，左右各一个抽屉，谁的东西归谁。', 'desk', 'lamp']],
  },
  {
    title: '民宿客房，三天进场',
    project: '大鹏海岸民宿',
    address: '大鹏新区较场尾 21 号',
    rooms: '6 间客房',
    picture: 'room-bedroom',
    tags: ['S02'],
    sections: [['床垫统一，布草好换', '六间房同一尺寸，备两套床笠就够。', 'mattress']],
  },
  {
    title: '旧家具留下，只换了客厅',
    project: '莲花北 18 栋 502',
    address: '福田区莲花路 18 号',
    rooms: '2 房 1 厅 74 ㎡',
    picture: '',
    tags: [],
    sections: [['', '老红木柜子配米灰沙发，新旧之间用一张地毯过渡。']],
  },
]

export const caseShares = records<Share<Case>>('case shares', (business) => {
  const { all, photoAddress } = business
  const addresses = (names: string) => names.split(' ').filter(Boolean).map(photoAddress).join('|')
  return homes.map(({ title, project, address, rooms, picture, tags, sections }, index) => {
    const contact = all(staff)[index % 4]
    const told = places.flatMap((place) => {
      const [heading = '', text = '', ...pictures] = sections[place - 1] ?? []
      return [
        [`fTitle${place}`, heading],
        [`fcontent${place}`, text],
        [`fImages${place}`, addresses(pictures.join(' '))],
      ]
    })
    const content = {
      fTitle: title,
      fsjsName: ['沈一鸣', '林乔', ''][index % 3] ?? '',
      fViewCount: [218, 96, 41, 0, 12, 33, 7, 0][index] ?? 0,
      fImages: addresses(picture),
      fTitledesc: project,
      fTitledesc1: address,
      fTitledesc2: rooms,
      fContactPerson: contact?.name ?? '',
      fContactMobile: contact?.phone ?? '',
      ...(Object.fromEntries(told) as CaseSections),
    }
    return shareOf<Case>(business, 'AL', homes.length - index, content, tags)
  })
})

/** What a product's share shows of the product itself. */
export const attributesOf = (product: Product | undefined) => ({
  fbrandCode: product?.brand.name ?? '',
  fRmTypename: product?.material ?? '',
  ftypeName: product?.group ?? '',
  fclrName: product ? usualColour(product).name : '',
  ffgdesc: product?.measures ?? '',
})

export const productShares = records<Share<ProductShare>>('product shares', (business) => {
  const { all, photoAddress } = business
  const shown = all(products).filter(({ picture }, index) => picture && index % 8 === 1)
  return shown.slice(0, 12).map((product, index) =>
    shareOf<ProductShare>(
      business,
      'CF',
      12 - index,
      {
        ffgcode: product.id,
        ffgname: product.name,
        fBuyCount: 1 + (index % 3),
        SellingUp: Math.round(product.listPrice * 0.009) * 100 - 20,
        MarketUp: product.listPrice,
        fImages: [product.id, ...(index % 2 ? [] : ['room-living'])].map(photoAddress).join('|'),
        fItemImages: index % 3 ? '' : ['room-dining', 'room-study'].map(photoAddress).join('|'),
        ...attributesOf(product),
      },
      [index % 2 ? 'S01' : 'S02'],
    ),
  )
})

/** What the server tells of a share leaves out which event it belongs to; the list says it. */
export type SharedEvent = ActivityShare & Pick<ActivityRow, 'fsno'>

export const activityShares = records<Share<SharedEvent>>('activity shares', (business) =>
  business
    .all(events)
    .filter(({ picture }) => picture)
    .map(({ id, name, price, bookings, picture }, index) =>
      shareOf<SharedEvent>(
        business,
        'HF',
        4 - index,
        {
          Activitydesc: name,
          fAmount: price,
          fBuyCount: bookings,
          fImages: business.photoAddress(picture),
          fsno: id,
        },
        ['S08'],
      ),
    ),
)
