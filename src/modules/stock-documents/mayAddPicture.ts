import type { Action, RightStep, Step } from '@/kit/action/action'
import { isTrue } from '@/kit/values'

const settledBy = { facc: '财务核准', ifapprove: '锁定', fBusApp: '业务审核' }
type State = keyof typeof settledBy
type Doc = { master: Partial<Record<State, boolean>> }

interface Pictured extends Pick<RightStep, 'right' | 'form'> {
  /** What messages call the document. */
  name: string
  /** The states in which it takes no more pictures. */
  settled?: State[]
  refused?: string
}

/** Whoever may change a document adds pictures to it, until it is settled. */
export const mayAddPicture = ({
  name,
  settled = ['facc', 'ifapprove'],
  refused = `没有[${name}]的权限,请联系管理员`,
  ...right
}: Pictured): Action<Doc> => [
  ...settled.map(
    (state): Step<Doc> => ({
      stop: ({ master }) => isTrue(master[state]) && `${name}已${settledBy[state]}不能上传图片！`,
    }),
  ),
  { guard: 1000 },
  { ...right, refused, lost: '网络异常！ 手机爆炸' },
]
