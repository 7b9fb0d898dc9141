import { type CodeName, warehouses } from '@/business/lookup/organisation'
import { confirm } from '@/host/dialogs'
import type { Extras } from '@/host/windows'
import type { Lookup } from '@/kit/lookup/lookup'
import type { ScanDesk } from '@/kit/scan/definition'
import { inWarehouse, needsWarehouse, noScans, type WarehouseForm, warehouseRow } from './header'

export interface PickUpForm extends WarehouseForm {
  so: string
}

/** Customers take goods away only from where the stores have theirs. */
export const storeWarehouses: Lookup<CodeName> = {
  ...warehouses,
  request: { path: '/Query/GetStoreList', method: 'GET', fields: { strType: 'branch' } },
}

/** What a customer takes along at once, package by package. */
export const pickUp: ScanDesk<PickUpForm, Extras<'CashDelivery'>> = {
  title: '扫码现提出货',
  header: {
    start: ({ datacodeB }) => ({ ...noScans(), so: datacodeB[0]?.SO ?? '' }),
    rows: [[{ label: '客户订单', key: 'so', as: 'shown' }, warehouseRow({ from: storeWarehouses })]],
  },
  mayChoose: [
    {
      async does({ chosen, form }, here) {
        if (!('storeCode' in chosen) || !form.scans.length) return
        const message = `已扫的 ${form.scans.length} 件还没有提交，是否清空扫码记录`
        const question = { title: '确认要清空扫码记录吗？？', message, yes: '是', no: '否' }
        if (await confirm(here, question)) form.scans = []
      },
    },
  ],
  needs: [needsWarehouse],
  adds: { P: '' },
  once: true,
  oldestFirst: true,
  looksUp: inWarehouse,
  look: { code: '代号' },
  cloud: ({ so }) => ({ strtype: 'frmsendin', billno: so }),
  submit: {
    text: '提交扫码记录',
    request: ({ so, storeCode }, strBarCodeList) => ({
      path: '/StoOut/StoOutNowBarcode',
      fields: { strBarCodeList, strSo: so, strStore: storeCode, strType: 'branch' },
    }),
  },
}
