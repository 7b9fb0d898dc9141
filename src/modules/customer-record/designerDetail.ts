import { field } from '@/kit/card/field'
import { callCustomer } from '@/kit/contact'
import type { CustomerRecord } from '@/kit/customer/records'
import type { Loaded } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import Sms from '~icons/ph/chat-text'
import Pencil from '~icons/ph/pencil-simple'
import Phone from '~icons/ph/phone'
import { designerDays, designerFacts } from './designerCard'
import { smsTo } from './hub/actions'
import RecommendedOrders from './RecommendedOrders.vue'

type Doc = Loaded<CustomerRecord, CustomerRecord[] | null>

export default documentDetail<CustomerRecord, CustomerRecord[] | null>({
  title: '设计师资料',
  number: 'datacode',
  load: (custcode, { custtype }) => ({
    path: '/precustomer/getdetailbycustcode',
    fields: { custcode, custType: custtype },
  }),
  master: (found) => found?.[0],
  lead: field('', 'CustName'),
  fields: [field('门店：', 'Comname'), field('导购：', 'StaffName')],
  sheets: [
    { heading: '基本信息', fields: designerFacts },
    { heading: '更多信息', fields: designerDays },
  ],
  sections: [{ component: RecommendedOrders }],
  buttons: [
    {
      text: '短信',
      icon: Sms,
      does: [{ guard: 1000 }, { open: ({ master }: Doc) => smsTo(master, master.CustCode) }],
    },
    {
      text: '电话',
      icon: Phone,
      does: callCustomer(({ master }: Doc) => ({
        name: master.CustName,
        mobile: master.CustMob ?? '',
        FPreCode: master.CustCode ?? '',
        CustCode: master.CustCode ?? '',
      })),
    },
  ],
  main: {
    text: '修改资料',
    icon: Pencil,
    does: [
      { guard: 1000 },
      { open: ({ number, extras }: Doc) => ['designer_add', { custcode: number, custType: extras.custtype }] },
    ],
  },
  leaving: () => undefined,
})
