import { staffOf } from '@/business/lookup/organisation'
import type { OrderHeader, Split } from '@/business/order/records'
import type { Action } from '@/kit/action/action'
import { type Field, field } from '@/kit/card/field'
import type { Row } from '@/kit/form/definition'
import { subtract, sumOf, toFiexds } from '@/kit/money'

/** What the editors are opened with. Only where an order has splits already its number comes along. */
export interface SplitExtras {
  datacodeB: OrderHeader[]
  goodItems: object[]
  orderNo?: string
}

/** A share in the credit for an order, with its amount as it was typed or as the server has it. */
export interface Share {
  fFDAmount: string
}
export interface StaffShare extends Share {
  JobNum: string
  StaffName: string
}
export interface StoreShare extends Share {
  ComCode: string
  ComName: string
}

export const sharesOf = <S extends Split, L>(splits: S[] | null | undefined, whose: (split: S) => L) =>
  (splits ?? []).map((split) => ({ ...whose(split), fFDAmount: String(split.fFDAmount ?? '') }))

/** What the server says that the shares of one kind come to. */
export const toldTotal = (splits: Split[] | null | undefined) => String(splits?.[0]?.fFDAmountAll ?? 0)
/** What they come to as they stand. Whether that fits the order is for the server to say. */
export const sumOfShares = (shares: Share[]) => sumOf(shares.map(({ fFDAmount }) => fFDAmount))

const amountFault = ({ fFDAmount }: Share) => {
  if (!fFDAmount) return '分单金额不能为空'
  return Number(fFDAmount) > 0 ? undefined : '分单金额必须大于0'
}
export const staffShareFault = (share: StaffShare) => (share.JobNum ? amountFault(share) : '销售员不能为空')
export const storeShareFault = (share: StoreShare) => (share.ComCode ? amountFault(share) : '分店不能为空')

/** What nobody has been given yet: a new share begins with it. */
export function leftFor(whole: number, shares: Share[]): string {
  const left = subtract(whole, sumOfShares(shares))
  return Number(left) > 0 ? left : ''
}

export const amountField = field<Share>('金额', ({ fFDAmount }) => toFiexds(fFDAmount, 2))
/** The order's amount, and what the shares of one kind come to. */
export const sums = <F extends { DisAmount: number }>(shared: (form: F) => string): Field<F>[] => [
  field('订单总金额', ({ DisAmount }) => toFiexds(DisAmount, 2)),
  field('合计', (form) => toFiexds(shared(form), 2), { look: 'strong' }),
]
export const amountRow = {
  label: '金额',
  key: 'fFDAmount',
  as: 'money',
  hint: '请输入金额',
} satisfies Row<Share>
/** Changes an amount; whose it is stays. */
export const amountEditor = { title: '修改分单信息', rows: [amountRow], refuses: amountFault }
export const staffRow = {
  label: '销售员',
  key: 'StaffName',
  code: 'JobNum',
  as: 'option',
  from: staffOf('all', 'GET'),
  guard: 2000,
  hint: '请选择销售员',
} satisfies Row<StaffShare>

export const asksBeforeDeleting: Action<unknown> = [{ confirm: '是否删除该条分单信息！！！' }]
