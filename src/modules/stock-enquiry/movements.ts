import { field } from '@/kit/card/field'
import type { LineLook } from '@/kit/card/looks'
import type { Movement } from './records'

/** The same month a year earlier: 202505 for 202605. */
export const yearBefore = (month: string) => `${Number(month.slice(0, 4)) - 1}${month.slice(4)}`

export const movementLook: LineLook<Movement> = {
  card: [
    field('出入库单号', 'stkinno'),
    field('单号', 'scsendNo'),
    field('颜色', 'fclrname', { empty: '(无)' }),
    field('审核日期', 'approvedate'),
    field('单据日期', 'stime'),
    field('客户', 'custname', { empty: '(无)' }),
    field('客户代号', 'custcode', { empty: '(无)' }),
    field('账期', 'ym'),
    field('出库如原因', 'reascode', { wide: true }),
  ],
  quantities: [field('入库数', 'fsendqty'), field('出库数', 'foutqty')],
}
