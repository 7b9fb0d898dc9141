import { warehouses } from '@/business/lookup/organisation'
import { positionsIn } from '@/business/lookup/stock'
import { toast } from '@/host/toast'
import type { Action } from '@/kit/action/action'
import type { Lookup } from '@/kit/lookup/lookup'
import type { Refusal } from '@/kit/scan/definition'
import { scanDesk } from '@/kit/scan/scanDesk'
import {
  asksToTakeAlong,
  inWarehouse,
  needsWarehouse,
  noScans,
  positionRow,
  type WarehouseForm,
  warehouseRow,
} from './header'

interface StocktakeForm extends WarehouseForm {
  /** The sheet's number, and whether it counts what was made to order. */
  sheet: string
  madeToOrder: boolean
  /** Packages can be scanned for the sheet. */
  isCounting: boolean
}

export interface CountSheet {
  fsso: string
  /** 0 for regular goods, 1 for those made to order. */
  fType: number | string
}

const kindOf = ({ fType }: CountSheet) => ['【常规】', '【定制】'][Number(fType)] ?? ' '
const openSheets = (store: string): Lookup<CountSheet> => ({
  request: { path: '/StoCheck/GetCheckMstbyStore', method: 'GET', fields: { store, strtype: 'unlock' } },
  value: 'fsso',
  text: (sheet) => `${kindOf(sheet)} ${sheet.fsso}`,
  first: { text: ' ', value: ' ' },
  refusedAdds: '，请选择其他仓库',
})

const unsent: Refusal<StocktakeForm> = ({ scans }) => scans.length > 0 && '请先提交实盘记录！！！'
const needsSheet: Refusal<StocktakeForm> = ({ sheet }) => !sheet && '请先选择盘点单号！！！'
const needsStart: Refusal<StocktakeForm> = ({ isCounting }) => !isCounting && '请先点击开始盘点！！！'

const lost = '网络异常！ 异常代码 StoCheck'
const chosen: Action<StocktakeForm> = [needsWarehouse, needsSheet].map((stop) => ({ stop }))
const start: Action<StocktakeForm> = [
  ...chosen,
  {
    send: ({ sheet }) => ({ path: '/StoCheck/startCheckStoCheck', fields: { strfsso: sheet } }),
    says: '点击了开始盘点',
    // Somebody else has started it, or this phone has before.
    async onRefusal({ message }) {
      toast(message)
      return message === '已经是盘点状态'
    },
    lost,
  },
  {
    does: (form) => {
      form.isCounting = true
    },
  },
]
const finish: Action<StocktakeForm> = [
  ...chosen,
  { stop: unsent },
  {
    title: '是否确定\n所有产品已全部完成盘点？',
    confirm: '完成盘点后，\n本盘点单不可再扫码盘点！',
    yes: '是',
    no: '否',
  },
  {
    send: ({ sheet }) => ({ path: '/StoCheck/fEndCheckStoCheck', fields: { strfsso: sheet } }),
    says: '点击了完成盘点',
    lost,
  },
  { does: (_, here) => here.refresh() },
]

export default scanDesk<StocktakeForm>({
  title: '扫码盘点',
  header: {
    start: () => ({ ...noScans(), sheet: '', madeToOrder: false, isCounting: false }),
    rows: ({ madeToOrder }) => [
      [
        warehouseRow({ from: (form: StocktakeForm) => unsent(form) || warehouses }),
        {
          label: madeToOrder ? '定制盘点单' : '常规盘点单',
          key: 'sheet',
          as: 'option',
          hint: '请选择盘点单号',
          from: (form) => needsWarehouse(form) || unsent(form) || openSheets(form.storeCode),
          fills: (sheet: CountSheet) => ({ sheet: sheet.fsso, madeToOrder: Number(sheet.fType) === 1 }),
          guard: 1000,
        },
      ],
    ],
    changed(_, key) {
      if (key === 'storeCode')
        return { sheet: '', madeToOrder: false, isCounting: false, SPositionName: '', SPositionCode: '' }
      return key === 'sheet' && { isCounting: false, madeToOrder: false }
    },
  },
  // A position's own label can be scanned at any time; all that goes out together is counted there.
  mayChoose: asksToTakeAlong(
    ({ chosen, form }) => form.SPositionCode && chosen.SPositionCode && `仓位 ${chosen.SPositionName}`,
  ),
  position: positionRow({
    from: (form: StocktakeForm) => needsWarehouse(form) || unsent(form) || positionsIn(form.storeCode),
  }),
  counts: '已扫数量',
  note: '注：请及时提交实盘记录，约50个提交一次最佳',
  needs: [needsWarehouse, needsSheet, needsStart],
  full: ({ scans }) => scans.length >= 200 && '扫码盘点单次提交数量不能大于200！',
  refuses({ I }, { madeToOrder }) {
    if (!madeToOrder && Number(I) === 1) return '常规盘点单不能扫描定制产品二维码'
    return madeToOrder && I !== undefined && Number(I) === 0 && '定制盘点单不能扫描常规产品二维码'
  },
  repeated: '扫码重复产品！',
  looksUp: inWarehouse,
  unknownColour: '根据产品颜色代号获取数据失败，请稍后再试！',
  look: { numbered: true, marked: true },
  kept: {
    as: ({ sheet, storeCode }) => (sheet ? ['ScanCodeAndCheck', sheet, storeCode] : undefined),
    formerly: ({ sheet, storeCode }) => sheet + storeCode,
  },
  cloud: ({ sheet }) => ({ strtype: 'frmcheckstore', billno: sheet }),
  buttons: ({ isCounting }) => [isCounting ? { text: '完成盘点', does: finish } : { text: '开始盘点', does: start }],
  submit: {
    text: '提交实盘记录',
    asks: '提交实盘记录',
    request: ({ sheet, SPositionName, storeCode }, strBarCodeList) => ({
      path: '/stocheck/submitBarcodeList',
      fields: {
        strBarCodeList,
        strCheckNo: sheet,
        strSPositionCode: SPositionName,
        strStore: storeCode,
        strType: '',
      },
      timeout: 60_000,
    }),
  },
})
