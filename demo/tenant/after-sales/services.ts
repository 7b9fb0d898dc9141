/*
 * Keeps service records on customers and answers the calls about them. The document kind describes
 * how records are listed, filtered, locked, finished and saved, while the endpoints give one
 * record in detail and the two lists of choices. A save starts from a blank or existing record,
 * settles which customer it is about, writes some facts back to that customer and then fills in
 * the record. The list and the detail both tell a record through the same function, so they agree
 * on its fields.
 */
import type { BoughtLine, ServiceRecord } from '../../../src/modules/service-records/records.ts'
import type { Business } from '../../business/business.ts'
import { stillOn, timeText } from '../../business/calendar.ts'
import { ordersOf } from '../../business/orders.ts'
import { type Service, serviceItems, serviceKinds, services, servicesOf } from '../../business/services.ts'
import { staff } from '../../business/staff.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, get, ok } from '../../http/endpoints.ts'
import { namedCustomer, write } from '../customers/customer-record.ts'

/**
 * Flattens a record together with its customer and staff into the names the app reads. Customer
 * facts such as rooms, area and birthday are read at the time of asking, so a later change to the
 * customer also shows in older service records.
 */
function told(one: Service, business: Business): ServiceRecord {
  const { customer, by, helper } = one
  // Gives both the number of services and the time of the first one listed, so SvStime depends on
  // the order in which servicesOf returns them.
  const done = servicesOf(business, customer)
  return {
    fid: one.id,
    CustName: customer.name,
    CustMob: customer.mobile,
    CustCode: customer.id,
    BranchName: customer.store.name,
    ComCode: customer.store.id,
    StaffName: by.name,
    JobNum: by.id,
    JobNumHelp: helper?.id ?? null,
    JobNumHelpName: helper?.name ?? null,
    STime: one.time,
    fServiceType: one.kind,
    fService: one.item,
    CustSviceNum: done.length,
    SvStime: done[0]?.time ?? null,
    PCount: 0,
    fCust: one.said,
    fGet: one.gained,
    fSuggest: one.suggestion,
    fCstAddress: one.address,
    fRemark: one.remark,
    ff: customer.rooms,
    ft: customer.livingRooms,
    fm2: customer.area,
    Birthday: customer.birthday?.date ?? null,
    fBDateType: customer.birthday?.calendar ?? null,
    fbuydemand: one.wants,
    fCstServiceImages: one.pictures.join('|'),
    fIsApproved: one.locked,
    fOver: one.finished,
  }
}

/**
 * One row for each order line: an order with two lines gives two rows with the same so and scso.
 * An empty madeTo yields fdz 0 and a null ffgcust, any other text yields 1 and the text itself.
 */
const boughtBy = ({ customer }: Service, business: Business): BoughtLine[] =>
  ordersOf(business, customer).flatMap(({ id, paperNumber, lines }) =>
    lines.map(({ product, quantity, discount, amount, madeTo }) => ({
      so: id,
      scso: paperNumber,
      ffgName: product.name,
      ffgcode: product.id,
      fqty: quantity,
      fcancelqty: 0,
      fgdiscount: discount,
      fAMount: amount,
      bshowDisAmt: 1,
      fdz: madeTo ? 1 : 0,
      ffgcust: madeTo || null,
    })),
  )

