/*
 * Opens the windows for sharing events, cases and products and for the business card. `rowOf`
 * turns the first share of a set into the row its list would show, and the detail windows get that
 * row whole. The forms for adding take only a number from it or build their argument from events,
 * products and staff.
 */
import type { Business, Records } from '../../demo/business/business.ts'
import { events } from '../../demo/business/events.ts'
import { products } from '../../demo/business/products.ts'
import { activityShares, caseShares, productShares, type Share } from '../../demo/business/shares.ts'
import { staff } from '../../demo/business/staff.ts'
import type { Samples } from './sample.ts'

/** The newest share of a kind as a row of its list. */
function rowOf<Content extends { billNo: string }>({ all }: Business, shares: Records<Share<Content>>) {
  // `Content` must have a `billNo`, which is what lets `CaseSharing_add` below read it from any
  // row made here.
  const [newest] = all(shares)
  // The message takes the name from the set, so it tells which kind of share is missing.
  if (!newest) throw new Error(`The demo has no ${shares.name}.`)
  // The serial comes after the spread, so it wins over a `fid` that the content might bring along.
  return { ...newest.content, fid: newest.serial }
}

export const samples: Samples = {
  ActivitySharing_details: (business) => [{ datacodeB: rowOf(business, activityShares) }],
  CaseSharing_details: (business) => [{ datacodeB: rowOf(business, caseShares) }],
  share_case_details: (business) => [{ datacodeB: rowOf(business, productShares) }],
  ActivitySharing_add({ all }) {
    const [event] = all(events)
    // A missing event gives empty texts, but its price stays undefined.
    return [
      { hqj_li: 1, datacodeA: { billNo: event?.id ?? '', ActivityName: event?.name ?? '', fAmount: event?.price } },
    ]
  },
  CaseSharing_add: (business) => [{ hqj_li: 2, billNo: rowOf(business, caseShares).billNo }],
  ShareProducts: ({ all }) => [{ datacodeA: { ffgcode: all(products)[0]?.id ?? '', ffgName: all(products)[0]?.name } }],
  MyBusinessCard_add({ all }) {
    const [member] = all(staff)
    // Blanks for everything the sample doesn't fill; the name and job of the first staff member
    // are added to it below.
    const card = { StaffTel: '', StaffQQ: '', comname: '', ComAddress: '', HeadPortrait: '', fProfile: '', fImages: '' }
    return [{ datacodeA: { list: [{ ...card, staffName: member?.name ?? '', job: member?.job ?? '' }] } }]
  },
}
