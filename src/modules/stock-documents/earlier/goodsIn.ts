import { alreadyDone } from '@/kit/action/changes'
import { locked } from '@/kit/card/marks'
import { documentDetail } from '@/kit/detail/documentDetail'
import { documentList } from '@/kit/list/documentList'
import { stockRequest } from '@/kit/list/requests'
import { questionThenRight, told } from '../otherGoodsInDetail'
import { look } from '../otherGoodsInList'
import type { OtherGoodsIn } from '../records'

/** Other goods that came, as earlier versions listed them: without states. */
export const list = documentList<OtherGoodsIn, never>({
  title: '其他入库单',
  searchHint: '按入库单号/送货单号/发票单号查询',
  search: { keptAs: 'search' },
  pageSize: 7,
  request: stockRequest('/StoInOther/GetStoInOtherMstList'),
  filters: [],
  ...look,
  opens: ({ stkInNo }) => ['otherstorage_details/earlier', { strStkInNo: stkInNo }],
})

/** One of them, which could only be locked. */
export const detail = documentDetail({
  ...told,
  toggles: [
    {
      ...locked('ifapprove', '已锁定', '锁定'),
      does: questionThenRight({
        right: 'M05I07I04',
        refused: '没有[锁定其他入库订单]权限,请联系管理员',
        title: '锁定其他入库单',
        path: '/StoInOther/ApproveLockStoInOther',
      }),
      undoes: alreadyDone('其他入库单已锁定', true),
    },
  ],
  leaving: () => undefined,
})
