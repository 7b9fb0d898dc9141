import type { Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import { documentList } from '@/kit/list/documentList'
import { joined } from '@/kit/values'
import { temporaryStorage } from '@/phone/storage'
import type { StaffBirthday } from './records'

/** Whose birthday a period holds: 1 today, 2 tomorrow, 3 this month. */
export default documentList<StaffBirthday, never, Extras<'customer_staff'>>({
  title: '员工生日',
  pageSize: 10,
  request: ({ page, extras }) => ({
    path: '/StaffData/GetStaffDataList',
    fields: { strQuery: '', pageSize: 10, pageIndex: page, strDateType: extras.followDataType },
  }),
  filters: [],
  portrait: 'HeadPortrait',
  card: [
    field('', ({ staffName, StaffTel }) => joined`${staffName}（${StaffTel}）`),
    field('', 'comname', { wide: true }),
    field('', 'IdAddress', { wide: true }),
    field('', ({ brithday, DateType }) => brithday && joined`${dayOf(brithday)} ${DateType}`, { wide: true }),
  ],
  leaving({ opener }) {
    temporaryStorage.set('search_tags', '')
    opener?.call('refresh')
  },
})
