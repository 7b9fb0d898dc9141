import { allStaff, stores } from '@/business/lookup/organisation'
import { toast } from '@/host/toast'
import { field } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import type { FieldChooser } from '@/kit/form/chooser'
import type { LinesOf, Row } from '@/kit/form/definition'
import { pictureNamed } from '@/kit/pictures/slots'
import { textOf } from '@/kit/values'
import { tenant } from '@/server/request'
import type { AfterSalesOrder, AfterSalesProduct, CustomerOrder, DeliveryNote } from './records'

/** An after-sales order while it is filled in, be it a new one or a stored one. */
export interface OrderForm {
  /** Nobody whom the server knows yet: name and mobile are typed. */
  isNew: boolean
  /** The customer's page has handed them over: there is nobody to look for. */
  isPreset: boolean
  /** What a customer is looked up by. */
  search: string
  fCstName: string
  fCstCode: string
  fCstMobile: string
  fCstAddress: string
  fComName: string
  fComCode: string
  fSale: string
  SendOut: string
  fSendDate: string
  OrderSO: string
  fBuyDate: string
  /** Who installed the goods of the delivery note. */
  installer: string
  ComplainantUser: string
  ComplainantBranch: string
  fRequest: string
  fChargeSuggest: string
  products: AfterSalesProduct[]
  /** Some of the document's products were taken off the list: it can be chosen again, and brings them back. */
  lacksProducts: boolean
  /** As it was loaded: much of it goes back unchanged. */
  stored: Partial<AfterSalesOrder>
}

export const emptyForm: OrderForm = {
  isNew: false,
  isPreset: false,
  search: '',
  fCstName: '',
  fCstCode: '',
  fCstMobile: '',
  fCstAddress: '',
  fComName: '',
  fComCode: '',
  fSale: '',
  SendOut: '',
  fSendDate: '',
  OrderSO: '',
  fBuyDate: '',
  installer: '',
  ComplainantUser: '',
  ComplainantBranch: '',
  fRequest: '',
  fChargeSuggest: '',
  products: [],
  lacksProducts: false,
  stored: {},
}

/**
 * The products of the chosen document; the sheet stays open when they don't come. Where it is the same document, those that
 * stand there already stay, with what was written of them, also when the document lacks them.
 */
async function productsOf(strBillNo: string, strbillType: 'strSendNo' | 'strSO', stands: AfterSalesProduct[] | false) {
  const reply = await tenant.get<{ listffgitem: AfterSalesProduct[] | null }>('/SaleService/GetffgItembySObySendNo', {
    strBillNo,
    strbillType,
  })
  if (!reply.ok) return void toast('网络异常！')
  const others = [...(stands || [])]
  const its = (reply.data?.listffgitem ?? []).map((product) => {
    const at = others.findIndex((one) => one.ffgCode === product.ffgCode && isSameText(one.fClrName, product.fClrName))
    return others.splice(at, at < 0 ? 0 : 1)[0] ?? product
  })
  const products = [...its, ...others]
  const more = products.length - (stands || products).length
  if (more > 0) toast(`已带出该单据的其他 ${more} 种产品，无关的请删除`)
  return { products, lacksProducts: false }
}
const isSameText = (one: string | null, other: string | null) => textOf(one) === textOf(other)

const documents = {
  request: ({ fCstCode, fCstMobile }: OrderForm) => ({
    path: '/SaleService/GetSendOutOrderSObyCust',
    fields: { strCustCode: fCstCode, strCustMob: fCstMobile },
  }),
  searchHint: '请输入送货单号搜索',
  stop: ({ fCstMobile }: OrderForm) => !fCstMobile && '请输入手机号',
  refused: '网络异常，请联系管理员！！！',
}

const deliveryNotes: FieldChooser<DeliveryNote, OrderForm> = {
  ...documents,
  rows: ({ listSendOutNo }: { listSendOutNo: DeliveryNote[] }) => listSendOutNo,
  card: [field('送货单号', 'StkOutNo'), field('', 'TSTime', { date: true })],
  searches: ['StkOutNo'],
  marked: ({ StkOutNo }, { SendOut, lacksProducts }) => StkOutNo === SendOut && !lacksProducts,
  async fills({ StkOutNo, SO, STime, CTime, StaffName }, { fSendDate, fBuyDate, installer, SendOut, products }) {
    const goods = await productsOf(StkOutNo, 'strSendNo', StkOutNo === SendOut && products)
    return (
      goods && {
        ...goods,
        SendOut: StkOutNo,
        OrderSO: SO,
        fSendDate: dayOf(STime) || fSendDate,
        fBuyDate: dayOf(CTime) || fBuyDate,
        installer: StaffName ?? installer,
      }
    )
  },
}

