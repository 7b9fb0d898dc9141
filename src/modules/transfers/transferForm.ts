import { allStaff, brandCompanies, type CodeName, warehouses } from '@/business/lookup/organisation'
import { productPicture } from '@/business/products/picture'
import { callWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayKey } from '@/kit/dates'
import { documentForm } from '@/kit/form/documentForm'
import { deviceStorage, storedRecord } from '@/phone/storage'
import type { ChosenStock } from './records'
import { newTransfer } from './sent'

export interface TransferForm {
  storeName: string
  storeCode: string
  storeName2: string
  storeCode2: string
  ComName: string
  ComCode: string
  finstalljobName: string
  finstalljobnum: string
  STime: string
  InvoiceNo: string
  SCSendNo: string
  Remark: string
  lines: ChosenStock[]
}

type Source = Pick<TransferForm, 'storeCode' | 'storeName'>

/** Lines outlive the form, with the warehouse where they lie. */
const [kept, from] = ['productInfo', 'productInfo/from']
function keep({ lines, storeCode, storeName }: Source & Pick<TransferForm, 'lines'>) {
  deviceStorage.set(kept, JSON.stringify(lines))
  if (lines.length) deviceStorage.set(from, JSON.stringify({ storeCode, storeName }))
  else deviceStorage.remove(from)
}

/** Moves goods from one warehouse to another. */
export default documentForm<TransferForm>({
  title: () => '新增仓库调拨单',
  start: () => ({
    ...{ storeName: '', storeCode: '', storeName2: '', storeCode2: '', ComName: '', ComCode: '' },
    ...{ finstalljobName: '', finstalljobnum: '', InvoiceNo: '', SCSendNo: '', Remark: '' },
    STime: dayKey(),
    lines: storedRecord<ChosenStock[]>(kept) ?? [],
    ...storedRecord<Source>(from),
  }),
  rows: [
    [
      {
        as: 'option',
        label: '调出仓库',
        key: 'storeName',
        code: 'storeCode',
        hint: '请选择',
        from: warehouses,
        confirms: ({ storeName, lines }) =>
          !!storeName &&
          !!lines.length &&
          `已选的 ${lines.length} 种产品在${storeName}，更换调出仓库后会清空。确定更换吗？`,
        fills: (_: CodeName, { storeCode }) => (storeCode ? { lines: [] } : {}),
      },
      { as: 'option', label: '调入仓库', key: 'storeName2', code: 'storeCode2', hint: '请选择', from: warehouses },
      {
        as: 'option',
        label: '品牌区域',
        key: 'ComName',
        code: 'ComCode',
        hint: '请选择',
        from: { ...brandCompanies, request: { path: '/Query/GetCompanyList', method: 'GET' } },
      },
      { as: 'date', label: '调拨日期', key: 'STime' },
    ],
    [
      {
        as: 'option',
        label: '安装师傅',
        key: 'finstalljobName',
        code: 'finstalljobnum',
        hint: '请选择',
        from: allStaff,
      },
      { as: 'text', label: '发票单号', key: 'InvoiceNo' },
      { as: 'text', label: '手工单号', key: 'SCSendNo' },
      { as: 'area', label: '备注', key: 'Remark' },
    ],
  ],
  changed(form, key) {
    if (key === 'lines' || key === 'storeCode') keep(form)
    return undefined
  },
  lines: [
    {
      key: 'lines',
      heading: '调拨产品',
      sums: [
        field('', ({ lines }) => (lines.length ? '清空' : undefined), {
          does: [
            { confirm: ({ lines }) => `确定清空已选的 ${lines.length} 种产品吗？` },
            { does: (form) => Object.assign(form, { lines: [] }) },
          ],
        }),
      ],
      card: [
        field('', 'ffgName'),
        field('产品代号', 'ffgcode'),
        field('颜色', 'fClrName'),
        field('规格', 'ffgDesc'),
        field('仓位', 'SPositionName', { filled: true }),
        field('批次', 'fBatchNo', { filled: true }),
        field('订单号', 'So', { filled: true }),
        field('客户', 'CustName', { filled: true }),
        field('定制', 'ffgCust', { wide: true }),
      ],
      picture: ({ ffgcode }) => productPicture(ffgcode),
      quantity: { key: 'fQty', typed: true, least: 0 },
      sources: [
        {
          text: '选择库存',
          first: [{ stop: ({ storeCode }) => !storeCode && '请选择调出仓库！！！' }],
          opens: ({ storeCode: strStore }) => ['transferringOrder_inventorySelection', { strStore }],
          hears: 'tavro',
          takes: ({ selectedProductInfo }: { selectedProductInfo: ChosenStock[] }) => selectedProductInfo,
        },
      ],
    },
  ],
  save: ({ form }) => newTransfer(form),
  lost: '网络异常！！！',
  doubtKeptAs: 'productInfo/unanswered',
  tells: ({ form }) => {
    keep({ ...form, lines: [] })
    callWindow('transferringOrder', 'pulldownRefresh')
  },
})
