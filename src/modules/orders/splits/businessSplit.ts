import { ownStores, type StaffEntry } from '@/business/lookup/organisation'
import type { OrderDetail } from '@/business/order/records'
import { callWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { Row } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import {
  amountEditor,
  amountField,
  amountRow,
  asksBeforeDeleting,
  leftFor,
  type SplitExtras,
  type StaffShare,
  type StoreShare,
  sharesOf,
  staffRow,
  staffShareFault,
  storeShareFault,
  sumOfShares,
  sums,
  toldTotal,
} from './shares'

/** A salesperson's share counts for a store. */
interface SellerShare extends StaffShare, StoreShare {}

interface BusinessSplit {
  /** The order as it is handed on and goes back. */
  order: string
  DisAmount: number
  sellers: SellerShare[]
  sellersTotal: string
  stores: StoreShare[]
  storesTotal: string
}

const storeRow = {
  label: '分店',
  key: 'ComName',
  code: 'ComCode',
  as: 'option',
  from: ownStores,
  guard: 2000,
  hint: '请选择分店',
} satisfies Row<StoreShare>

/** Who gets the credit for an order: its salespeople, and their stores. */
export default documentForm<BusinessSplit, SplitExtras, OrderDetail>({
  title: (adds) => (adds ? '添加分单' : '修改分单'),
  adds: ({ orderNo }) => !orderNo,
  load: ({ orderNo }) => (orderNo ? { path: '/order/getdetail', method: 'GET', fields: { orderNo } } : undefined),
  start({ datacodeB: [known] }, loaded) {
    const { list, jobset, branchset } = loaded ?? {}
    const order = list?.[0] ?? known
    return {
      order: JSON.stringify(order),
      DisAmount: order?.DisAmount ?? 0,
      sellers: sharesOf(jobset, ({ JobNum, StaffName, branchcode, BranchName }) => ({
        JobNum,
        StaffName,
        ComCode: branchcode,
        ComName: BranchName,
      })),
      sellersTotal: toldTotal(jobset),
      stores: sharesOf(branchset, ({ comCode, ComName }) => ({ ComCode: comCode, ComName })),
      storesTotal: toldTotal(branchset),
    }
  },
  rows: [],
  lines: [
    {
      key: 'sellers',
      tab: '销售员分单',
      sums: sums(({ sellersTotal }) => sellersTotal),
      card: [field('销售员', 'StaffName'), field('分店', 'ComName')],
      amount: amountField,
      sources: [
        {
          text: '添加分单',
          title: '添加分单信息',
          rows: [
            {
              ...staffRow,
              fills: ({ BranchCode, comName }: StaffEntry) => ({ ComCode: BranchCode, ComName: comName }),
            },
            storeRow,
            amountRow,
          ],
          start: ({ DisAmount, sellers }) => ({
            ...{ JobNum: '', StaffName: '', ComCode: '', ComName: '' },
            fFDAmount: leftFor(DisAmount, sellers),
          }),
          refuses: staffShareFault,
        },
      ],
      editor: amountEditor,
      mayDelete: asksBeforeDeleting,
      edited: ({ sellers }) => ({ sellersTotal: sumOfShares(sellers) }),
      added: ({ sellers }) => ({ sellersTotal: sumOfShares(sellers) }),
      deleted: ({ sellers }) => ({ sellersTotal: sumOfShares(sellers) }),
    },
    {
      key: 'stores',
      tab: '分店分单',
      sums: sums(({ storesTotal }) => storesTotal),
      card: [field('分店', 'ComName')],
      amount: amountField,
      sources: [
        {
          text: '添加分单',
          title: '添加分单信息',
          rows: [storeRow, amountRow],
          start: ({ DisAmount, stores }) => ({ ComCode: '', ComName: '', fFDAmount: leftFor(DisAmount, stores) }),
          refuses: storeShareFault,
        },
      ],
      editor: amountEditor,
      mayDelete: asksBeforeDeleting,
      edited: ({ stores }) => ({ storesTotal: sumOfShares(stores) }),
      added: ({ stores }) => ({ storesTotal: sumOfShares(stores) }),
      deleted: ({ stores }) => ({ storesTotal: sumOfShares(stores) }),
    },
  ],
  save: ({ adds, form: { order, sellers, stores } }) => ({
    path: '/Order/SQLModifyFDOrder',
    fields: {
      strOrder: order,
      strOrderUserfdItem: JSON.stringify(
        sellers.map(({ JobNum, fFDAmount, ComCode, ComName }) => ({
          JobNum,
          fFDAmount,
          [adds ? 'BranchCode' : 'branchcode']: ComCode,
          comName: ComName,
        })),
      ),
      strOrderBranchfdItem: JSON.stringify(
        stores.map(({ ComName, ComCode, fFDAmount }) => ({
          ComName2: ComName,
          ComCode2: ComCode,
          fFDAmount2: fFDAmount,
        })),
      ),
    },
  }),
  tells: () => callWindow('order_details', 'refresh'),
})
