import type {
  CardHolder,
  ExchangedGift,
  ExchangeRow,
  GiftPlace,
  PointsCustomer,
  Gift as Told,
} from '../../../src/modules/gifts/records.ts'
import type { Business } from '../../business/business.ts'
import { timeText, within } from '../../business/calendar.ts'
import { type Customer, customers } from '../../business/customers.ts'
import {
  cardOf,
  type Exchange,
  exchanges,
  exchangesOf,
  type Gift,
  gifts,
  giftsOut,
  pointsBought,
  pointsLeft,
  pointsRecommended,
  pointsSpent,
} from '../../business/exchanges.ts'
import { total } from '../../business/money.ts'
import { otherGoodsOut } from '../../business/other-goods.ts'
import { staff } from '../../business/staff.ts'
import { type Stock, stockOf } from '../../business/stock.ts'
import { type Warehouse, warehouses } from '../../business/warehouses.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'

/** A customer's points, as their record tells them too. */
export function pointsOf(business: Business, customer: Customer) {
  const bought = pointsBought(business, customer)
  const recommended = pointsRecommended(business, customer)
  return {
    Points: pointsLeft(business, customer),
    TotalPoints: bought + recommended,
    TotalExPoints: pointsSpent(business, customer),
    TotalPoints1: bought,
    TotalPoints2: recommended,
    TotalPoints3: 0,
  }
}

const holderOf = (business: Business, customer: Customer): PointsCustomer => ({
  CustName: customer.name,
  CustMob: customer.mobile,
  hCardID: cardOf(customer),
  CustCode: customer.id,
  custAddress: customer.address,
  ...pointsOf(business, customer),
})

/** The gifts of an exchange, one by one. */
const linesOf = ({
  id,
  customer,
  day,
  reason,
  remark = '',
  points,
  paper,
}: Exchange): (ExchangeRow & ExchangedGift)[] =>
  paper.lines.map(({ product, colour, quantity, place, batch, warehouse = paper.warehouse }, index) => ({
    CustName: customer.name,
    CustMob: customer.mobile,
    CustCode: customer.id,
    hNO: id,
    hCardID: cardOf(customer),
    hPoints: points[index] ?? 0,
    hTotalPoints: quantity * (points[index] ?? 0),
    ffgName: product.name,
    ComName: paper.by.store.name,
    ffgCode: product.id,
    ffgdesc: product.measures,
    fClrName: colour.name,
    fpic: product.picture,
    fQty: quantity,
    StaffName: paper.by.name,
    hDate: `${day}T00:00:00`,
    CreateUser: paper.by.name,
    CreateDate: paper.written,
    EditUser: null,
    EditDate: null,
    hStkOutNo: paper.id,
    storeName: warehouse.name,
    SPositionCode: place?.id ?? '',
    SPositionName: place?.name ?? '',
    fBatchNo: batch,
    hReason: reason,
    hRemark: remark,
  }))

interface SentLine {
  storeCode: string
  SPositionCode: string
  fBatchNo: string
  ffgcode: string
  fclrCode: string
  fSendQty: number
  hPoints: string
  hTotalPoints: number
}
interface Wanted {
  gift: Gift
  warehouse?: Warehouse
  sent: SentLine
}

/** What of a gift lies where it's to be taken from. */
const lyingFor = (business: Business, { gift, warehouse, sent }: Wanted): Stock[] =>
  stockOf(business, gift.product).filter(
    (stock) =>
      stock.colour === gift.colour &&
      stock.warehouse === warehouse &&
      !stock.madeFor &&
      ['', stock.place?.id].includes(sent.SPositionCode.trim()) &&
      ['', stock.batch].includes(sent.fBatchNo.trim()),
  )

/** Why the gifts can't be had, if they can't. */
function lacks(business: Business, customer: Customer | undefined, wanted: Wanted[]) {
  if (!customer) return '请先匹配VIP客户！'
  const unset = wanted.find(({ warehouse, sent }) => !warehouse || sent.fSendQty <= 0)
  if (unset) return `请填写[${unset.gift.product.name}]的${unset.warehouse ? '数量' : '仓库'}！`
  const cost = total(wanted.map(({ gift, sent }) => gift.points * sent.fSendQty))
  const left = pointsLeft(business, customer)
  if (cost > left) return `积分不足：需要${cost}，当前积分${left}！`
  const short = wanted.find((one) => {
    const alike = wanted.filter(({ gift, warehouse }) => gift === one.gift && warehouse === one.warehouse)
    const there = (line: Wanted) => total(lyingFor(business, line).map(({ quantity }) => quantity))
    const all = { ...one, sent: { ...one.sent, SPositionCode: '', fBatchNo: '' } }
    return there(one) < one.sent.fSendQty || there(all) < total(alike.map(({ sent }) => sent.fSendQty))
  })
  return short && `[${short.gift.product.name}]在${short.warehouse?.name}库存不足！`
}

