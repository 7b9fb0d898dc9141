import type { DriverDelivery, ReceiptRecord, ReceiptRow } from '../../../src/modules/deliveries/records.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { type Delivery, deliveries, type SendState } from '../../business/deliveries.ts'
import { type DeliveryReceipt, deliveryReceipts } from '../../business/delivery-receipts.ts'
import type { Staff } from '../../business/staff.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'
import { headOf, loadOf } from './deliveries.ts'
import { receiptOf } from './receipt-told.ts'

/** How far a delivery has got, in the words of the drivers' own list. */
const states: Record<string, SendState[]> = {
  ready: ['待配送'],
  send: ['配送中', '安装中'],
  over: ['已配送', '已安装'],
}
const stateOf = (text: string) => {
  const known = states[text]
  if (!known) throw new Misuse(`strSendState is "${text}"`)
  return known
}

const isFor =
  (me: Staff) =>
  ({ installer, driver }: Delivery) =>
    installer === me || driver === me.name

/** What every receipt has to tell; that of a service leaves out the customer's home. */
const told = ['StkOutReNo', 'stkOutNo', 'stime', 'fStatus', 'fshare', 'fAddContact', 'fSuggest', 'fremark']
const keys = [...told, 'CreateUser', 'CreateDate', 'fSendImages']

