import { alert, wait } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { asJson, type Filled, type FormDefinition, type Saved } from '@/kit/form/definition'
import type { Request } from '@/server/request'
import { type OrderPayment, type Payment, payBill } from './bill'
import { storePictures } from './pictures'

interface Manner<F> {
  /** The last word of a save that went well. */
  says: (filled: Filled<F>) => string
  /** What the server answers stands there until it has been read. */
  alerts?: true
  /** What this form alone tells of the bill. */
  more?: (form: F) => object
}

/** An advance has no order, and goes its own way. */
const pathOf = ({ SO }: Payment, adds: boolean) =>
  SO ? (adds ? '/Paybill/Add' : '/Paybill/SQLEditPaybill') : adds ? '/Paybill/PreAdd' : '/Paybill/PreEditPaybill'

const billOf = ({ SO, BillNo: strBillNo }: Payment): Request =>
  SO
    ? { path: '/Paybill/GetpayBillByBillNo', fields: { strBillNo } }
    : { path: '/AccPrePayForOrder/GetAccPrePayForOrderItemByBillNo', method: 'GET', fields: { strBillNo } }

/** The number that the server gave the bill, or knows it by. */
const numberIn = (answer: unknown) => {
  const { strSO, BillNo } = (answer ?? {}) as { strSO?: string; BillNo?: string }
  return strSO ?? BillNo ?? ''
}

/** Answers what became of the pictures; nothing where there are none. */
async function sendPictures({ answer, attachments }: Saved<object>, here: AppWindow, read: Promise<void> | undefined) {
  if (!attachments.pictures.length) return read
  const off = new AbortController()
  const sending = storePictures(numberIn(answer), attachments, off.signal)
  await read
  const done = wait(here, '正在上传...', () => off.abort())
  const word = await sending
  done()
  return word
}

/**
 * How every form of a payment saves it: first the bill, then its pictures under the number that it got. From then on the
 * form is done, and closes: pictures that got lost are added to the bill, which nobody has to write again.
 */
export const savePayBill = <F extends Payment | OrderPayment>({ says, alerts, more }: Manner<F>) =>
  ({
    save: ({ form, adds }) => ({
      path: pathOf(form, adds),
      fields: asJson({ strPaybill: { ...payBill(form), ...more?.(form) } }),
    }),
    /** A change tells the amount before it: after a lost reply only the server knows which that is. */
    readsAgain: {
      request: ({ form, adds }) => (adds ? undefined : billOf(form)),
      fills: (reply: { list?: { PayAmount: number | string }[] | null } | null) => {
        const [bill] = reply?.list ?? []
        return bill && ({ PayedAmountOdd: Number(bill.PayAmount) } as Partial<F>)
      },
    },
    lost: '网络异常！！！',
    async onRefusal({ message }, { form }, here) {
      if (form.SO) await alert(here, message)
      toast(message)
      return false
    },
    says: '',
    after: [
      {
        async does(saved, here) {
          const read = alerts && saved.message ? alert(here, saved.message) : undefined
          const pictures = await sendPictures(saved, here, read)
          toast([says(saved), pictures].filter(Boolean).join('\n'))
        },
      },
    ],
  }) satisfies Partial<FormDefinition<F>>
