import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import type { Loaded, MasterDetail } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { type ByNumber, changesOf, loadBy } from './shared'

interface Bookkeeping {
  StaffName: string
  PTime: string
  BillNo: string
  BranchName: string
  SCBillNo: string
  fBankName: string
  Account: string
  fInitialAmount: number
  InAmount: number
  OutAmount: number
  FinalAmount: number
  YM: string
  Remark: string
  PicName: string
  PicName1: string
  PicName2: string
  ifApprove: boolean
  fAcc: boolean
}

const pictures = ['PicName', 'PicName1', 'PicName2'] as const
const { rightThenQuestion, questionThenRight } = changesOf('frmFinancialAccountsheet')
const refusedPicture = '没有[上传财务记账图片]的权限,请联系管理员'

const mayAddPictures: Action<Pick<Loaded<Bookkeeping>, 'master'>> = [
  { stop: ({ master }) => master.fAcc && '财务记账单已经财务核准不能上传图片！' },
  { stop: ({ master }) => master.ifApprove && '财务记账单已经锁定不能上传图片！！！！' },
  { guard: 1000 },
  {
    right: 'M06I19I02',
    form: 'frmFinancialAccountsheet',
    refused: refusedPicture,
    odd: refusedPicture,
    lost: '网络异常！ 请联系管理员！！！',
  },
]

export default documentDetail<Bookkeeping, MasterDetail<Bookkeeping>, ByNumber>({
  title: '财务记账单详情',
  load: loadBy('/AccFinancialAccountsheet/GetAccFinancialAccountsheetItemByBillNo'),
  lead: field('记账单号:', 'BillNo'),
  sums: [
    field('收入金额:', 'InAmount'),
    field('支出金额:', 'OutAmount'),
    field('结余金额:', 'FinalAmount', { look: 'red' }),
  ],
  fields: [
    field('记账人员：', 'StaffName'),
    field('记账日期：', 'PTime', { date: true }),
    field('分店:', 'BranchName'),
    field('账期:', 'YM'),
    field('单据摘要:', 'SCBillNo', { wide: true }),
    field('开户行:', 'fBankName', { wide: true }),
    field('账户:', 'Account', { wide: true }),
    field('期初金额:', 'fInitialAmount'),
    field('备注:', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '相关图片:',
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
        confirm: '确定锁定财务记账单？',
        right: 'M06I19I04',
        refused: '没有[锁定财务记账单]权限,请联系管理员',
        path: '/AccFinancialAccountsheet/ApproveLockAccFinancialAccountsheet',
      }),
      undoes: questionThenRight({
        title: '解锁财务记账单',
        confirm: '确定解锁财务记账单？',
        right: 'M06I19I05',
        refused: '没有[解锁财务记账单]权限,请联系管理员',
        path: '/AccFinancialAccountsheet/UnApproveLockAccFinancialAccountsheet',
      }),
    },
    {
      ...approved('fAcc', '财务已核', '财务核准'),
      does: rightThenQuestion({
        right: 'M06I19I07',
        refused: '没有[核准财务记账单]权限,请联系管理员',
        title: '核准财务记账单',
        confirm: '确定核准财务记账单？',
        path: '/AccFinancialAccountsheet/fAccAccFinancialAccountsheet',
      }),
      undoes: rightThenQuestion({
        right: 'M06I19I07',
        refused: '没有[核准财务记账单]权限,请联系管理员',
        title: '取消核准财务记账单',
        confirm: '确定取消核准财务记账单？',
        path: '/AccFinancialAccountsheet/fUnAccAccFinancialAccountsheet',
      }),
    },
  ],
})
