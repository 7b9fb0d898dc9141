import { stores } from '@/business/lookup/organisation'
import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import { scanDesk } from '@/kit/scan/scanDesk'
import { joined } from '@/kit/values'
import { currentUser } from '@/server/session'
import {
  asksToTakeAlong,
  inWarehouse,
  needsWarehouse,
  noScans,
  positionRow,
  type WarehouseForm,
  warehouseRow,
} from './header'

interface DeliveryForm extends WarehouseForm {
  branch: string
  comCode: string
  so: string
}

/** An order whose goods can go to the customer. */
export interface OpenOrder {
  so: string
  /** The number on the paper form. */
  SCSO: string
  CustName: string
  CustMob: string
  CustCode: string
  Stime: string
  CustAddress: string
}

const ordersOfBranch: FieldChooser<OpenOrder, DeliveryForm> = {
  request: ({ comCode }) => ({
    path: '/StoOut/fGetSOforCustSend',
    method: 'GET',
    fields: { strComName: comCode, strCust: '' },
  }),
  rows: ({ torderUsed }: { torderUsed: OpenOrder[] }) => torderUsed,
  stop: needsWarehouse,
  searchHint: '请输入订单单号搜索',
  searches: ['so', 'SCSO', 'CustName', 'CustMob', 'CustAddress'],
  card: [
    field('客户名称', ({ CustName, CustMob }) => joined`${CustName}（${CustMob}）`),
    field('流水单号', 'so'),
    field('手工单号', 'SCSO'),
    field('客户代号', 'CustCode'),
    field('送货时间', 'Stime', { date: true }),
    field('地址', 'CustAddress', { wide: true }),
  ],
  marked: (order, { so }) => order.so === so,
  lastTapCounts: true,
  fills: ({ so }) => ({ so }),
}

export default scanDesk<DeliveryForm>({
  title: '扫码送货',
  header: {
    start: () => {
      const { UserAdress = '', UserComCode = '' } = currentUser() ?? {}
      return { ...noScans(), branch: UserAdress, comCode: UserComCode, so: '' }
    },
    rows: [
      [
        warehouseRow({ half: true }),
        {
          label: '分店',
          key: 'branch',
          code: 'comCode',
          as: 'option',
          from: stores,
          hint: '请选择分店',
          guard: 1000,
          half: true,
        },
        { label: '客户订单', key: 'so', as: 'sheet', from: ordersOfBranch, hint: '请选择客户订单' },
      ],
    ],
    changed: (_, key) => key === 'branch' && { so: '' },
  },
  mayChoose: asksToTakeAlong(({ chosen, form }) => {
    if (chosen.storeCode && form.storeCode) return `仓库 ${chosen.storeName}`
    return form.so && ((chosen.so && `订单 ${chosen.so}`) || ('comCode' in chosen && '新选的订单'))
  }),
  position: positionRow(),
  needs: [needsWarehouse],
  looksUp: inWarehouse,
  cloud: ({ so }) => ({ strtype: 'frmsendout', billno: so }),
  submit: {
    text: '提交扫码记录',
    request: ({ so, storeCode }, strBarCodeList) => ({
      path: '/StoOut/StoOutNowBarcode',
      fields: { strBarCodeList, strSo: so, strStore: storeCode, strType: 'store' },
    }),
  },
})
