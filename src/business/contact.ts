import { alert, confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow, Opening } from '@/host/windows'
import type { Action, Step } from '@/kit/action/action'
import { nowtime } from '@/kit/dates'
import type { RowButton } from '@/kit/form/definition'
import { textOf } from '@/kit/values'
import { choosePhoneContact, hasContacts } from '@/phone/contacts'
import { isIOS } from '@/phone/device'
import { dial } from '@/phone/dialler'
import { digitsOf, isForeign } from '@/phone/numbers'
import { showPermissionNotice } from '@/phone/permissions'
import { sayWhy, tenant } from '@/server/request'
import AddressBook from '~icons/ph/address-book'

/** Whom a call goes to. */
export interface Callee {
  name: string | null
  mobile: string | null
}

/** A customer whose calls are kept: under the sales opportunity, and under the customer. */
export interface CustomerCallee extends Callee {
  FPreCode: string | null
  CustCode: string | null
  /** Who looks after them. */
  staff?: string | null
}

/** Rings a number that stands in a row. Nothing is kept of it. */
export const dialPhoneLink = <R>(calleeOf: (row: R) => Callee): Action<R> => [
  { guard: 1000 },
  {
    title: '提示',
    confirm(row) {
      const { name, mobile } = calleeOf(row)
      return `是否拨打${textOf(name)}的电话号码:${textOf(mobile).replace(/\D/g, '')}?`
    },
    yes: '拨打',
  },
  { does: (row) => dial(textOf(calleeOf(row).mobile)) },
]

/** Keeps a call or a message as a follow-up of the customer. */
export const keepContact = (
  { FPreCode, CustCode }: Pick<CustomerCallee, 'FPreCode' | 'CustCode'>,
  FollowType: '电话' | '短信',
  Follow: string,
) =>
  tenant.post('/precustfollow/add', {
    fId: '',
    FPreCode,
    CustCode,
    STime: nowtime(),
    FollowType,
    Follow,
    Anser: '',
    FSuggest: '',
    NextTime: '',
  })

const hasNumber = <R>(calleeOf: (row: R) => CustomerCallee): Step<R> => ({
  stop: (row) => !calleeOf(row).mobile && '客户手机号为空！！！',
  frees: true,
})

const asksToRing = <R>(calleeOf: (row: R) => Callee): Step<R> => ({
  title: '提示',
  confirm(row) {
    const { name, mobile } = calleeOf(row)
    return `是否拨打${textOf(name)}的手机号码 : ${mobile}?`
  },
  yes: '拨打',
})

function ring({ mobile }: Callee) {
  showPermissionNotice('phone', '仅用于拨打客户电话')
  dial(textOf(mobile))
}

/** Rings a customer. Nothing is kept of it. */
export const dialCustomer = <R>(calleeOf: (row: R) => Callee): Action<R> => [
  { guard: 1000 },
  asksToRing(calleeOf),
  { does: (row) => ring(calleeOf(row)) },
]

interface Call {
  /** What is said of the follow-up: a refusal when not given, whatever the server answers, or nothing that it answers. */
  says?: 'everything' | 'nothing'
}

/** Rings a customer and keeps the call as a follow-up, whether or not somebody answers. */
export const callCustomer = <R>(calleeOf: (row: R) => CustomerCallee, { says }: Call = {}): Action<R> => [
  hasNumber(calleeOf),
  { guard: 1000 },
  asksToRing(calleeOf),
  {
    async does(row) {
      const callee = calleeOf(row)
      ring(callee)
      // Whoever comes back from the call goes on at once.
      keepContact(callee, '电话', '给客户打电话').then((reply) => {
        if (reply.ok) toast(says === 'everything' ? reply.message : '')
        else if (reply.failure || says !== 'nothing') sayWhy(reply)
      })
    },
  },
]

/** Writes a message to a customer, in the window that keeps it as a follow-up. */
export const messageCustomer = <R>(calleeOf: (row: R) => CustomerCallee): Action<R> => [
  hasNumber(calleeOf),
  { guard: 1000 },
  { open: (row) => messageTo(calleeOf(row)) },
]

function messageTo({ name, mobile, staff, FPreCode, CustCode }: CustomerCallee): Opening {
  const texts = [mobile, name, staff, FPreCode, CustCode].map(textOf)
  const [telno, custname, staffname, precustcode, custcode] = texts
  return ['SendMessage', { datacode: texts.join(','), telno, custname, staffname, precustcode, custcode }]
}

/** Calls a customer or writes to them. */
export const contactCustomer = <R>(calleeOf: (row: R) => CustomerCallee, call?: Call): Action<R> => [
  hasNumber(calleeOf),
  {
    title(row) {
      const { name, mobile } = calleeOf(row)
      return `${textOf(name)}：${mobile}`
    },
    choose: [
      { text: '呼叫', does: callCustomer(calleeOf, call) },
      { text: '发短信', does: messageCustomer(calleeOf) },
    ],
  },
]

interface ChosenContact {
  name: string
  mobile: string
}

/** Takes somebody over from the phone's address book, where the phone gives it. */
async function chooseContact(here: AppWindow): Promise<ChosenContact | undefined> {
  if (!hasContacts) return void toast('此浏览器无法打开通讯录，请手动输入')
  const asks = { title: '泽瑞APP 想访问您的通讯录', message: '访问通讯录', yes: '是', no: '否' }
  if (isIOS && !(await confirm(here, asks)))
    return alert(here, '请打开泽瑞APP读取手机通讯录的权限！').then(() => undefined)
  const chosen = await choosePhoneContact()
  if (!chosen) return
  const { name, number } = chosen
  toast(`姓名：${name}，电话号码：${number}`)
  return { name, mobile: isForeign(number) ? number : digitsOf(number) }
}

/** The button for that beside a form's number. */
export const contactsButton = <F>(fills: (chosen: ChosenContact) => Partial<F>): RowButton<F> => ({
  text: '通讯录',
  icon: AddressBook,
  async does(_, here) {
    const chosen = await chooseContact(here)
    return chosen && fills(chosen)
  },
})
