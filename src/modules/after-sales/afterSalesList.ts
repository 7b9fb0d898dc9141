import { field } from '@/kit/card/field'
import { finished, locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest, lockTabs } from '@/kit/list/requests'
import { joined } from '@/kit/values'
import type { AfterSalesRow } from './records'

export default documentList<AfterSalesRow>({
  title: '售后处理单',
  searchHint: '请输入服务单号查询',
  pageSize: 10,
  request: documentRequest('/SaleService/GetSaleServiceList'),
  filters: [
    {
      sets: 'strtype',
      start: 'all',
      options: [
        ...lockTabs,
        { label: '未处理', value: 'unhandle', count: 'SumUnHandle' },
        { label: '已处理', value: 'handle' },
        { label: '已结束', value: 'Fover' },
      ],
    },
  ],
  card: [
    field('服务单号', 'fSSO'),
    field('地址', 'fCstAddress', { empty: '(无)', wide: true }),
    field('销售员', 'fSale'),
    field('客户', 'fCstName'),
    field('分店', 'fComName', { empty: '(无)' }),
    field('发生费用', ({ fPayFee }) => joined`${fPayFee}元`, { begins: true }),
    field('收费金额', ({ fReciveFee }) => joined`${fReciveFee}元`),
    field('客户需求', 'fRequest', { empty: '(无)', wide: true }),
    field('处理意见', 'fChargeSuggest', { empty: '(无)', wide: true }),
  ],
  marks: [
    reviewed('fBusApp', '业务已核', '业务核准'),
    locked('fIsApproved'),
    finished(({ fProcess }) => !!fProcess, '已处理', '未处理'),
    finished('fOver', '已结束', '正启用'),
  ],
  date: { label: '', value: 'fRequestDate' },
  opens: ({ fSSO }) => ['AfterSales_detail', { strStkOutNo: fSSO }],
  add: [{ open: () => ['AfterSales_add'] }],
  watchesNetwork: true,
})
