import type { OrderDetail, Split } from '@/business/order/records'
import type { Opening } from '@/host/windows'
import { handedOn, type Order } from './order'

/** The shares of one kind that people or stores have in the credit for an order. */
interface SplitGroup {
  heading: string
  shares: { name: string; store?: string; amount: number }[]
}

/** Two kinds of shares that are shown and changed together. */
export interface SplitTab {
  groups: (reply: OrderDetail) => SplitGroup[]
  adds: (order: Order) => Opening
  changes: (order: Order) => Opening
}

const group = <S extends Split>(
  heading: string,
  splits: S[] | null | undefined,
  whose: (split: S) => { name: string; store?: string },
): SplitGroup => ({ heading, shares: (splits ?? []).map((split) => ({ ...whose(split), amount: split.fFDAmount })) })

const staff = ({ StaffName }: { StaffName: string }) => ({ name: StaffName })

export const businessSplit: SplitTab = {
  groups: ({ jobset, branchset }) => [
    group('销售员分单', jobset, ({ StaffName, BranchName }) => ({ name: StaffName, store: BranchName })),
    group('分店分单', branchset, ({ ComName }) => ({ name: ComName })),
  ],
  adds: (order) => ['BusinesSsplitting', handedOn(order)],
  changes: (order) => ['ModifySplitOrder', { ...handedOn(order), orderNo: order.number }],
}

export const channelSplit: SplitTab = {
  groups: ({ Marketset, jobSJset }) => [group('渠道分单', Marketset, staff), group('设计师分单', jobSJset, staff)],
  adds: (order) => ['channelDesigner_add', handedOn(order)],
  changes: (order) => ['ChannelDesigner', { ...handedOn(order), orderNo: order.number }],
}
