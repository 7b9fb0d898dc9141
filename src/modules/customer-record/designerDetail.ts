import { type CustomerCallee, callCustomer, messageCustomer } from '@/business/contact'
import type { CustomerRecord } from '@/business/customer/records'
import { field } from '@/kit/card/field'
import type { Loaded } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import Sms from '~icons/ph/chat-text'
import Pencil from '~icons/ph/pencil-simple'
import Phone from '~icons/ph/phone'
import { designerFacts } from './designerCard'
import RecommendedOrders from './RecommendedOrders.vue'

type Doc = Loaded<CustomerRecord, CustomerRecord[] | null>

const callee = ({ master }: Doc): CustomerCallee => ({
  name: master.CustName,
  mobile: master.CustMob ?? '',
  staff: master.CUser ?? '',
  FPreCode: master.CustCode ?? '',
  CustCode: master.CustCode ?? '',
})

export default documentDetail<CustomerRecord, CustomerRecord[] | null>({
  title: '设计师资料',
  number: 'datacode',
  load: (custcode, { custtype }) => ({
    path: '/precustomer/getdetailbycustcode',
    fields: { custcode, custType: custtype },
  }),
  master: (found) => found?.[0],
  lead: field('', 'CustName'),
  fields: [field('门店', 'Comname'), field('导购', 'StaffName')],
  sheets: designerFacts,
  sections: [{ component: RecommendedOrders }],
  buttons: [
    { text: '短信', icon: Sms, does: messageCustomer(callee) },
    { text: '电话', icon: Phone, does: callCustomer(callee) },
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
