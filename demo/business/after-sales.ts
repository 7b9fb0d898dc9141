import { records } from './business.ts'
import type { Customer } from './customers.ts'
import { type Delivery, deliveries } from './deliveries.ts'
import type { Order, OrderLine } from './orders.ts'
import { papers } from './papers.ts'
import { type Staff, staff } from './staff.ts'
import type { Store } from './stores.ts'

/** What a customer complains of or wants repaired. */
export interface AfterSalesCase {
  id: string
  customer: Customer
  /** The order and the delivery that it's about, as far as anybody knows, and when those were. */
  order?: Order
  delivery?: Delivery
  bought: string
  sent: string
  store: Store
  seller: Staff
  written: string
  address: string
  /** Of the order's goods, those that it is about. */
  lines: CaseLine[]
  request: string | null
  suggestion: string | null
  /** Who complains, and of which part of the business. */
  complainant: string
  accused: string
  /** What was done, by whom and when; empty until something was. */
  done: string
  feedback: string
  handledBy?: Staff
  handled: string
  /** Spent on it, and taken for it. */
  spent: number
  taken: number
  remark: string
  pictures: string[]
  reviewed: boolean
  locked: boolean
  finished: boolean
}

export interface CaseLine extends Pick<OrderLine, 'product' | 'colour' | 'quantity'> {
  request: string
}

interface Complaint {
  /** The group of the product that it is about. */
  group: string
  request: string | null
  suggestion: string | null
  done: string
  spent: number
  taken: number
}

const complaints: Complaint[] = [
  {
    group: '餐桌',
    request: '餐桌面有一道划痕，收货时没有注意到',
    suggestion: '安排师傅上门抛光',
    done: '上门抛光，划痕已不可见',
    spent: 120,
    taken: 0,
  },
  {
    group: '沙发',
    request: '沙发右侧扶手塌陷',
    suggestion: '换填充棉，保修期内免费',
    done: '已换扶手填充棉',
    spent: 260,
    taken: 0,
  },
  { group: '书柜', request: '书柜放不平，有点晃', suggestion: null, done: '电话指导调平柜脚', spent: 0, taken: 0 },
  {
    group: '衣柜',
    request:
      '主卧衣柜四扇门关上后缝隙不一样大，最右一扇会自己弹开；床头柜上层抽屉推到底有异响。客户周末两天都在家，请提前约时间，并带上同色补漆笔。',
    suggestion: '先调铰链，滑轨异响则更换',
    done: '铰链已调，换滑轨一副',
    spent: 180,
    taken: 60,
  },
  {
    group: '床',
    request: '搬家后需要重新安装床和衣柜',
    suggestion: '按拆装收费',
    done: '拆装完成\n床 150 元\n衣柜 330 元',
    spent: 300,
    taken: 480,
  },
]

export const afterSalesCases = records<AfterSalesCase>('after-sales cases', (business, chance) => {
  const { today, all, find, photoAddress } = business
  const delivered = all(deliveries).filter(({ state }) => state === '已安装')
  return papers(today, chance, 'SH', 27, 3).map((paper, index): AfterSalesCase => {
    const complaint = complaints[index % complaints.length] as Complaint
    const about = delivered.filter(
      ({ order, agreed }) =>
        agreed < paper.written && order?.lines.some(({ product }) => product.group === complaint.group),
    )
    const delivery = about[index % Math.min(about.length, 12)] ?? (delivered.at(-1) as Delivery)
    const order = delivery.order as Order
    const done = paper.locked || index % 5 === 4
    const lines = order.lines.filter(({ product }) => product.group === complaint.group)
    return {
      id: paper.id,
      customer: order.customer,
      order,
      delivery,
      bought: order.written,
      sent: delivery.agreed,
      store: order.store,
      seller: order.seller,
      written: paper.written,
      address: index % 9 === 7 ? '' : order.address,
      lines: lines.map(({ product, colour }) => ({
        product,
        colour,
        quantity: 1,
        request: complaint.request?.slice(0, 12) ?? '',
      })),
      request: complaint.request,
      suggestion: complaint.suggestion,
      complainant: order.customer.name,
      accused: '',
      done: done ? complaint.done : '',
      feedback: paper.approved ? '客户满意' : '',
      handledBy: done ? find(staff, 'SH002') : undefined,
      handled: done ? paper.written : '',
      spent: done ? complaint.spent : 0,
      taken: done ? complaint.taken : 0,
      remark: '',
      pictures: index % 3 ? lines.slice(0, 1).map(({ product }) => photoAddress(product.photo)) : [],
      reviewed: done,
      locked: paper.locked,
      finished: paper.approved,
    }
  })
})
