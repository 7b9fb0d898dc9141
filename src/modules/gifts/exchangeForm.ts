import { warehouses } from '@/business/lookup/organisation'
import { toast } from '@/host/toast'
import { callWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import { now } from '@/kit/dates'
import { documentForm } from '@/kit/form/documentForm'
import type { Lookup } from '@/kit/lookup/lookup'
import { textOf } from '@/kit/values'
import { currentUser } from '@/server/session'
import CardSearch from './CardSearch.vue'
import type { GiftLine, GiftPlace, PointsCustomer } from './records'
import { exchangeRequest } from './sent'

export interface ExchangeForm {
  customer?: PointsCustomer
  /** Who hands over the gifts. */
  staffName: string
  JobNum: string
  STime: string
  /** The day on which the form was opened. */
  written: string
  hReason: string
  lines: GiftLine[]
}

const lost = '网络异常！异常代码 GetfColor'

/** The positions or the batches of a gift in its warehouse, each as often as it is listed. */
const places =
  (what: keyof GiftPlace) =>
  ({ fStoreCode, ffgcode, fclrcode }: GiftLine): Lookup<GiftPlace> => ({
    request: {
      path: '/CustPointsChange/GetSPositionCodefBatchNo',
      fields: { strStoreCode: fStoreCode, strffgcode: ffgcode, strfclrcode: fclrcode },
    },
    value: what,
    // Goods without one are chosen by a blank.
    text: (place) => textOf(place[what]) || ' ',
    none: '当前产品没有批次号',
    lost,
  })

/** Gives a customer gifts for their points. Whether these suffice is the server's to say. */
export default documentForm<ExchangeForm>({
  title: () => '兑换礼品',
  start: () => ({
    staffName: textOf(currentUser()?.UserName),
    JobNum: textOf(currentUser()?.UserID),
    STime: now(),
    written: now(),
    hReason: '',
    lines: [],
  }),
  rows: [
    { component: CardSearch },
    'lines',
    [
      { as: 'shown', label: '兑换人', key: 'staffName', half: true },
      { as: 'date', label: '兑换时间', key: 'STime', title: '请选择兑换时间', half: true },
      { as: 'text', label: '兑换说明', key: 'hReason' },
    ],
  ],
  lines: [
    {
      key: 'lines',
      card: [
        field('', 'ffgName'),
        field('代号', 'ffgcode', { wide: true }),
        field('颜色', 'fClrName'),
        field('规格', 'ffgdesc'),
      ],
      picture: ({ fPic }) => fPic,
      rows: [
        {
          as: 'option',
          label: '仓库',
          key: 'storeName',
          code: 'fStoreCode',
          hint: '请选择仓库',
          from: {
            ...warehouses,
            request: { path: '/query/GetStoreList', method: 'GET', fields: { strType: '' } },
            refused: '获取数据失败，请稍后再试。',
            lost,
          },
          // Each warehouse has positions of its own.
          fills: ({ ComCode }: { ComCode: string }, { fStoreCode }) =>
            ComCode === fStoreCode ? {} : { SPositionCode: '' },
        },
        { as: 'option', label: '仓位', key: 'SPositionCode', from: places('SPositionCode') },
        { as: 'option', label: '批次号', key: 'fBatchNo', from: places('fBatchNo') },
      ],
      amount: field('所需积分', 'hPoints'),
      quantity: { key: 'fSendQty' },
      mayDelete: [
        { title: '确认要删除当前产品吗？？', confirm: '是否删除当前产品', yes: '是', no: '否' },
        { does: () => toast('删除成功') },
      ],
      sources: [
        {
          text: '添加产品',
          inTitle: true,
          opens: () => ['PointsManagement_Form'],
          by: 'getCode',
          takes: (gifts: GiftLine[]) => gifts,
        },
      ],
    },
  ],
  checks: [
    { stop: ({ form }) => !form.lines.length && '产品明细表不能为空！！！' },
    { guard: 2000 },
    { title: '确认要提交当前兑换礼品？', confirm: '是否提交当前兑换礼品', yes: '是', no: '否' },
  ],
  save: ({ form }) => exchangeRequest(form),
  saves: '立即提交',
  tells: () => callWindow('PointsManagement', 'refresh'),
})
