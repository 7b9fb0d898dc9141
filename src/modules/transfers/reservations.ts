import { field } from '@/kit/card/field'
import type { Request } from '@/server/request'
import type { StockPlace } from './windows'

/** Goods of one kind in one place, and how many of them are held. */
export interface HeldStock {
  Storename: string
  Storecode: string
  ffgName: string
  ffgcode: string
  fClrName: string | null
  fClrCode: string | null
  funit: string | null
  SPositionCode: string | null
  fBatchNo: string | null
  fqty: number
  flockqty: number
  fBillLockQty: number
  fcanlockqty: number
  fdescNote: string | null
  bshowdescNote: number
}
/** A line of an order that they can be held for. */
export interface Holder {
  so: string
  SCSO: string | null
  Fid: number | string
  CustName: string | null
  ComName: string | null
  fComQty: number | null
  fComLockQty: number | null
  fEditQty: number | null
  fRestQty: number | null
  fPchStatus: string | null
  fComUseQty: number | null
  fLockQty: number | string
  STime: string | null
  fPchsQty: number | null
  fQty: number | null
  fStoInQty: number | null
  fSendQty: number | null
}
export interface HeldReply {
  list: HeldStock[]
  Item: Holder[] | null
}

export const heldRequest = ({ ffgCode, fclrCode, StoreCode, SPositionCode, fBatchNo }: StockPlace): Request => ({
  path: '/storeLock/GetstoreLockItemforlock',
  fields: {
    strffgcode: ffgCode,
    strfclrcode: fclrCode,
    strstoreCode: StoreCode,
    strSPositionCode: SPositionCode,
    strfBatchNo: fBatchNo,
  },
})

export const holderFields = [
  field<Holder>('订单号', 'so'),
  field<Holder>('项次', 'Fid'),
  field<Holder>('客户姓名', 'CustName'),
  field<Holder>('分店', 'ComName'),
  field<Holder>('手工单号', 'SCSO'),
  field<Holder>('约定送货', 'STime', { date: true }),
  field<Holder>('库存数', 'fComQty'),
  field<Holder>('库存已留', 'fComLockQty'),
  field<Holder>('本项留货数', 'fEditQty'),
  field<Holder>('订单未送', 'fRestQty'),
  field<Holder>('跟单属性', 'fPchStatus'),
  field<Holder>('可留数', 'fComUseQty'),
  field<Holder>('下单数', 'fPchsQty'),
  field<Holder>('入库数', 'fStoInQty'),
  field<Holder>('已送货', 'fSendQty'),
]
