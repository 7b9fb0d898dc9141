import { warehouses } from '@/business/lookup/organisation'
import { positionsIn } from '@/business/lookup/stock'
import { confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type Extras, openWindow } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import type { Refusal } from '@/kit/scan/definition'
import { scanDesk } from '@/kit/scan/scanDesk'
import { inWarehouse, needsWarehouse, noScans, positionRow, type WarehouseForm, warehouseRow } from './header'

interface CheckForm extends WarehouseForm {
  note: string
  /** The note is being checked. */
  isChecking: boolean
}

const needsStart: Refusal<CheckForm> = ({ isChecking }) => !isChecking && '请先点击开始检货！！！'

/** One endpoint starts the check (0) and ends it (1). */
const change = (strType: '0' | '1') => ({
  send: ({ note }: CheckForm) => ({ path: '/StoOut/startCheckStoOut', fields: { strStkOutNo: note, strType } }),
  lost: '网络异常！ 异常代码 StoCheck',
})
const start: Action<CheckForm> = [
  { stop: needsWarehouse },
  {
    ...change('0'),
    says: '点击了开始检货',
    async onRefusal({ message }) {
      toast(message)
      return message === '已经是扫码检货状态'
    },
  },
  {
    does: (form) => {
      form.isChecking = true
    },
  },
]
const finish: Action<CheckForm> = [
  { stop: needsWarehouse },
  { title: '确定完成本次检货吗？？', confirm: '是否确定当前检货状态', yes: '是', no: '否' },
  change('1'),
  {
    does: (form) => {
      form.isChecking = false
    },
  },
]

export default scanDesk<CheckForm, Extras<'DeliveryConfirmation'>>({
  title: '扫码检货',
  header: {
    start({ strOutNo: { list } }) {
      const { stkOutNo = '', storeName = '', storeCode = '' } = list?.[0] ?? {}
      return { ...noScans(), note: stkOutNo, storeName, storeCode, isChecking: false }
    },
    rows: [
      [
        {
          label: '送货单',
          key: 'note',
          as: 'shown',
          button: {
            text: '扫码记录',
            does: ({ note }) => {
              openWindow('CodeScanningRecord', { AllProducts: note, formy: 1 })
              return undefined
            },
          },
        },
        warehouseRow({ from: { ...warehouses, first: { text: ' ', value: '' } } }),
      ],
    ],
    changed: (_, key) => key === 'storeCode' && { scans: [], SPositionName: '', SPositionCode: '' },
  },
  // The packages of one warehouse say nothing about another one's.
  mayChoose: [
    {
      does: ({ chosen, form }, here) =>
        !('storeCode' in chosen) ||
        !form.scans.length ||
        confirm(here, {
          title: '更换仓库',
          message: `已扫的 ${form.scans.length} 件还没有提交，更换仓库后会清空。确定更换吗？`,
          yes: '是',
          no: '否',
        }),
    },
  ],
  position: positionRow({
    from: (form) => needsWarehouse(form) || { ...positionsIn(form.storeCode), refusedAdds: '！请选择其他仓库' },
  }),
  needs: [needsWarehouse, needsStart],
  once: true,
  looksUp: inWarehouse,
  cloud: ({ note }) => ({ strtype: 'frmsendoutcheck', billno: note }),
  deletesAtOnce: true,
  buttons: ({ isChecking }) => [isChecking ? { text: '完成检货', does: finish } : { text: '开始检货', does: start }],
  submit: {
    text: '提交扫码检货',
    request: ({ note, SPositionCode, storeCode }, strBarCodeList) => ({
      path: '/StoOut/submitBarcodeList',
      fields: { strBarCodeList, strOutNo: note, strSPositionCode: SPositionCode, strStore: storeCode },
    }),
    tells: (opener) => opener?.call('refresh'),
  },
})