const customerOrders: FieldChooser<CustomerOrder, OrderForm> = {
  ...documents,
  rows: ({ listOrderNo }: { listOrderNo: CustomerOrder[] }) => listOrderNo,
  card: [field('客户订单', 'SO'), field('', 'CTime', { date: true })],
  searches: ['SO'],
  marked: ({ SO }, { OrderSO, lacksProducts }) => SO === OrderSO && !lacksProducts,
  async fills({ SO, STime, CTime }, { fSendDate, fBuyDate, OrderSO, products }) {
    const goods = await productsOf(SO, 'strSO', SO === OrderSO && products)
    return (
      goods && {
        ...goods,
        OrderSO: SO,
        fSendDate: dayOf(STime) || fSendDate,
        fBuyDate: dayOf(CTime) || fBuyDate,
      }
    )
  },
}

/** The documents that it concerns, and when the goods came. A store's prompt differs on the two forms. */
export const documentRows = (sendDate: string, buyDate: string, none?: string): Row<OrderForm>[] => [
  { label: '送货单', key: 'SendOut', as: 'sheet', from: deliveryNotes, hint: none ?? '请输入送货单号' },
  { label: sendDate, key: 'fSendDate', as: 'date', hint: '请选择送货时间' },
  { label: '订单号', key: 'OrderSO', as: 'sheet', from: customerOrders, hint: none ?? '请输入订单号' },
  { label: buyDate, key: 'fBuyDate', as: 'date', hint: '请选择购买时间' },
]

export const storeRow: Row<OrderForm> = {
  label: '分店',
  key: 'fComName',
  code: 'fComCode',
  as: 'option',
  from: { ...stores, refused: '获取分店数据失败，请稍后再试。' },
  hint: '请选择分店',
}

export const complaintRows: Row<OrderForm>[] = [
  { label: '客户需求', key: 'fRequest', as: 'area', hint: '请输入客户需求' },
  { label: '处理意见', key: 'fChargeSuggest', as: 'area', hint: '请输入处理意见' },
  { label: '投诉人', key: 'ComplainantUser', as: 'text', half: true },
  { label: '投诉部门', key: 'ComplainantBranch', as: 'text', half: true },
]

export const salesperson = (stop?: (form: OrderForm) => string | false): Row<OrderForm> => ({
  label: '销售员',
  key: 'fSale',
  as: 'option',
  from: (form) => stop?.(form) || allStaff,
  hint: '请选择销售员',
})

export const noDocuments = { SendOut: '', OrderSO: '', installer: '' }
/** Another mobile is another customer, whose documents are others. */
export const settled = (_: OrderForm, key: keyof OrderForm) => (key === 'fCstMobile' ? noDocuments : undefined)

export const productLines: LinesOf<OrderForm, AfterSalesProduct> & { key: 'products' } = {
  key: 'products',
  heading: '产品明细',
  none: '------无------',
  picture: ({ fPic }) => pictureNamed(fPic?.replace(/\s/g, '') ?? ''),
  card: [
    field('产品名称', 'ffgName'),
    field('型号', 'ffgCode'),
    field('颜色', 'fClrName', { empty: '(空)' }),
    field('规格', 'ffgDesc'),
    field('需求', 'fRequest', { empty: '(空)' }),
    field('数量', 'fqty'),
  ],
  mayDelete: [
    { title: '确认要删除当前产品吗？？', confirm: '是否删除当前产品', yes: '是', no: '否' },
    { does: () => toast('删除成功') },
  ],
  deleted: () => ({ lacksProducts: true }),
}

/** The products as they are sent. */
export const productRecords = (products: AfterSalesProduct[]) =>
  products.map(({ ffgCode, ffgName, fClrName, ffgDesc, fRequest, fqty }) => ({
    ffgCodeB: ffgCode,
    ffgNameB: ffgName,
    fClrNameB: fClrName ?? '',
    ffgDescB: ffgDesc,
    fRequestB: fRequest ?? '',
    fqty: String(fqty),
  }))
