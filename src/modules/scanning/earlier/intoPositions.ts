import { warehouses } from '@/business/lookup/organisation'
import { positionsIn } from '@/business/lookup/stock'
import type { Refusal } from '@/kit/scan/definition'
import { scanDesk } from '@/kit/scan/scanDesk'
import { inWarehouse, needsWarehouse, noScans, positionRow, type WarehouseForm, warehouseRow } from '../header'

/** The documents whose goods are put into a storage position: where each is told, and under which name the labels go. */
const kinds = {
  工厂入库单: ['/StoIn/SQLAddStoInSPositionCodebyBarcode', 'strStkInItem'],
  仓库调拨单: ['/Stomove/SQLAddStoMoveInSPositionCodebyBarcode', 'strStkMoveInItem'],
  客户退货单: ['/Storeturn/SQLAddStoReturnSPositionCodebyBarcode', 'strStkReturnItem'],
  还货入库单: ['/StoLend/SQLAddStoInLendSPositionCodebyBarcode', 'strStoInLendItem'],
} as const
type Kind = keyof typeof kinds

interface PositionForm extends WarehouseForm {
  kind: Kind | ''
}

const unsent: Refusal<PositionForm> = ({ scans }) => scans.length > 0 && '请先提交已扫产品！！！'

export default scanDesk<PositionForm>({
  title: '扫码入仓位',
  header: {
    start: () => ({ ...noScans(), kind: '' }),
    rows: [
      [
        {
          label: '类别',
          key: 'kind',
          as: 'option',
          from: (form) => unsent(form) || Object.keys(kinds),
          hint: '请选择类别',
        },
        warehouseRow({
          from: (form: PositionForm) => unsent(form) || (!form.kind && '请先选择类别！！！') || warehouses,
        }),
      ],
    ],
    changed: (_, key) => key === 'storeCode' && { SPositionName: '', SPositionCode: '' },
  },
  position: {
    ...positionRow<PositionForm>({
      from: (form: PositionForm) =>
        (form.SPositionCode && unsent(form)) || needsWarehouse(form) || positionsIn(form.storeCode),
    }),
    says: '获取仓位成功！',
  },
  needs: [needsWarehouse],
  looksUp: inWarehouse,
  kept: {
    as: ({ kind, SPositionCode, storeCode }) =>
      storeCode ? ['SPositionCodebyBarcode', kind, SPositionCode, storeCode] : undefined,
    formerly: ({ kind, SPositionCode, storeCode }) => `SPositionCodebyBarcode${kind}${SPositionCode}${storeCode}`,
  },
  cloud: () => ({ strtype: 'SPositionCodebyBarcode', billno: ' ' }),
  submit: {
    text: '提交扫码记录',
    request({ kind, SPositionCode }, labels) {
      const [path, name] = kinds[kind as Kind]
      return { path, fields: { strSPosition: SPositionCode, [name]: labels } }
    },
    after: () => ({ SPositionName: '', SPositionCode: '' }),
  },
})
