/*
 * Looks up customers by name or phone, lists the designers, and offers the fixed words for
 * sources, decoration stages and house styles. Customers and designers lie in the same table and
 * are told apart by their kind. Every reply puts its rows under torderUsed.
 */
import type { DesignerEntry, FoundCustomer } from '../../../src/business/lookup/customers.ts'
import type { Business } from '../../business/business.ts'
import { customers, decorationStages, houseStyles, sources } from '../../business/customers.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'

/** Customers and what is known about them, as forms of every area look them up. */
export const endpoints = ({ all }: Business): Endpoint[] => [
  post('/CustService/getcstinfo', ['strcust', 'strType?'], ({ strcust, strType }) => {
    // An unexpected strType is reported as misuse and not quietly ignored; the accepted value does
    // not change the result.
    if (strType !== undefined && strType !== 'order') throw new Misuse(`strType is "${strType}"`)
    const text = strcust.trim()
    // Part of a name or number is enough. An empty text is contained in every name, so it finds
    // all customers except the designers, who have their own request.
    const found = all(customers).filter(({ kind, name, mobile }) =>
      kind === 'designer' ? false : name.includes(text) || mobile.includes(text),
    )
    // A customer may lack a seller or a birthday; those fields then become empty texts, so each
    // row has the same fields.
    return ok({
      torderUsed: found.map(
        (one): FoundCustomer => ({
          CustCode: one.id,
          CustName: one.name,
          CustMob: one.mobile,
          custaddress: one.address,
          comCode: one.store.id,
          comName: one.store.name,
          JobNum: one.seller?.id ?? '',
          StaffName: one.seller?.name ?? '',
          ff: one.rooms,
          ft: one.livingRooms,
          fm2: one.area,
          Birthday: one.birthday?.date ?? '',
          fBDateType: one.birthday?.calendar ?? '',
        }),
      ),
    })
  }),
  post('/order/getsjsinfo', [], () =>
    ok({
      torderUsed: all(customers)
        .filter(({ kind }) => kind === 'designer')
        .map(({ id, name, mobile }): DesignerEntry => ({ CustCode: id, CustName: name, CustMob: mobile })),
    }),
  ),
  post('/Cust/GetcustFrom', ['strType?'], () => ok({ torderUsed: sources.map((custfrom) => ({ custfrom })) })),
  post('/Cust/GetServiceName', [], () =>
    ok({ torderUsed: decorationStages.map((fServiceName) => ({ fServiceName })) }),
  ),
  post('/Cust/GetHouseStyle', [], () => ok({ torderUsed: houseStyles.map((fHouseStyle) => ({ fHouseStyle })) })),
]
