import { callWindow, type WindowId } from '@/host/windows'

/** The kinds of documents that superiors approve: what shows one of them, and what lists them. */
const windowsOf: Record<string, { detail: WindowId; list: WindowId }> = {
  客户订单: { detail: 'order_details', list: 'order' },
  订单变更单: { detail: 'OrderChange_detail', list: 'OrderChange' },
  工厂退货单: { detail: 'returndetails_details', list: 'returndetails' },
  摆场申请单: { detail: 'DisplayApplication_detail', list: 'DisplayApplication' },
  客户退货单: { detail: 'customerReturnNote_Details', list: 'customerReturnNote' },
  其他出库单: { detail: 'otherstorageOut_details', list: 'otherstorage' },
  客户其他应收单: { detail: 'CustomerPayable_details', list: 'CustomerPayable' },
  工厂付款单: { detail: 'FactoryPayment_details', list: 'FactoryPayment' },
  财务支出单: { detail: 'FinancialExpenditureSheet_details', list: 'FinancialExpenditureSheet' },
  工厂其他应付单: { detail: 'OtherPayables_details', list: 'OtherPayables' },
  财务预付款: { detail: 'PrePayForPayout_details', list: 'PrePayForPayout' },
}

/** A document shows how far its approval has got: it and its list load anew, where they are open. */
export function reloadDocument(kind: string) {
  const { detail, list } = windowsOf[kind] ?? {}
  if (detail) callWindow(detail, 'refresh')
  if (list) callWindow(list, 'pulldownRefresh')
}
