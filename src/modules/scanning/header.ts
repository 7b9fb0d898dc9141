import { warehouses } from '@/business/lookup/organisation'
import { positionsIn } from '@/business/lookup/stock'
import { confirm } from '@/host/dialogs'
import type { Action } from '@/kit/action/action'
import type { Row } from '@/kit/form/definition'
import type { Choice, DeskForm, Refusal } from '@/kit/scan/definition'

/** Most scan desks belong to a warehouse. */
export interface WarehouseForm extends DeskForm {
  storeName: string
  storeCode: string
}

export const noScans = (): WarehouseForm => ({
  scans: [],
  storeName: '',
  storeCode: '',
  SPositionName: '',
  SPositionCode: '',
})

/** Scans go along with another choice only if the person says so. `where` tells what they would count for, if it's another. */
export const asksToTakeAlong = <F extends DeskForm>(
  where: (choice: Choice<F>) => string | false | undefined,
): Action<Choice<F>> => [
  {
    does(choice, here) {
      const { length } = choice.form.scans
      const other = !!length && where(choice)
      return !other || confirm(here, { message: `已扫的 ${length} 件还没有提交，会一起算在${other}。确定更换吗？` })
    },
  },
]

const noWarehouse = '请先选择仓库！！！'
export const needsWarehouse: Refusal<WarehouseForm> = ({ storeName }) => !storeName && noWarehouse

/** Products are looked up in the warehouse, at the position that the header names. */
export const inWarehouse = ({ storeCode, SPositionName }: WarehouseForm) => ({
  storecode: storeCode,
  strSPositionCode: SPositionName,
})

type OptionRow<F> = Extract<Row<F>, { as: 'option' }>
/** Rows that most headers have, each in its own way. */
const row = <F extends WarehouseForm>(usual: OptionRow<WarehouseForm>, how?: Partial<OptionRow<F>>) =>
  ({ ...usual, ...how }) as OptionRow<F>

export const warehouseRow = <F extends WarehouseForm>(how?: Partial<OptionRow<F>>) =>
  row({ label: '仓库', key: 'storeName', code: 'storeCode', as: 'option', from: warehouses, hint: '请选择仓库' }, how)

export const positionRow = <F extends WarehouseForm>(how?: Partial<OptionRow<F>>) =>
  row(
    {
      label: '仓位',
      key: 'SPositionName',
      code: 'SPositionCode',
      as: 'option',
      from: ({ storeName, storeCode }) => (storeName ? positionsIn(storeCode) : noWarehouse),
      hint: '请选择仓位',
      guard: 1000,
    },
    how,
  )