export const endpoints = (business: Business): Endpoint[] => {
  const { all, find, now } = business
  const wantedBy = (line: SentLine): Wanted => {
    const gift = find(gifts, `${line.ffgcode}/${line.fclrCode}`)
    if (!gift) throw new Misuse(`there is no gift "${line.ffgcode}" in "${line.fclrCode}"`)
    if (line.hTotalPoints !== Number(line.hPoints) * line.fSendQty) throw new Misuse('the points come to another sum')
    return { gift, warehouse: find(warehouses, line.storeCode), sent: line }
  }

  return [
    post('/CustPointsChange/GetCustPointsChangeList', ['strcust', 'DTStart', 'DTEnd'], ({ DTStart, DTEnd }) =>
      ok({
        list: all(exchanges)
          .filter(({ day }) => within(day, { start: DTStart, end: DTEnd }))
          .flatMap(linesOf),
      }),
    ),
    post('/CustPointsChange/getCustPointsChangeItemBycustCode', ['strcustcode'], ({ strcustcode }) => {
      const customer = find(customers, strcustcode)
      return ok({
        custinfo: customer ? [holderOf(business, customer)] : [],
        PointsChangeinfo: customer ? exchangesOf(business, customer).flatMap(linesOf) : [],
      })
    }),
    post('/CustPointsChange/getcustVIPlist', ['strcust'], ({ strcust }) =>
      ok({
        list: all(customers)
          .filter((one) => cardOf(one) && (cardOf(one).includes(strcust) || one.mobile.includes(strcust)))
          .map(
            (one): CardHolder => ({
              CustName: one.name,
              CustMob: one.mobile,
              comName: one.store.name,
              hCardID: cardOf(one),
              CustCode: one.id,
            }),
          ),
      }),
    ),
    post('/CustPointsChange/getcustVIPinfobycustcode', ['strcustcode'], ({ strcustcode }) => {
      const customer = find(customers, strcustcode)
      return customer ? ok({ list: [holderOf(business, customer)] }) : refused('该客户不存在！')
    }),
    post('/CustPointsChange/getgiftffgcodelist', [], () =>
      ok({
        list: all(gifts).map(
          ({ product, colour, points }): Told => ({
            ffgcode: product.id,
            ffgName: product.name,
            fclrcode: colour.id,
            fClrName: colour.name,
            ffgdesc: product.measures,
            hPoints: points,
            fPic: product.picture,
          }),
        ),
      }),
    ),
    post(
      '/CustPointsChange/GetSPositionCodefBatchNo',
      ['strStoreCode', 'strffgcode', 'strfclrcode'],
      ({ strStoreCode, strffgcode, strfclrcode }) => {
        const gift = find(gifts, `${strffgcode}/${strfclrcode}`)
        const lying = gift ? stockOf(business, gift.product) : []
        return ok({
          list: lying
            .filter(
              ({ warehouse, colour, madeFor }) => warehouse.id === strStoreCode && colour === gift?.colour && !madeFor,
            )
            .map(({ place, batch }): GiftPlace => ({ SPositionCode: place?.id ?? '', fBatchNo: batch })),
        })
      },
    ),
    post(
      '/CustPointsChange/SQLAddCustPointsChange',
      ['strCustPointsChangemst', 'strCustPointsChangeItem'],
      ({ strCustPointsChangemst, strCustPointsChangeItem }, me) => {
        const { CustCode, JobNum, STime, hReason, Remark: remark } = JSON.parse(strCustPointsChangemst)
        const customer = find(customers, CustCode)
        const wanted = (JSON.parse(strCustPointsChangeItem) as SentLine[]).map(wantedBy)
        const why = lacks(business, customer, wanted)
        if (why || !customer) return refused(why || '')
        const numberIn = (prefix: string, taken: string[]) => nextNumber(business, taken, prefix)
        const paper = giftsOut(
          {
            id: numberIn(
              'QC',
              all(otherGoodsOut).map(({ id }) => id),
            ),
            by: find(staff, JobNum) ?? me,
            written: timeText(now()),
            warehouse: wanted[0]?.warehouse as Warehouse,
            remark: customer.name,
          },
          wanted.map(({ gift: { product, colour }, warehouse, sent }) => ({
            ...{ product, colour, warehouse, quantity: sent.fSendQty, batch: sent.fBatchNo.trim() },
            place: warehouse?.places.find(({ id }) => id === sent.SPositionCode.trim()),
          })),
        )
        all(otherGoodsOut).unshift(paper)
        all(exchanges).unshift({
          id: numberIn(
            'DH',
            all(exchanges).map(({ id }) => id),
          ),
          ...{ customer, day: STime, reason: hReason, remark, paper },
          points: wanted.map(({ gift }) => gift.points),
        })
        return ok(null, `兑换成功，出库单号${paper.id}`)
      },
    ),
  ]
}
