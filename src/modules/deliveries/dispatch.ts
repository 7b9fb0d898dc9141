import type { Mark } from '@/kit/card/marks'
import type { Delivery } from './records'

const states: Record<string, string> = { R: '待配送', S: '配送中', E: '已配送', I: '安装中', J: '已安装' }
export const stateText = ({ SendState }: Pick<Delivery, 'SendState'>) => states[SendState ?? ''] ?? '未派单'

export const isDispatched = ({ SendState }: Pick<Delivery, 'SendState'>) => (SendState ?? '') in states

export const dispatchState: Mark<Delivery> = {
  kind: 'delivery',
  flag: isDispatched,
  on: '',
  off: '未派单',
  says: stateText,
}
