import type { Aside, Row } from '@/kit/form/definition'
import type { Lookup } from '@/kit/lookup/lookup'
import { joined, rowsIn } from '@/kit/values'
import type { Payment } from './bill'

interface PayMethod {
  PayCode: string
  /** The account that the money goes to. */
  Account: string | null
}

const textOf = ({ PayCode, Account }: PayMethod) => joined`${PayCode}${Account}`

/** The ways to pay that a store offers for receipts, or for refunds. */
const PaybillGetPayCode = ({ PType, payStore }: Payment) => ({
  path: '/Paybill/GetPayCode',
  fields: { strPaytyte: PType, strComCode: payStore },
})

const offered = (form: Payment): Lookup<PayMethod> => ({
  request: PaybillGetPayCode(form),
  value: 'PayCode',
  text: textOf,
})

/** They are there before somebody wants to choose: what the bill has stands chosen then, or the first one. */
export const payMethods: Aside<Payment, object> = {
  request: (_, form) => form && PaybillGetPayCode(form),
  fills(reply, { PayCode }) {
    const rows = rowsIn<PayMethod>(reply).map((one) => ({ value: one.PayCode, text: textOf(one) }))
    const methods = rows.length ? rows : [{ value: '', text: '(空)' }]
    // A stored bill may have been paid in a way that is offered no more.
    const stored = PayCode === null ? undefined : { value: PayCode, text: PayCode }
    const chosen = methods.find(({ value }) => value === PayCode) ?? stored ?? methods[0]
    return { methods, PayCode: chosen?.value ?? null, method: chosen?.text ?? '' }
  },
  lost: '网络异常！',
  refused: '',
  needed: true,
}

export const payMethodRow = (label: string) =>
  ({
    label,
    key: 'method',
    code: 'PayCode',
    as: 'option',
    from: (form) => form.methods ?? offered(form),
    hint: '请选择',
  }) satisfies Row<Payment>

/** Other kinds of payment are made in other ways: the first of them is chosen. */
export const otherKind = { PayCode: null, method: '', methods: undefined } satisfies Partial<Payment>
