/*
 * Describes the page of one document for goods that went out, as data for `documentDetail`. The
 * window's `strStkOutNo` says which document `load` asks for, and the fields, pictures and marks
 * are then read from the reply. Each of the three marks doubles as a switch, whose actions
 * `rightThenQuestion` builds from a right, a title and a path.
 */
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import type { MasterDetail } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isOff } from '@/kit/values'
import { mayAddPicture } from './mayAddPicture'
import { otherGoods } from './otherGoods'
import type { OtherGoodsOut, OtherLine } from './records'

/**
 * Shared by the changes, the picture check and the approval, so all three name the same form.
 */
const form = 'frmStkOutOther'
/**
 * Form and number name are bound once here, which is why the six actions below give only what
 * differs between them.
 */
const { rightThenQuestion } = changesOf({ form, number: 'strStkOutNo' })

const allowed = mayAddPicture({
  name: '其他出库单',
  right: 'M05I08I02',
  form,
  refused: '没有[修改其他出库单]的权限,请联系管理员',
})

/**
 * Reviewing asks for one right both ways, and so does the finance approval, but locking and
 * unlocking have a right each: M05I08I04 and M05I08I05.
 */
export default documentDetail<OtherGoodsOut, MasterDetail<OtherGoodsOut, OtherLine>>({
  title: '其他出库单详情',
  number: 'strStkOutNo',
  load: (strStkOutNo) => ({
    path: '/StoOutOther/GetStoOutOtherItemByStkNo',
    method: 'GET',
    fields: { strStkOutNo },
  }),
  lead: field('出库单号', 'stkOutNo'),
  sums: [
    field('出库总数', 'fsendqtyAll', { look: 'red' }),
    field('出库总成本', 'fCostAmountAll', { when: ({ bshowCostUp }) => !isOff(bshowCostUp) }),
  ],
  fields: [
    field('经手人', 'staffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('品牌区域', 'ComName'),
    field('单据号', 'SCSendNo'),
    field('出库仓库', 'storeName'),
    field('发票单号', 'InvoiceNo'),
    field('出库原因', 'ReasDesc'),
    field('出库日期', 'stime', { date: true }),
    field('审批状态', 'fsuperior', { look: 'red' }),
    field('备注', 'remark', { wide: true }),
  ],
  pictures: {
    caption: '相关图片',
    // Taken from the loaded master rather than from the window's extras.
    number: ({ master }) => master.stkOutNo,
    subject: '其它出库',
    slots: (['fpic', 'fImages1', 'fImages2', 'fImages3'] as const).map((name, slot) => ({
      // A name's place in the array is its slot: `fpic` fills 0 and `fImages3` fills 3. Pictures
      // are shown by name but filled by place, so reordering the names would make the two
      // disagree.
      shows: ({ master }) => master[name],
      fill: { slot, route: { record: '/StoOutOther/fStoOutOtherUpLoadImage', number: 'strStkOutNo' }, allowed },
    })),
  },
  sections: [otherGoods],
  toggles: [
    {
      ...reviewed('fBusApp'),
      does: rightThenQuestion({
        right: 'M05I08I10',
        title: '业务审核其他出库单',
        path: '/StoOutOther/fBussAppStoOutOther',
      }),
      undoes: rightThenQuestion({
        right: 'M05I08I10',
        refused: '没有[业务审核其他出库单]权限,请联系管理员',
        title: '取消业务审核其他出库单',
        path: '/StoOutOther/fBussunAppStoOutOther',
      }),
    },
    {
      ...locked('ifapprove', '已锁定', '锁定'),
      does: rightThenQuestion({
        right: 'M05I08I04',
        title: '锁定其他出库单',
        path: '/StoOutOther/ApproveLockStoOutOther',
      }),
      undoes: rightThenQuestion({
        right: 'M05I08I05',
        title: '解锁其他出库单',
        path: '/StoOutOther/UnApproveLockStoOutOther',
      }),
    },
    {
      ...approved('facc', '财务已核', '财务核准'),
      does: rightThenQuestion({
        right: 'M05I08I08',
        refused: '没有[核准其他出库单]权限,请联系管理员',
        title: '财务核准其他出库单',
        path: '/StoOutOther/fAccLockStoOutOther',
      }),
      undoes: rightThenQuestion({
        right: 'M05I08I08',
        refused: '没有[核准其他出库单]权限,请联系管理员',
        title: '取消财务核准其他出库单',
        path: '/StoOutOther/fUnAccLockStoOutOther',
      }),
    },
  ],
  approval: { shownBy: 'M05I08I11', form, kind: '其他出库单' },
})