export const service: DocumentKind<Service> = {
  title: '服务记录',
  key: 'id',
  rows: services,
  shows: told,
  list: {
    path: '/CustService/GetCustServicelist',
    searches: [({ customer }) => customer.mobile, ({ customer }) => customer.name],
    filters: {
      strtype: {
        all: byStatus.all,
        unLock: byStatus.unlocked,
        Lock: byStatus.locked,
        // Finished and locked are separate flags, so a record can turn up under both unfover and
        // Lock. The counts below refer to these filters by key, so renaming a key here means
        // renaming it there.
        unfover: ({ finished }) => !finished,
        fover: ({ finished }) => finished,
      },
    },
    counts: { SumunLock: { strtype: 'unLock' }, Sumunfover: { strtype: 'unfover' } },
  },
  toggles: [
    {
      flag: 'locked',
      name: '锁定',
      by: 'sFid',
      does: '/CustService/ApproveLockCstService',
      undoes: '/CustService/unApproveLockCstService',
    },
    {
      flag: 'finished',
      name: '结束',
      by: 'sFid',
      does: '/CustService/SQLfoverCstService',
      undoes: '/CustService/SQLunfoverCstService',
    },
  ],
  saves: {
    // A blank record is incomplete until takes has run, because its customer is undefined despite
    // the type. Nothing may read the customer before then.
    fresh: (business, me) => ({
      // Only what was sent tells it.
      customer: undefined as unknown as Service['customer'],
      id: nextNumber(
        business,
        business.all(services).map(({ id }) => id),
        'FW',
      ),
      by: me,
      time: timeText(business.now()),
      ...{ kind: '', item: '', address: '', said: '', gained: '', wants: '', suggestion: '', remark: '', pictures: [] },
      locked: false,
      finished: false,
    }),
    // Serves adding and editing alike: one is the blank record in the first case and the stored
    // one in the second. Fields are taken from the form as they come, except those with a fallback
    // or conversion.
    takes(one, { master }, business) {
      const { find } = business
      const { CustCode, CustName, CustMob, fCstAddress: CustAddress } = master
      // Must come before the assignment below, while one.by is still the earlier staff member: a
      // customer who is new here gets that person as seller and takes their store. The form calls
      // the address fCstAddress, hence the renaming.
      const customer = namedCustomer(business, { CustCode, CustName, CustMob, CustAddress }, one.by)
      const { ff: FF, ft: FT, fm2: FM2, Birthday, fBDateType: FBDateType } = master
      // A known customer comes back from namedCustomer unchanged, so rooms, area and birthday are
      // written here for old and new customers alike. Fields the form left out are undefined, and
      // write skips those.
      write(business, customer, { FF, FT, FM2, Birthday, FBDateType })
      // An unknown JobNum keeps the present staff member, whereas the helper has no fallback and
      // is replaced by whatever the lookup gives. Pictures are split on the same bar that joins
      // them when told; the check for empty text matters because splitting it would give one blank
      // picture.
      Object.assign(one, {
        customer,
        by: find(staff, master.JobNum) ?? one.by,
        helper: find(staff, master.JobNumHelp),
        time: stillOn(master.STime, one.time),
        kind: master.fServiceType,
        item: master.fService,
        address: master.fCstAddress,
        said: master.fCust,
        gained: master.fGet,
        wants: master.fbuydemand,
        suggestion: master.fSuggest,
        remark: master.fRemark,
        pictures: master.fCstServiceImages ? String(master.fCstServiceImages).split('|') : [],
      })
    },
    add: { path: '/CustService/SQLAddCstService', master: 'strCstService' },
    edit: { path: '/CustService/SQLEditCstService', master: 'strCstService', by: 'fid' },
  },
}

export const endpoints = (business: Business): Endpoint[] => [
  get('/CustService/GetCustServiceItemByfID', ['sFid'], ({ sFid }) => {
    // An unknown number is answered with an empty item and nulls, not with a refusal. For a known
    // one, the sentence counts order lines, so a single line with quantity 3 counts as 1.
    const found = business.find(services, sFid)
    if (!found) return ok({ item: [], orderdealinfo: null, ffglist: null })
    const ffglist = boughtBy(found, business)
    return ok({ item: [told(found, business)], orderdealinfo: `已成交${ffglist.length}件产品`, ffglist })
  }),
  get('/CustService/GetServiceType', [], () =>
    ok({ item: serviceKinds.map((fCustServiceTypeName) => ({ fCustServiceTypeName })) }),
  ),
  get('/CustService/GetServiceproject', [], () =>
    ok({ item: serviceItems.map((fCustServiceItemName) => ({ fCustServiceItemName })) }),
  ),
]
