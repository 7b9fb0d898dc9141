import { batchesOf } from '@/business/lookup/stock'
import { callWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { FormDefinition } from '@/kit/form/definition'
import { isTrue, textOf } from '@/kit/values'
import { photoAddress } from '@/server/session'
import { type PickUpForm, storeWarehouses } from './pickUp'

/** A line of an order that can still be sent. */
export interface OpenLine {
  fid: number | string
  Ffgcode: string
  FfgName: string
  FClrCode: string | null
  FClrName: string | null
  FfgDesc: string | null
  fbrandCode: string | null
  FfgCust: string | null
  FStdUp: number
  FOrderUp: number
  famount: number
  FQty: number
  fUnit: string | null
  fCustQty: number
  FgDiscount: number
  FRemark: string | null
  /** How many are still to be sent. */
  fSendQty: number
  fLockQty: number
  fInQty: number
  fPchsQty: number
  ffgStatus: number | string
  FDZ: number | boolean
  FZP: number | boolean
  FTJ: number | boolean
}
interface HandedLine extends OpenLine {
  storeName: string
  fStoreCode: string
  fBatchNo: string
  /** What is said of this pick-up, beside the order's own remark. */
  fremark: string
}

interface HandForm {
  so: string
  storeName: string
  storeCode: string
  remark: string
  lines: HandedLine[]
}

/** Told as texts, but for the flags. */
const sentLine = (line: HandedLine, SO: string) => ({
  fid: textOf(line.fid),
  Ffgcode: textOf(line.Ffgcode),
  FfgName: textOf(line.FfgName),
  FClrCode: textOf(line.FClrCode),
  FClrName: textOf(line.FClrName),
  FfgDesc: textOf(line.FfgDesc),
  fbrandCode: textOf(line.fbrandCode),
  FfgCust: textOf(line.FfgCust),
  FStdUp: textOf(line.FStdUp),
  FOrderUp: textOf(line.FOrderUp),
  famount: textOf(line.famount),
  FQty: textOf(line.FQty),
  fUnit: textOf(line.fUnit),
  fCustQty: textOf(line.fCustQty),
  FgDiscount: textOf(line.FgDiscount),
  FRemark: textOf(line.FRemark),
  fStoreCode: line.fStoreCode,
  storeName: line.storeName,
  ffgStatus: textOf(line.ffgStatus),
  fPchsQty: textOf(line.fPchsQty),
  fInQty: textOf(line.fInQty),
  fLockQty: textOf(line.fLockQty),
  fSendQty: textOf(line.fSendQty),
  fBatchNo: line.fBatchNo,
  fremark: line.fremark,
  SO,
  FTJ: isTrue(line.FTJ) ? 1 : 0,
  FZP: isTrue(line.FZP) ? 1 : 0,
  FDZ: isTrue(line.FDZ) ? 1 : 0,
})

const flags = [
  ['FDZ', '定制'],
  ['FZP', '赠品'],
  ['FTJ', '特价'],
] as const

/** The same without scanning: the order's lines, each with how many the customer takes, and from where. */
export const byHand = ({ so, storeName, storeCode }: PickUpForm, lines: OpenLine[]): FormDefinition<HandForm> => ({
  title: () => '扫码现提出货',
  start: () => ({
    so,
    storeName,
    storeCode,
    remark: '',
    lines: lines.map((line) => ({ ...line, storeName, fStoreCode: storeCode, fBatchNo: '', fremark: '' })),
  }),
  rows: [
    [
      { label: '客户订单', key: 'so', as: 'shown' },
      { label: '仓库', key: 'storeName', code: 'storeCode', as: 'option', from: storeWarehouses, hint: '请选择仓库' },
      { label: '备注', key: 'remark', as: 'text' },
    ],
  ],
  lines: [
    {
      key: 'lines',
      card: [
        field('产品', 'FfgName'),
        field('代号', 'Ffgcode'),
        field('品牌', 'fbrandCode'),
        field('颜色', 'FClrName'),
        field('规格', 'FfgDesc'),
        field('数量', 'FQty'),
        field('', (line) => flags.flatMap(([flag, word]) => (isTrue(line[flag]) ? word : [])).join(' '), {
          look: 'strong',
        }),
      ],
      picture: ({ Ffgcode }) => photoAddress(Ffgcode),
      quantity: { key: 'fSendQty', most: ({ FQty }) => (Number(FQty) > 0 ? Number(FQty) : -1) },
      rows: [
        {
          label: '仓库',
          key: 'storeName',
          code: 'fStoreCode',
          as: 'option',
          from: storeWarehouses,
          hint: '请选择仓库',
        },
        {
          label: '批次号',
          key: 'fBatchNo',
          as: 'option',
          from: ({ fStoreCode, Ffgcode, FClrCode }) => batchesOf(fStoreCode, Ffgcode, textOf(FClrCode)),
          hint: '请选择批次',
        },
        { label: '备注', key: 'fremark', as: 'text' },
      ],
    },
  ],
  checks: [
    { stop: ({ form }) => !form.storeName && '请先选择仓库！！！', frees: true },
    { title: '确认要提交现提出货吗？？', confirm: '是否提交现提出货', yes: '是', no: '否' },
  ],
  saves: '提交现提出货',
  save: ({ form }) => ({
    path: '/StoOut/StoOutItemNow',
    fields: {
      strSo: form.so,
      strStkoutItem: JSON.stringify(form.lines.map((line) => sentLine(line, form.so))),
      strStore: form.storeCode,
      strremark: form.remark,
    },
  }),
  lost: '网络异常！异常代码 BarcodeList',
  tells: () => callWindow('order_details', 'refresh'),
})
