import { dialCustomer, dialPhoneLink } from '@/business/contact'
import { addOpportunity } from '@/business/customer/addOpportunity'
import { toast } from '@/host/toast'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import type { RecordLook } from '@/kit/card/looks'
import type { Filter } from '@/kit/list/definition'
import { codesIn } from '@/kit/list/tagSelection'
import { textOf } from '@/kit/values'
import { writeMessage } from '@/phone/messages'
import { type CustomerListDefinition, customerList, leavesNoTags } from '../customerList'
import { tagsAs } from '../filters'
import { isDesigners, kindOf, titled } from '../kind'
import type { OldCustomer } from '../records'
import { contactBuyer } from '../rowActions'
import type { CustomerListExtras } from '../windows'
import { storeForAll } from './filters'

type Sets = 'tagCodes' | 'comCode'
type Definition = CustomerListDefinition<OldCustomer, Sets, CustomerListExtras>

const calleeOf = ({ CustName, CustMob }: OldCustomer) => ({ name: CustName, mobile: CustMob })
const tags: Filter<Sets, CustomerListExtras> = { ...tagsAs('tagCodes'), when: (_, extras) => !isDesigners(extras) }
const facts = [field<OldCustomer>('导购', 'StaffName'), field<OldCustomer>('地址', 'CustAddress', { wide: true })]
const withStore = [field<OldCustomer>('分店', 'ComName'), ...facts]
const remembers: Definition['remembers'] = ({ CustCode }, extras) => ({ CustCode, custtype: kindOf(extras) })

const followUp: Action<OldCustomer> = [
  { guard: 1000 },
  { open: ({ CustCode }) => ['track_add', { FPreCode: CustCode, CustCode }] },
]
const rowActions: RecordLook<OldCustomer>['rowActions'] = [{ text: '跟进客户', does: followUp }, contactBuyer]

/** Customers as earlier versions listed them, with fewer filters. */
const customers = ({ title = '老客户', ...special }: Partial<Omit<Definition, 'title'>> & { title?: string }) =>
  customerList<OldCustomer, Sets, CustomerListExtras>({
    title: titled(title),
    key: 'CustCode',
    name: 'CustName',
    searchHint: '请输入名称或手机号码查询',
    search: { as: 'row', keptAs: 'search' },
    pageSize: 7,
    request: ({ search, page, pageSize, filters, extras }) => ({
      path: '/precustomer/getcustomerlist',
      method: 'GET',
      timeout: 10_000,
      fields: {
        ...filters,
        search,
        ...('tagCodes' in filters && {
          followDataType: extras.followDataType ?? '',
          folowDayType: extras.folowDayType ?? '',
          CodeNum: codesIn(filters.tagCodes).length,
        }),
        pageindex: page,
        pagesize: pageSize,
        custtype: kindOf(extras),
      },
    }),
    filters: [tags],
    card: facts,
    opens: ({ CustCode }, { extras }) => ['customer_details', { datacode: CustCode, custtype: kindOf(extras) }],
    leaving: leavesNoTags,
    ...special,
  })

export const firstCustomers = customers({ pageSize: 10, card: withStore, rowActions })

export const customersByKind = customers({
  title: '销售机会',
  filters: [],
  card: [field('类型', ({ CustType }) => CustType || undefined), ...facts],
  remembers,
  leaving: ({ opener }) => opener?.call('refresh'),
})

export const customersToRing = customers({
  title: '销售机会',
  rowActions: [{ text: '电话', does: dialPhoneLink(calleeOf) }],
  remembers,
})

export const customersOfStores = customers({ filters: [storeForAll, tags], card: withStore, rowActions })

const greet: Action<OldCustomer> = [
  { guard: 1000 },
  {
    async does({ CustName, CustMob, StaffName }) {
      const text = `尊敬的${CustName}，感谢您到我们店了解产品，如有不清楚的地方，可以随时致电或直接到店面咨询。您的专业家居顾问${textOf(StaffName)} 欢迎您的光临。 `
      toast((await writeMessage(textOf(CustMob), text)) ? 'Send success!' : 'Send failed!')
    },
  },
]

export const customersToGreet = customers({
  title: '销售机会',
  rowActions: [
    { text: '电话', does: dialCustomer(calleeOf) },
    { text: '短信', does: greet },
  ],
  remembers,
  add: addOpportunity,
})
