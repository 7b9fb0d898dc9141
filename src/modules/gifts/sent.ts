import { asJson } from '@/kit/form/definition'
import { textOf } from '@/kit/values'
import type { Request } from '@/server/request'
import type { ExchangeForm } from './exchangeForm'
import type { GiftLine } from './records'

/** What the gifts of a line cost together. */
export const pointsOf = ({ hPoints, fSendQty }: Pick<GiftLine, 'hPoints' | 'fSendQty'>) => Number(hPoints) * fSendQty

/** An exchange as the server takes it: a document that moves goods out, with the points that they cost. */
export function exchangeRequest({
  customer,
  JobNum,
  staffName,
  STime,
  written,
  hReason,
  lines,
}: ExchangeForm): Request {
  const hCardID = textOf(customer?.hCardID)
  return {
    path: '/CustPointsChange/SQLAddCustPointsChange',
    fields: asJson({
      strCustPointsChangemst: {
        StkOutNo: '',
        STime,
        CSSTime: STime,
        CustCode: textOf(customer?.CustCode),
        JobNum,
        InvoiceNo: hCardID,
        SCSendNo: hCardID,
        Remark: '',
        CreateUser: staffName,
        CreateDate: written,
        YM: '',
        hCardID,
        hReason,
      },
      strCustPointsChangeItem: lines.map((line) => ({
        stkoutNo: '',
        storeCode: line.fStoreCode,
        SPositionCode: line.SPositionCode,
        fBatchNo: line.fBatchNo,
        ffgcode: line.ffgcode,
        fclrCode: line.fclrcode,
        ffgName: line.ffgName,
        ...{ fPchsUp: 0, fOrderUp: 0 },
        fSendQty: line.fSendQty,
        ...{ fSendNGQty: 0, fUnit: '', fAmount: 0, fCostUp: 0, fCostAmount: 0, fCostNGAmount: 0, fRemark: '', YM: '' },
        hCardID,
        hPoints: line.hPoints,
        hTotalPoints: pointsOf(line),
      })),
    }),
  }
}
