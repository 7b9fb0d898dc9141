import type { Component } from 'vue'
import Review from '~icons/ph/check-circle'
import ReviewSet from '~icons/ph/check-circle-fill'
import Paid from '~icons/ph/coins'
import PaidSet from '~icons/ph/coins-fill'
import Finished from '~icons/ph/flag-checkered'
import FinishedSet from '~icons/ph/flag-checkered-fill'
import LockSet from '~icons/ph/lock-simple-fill'
import Lock from '~icons/ph/lock-simple-open'
import Submitted from '~icons/ph/paper-plane-tilt'
import SubmittedSet from '~icons/ph/paper-plane-tilt-fill'
import Approval from '~icons/ph/seal'
import ApprovalSet from '~icons/ph/seal-check-fill'
import Delivery from '~icons/ph/truck'
import DeliverySet from '~icons/ph/truck-fill'
import { isTrue } from '../values'
import type { Key } from './field'

/** What can have happened to a document: locked, approved by finance, reviewed by the business side and so on. */
export type StatusKind = 'lock' | 'approval' | 'review' | 'finished' | 'paid' | 'submitted' | 'delivery'

const icons: Record<StatusKind, { set: Component; unset: Component }> = {
  lock: { set: LockSet, unset: Lock },
  approval: { set: ApprovalSet, unset: Approval },
  review: { set: ReviewSet, unset: Review },
  finished: { set: FinishedSet, unset: Finished },
  paid: { set: PaidSet, unset: Paid },
  submitted: { set: SubmittedSet, unset: Submitted },
  delivery: { set: DeliverySet, unset: Delivery },
}
export const statusIcon = (kind: StatusKind, set: boolean) => icons[kind][set ? 'set' : 'unset']

/** A flag of a record with its two words. */
export interface Mark<R> {
  kind: StatusKind
  flag: Key<R> | ((record: R) => boolean)
  on: string
  off: string
  /** A state with more than two words. */
  says?: (record: R) => string
}

export const isSet = <R>({ flag }: Pick<Mark<R>, 'flag'>, record: R) =>
  typeof flag === 'function' ? flag(record) : isTrue(record[flag])

export const markText = <R>(mark: Mark<R>, record: R) =>
  mark.says?.(record) ?? (isSet(mark, record) ? mark.on : mark.off)

const mark =
  (kind: StatusKind, usualOn: string, usualOff: string) =>
  <R>(flag: Mark<R>['flag'], on = usualOn, off = usualOff): Mark<R> => ({ kind, flag, on, off })

export const locked = mark('lock', '已锁定', '未锁定')
export const approved = mark('approval', '已核准', '未核准')
export const reviewed = mark('review', '业务已审', '业务审核')
export const finished = mark('finished', '已结束', '未结束')
export const paid = mark('paid', '全款', '全款')
export const submitted = mark('submitted', '提交', '提交')
