import { expect, test } from 'vitest'
import type { OrderDetail } from '@/business/order/records'
import { editedOrder } from './order'
import { saveOf } from './sent'

const sentOf = (detail: object) => {
  const order = editedOrder(detail as OrderDetail)
  return order && saveOf(order).fields
}

test('what an order lacks goes out as an empty text or 0, in the server’s order and types', () => {
  const line = {
    Ffgcode: 'MJ-1',
    FStdUp: 12.345,
    FQty: '2',
    famount: 24.69,
    FTJ: 'true',
    FDZ: 1,
    fid: '7',
    fUnit: null,
  }
  expect(
    sentOf({ list: [{ SO: 'XS1', Discount: '85', YunFei: '150', TotalAmount: 24.69, Remark: null }], item: [line] }),
  ).toEqual({
    strOrder:
      '{"Establish":"","CTime":"","CustName":"","CustCode":"","CustMob":"","CustSendAddress":"","SO":"XS1","SCSo":"",' +
      '"SCON":"","YunFei":150,"OtherFei":0,"Discount":85,"PayedAmount":0,"TotalAmount":24.69,"TailMoney":0,' +
      '"fCommission":0,"SJSfee":0,"fTaxation":0,"Remark":"","JobNum":"","CUser":"","ComName":"","ComCode":"","STime":"",' +
      '"CustTel":"","SendRequest":"","SendType":"","fOrderType":"","fLevel":"","fprovince":"","fcity":"","fCounty":"",' +
      '"fXQ":"","SJSLink":"","SJSName":"","CustLink":"","CustLinkName":"","CreateDate":"","CreateUser":"",' +
      '"DisAmount":"0.00","OrderAmount":"","SettleFee":"","strNoCheckDiscount":"","Birthday":"","fBDateType":"农历"}',
    strOrderItem:
      '[{"Ffgcode":"MJ-1","FfgName":"","FClrCode":"","FClrName":"","FfgDesc":"","fbrandCode":"","FfgCust":"",' +
      '"FStdUp":"12.35","FOrderUp":"0.00","FQty":"2.00","fCustQty":"0.00","FgDiscount":"0.000000","FRemark":"",' +
      '"fStoreCode":"","storeName":"","fGroupName":"","FTJ":1,"FZP":0,"FDZ":1,"fGroupCode":"","fRmTypeCode":"",' +
      '"fRmTypeName":"","famount":"24.69","fUnit":"","fPchsUP":0,"fOrigStdUp":0,"forigPchsUP":0,"fid":7,"FactID":0,' +
      '"fPchStatus":"","fPchStatusRemark":"","ffgStatus":0,"fUserDesc1":"","fUserDesc2":"","fUserDesc3":"",' +
      '"fUserDesc4":"","fUserDesc5":"","fUserDesc6":""}]',
    strEditType: 'editMSTWithItem',
  })
})
