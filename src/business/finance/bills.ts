import { changesOf } from '@/kit/action/changes'
import type { Filter } from '@/kit/list/definition'
import type { Slot } from '@/kit/pictures/slots'
import type { Request } from '@/server/request'

export const financeTabs: Filter = {
  sets: 'strtype',
  start: 'all',
  options: [
    { label: '全部', value: 'all' },
    { label: '未锁定', value: 'unlock', count: 'SumunLock' },
    { label: '已锁定', value: 'lock' },
    { label: '财务未核', value: 'unfacc', count: 'SumunFacc' },
    { label: '财务已核', value: 'facc' },
  ],
}

/** Every finance document is read by its number. Requests that change it spell the name of the number in another way. */
export const readFrom =
  (path: string) =>
  (strBillNo: string): Request => ({ path, method: 'GET', fields: { strBillNo } })

export const financeChanges = (form: string, method?: 'POST') => changesOf({ form, method, number: 'strbillNo' })

/** Pictures that the server sends beside the master, when it has some. */
export interface BillPictures {
  billnopic?: { PicName?: string; PicName1?: string; PicName2?: string }[] | null
}

/** The one picture of a document: the bill's own, else the master's. */
export const billPicture: Slot<{ master: { fpic?: string }; reply: BillPictures }> = {
  shows: ({ master, reply }) => (reply.billnopic?.[0] ? reply.billnopic[0].PicName : master.fpic),
}
