import { type BillPictures, financeChanges, readFrom } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isTrue, joined } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import type { Expenditure, ExpenditureLine } from './records'

type Sheet = MasterDetail<Expenditure, ExpenditureLine> & BillPictures
const pictures = ['PicName', 'PicName1', 'PicName2'] as const
const { rightThenQuestion } = financeChanges('frmFeiPaybill', 'POST')

export default documentDetail<Expenditure, Sheet>({
  title: '财务支出单详情',
  number: 'strBillNo',
  load: readFrom('/AccFeiPayBill/GetAccFeiPayBillItemByBillNo'),
  lead: field('支出单号', 'BillNo'),
  sums: [field('本次支出金额', 'PayAmount'), field('手续费', 'fee')],
  fields: [
    field('付款人', 'StaffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('支出单据', 'SCBillNo', { empty: '(无)' }),
    field('付款方式', 'PayCode'),
    field('单据日期', 'PTime', { date: true }),
    field('支出类别', 'FeiCode'),
    field('往来单位', 'WLDWNAME'),
    field('归属品牌', 'ComName'),
    field('订单类型', 'fSOtype'),
    field('分店', 'BranchName'),
    field('客户订单号', 'so'),
    field('收款人', 'fReceivestaff'),
    field('合同单号', 'fFCbillNo'),
    field('账期', 'YM'),
    field('客户姓名', 'custName'),
    field('收款行', 'fReceiveBank'),
    field('审批状态', 'fsuperior', { look: 'strong' }),
    field('收款信息', 'fReceiveInfo', { wide: true }),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '相关图片',
    slots: pictures.map((name) => ({
      shows: ({ master, reply }) => (reply.billnopic?.[0] ? reply.billnopic[0][name] : master.fpic),
    })),
  },
  sections: [
    section(
      ({ item }: Sheet) => item,
      [
        field('类别名称', ({ FeiDesc, FeiCode }) => joined`${FeiDesc}(${FeiCode})`, { wide: true }),
        field('支出金额', 'PayAmount', { look: 'strong' }),
        field('备注', 'Remark', { wide: true }),
      ],
    ),
  ],
  toggles: [
    {
      ...reviewed('fBusApp'),
      does: rightThenQuestion({
        right: 'M06I02I08',
        refused: '没有[业务核准财务支出单]权限,请联系管理员',
        title: '业务核准',
        confirm: '确定业务核准吗？',
        path: '/AccFeiPayBill/fBussAppAccFeiPayBill',
      }),
      undoes: rightThenQuestion({
        right: 'M06I02I08',
        refused: '没有[业务核准财务支出单]权限,请联系管理员',
        title: '取消业务核准',
        confirm: '确定取消业务核准吗？',
        path: '/AccFeiPayBill/fUnBussAppAccFeiPayBill',
      }),
    },
    {
      ...locked('ifApprove'),
      does: rightThenQuestion({
        right: 'M06I02I04',
        title: '锁定财务支出单',
        path: '/AccFeiPayBill/ApproveLockAccFeiPayBill',
      }),
      undoes: rightThenQuestion({
        right: 'M06I02I05',
        title: '解锁财务支出单',
        path: '/AccFeiPayBill/UnApproveLockAccFeiPayBill',
      }),
    },
    {
      ...approved('fAcc', '财务已核', '财务核准'),
      does: rightThenQuestion({
        right: 'M06I02I07',
        title: '财务核准财务支出单',
        path: '/AccFeiPayBill/fAccAccFeiPayBill',
      }),
      undoes: rightThenQuestion({
        right: 'M06I02I07',
        refused: '没有[财务核准财务支出单]权限,请联系管理员',
        title: '取消财务核准财务支出单',
        path: '/AccFeiPayBill/fUnAccAccFeiPayBill',
      }),
    },
  ],
  main: {
    text: '修改',
    icon: Pencil,
    does: [
      { stop: ({ master }) => isTrue(master.fAcc) && '财务支出单已财务核准不能修改！' },
      { stop: ({ master }) => isTrue(master.ifApprove) && '财务支出单已锁定不能修改！' },
      { stop: ({ master }) => isTrue(master.fBusApp) && '财务支出单已业务审核不能修改！' },
      { guard: 1000 },
      {
        right: 'M06I02I02',
        form: 'frmFeiPaybill',
        method: 'POST',
        refused: '没有[修改财务支出单]权限,请联系管理员',
      },
      {
        edit: ({ reply }) => [
          'FinancialExpenditureSheet_add',
          { datacodeA: reply.list, goodItems: reply.item, hqj_li: false },
        ],
      },
    ],
  },
  approval: { shownBy: 'M06I02I09', form: 'frmFeiPaybill', kind: '财务支出单', guard: 2000 },
})
