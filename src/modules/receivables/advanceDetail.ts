import { financeChanges, readFrom } from '@/business/finance/bills'
import { billPlaces } from '@/business/payment/pictures'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isTrue } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import type { Advance, Offset } from './records'

type Reply = MasterDetail<Advance, Offset>
type Doc = Pick<Loaded<Advance>, 'master'>

const right = 'M04I0802'
const form = 'frmPrePayForOrder'
const { questionAlone } = financeChanges(form)

const noPicture = '没有[上传图片]的权限,请联系管理员'
const mayAddPicture = (lost: string): Action<Doc> => [
  { stop: ({ master }) => master.fsuperior === '发起审批' && '预收款冲账处理单已发起审批不能上传图片！' },
  { stop: ({ master }) => isTrue(master.ifApprove) && '预收款冲账处理单已经锁定不能上传图片！！！' },
  { stop: ({ master }) => isTrue(master.fBusApp) && '预收款冲账处理单业务已审不能上传图片！！！' },
  { guard: 1000 },
  { right, form, refused: noPicture, lost },
]

/** Money that went out doesn't look like money that came in. */
const amountOf = (kind: Advance['PType']) => (advance: Advance) =>
  (advance.PType === '退款') === (kind === '退款') ? advance.PayAmount : undefined

export default documentDetail<Advance, Reply>({
  title: '预收款冲账处理详情',
  number: 'strBillNo',
  load: readFrom('/AccPrePayForOrder/GetAccPrePayForOrderItemByBillNo'),
  lead: field('流水单号', 'BillNo'),
  sums: [
    field('收款金额', amountOf('收款')),
    field('退款金额', amountOf('退款'), { look: 'red' }),
    field('冲账金额', 'SOAmount'),
    field('未冲账金额', 'fBalance'),
  ],
  fields: [
    field('收款人', 'StaffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('单据号', 'SCBillNo', { empty: '(无)' }),
    field('付款日期', 'PTime', { date: true }),
    field('归属分店', 'comName'),
    field('客户代号', 'CustCode'),
    field('客户名称', 'CustName'),
    field('收款方式', 'PayCode'),
    field('手续费', 'fee'),
    field('账期', 'YM'),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '收款相关图片',
    number: ({ master }) => master.BillNo,
    subject: '预收款冲账',
    slots: billPlaces.map((place, index) => ({
      shows: ({ master }) => [master.fpic, master.fImages, master.fImages1, master.fImages2][index],
      fill: { ...place, allowed: mayAddPicture(place.slot ? '网络异常！ 手机爆炸' : '网络异常！') },
    })),
  },
  sections: [
    section(
      ({ item }: Reply) => item,
      [
        field('关联单号', 'SO'),
        field('手工单号', 'SCBillNo'),
        field('单据日期', 'CreateDate', { date: true }),
        field('归属分店', 'comName'),
        field('建立人', 'CreateUser'),
        field('建立日期', 'CreateDate', { date: true }),
        field('审核人', 'AUser'),
        field('审核日期', 'ApproveDate'),
        field('备注', 'Remark', { wide: true }),
      ],
      {
        number: 'ID',
        quantities: [
          field('订单总金额', 'TotalAmount'),
          field('订单已收金额', 'PayedAmount'),
          field('尾款', 'RestAmount', { look: 'red' }),
          field('冲账金额', 'SoAmount'),
        ],
      },
    ),
  ],
  toggles: [
    {
      ...locked('ifApprove'),
      does: questionAlone({
        title: '锁定预收款冲账处理单',
        path: '/AccPrePayForOrder/ApproveLockPrePayForOrder',
      }),
      undoes: questionAlone({
        title: '解锁预收款冲账处理单',
        path: '/AccPrePayForOrder/UnApproveLockPrePayForOrder',
      }),
    },
    {
      ...approved('fAcc', '财务已核', '财务未核'),
      does: questionAlone({
        title: '核准预收款冲账处理单',
        path: '/AccPrePayForOrder/fAccPrePayForOrder',
      }),
      undoes: questionAlone({
        title: '取消核准预收款冲账处理单',
        path: '/AccPrePayForOrder/UnfAccPrePayForOrder',
      }),
    },
  ],
  main: {
    text: '修改',
    icon: Pencil,
    does: [
      { stop: ({ master }) => isTrue(master.ifApprove) && '预收款冲账处理已经锁定不能修改！' },
      { guard: 1000 },
      { right, form, refused: '没有[修改预收款冲账处理]权限,请联系管理员' },
      { edit: ({ master }) => ['PrePayForOrder_add', { productInfo: master, hqj_fromTo: true }] },
    ],
  },
})