export const endpoints = ({ all, find, now }: Business): Endpoint[] => {
  /** Why the goods haven't left yet, if they haven't. */
  const whyStill = ({ id, locked }: Delivery) => (locked ? undefined : `客户送货单[${id}]尚未锁定，不能配送！`)
  const receiptFor = (one: Delivery) => all(deliveryReceipts).find(({ delivery }) => delivery === one)

  function read(text: string): Record<string, string | number> {
    const sent = JSON.parse(text)
    const missing = keys.filter((key) => !(key in sent))
    if (missing.length) throw new Misuse(`strReceiptItem lacks ${missing.join(', ')}`)
    return sent
  }
  const fieldsOf = (sent: Record<string, string | number>): Partial<DeliveryReceipt> => ({
    shares: sent.fshare === 1,
    contact: sent.fAddContact === 1,
    rooms: String(sent.ff ?? ''),
    livingRooms: String(sent.ft ?? ''),
    area: String(sent.fm2 ?? ''),
    wants: String(sent.fbuydemand ?? ''),
    remark: String(sent.fremark),
    suggestion: String(sent.fSuggest),
    pictures: String(sent.fSendImages).split('|').filter(Boolean),
  })

  return [
    post(
      '/StoOut/GetStoOutMstListforReceipt',
      ['strQuery', 'pageSize', 'pageIndex', 'strSendState'],
      ({ pageSize, pageIndex, strSendState }, me) => {
        const wanted = stateOf(strSendState)
        const found = all(deliveries).filter((one) => isFor(me)(one) && wanted.includes(one.state))
        // What is still to be brought stands in the order of the days that were agreed on.
        if (strSendState !== 'over') found.sort((one, other) => one.agreed.localeCompare(other.agreed))
        const list = pageOf(found, pageIndex, pageSize).map(
          (one): DriverDelivery => ({
            ...headOf(one),
            ...loadOf(one),
            jobNum: one.installer?.id ?? null,
            RecifApprove: receiptFor(one)?.approved ?? false,
          }),
        )
        return ok({ list, total: found.length })
      },
    ),
    /** The driver is known by name alone. */
    post(
      '/StoOut/fCheckMasterOperateStatus',
      ['strOperateModule', 'strSendJobNum', 'strSJJobNum'],
      ({ strOperateModule, strSendJobNum, strSJJobNum }, me) => {
        if (!['SetDelivery', 'GetReceipt', 'GetQRCode'].includes(strOperateModule))
          throw new Misuse(`strOperateModule is "${strOperateModule}"`)
        const isTheirs = me.id === strSendJobNum || me.name === strSJJobNum
        return isTheirs ? ok() : refused('您不是此单的安装师傅或送货司机，不能操作！')
      },
    ),
    post('/StoOut/SetSendState', ['strStkOutNo', 'strSendState'], ({ strStkOutNo, strSendState }) => {
      const [state] = stateOf(strSendState)
      const one = find(deliveries, strStkOutNo)
      if (!one || !state) return refused(`客户送货单[${strStkOutNo}]不存在！`)
      const why = whyStill(one)
      if (why) return refused(why)
      one.state = state
      return ok()
    }),

    post('/StoOut/SQLAddReceiptStoOut', ['strStkOutNo', 'strReceiptItem'], ({ strStkOutNo, strReceiptItem }, me) => {
      const sent = read(strReceiptItem)
      const delivery = find(deliveries, strStkOutNo)
      // Services have receipts of their own, which no list of deliveries shows.
      if (!delivery) return ok(null, '回执提交成功！')
      const why = whyStill(delivery)
      if (why) return refused(why)
      if (receiptFor(delivery)) return refused(`送货单[${strStkOutNo}]已有回执，不能重复添加！`)
      all(deliveryReceipts).unshift({
        id: delivery.id.replace('CK', 'HZ'),
        delivery,
        by: me,
        written: timeText(now()),
        approved: false,
        ...fieldsOf(sent),
      } as DeliveryReceipt)
      return ok(null, '回执提交成功！')
    }),
    post(
      '/StoOut/SQLEditReceiptStoOut',
      ['strStkOutNo', 'strStkOutReceipNo', 'strReceiptItem'],
      ({ strStkOutReceipNo, strReceiptItem }) => {
        const receipt = find(deliveryReceipts, strStkOutReceipNo)
        if (!receipt) return refused(`回执单[${strStkOutReceipNo}]不存在！`)
        if (receipt.approved) return refused(`回执单[${strStkOutReceipNo}]已审批，不能修改！`)
        Object.assign(receipt, fieldsOf(read(strReceiptItem)))
        return ok(null, '回执修改成功！')
      },
    ),

    post(
      '/StoOut/GetStoOutReceiptList',
      ['query', 'pageSize', 'pageIndex', 'strtype', 'strUserName'],
      ({ pageSize, pageIndex, strtype, strUserName }) => {
        if (!['lock', 'unlock', 'all'].includes(strtype)) throw new Misuse(`strtype is "${strtype}"`)
        const found = all(deliveryReceipts).filter(
          ({ approved, by }) =>
            (strtype === 'all' || approved === (strtype === 'lock')) && (!strUserName || by.name === strUserName),
        )
        const list = pageOf(found, pageIndex, pageSize).map(
          ({ id, delivery, approved }): ReceiptRow => ({
            StkOutReNo: id,
            stkOutNo: delivery.id,
            custName: delivery.customer.name,
            CustMob: delivery.customer.mobile,
            CustSendAddress: delivery.address,
            ifApproveRe: approved,
          }),
        )
        return ok({ list, total: found.length })
      },
    ),
    post('/StoOut/GetStoOutReceiptItemBystk', ['strStkOutReceipNo'], ({ strStkOutReceipNo }) => {
      const receipt = find(deliveryReceipts, strStkOutReceipNo)
      if (!receipt) return refused(`回执单[${strStkOutReceipNo}]不存在！`)
      const { delivery, by, written } = receipt
      const { customer } = delivery
      const record: ReceiptRecord = {
        ...receiptOf(receipt),
        stkOutNo: delivery.id,
        createUser: by.name,
        CreateDate: written,
        custName: customer.name,
        custmob: customer.mobile,
        TSTime: delivery.agreed,
        CustSendAddress: delivery.address,
        Birthday: customer.birthday?.date ?? null,
        fBDateType: customer.birthday?.calendar ?? null,
      }
      return ok({ list: [record] })
    }),
    post('/StoOut/SQLApproveReceiptStoOut', ['strStkOutNo', 'strStkOutReceipNo'], ({ strStkOutReceipNo }) => {
      const receipt = find(deliveryReceipts, strStkOutReceipNo)
      if (!receipt) return refused(`回执单[${strStkOutReceipNo}]不存在！`)
      if (receipt.approved) return refused(`回执单[${strStkOutReceipNo}]已经审批！`)
      receipt.approved = true
      return ok(null, '审批成功！')
    }),
  ]
}
