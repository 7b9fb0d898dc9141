import { customerSearch, type FoundCustomer } from '@/business/lookup/customers'
import { confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { Extras } from '@/host/windows'
import { dayKey } from '@/kit/dates'
import { asJson, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { isTrue } from '@/kit/values'
import { sayWhy, send } from '@/server/request'
import GuestParts from './GuestParts.vue'
import { type EventReply, eventRequest, type Guest, isSamePerson, parts } from './records'

const person = ['custname', 'custCode', 'custmob', 'custaddress'] as const
const words = [
  ...(['fgetgiftsInfo', 'fBringfriendsinfo', 'fgetprizeresult', 'fgetGoldenEggsresult'] as const),
  ...(['fgetCashback', 'fRemark'] as const),
]
const days = ['fsigninDate', 'fjoinDate'] as const
type Part = (typeof parts)[number]['flag']
type Said = Record<(typeof person | typeof words | typeof days)[number], string> & Record<Part, boolean>

/** A guest while they are written down. */
export type GuestForm = Said & {
  billNo: string
  /** What a customer is looked up by. */
  search: string
  /** Nobody whom the server knows yet: name, mobile and address are typed. */
  isNew: boolean
  /** They are among the event's guests already. */
  isListed: boolean
  /** How they stood there when the form opened. */
  before?: Said
}

const said = (guest: Partial<Guest> = {}): Said => ({
  ...textsOf(guest, [...person, ...words, ...days]),
  ...(Object.fromEntries(parts.map(({ flag }) => [flag, isTrue(guest[flag])])) as Record<Part, boolean>),
})

const taken = ({ CustName, CustCode, CustMob, custaddress }: FoundCustomer) => ({
  custname: CustName,
  custCode: CustCode,
  custmob: CustMob,
  custaddress,
})

const isNamed = ({ custname, custmob }: GuestForm) => !!(custname.trim() || custmob.trim())
/** Whoever isn't new stands there once they are found. */
const isThere = (form: GuestForm) => form.isNew || form.isListed || isNamed(form)
const isFixed = ({ isNew }: GuestForm) => !isNew

/** Whether a guest was written down by this form, and not before with something that it doesn't say. */
function isStored(guest: Guest, form: GuestForm) {
  const stored = said(guest)
  const isOurs = [...words, ...parts.map(({ flag }) => flag)].every((key) => !stored[key] || stored[key] === form[key])
  return isSamePerson(guest, form) && isOurs
}

/** Several desks write down one guest at a time: what wasn't changed here goes out as the others have left it. */
async function joinOthers(form: GuestForm) {
  const { before } = form
  if (!before) return true
  const reply = await send<EventReply | null>(eventRequest(form.billNo))
  if (!reply.ok) {
    sayWhy(reply)
    return false
  }
  const same = reply.data?.item?.filter((one) => isSamePerson(one, form)) ?? []
  if (!same.length) toast('该参与人已不在活动中')
  else if (same.length === 1) {
    const isOthers = ([key]: [string, unknown]) => form[key as keyof Said] === before[key as keyof Said]
    Object.assign(form, Object.fromEntries(Object.entries(said(same[0])).filter(isOthers)))
  }
  return !!same.length
}

export default documentForm<GuestForm, Extras<'ActivityManagement_detail/participant'>, EventReply>({
  title: (adds) => (adds ? '添加参与人' : '修改参与人'),
  adds: ({ guest }) => !guest,
  // A colleague may have written down more by now.
  load: ({ billNo, guest }) => guest && eventRequest(billNo),
  start({ billNo, guest }, event) {
    const form = { billNo, search: '', isNew: false, isListed: !!guest }
    if (!guest) return { ...form, ...said(), fsigninDate: dayKey(), fjoinDate: dayKey() }
    const same = event?.item?.filter((one) => isSamePerson(one, guest)) ?? []
    // Of several who can't be told apart it's the one that was tapped.
    const listed = same.length > 1 ? guest : same[0]
    return listed && { ...form, ...said(listed), before: said(listed) }
  },
  missing: '该参与人已不在活动中',
  rows: [
    {
      heading: '客户资料',
      turns: { label: '新客户', key: 'isNew', when: ({ isListed }) => !isListed },
      rows: [
        {
          as: 'text',
          label: '查找',
          key: 'search',
          hint: '姓名/手机号匹配客户资料',
          when: ({ isNew, isListed }) => !isNew && !isListed,
          button: { ...customerSearch<GuestForm>('custCode', taken), text: '匹配' },
        },
        {
          as: 'text',
          label: '客户',
          key: 'custname',
          leads: true,
          hint: '请输入客户名称',
          when: isThere,
          fixed: isFixed,
        },
        { as: 'phone', label: '手机', key: 'custmob', hint: '请输入手机号码', when: isThere, fixed: isFixed },
        { as: 'area', label: '地址', key: 'custaddress', hint: '请输入客户地址', when: isThere, fixed: isFixed },
      ],
    },
    { component: GuestParts },
    [
      { as: 'area', label: '返现', key: 'fgetCashback', hint: '请输入返现' },
      { as: 'area', label: '备注', key: 'fRemark', hint: '请输入备注' },
      { as: 'date', label: '签到日期', key: 'fsigninDate', hint: '请选择', half: true },
      { as: 'date', label: '参加日期', key: 'fjoinDate', hint: '请选择', half: true },
    ],
  ],
  changed: (_, key) => key === 'isNew' && said(),
  checks: [
    {
      does: ({ form, adds }, here) =>
        !adds || isNamed(form) || confirm(here, { message: '没有填写客户和手机，确定添加吗？' }),
    },
  ],
  consent: [{ does: ({ form }) => joinOthers(form) }],
  save: ({ form, adds }) => ({
    path: adds ? '/CustActivity/SQLAddCustActivityItembyCust' : '/CustActivity/SQLeditCustActivityItembyCust',
    fields: asJson({
      strCustActivityItembyCust: {
        billNo: form.billNo,
        custname: form.custname,
        custCode: form.custCode,
        custmob: form.custmob,
        custaddress: form.custaddress,
        fsignin: Number(form.fsignin),
        fgetgifts: Number(form.fgetgifts),
        fgetgiftsInfo: form.fgetgiftsInfo,
        fBringfriends: Number(form.fBringfriends),
        fBringfriendsinfo: form.fBringfriendsinfo,
        fgetprize: Number(form.fgetprize),
        fgetprizeresult: form.fgetprizeresult,
        fgetGoldenEggs: Number(form.fgetGoldenEggs),
        fgetGoldenEggsresult: form.fgetGoldenEggsresult,
        fgetCashback: form.fgetCashback,
        fRemark: form.fRemark,
        fsigninDate: form.fsigninDate,
        fjoinDate: form.fjoinDate,
      },
    }),
  }),
  // A guest whose save got no reply may be on the list: they are changed there, and never stand there twice.
  readsAgain: {
    request: ({ form }) => (isNamed(form) ? eventRequest(form.billNo) : undefined),
    fills: ({ item }: EventReply, form) =>
      item?.some((guest) => isStored(guest, form)) ? { isListed: true } : undefined,
  },
  tells: (_, opener) => opener?.call('refresh'),
  // A colleague may have ended the event, which is why it took nobody.
  leaving: ({ opener }) => opener?.call('refresh'),
})
