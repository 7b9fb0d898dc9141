import { field } from '@/kit/card/field'
import { approved } from '@/kit/card/marks'
import type { ListDefinition } from '@/kit/list/definition'
import { documentList } from '@/kit/list/documentList'
import { isOff, joined } from '@/kit/values'
import { currentUser } from '@/server/session'
import type { ReceiptRow } from '../records'

export const states = [
  { label: '待审批', value: 'unlock' },
  { label: '已审批', value: 'lock' },
]

export const receipts = (options: typeof states, opens: ListDefinition<ReceiptRow>['opens']) =>
  documentList<ReceiptRow>({
    title: '送货回执单',
    key: 'StkOutReNo',
    pageSize: 10,
    request: ({ page: pageIndex, pageSize, filters: { strtype } }) => ({
      path: '/StoOut/GetStoOutReceiptList',
      fields: {
        query: '',
        pageSize,
        pageIndex,
        strtype,
        strUserName: strtype === 'all' ? currentUser()?.UserName : '',
      },
    }),
    filters: [{ sets: 'strtype', start: 'unlock', refreshes: true, options }],
    card: [
      field('客户姓名', ({ custName, CustMob }) => joined`${custName}（${CustMob}）`),
      field('送货单号', 'stkOutNo'),
      field('回执单号', 'StkOutReNo'),
      field('送货地址', 'CustSendAddress', { wide: true }),
    ],
    // Only an approval that is surely missing is waited for.
    marks: [approved(({ ifApproveRe }) => !isOff(ifApproveRe), '已审批', '待审批')],
    opens,
  })

export const toApproval: ListDefinition<ReceiptRow>['opens'] = ({ StkOutReNo }) => [
  'DeliveryReceipt_details',
  { strStkOutNo: StkOutReNo },
]

/** Receipts that the office approves. */
export default receipts(states, toApproval)
