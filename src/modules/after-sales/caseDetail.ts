import { showSignOffCode } from '@/business/signOff/signOff'
import type { Action } from '@/kit/action/action'
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { finished, locked, reviewed } from '@/kit/card/marks'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { loadedAnew, pictureNamed, type Slot } from '@/kit/pictures/slots'
import { isTrue } from '@/kit/values'
import { refusedRight } from '@/server/rights'
import Pencil from '~icons/ph/pencil-simple'
import Code from '~icons/ph/qr-code'
import Wrench from '~icons/ph/wrench'
import type { AfterSalesOrder, AfterSalesProduct, ReturnForms } from './records'

interface Reply extends MasterDetail<AfterSalesOrder, AfterSalesProduct> {
  /** Addresses of the pictures that came back from the customer. */
  billnopic: ReturnForms[] | null
}
type Doc = Loaded<AfterSalesOrder, Reply>

const form = 'frmSaleService'
const { questionThenRight } = changesOf({ form, number: 'strfsso', guard: 1000 })
const change = (right: string, refused: string, title: string, path: string) =>
  questionThenRight({ right, refused: refusedRight(refused), title, path })

const mayAddPicture: Action<Doc> = [
  { stop: ({ master }) => isTrue(master.fOver) && '售后处理单已经结束不能修改！！！', frees: true },
  { guard: 1000 },
  {
    right: 'M02I21I02',
    form,
    refused: '没有[上传售后回传单]的权限,请联系管理员',
  },
]
const names = ['PicName', 'PicName1', 'PicName2', 'PicName3', 'PicName4', 'PicName5'] as const
/** Where the reply has no row of pictures, the order itself knows them. */
const imageFields = [
  'fOrderImage1',
  'fOrderImage2',
  'fOrderImage3',
  'fOrderImage4',
  'fOrderImage5',
  'fOrderImage6',
] as const
const slots = names.map(
  (name, index): Slot<Doc> => ({
    shows({ reply, master }) {
      const [told] = reply.billnopic ?? []
      const address = told ? told[name] : master[imageFields[index] ?? 'fOrderImage1']
      return address && loadedAnew(address)
    },
    fill: { allowed: mayAddPicture, route: { folder: 'SaleService' }, slot: index + 1 },
  }),
)

const day = (value: string | null) => value?.slice(0, 10)
const isProcessed = ({ master }: Doc) => !!master.fProcess
const process: Action<Doc> = [
  { stop: ({ master }) => isTrue(master.fOver) && '售后处理单已结束，请启用后修改！！！', frees: true },
  { guard: 1000 },
  {
    open: ({ number: strfsso, master }) => ['AfterSales_nav', { strfsso, fCstAddress: master.fCstAddress ?? '' }],
  },
]

export default documentDetail<AfterSalesOrder, Reply>({
  title: '售后单详情',
  number: 'strStkOutNo',
  load: (strfsso) => ({ path: '/SaleService/GetSaleServiceItemByfsso', fields: { strfsso } }),
  titleButtons: [
    {
      text: '签收二维码',
      icon: Code,
      does: [{ does: ({ master }, here) => showSignOffCode(here, 'SALE', master.fSSO) }],
    },
  ],
  lead: field('服务单', 'fSSO'),
  fields: [field('建立人', 'fSale', { look: 'strong' }), field('', 'fRequestDate', { date: true })],
  sheets: [
    {
      heading: '已处理',
      when: isProcessed,
      fields: [
        field('处理者', 'fProcessUser'),
        field('处理日期', ({ fProcessDate }) => day(fProcessDate)),
        field('收费金额', 'fReciveFee'),
        field('发生费用', 'fPayFee'),
        field('备注', 'fRemark', { wide: true }),
      ],
      decisive: [field('处理方式', 'fProcess', { wide: true }), field('客户反馈', 'fFeedBack', { wide: true })],
    },
    {
      heading: '客户资料',
      button: {
        text: '修改',
        icon: Pencil,
        does: [
          { stop: ({ master }) => isTrue(master.fIsApproved) && '售后处理单已经锁定不能修改！！！', frees: true },
          { guard: 1000 },
          { open: ({ number: strfsso }) => ['AfterSales_modify', { strfsso }] },
        ],
      },
      fields: [
        field('客户', 'fCstName'),
        field('', 'fCstMobile'),
        field('地址', 'fCstAddress', { wide: true }),
        field('分店', 'fComName', { empty: '(无)' }),
        field('销售员', 'fSale'),
        field('送货单', 'SendOut', { empty: '(无)' }),
        field('送货日期', ({ fSendDate }) => day(fSendDate)),
        field('订单号', 'OrderSO', { empty: '(无)' }),
        field('购买日期', ({ fBuyDate }) => day(fBuyDate)),
        field('售后数量', 'fqtyall', { look: 'red' }),
        field('回访次数', 'fRevisit', { look: 'red' }),
        field('打印次数', 'PCount', { look: 'red' }),
        field('已收金额', 'PayAmountALL', { look: 'red' }),
        field('已审收款金额', 'PayAmountALLlock', { look: 'red' }),
        field('投诉人', 'ComplainantUser'),
        field('投诉部门', 'ComplainantBranch'),
      ],
      decisive: [
        field('客户需求', ({ fRequest }) => fRequest || '(无)', { wide: true }),
        field('处理意见', ({ fChargeSuggest }) => fChargeSuggest || '(无)', { wide: true }),
      ],
    },
  ],
  pictures: { caption: '售后回传单', slots, number: ({ master }) => master.fSSO, subject: '售后', silent: true },
  sections: [
    section<Reply, AfterSalesProduct>(
      ({ item }) => item,
      [
        field('产品名称', 'ffgName'),
        field('需求', 'fRequest', { wide: true }),
        field('产品说明', ({ fdescNote, bshowdescNote }) => (isTrue(bshowdescNote) ? fdescNote : undefined), {
          wide: true,
        }),
      ],
      {
        heading: '产品详细',
        none: '------暂无产品明细------',
        picture: ({ fPic }) => pictureNamed(fPic?.replace(/\s/g, '') ?? ''),
        beside: [field('型号', 'ffgCode'), field('颜色', 'fClrName'), field('规格', 'ffgDesc'), field('数量', 'fqty')],
      },
    ),
  ],
  toggles: [
    {
      ...reviewed('fBusApp', '业务已核', '业务核准'),
      does: change('M02I21I11', '售后处理单业务审核', '业务审核售后单', '/SaleService/fBussAppSaleService'),
      undoes: change('M02I21I11', '售后处理单取消业务审核', '取消业务审核售后单', '/SaleService/fBussunAppSaleService'),
    },
    {
      ...locked('fIsApproved', '取消锁定', '锁定订单'),
      does: change('M02I21I04', '售后处理单锁定', '锁定售后单', '/SaleService/ApproveLockSaleService'),
      undoes: change('M02I21I05', '售后处理单解锁', '解锁售后单', '/SaleService/UnApproveLockSaleService'),
    },
    {
      ...finished('fOver', '启用订单', '结束订单'),
      does: change('M02I21I08', '售后处理单', '结束售后单', '/SaleService/SqlfoverSaleService'),
      undoes: change('M02I21I09', '启用售后处理单', '启用售后单', '/SaleService/SqlunfoverSaleService'),
    },
  ],
  buttons: [{ text: '已处理', icon: Wrench, when: isProcessed, does: process }],
  main: { text: '处理', icon: Wrench, when: (doc) => !isProcessed(doc), does: process },
})
