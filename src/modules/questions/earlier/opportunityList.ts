import { field } from '@/kit/card/field'
import { documentList } from '@/kit/list/documentList'

/** As much of a sales opportunity as a question may be about. */
interface Opportunity {
  fPreCode: string
  CustName: string
  CustMob: string | null
  StaffName: string | null
  ComName: string
  CustAddress: string | null
}

/** Sales opportunities, beside a button that asks a question. */
export default documentList<Opportunity, never>({
  title: '销售机会',
  key: 'fPreCode',
  pageSize: 7,
  request: ({ page: pageindex, pageSize: pagesize }) => ({
    path: '/precustomer/getlist',
    method: 'GET',
    fields: { pageindex, pagesize },
  }),
  filters: [],
  card: [
    field('客户', 'CustName'),
    field('手机', 'CustMob'),
    field('导购', 'StaffName'),
    field('分店', 'ComName'),
    field('地址', 'CustAddress', { wide: true }),
  ],
  add: [{ guard: 1000 }, { open: () => ['questions_add'] }],
})
