import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import type { DetailDefinition, MasterDetail } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isOff } from '@/kit/values'
import { mayAddPicture } from './mayAddPicture'
import { otherGoods } from './otherGoods'
import type { OtherGoodsIn, OtherLine } from './records'

const form = 'frmStkInOther'
export const { rightThenQuestion, questionThenRight } = changesOf({ form, number: 'strStkInNo' })
const { rightThenQuestion: rightThenApproval } = changesOf({ form, number: 'strStkInOtherNo' })

type Definition = DetailDefinition<OtherGoodsIn, MasterDetail<OtherGoodsIn, OtherLine>>

/** What there is to read of them. */
export const told: Definition = {
  title: '其他入库单详情',
  number: 'strStkInNo',
  load: (strStkInNo) => ({ path: '/StoInOther/GetStoInItemByStkNo', method: 'GET', fields: { strStkInNo } }),
  lead: field('入库单号', 'stkInNo'),
  sums: [
    field('入库总数', 'fsendqtyAll'),
    field('入库总成本', 'fCostAmountAll', { when: ({ bshowCostUp }) => !isOff(bshowCostUp) }),
  ],
  fields: [
    field('仓管员', 'staffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('品牌区域', 'ComName'),
    field('单据号', 'SCSendNo'),
    field('入库仓库', 'storeName'),
    field('发票单号', 'InvoiceNo'),
    field('入库日期', 'stime', { date: true }),
    field('入库原因', 'ReasDesc'),
    field('打印次数', 'PCount'),
    field('备注', 'remark', { wide: true }),
  ],
  sections: [otherGoods],
}

export default documentDetail({
  ...told,
  pictures: {
    caption: '相关图片',
    number: ({ master }) => master.stkInNo,
    subject: '其他入库',
    slots: [
      {
        shows: ({ master }) => master.fpic,
        fill: {
          slot: 0,
          route: { record: '/StoInOther/fStoInOtherUpLoadImage', number: 'strStkInOtherNo' },
          allowed: mayAddPicture({ name: '其他入库单', right: 'M05I07I02', form }),
        },
      },
    ],
  },
  toggles: [
    {
      ...locked('ifapprove', '已锁定', '锁定'),
      does: rightThenQuestion({
        right: 'M05I07I04',
        refused: '没有[锁定其他入库订单]权限,请联系管理员',
        title: '锁定其他入库单',
        path: '/StoInOther/ApproveLockStoInOther',
      }),
      undoes: rightThenQuestion({
        right: 'M05I07I05',
        refused: '没有[解锁其他入库订单]权限,请联系管理员',
        title: '解锁其他入库单',
        path: '/StoInOther/UnApproveLockStoInOther',
      }),
    },
    {
      ...approved('facc', '财务已核', '财务核准'),
      does: rightThenApproval({
        right: 'M05I07I08',
        refused: '没有[核准其他入库单]权限,请联系管理员',
        title: '财务核准其他入库单',
        path: '/StoInOther/fAccLockStoInOther',
      }),
      undoes: rightThenApproval({
        right: 'M05I07I08',
        refused: '没有[取消核准其他入库单]权限,请联系管理员',
        title: '取消财务核准其他入库单',
        path: '/StoInOther/fUnAccLockStoInOther',
      }),
    },
  ],
})
