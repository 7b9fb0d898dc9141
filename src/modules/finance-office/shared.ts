import type { Action } from '@/kit/action/action'
import { questionThenRight, rightThenQuestion } from '@/kit/action/statusChange'
import type { Loaded } from '@/kit/detail/definition'
import type { Ask, Filter } from '@/kit/list/definition'
import type { Slot } from '@/kit/pictures/slots'
import type { Request } from '@/server/request'

/** The counts that wait behind a finance list's tabs, as its server names them. */
export type FinanceCounts = 'SumunLock' | 'SumunFacc'
export interface ByStatus {
  strtype: string
}

export const financeTabs: Filter<ByStatus, FinanceCounts> = {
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

export const financeRequest =
  (path: string) =>
  ({ search, page, filters }: Ask<ByStatus>): Request => ({
    path,
    fields: { strQuery: search, pageSize: 7, pageIndex: page, ...filters, strComCode: '' },
  })

/** Every finance document is opened by its number. */
export interface ByNumber {
  strBillNo: string
}

export const loadBy =
  (path: string) =>
  ({ strBillNo }: ByNumber): Request => ({ path, method: 'GET', fields: { strBillNo } })

/** A finance document's change of state, as the tables of its screen tell it. */
interface Change {
  right: string
  refused: string
  title: string
  confirm: string
  path: string
}
type Changeable = Pick<Loaded<unknown, unknown, ByNumber>, 'extras'>

/** The changes that one kind of document knows; all their rights belong to its form on the desktop. */
export function changesOf(form: string, method?: 'POST') {
  const whole = ({ path, ...change }: Change) => ({
    ...change,
    form,
    method,
    lost: 'refusedAndKind',
    send: ({ extras }: Changeable): Request => ({ path, fields: { strbillNo: extras.strBillNo } }),
  })
  return {
    rightThenQuestion: (change: Change): Action<Changeable> => rightThenQuestion(whole(change)),
    questionThenRight: (change: Change): Action<Changeable> => questionThenRight(whole(change)),
  }
}

/** Pictures that the server sends beside the master, when it has some. */
export interface BillPictures {
  billnopic?: { PicName?: string; PicName1?: string; PicName2?: string }[]
}

/** The one picture of a document: the bill's own, else the master's. */
export const billPicture: Slot<{ master: { fpic?: string }; reply: BillPictures }> = {
  shows: ({ master, reply }) => (reply.billnopic?.[0] ? reply.billnopic[0].PicName : master.fpic),
}
