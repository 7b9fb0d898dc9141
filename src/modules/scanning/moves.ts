import { warehouses } from '@/business/lookup/organisation'
import { positionsIn } from '@/business/lookup/stock'
import type { Refusal } from '@/kit/scan/definition'
import { scanDesk } from '@/kit/scan/scanDesk'
import { inWarehouse, needsWarehouse, noScans, positionRow, type WarehouseForm, warehouseRow } from './header'

/** Goods change their place, are put away, or are taken down. The position of every header is the one that they leave. */
type Category = '移位' | '上架' | '下架'
interface MoveForm extends WarehouseForm {
  category: Category | ''
  inName: string
  inCode: string
}

const unsent: Refusal<MoveForm> = ({ scans }) => scans.length > 0 && '请先提交已扫产品！！！'
const leaves = ({ category }: MoveForm) => category !== '上架'
const arrives = ({ category }: MoveForm) => category !== '下架'

/** With packages there a position stays as it is; one that is still missing can always be chosen. */
const positionsFor = (code: 'SPositionCode' | 'inCode') => (form: MoveForm) =>
  (form[code] && unsent(form)) || needsWarehouse(form) || positionsIn(form.storeCode)

const placeOf = (form: MoveForm) => [
  'Displacement',
  form.category,
  leaves(form) ? form.SPositionCode : '',
  arrives(form) ? form.inCode : '',
  form.storeCode,
]

export default scanDesk<MoveForm>({
  title: '扫码移仓位',
  header: {
    start: () => ({ ...noScans(), category: '', inName: '', inCode: '' }),
    rows: [
      [
        {
          label: '类别',
          key: 'category',
          as: 'option',
          from: (form) => unsent(form) || ['移位', '上架', '下架'],
          hint: '请选择类别',
          half: true,
        },
        warehouseRow({
          from: (form: MoveForm) => unsent(form) || (!form.category && '请先选择类别！！！') || warehouses,
          half: true,
        }),
        positionRow({ label: '调出仓位', from: positionsFor('SPositionCode'), when: leaves }),
        positionRow({
          label: '调入仓位',
          key: 'inName',
          code: 'inCode',
          from: positionsFor('inCode'),
          when: arrives,
        }),
      ],
    ],
    changed: (_, key) => key === 'storeCode' && { SPositionName: '', SPositionCode: '', inName: '', inCode: '' },
  },
  needs: [needsWarehouse],
  looksUp: inWarehouse,
  kept: { as: (form) => (form.storeCode ? placeOf(form) : undefined), formerly: (form) => placeOf(form).join('') },
  cloud: () => ({ strtype: 'Displacement', billno: '' }),
  submit: {
    text: '提交扫码记录',
    request({ category, SPositionCode, inCode }, strStkMoveItem) {
      if (category === '上架')
        return {
          path: '/StoMove/SQLStoMoveInSPositionbyBarcode',
          fields: { strSPositionIn: inCode, strStkMoveItem },
        }
      if (category === '下架')
        return {
          path: '/StoMove/SQLStoMoveOutSPositionbyBarcode',
          fields: { strSPositionOut: SPositionCode, strStkMoveItem },
        }
      return {
        path: '/StoMove/SQLStoMoveSPositionbyBarcode',
        fields: { strSPositionout: SPositionCode, strSPositionIn: inCode, strStkMoveItem },
      }
    },
    after: () => ({ SPositionName: '', SPositionCode: '' }),
  },
})
