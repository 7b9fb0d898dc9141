import { financeChanges, readFrom } from '@/business/finance/bills'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import type { Loaded } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isTrue } from '@/kit/values'
import type { Bookkeeping } from './records'

const pictures = ['PicName', 'PicName1', 'PicName2'] as const
const { rightThenQuestion, questionThenRight } = financeChanges('frmFinancialAccountsheet')
const refusedPicture = '没有[上传财务记账图片]的权限,请联系管理员'

const mayAddPictures: Action<Pick<Loaded<Bookkeeping>, 'master'>> = [
  { stop: ({ master }) => isTrue(master.fAcc) && '财务记账单已经财务核准不能上传图片！' },
  { stop: ({ master }) => isTrue(master.ifApprove) && '财务记账单已经锁定不能上传图片！！！！' },
  { guard: 1000 },
  {
    right: 'M06I19I02',
    form: 'frmFinancialAccountsheet',
    refused: refusedPicture,
    lost: '网络异常！ 请联系管理员！！！',
  },
]

export default documentDetail<Bookkeeping>({
  title: '财务记账单详情',
  number: 'strBillNo',
  load: readFrom('/AccFinancialAccountsheet/GetAccFinancialAccountsheetItemByBillNo'),
  lead: field('记账单号', 'BillNo'),
  sums: [
    field('收入金额', 'InAmount'),
    field('支出金额', 'OutAmount'),
    field('结余金额', 'FinalAmount', { look: 'red' }),
  ],
  fields: [
    field('记账人员', 'StaffName'),
    field('记账日期', 'PTime', { date: true }),
    field('分店', 'BranchName'),
    field('单据摘要', 'SCBillNo'),
    field('开户行', 'fBankName'),
    field('账户', 'Account'),
    field('期初金额', 'fInitialAmount'),
    field('账期', 'YM'),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '相关图片',
    number: ({ master }) => master.BillNo,
    subject: '财务记账',
    slots: pictures.map((name, index) => ({
      shows: ({ master }) => master[name],
      fill: { slot: index + 1, route: { folder: 'FinancialAccountsheet' }, allowed: mayAddPictures },
    })),
  },
  toggles: [
    {
      ...locked('ifApprove'),
      does: questionThenRight({
        title: '锁定财务记账单',
        right: 'M06I19I04',
        path: '/AccFinancialAccountsheet/ApproveLockAccFinancialAccountsheet',
      }),
      undoes: questionThenRight({
        title: '解锁财务记账单',
        right: 'M06I19I05',
        path: '/AccFinancialAccountsheet/UnApproveLockAccFinancialAccountsheet',
      }),
    },
    {
      ...approved('fAcc', '财务已核', '财务核准'),
      does: rightThenQuestion({
        right: 'M06I19I07',
        title: '核准财务记账单',
        path: '/AccFinancialAccountsheet/fAccAccFinancialAccountsheet',
      }),
      undoes: rightThenQuestion({
        right: 'M06I19I07',
        refused: '没有[核准财务记账单]权限,请联系管理员',
        title: '取消核准财务记账单',
        path: '/AccFinancialAccountsheet/fUnAccAccFinancialAccountsheet',
      }),
    },
  ],
})
