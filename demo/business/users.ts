import { brands } from './brands.ts'
import { type Business, records } from './business.ts'
import type { Role } from './rights.ts'
import { type Staff, staff } from './staff.ts'
import { stores } from './stores.ts'

/** What somebody may do in a store, or with a brand. */
export interface Powers {
  browse: boolean
  add: boolean
  change: boolean
  remove: boolean
  everything: boolean
}

/** The account of a staff member in the business's system. Their password and roles are known with them. */
export interface User {
  /** The staff id. */
  id: string
  member: Staff
  /** By the codes of stores and brands. */
  powers: Map<string, Powers>
  /** Works for the whole store. */
  ofStore: boolean
  /** The app opens with the driver's pages. */
  delivers: boolean
  /** May use the app. */
  usesApp: boolean
  /** The computer that the account is bound to. */
  computer: string
}

/** The roles that people are given, and what they are for. */
export const roleGroups: { id: string; role: Role; name: string; about: string }[] = [
  { id: 'R01', role: 'manager', name: '店长', about: '管理本店的订单、审批、报表和员工' },
  { id: 'R02', role: 'accountant', name: '财务', about: '收付款、记账和对账' },
  { id: 'R03', role: 'warehouse', name: '仓库', about: '入库、出库、调拨和盘点' },
  { id: 'R04', role: 'sales', name: '门店导购', about: '接待客户、开单和跟进' },
  { id: 'R05', role: 'driver', name: '配送', about: '送货、安装和签收' },
]

/** Stores and brands, for which rights are given line by line. */
export const placesOf = ({ all }: Pick<Business, 'all'>) => [
  ...all(stores).map(({ id, name }) => ({ id, name, kind: '分店' as const })),
  ...all(brands).map(({ id, name }) => ({ id, name, kind: '品牌' as const })),
]

/** Who sells sees their own store; everybody else sees all of them. */
export const users = records<User>('users', (business) =>
  business.all(staff).map((member) => {
    const sells = member.role === 'sales'
    const leads = member.role === 'manager'
    return {
      id: member.id,
      member,
      powers: new Map(
        placesOf(business).map(({ id, kind }) => {
          const isOwn = id === member.store.id
          return [
            id,
            {
              browse: !sells || isOwn || kind === '品牌',
              add: isOwn || leads,
              change: isOwn || leads,
              remove: isOwn && leads,
              everything: isOwn && leads,
            },
          ]
        }),
      ),
      ofStore: leads,
      delivers: member.role === 'driver',
      usesApp: true,
      computer: '',
    }
  }),
)

export const mayBrowse = ({ find }: Pick<Business, 'find'>, staffId: string, place: string) =>
  !!find(users, staffId)?.powers.get(place)?.browse
