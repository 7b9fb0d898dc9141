import { dayOf } from '@/kit/dates'
import { isTrue, joined, textOf } from '@/kit/values'

type Text = string | null
type Flag = boolean | number | string | null

/** Something to which the business invites its customers. */
export interface StoreEvent {
  billNo: string
  ActivityName: string
  begdate: Text
  Enddate: Text
  ActivityAddress: Text
  Remark: Text
  ifApprove: Flag
  fover: Flag
  /** How often somebody can book it, and what that costs. */
  fBuyCount?: number | string | null
  fAmount?: number | string | null
}

/** Its first and last day. */
export const period = ({ begdate, Enddate }: StoreEvent) => joined`${dayOf(begdate)} 至 ${dayOf(Enddate)}`

/** The same in the list. */
export interface EventRow extends StoreEvent {
  CreateUser: Text
  CreateDate: Text
  /** How many take part. */
  BranchName: number | string | null
}

/** What a guest took part in, and what came of it. */
export interface Attendance {
  fsignin: Flag
  fgetgifts: Flag
  fgetgiftsInfo: Text
  fgetGoldenEggs: Flag
  fgetGoldenEggsresult: Text
  fBringfriends: Flag
  fBringfriendsinfo: Text
  fgetprize: Flag
  fgetprizeresult: Text
  fgetCashback: Text
  fRemark: Text
  fsigninDate: Text
  fjoinDate: Text
}

interface Person {
  custname: Text
  custmob: Text
  /** Empty for somebody who was only written down here. */
  custCode: Text
}

export interface Guest extends Person, Attendance {
  custaddress: Text
  /** Who looks after them. */
  staffname: Text
}

export interface EventReply {
  list: StoreEvent[] | null
  item: Guest[] | null
}

/** What guests can take part in, in the order in which it is read; all but the first with words of their own. */
export const parts = [
  { flag: 'fsignin', label: '签到' },
  { flag: 'fgetgifts', label: '领礼品', says: 'fgetgiftsInfo', hint: '领到的礼品' },
  { flag: 'fgetGoldenEggs', label: '砸金蛋', says: 'fgetGoldenEggsresult', hint: '砸出的奖品' },
  { flag: 'fBringfriends', label: '带新客', says: 'fBringfriendsinfo', hint: '带来的新客' },
  { flag: 'fgetprize', label: '抽奖', says: 'fgetprizeresult', hint: '抽到的奖品' },
] as const satisfies { flag: keyof Attendance; label: string; says?: keyof Attendance; hint?: string }[]

/** What a guest took part in, in one line: 签到 | 领礼品 收纳箱一个. */
export const tookPart = (guest: Attendance) =>
  parts
    .map((part) => {
      const words = 'says' in part ? textOf(guest[part.says]).trim() : ''
      return [isTrue(guest[part.flag]) && part.label, words].filter(Boolean).join(' ')
    })
    .filter(Boolean)
    .join(' | ')

/** Whether two records tell of one person: guests have no number of their own. */
export function isSamePerson(one: Person, other: Person) {
  const [code, ...names] = (['custCode', 'custname', 'custmob'] as const).map(
    (key) => [textOf(one[key]).trim(), textOf(other[key]).trim()] as const,
  )
  const isSame = ([mine, theirs]: readonly [string, string]) => mine === theirs
  return (!!code?.[0] && isSame(code)) || names.every(isSame)
}

/** An event with its guests; `whose` is 1 for those whom the person looks after. */
export const eventRequest = (strbillno: string, whose = '0', strquery = '') => ({
  path: '/CustActivity/GetCustActivityItemByBillNo',
  method: 'GET' as const,
  fields: { strbillno, strshowmy: whose, strquery },
})
