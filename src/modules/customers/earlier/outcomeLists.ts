import { field } from '@/kit/card/field'
import { customerList } from '../customerList'
import { outcomeTitle, stateOf } from '../outcomeList'
import type { CustomerRow } from '../records'
import { contact, followUp } from '../rowActions'
import type { OutcomeExtras } from '../windows'
import { storeForAll } from './filters'

const isDeal = (extras: OutcomeExtras) => stateOf(extras) === 'deal'

/** Opportunities that are open, won or lost, as earlier versions listed them: by the period's number alone. */
const outcomes = (ofStores: boolean) =>
  customerList<CustomerRow, 'comCode', OutcomeExtras>({
    title: outcomeTitle,
    key: 'fPreCode',
    name: 'CustName',
    pageSize: 7,
    request: ({ page, pageSize, filters, extras }) => ({
      path: '/precustomer/GetPreCstDealLossList',
      method: 'GET',
      timeout: 10_000,
      fields: {
        ...filters,
        CustStateType: stateOf(extras),
        pagesize: extras.pagesize ?? pageSize,
        pageIndex: page,
        DtdType: extras.DtdType ?? 0,
        DtdTypeIndex: extras.DtdTypeIndex ?? 0,
        custtype: !ofStores ? 0 : isDeal(extras) ? -1 : (extras.datatype ?? 0),
      },
    }),
    filters: ofStores ? [storeForAll] : [],
    card: [field('导购', 'StaffName'), field('分店', 'ComName'), field('地址', 'CustAddress', { wide: true })],
    rowActions: [followUp, contact],
    opens: ({ CustCode, fPreCode }, { extras }) => [
      'customer_details',
      { datacode: isDeal(extras) ? CustCode : fPreCode, custtype: isDeal(extras) ? -1 : 0 },
    ],
  })

export const firstOutcomes = outcomes(false)
export const outcomesOfStores = outcomes(true)
