import { h } from 'vue'
import { cameraStores } from '@/business/lookup/organisation'
import { callWindow } from '@/host/windows'
import { dayKey } from '@/kit/dates'
import type { Filter, RowProps } from '@/kit/list/definition'
import { documentList } from '@/kit/list/documentList'
import { currentUser } from '@/server/session'
import FaceCard from './FaceCard.vue'
import type { FaceVisit } from './records'
import { numbersOf, tailOf } from './rules'

/** Where somebody came in, and on which day. */
export const placeAndDay: Filter<'comcode' | 'FacedateTime'>[] = [
  {
    sets: 'comcode',
    as: 'picker',
    start: () => currentUser()?.UserComCode ?? '',
    label: '分店',
    from: cameraStores,
  },
  { sets: 'FacedateTime', as: 'day', start: () => dayKey(), title: '请选择日期' },
]

const numbers = (face: FaceVisit) => numbersOf(face, false, tailOf)

/** Staff whom the cameras have seen. */
export default documentList<FaceVisit, 'comcode' | 'FacedateTime'>({
  title: '工作人员',
  key: 'fid',
  name: 'CustName',
  request: ({ filters }) => ({ path: '/query/GetBranchFaceList', fields: { ...filters, FaceType: 'JOB' } }),
  filters: placeAndDay,
  card: [],
  row: (props: RowProps<FaceVisit>) => h(FaceCard, { row: props.row, view: 'staff', numbers: numbers(props.row) }),
  opens: (row, { filters }) => [
    'face_details',
    {
      datacodeA: { ...row, ...numbers(row) },
      hqj_CTime: filters.FacedateTime,
      brandcode: filters.comcode,
      hqj_if: false,
    },
  ],
  none: '暂无数据哦~',
  leaving: (here) => {
    callWindow('face', 'pulldownRefresh')
    here.close()
  },
})
