/*
 * Lists the discount codes that were sent to the person asking, optionally only the valid or only
 * the expired ones, and words each as a notice. Validity is worked out at each request.
 */
import type { AuthorisationNotice } from '../../../src/modules/approvals/records.ts'
import type { Business } from '../../business/business.ts'
import { discountCodes, isValid } from '../../business/discount-codes.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'

/** The codes with which somebody may grant their colleagues' discounts. */
export function endpoints(business: Business): Endpoint[] {
  const { all } = business
  return [
    post('/query/GetNoticeList', ['strtype?'], ({ strtype }, me) => {
      if (strtype !== undefined && strtype !== 'valid' && strtype !== 'overdue')
        throw new Misuse(`strtype is "${strtype}"`)
      const own = all(discountCodes).filter(({ to }) => to === me)
      // Without strtype all are kept. For 'overdue' the right side is false, so exactly the codes
      // that are not valid remain.
      const wanted = own.filter((one) => !strtype || isValid(business, one) === (strtype === 'valid'))
      // A code may have no order yet, which gives an empty number and 0 as its mark. The discount
      // is padded to three characters, so '85' gets one space in front.
      return ok({
        list: wanted.map(
          (one): AuthorisationNotice => ({
            fID: Number(one.id),
            fbillno: one.order?.id ?? '',
            fKEY: `【${one.code}】整单折扣申请授权${one.discount.padStart(3)}折`,
            fRemark: one.request,
            fSendUserName: one.from.name,
            fSendTime: one.time.replace('T', ' '),
            stype: isValid(business, one) ? '' : '过期',
            bpassdisApplockorder: one.order ? 1 : 0,
          }),
        ),
      })
    }),
  ]
}
