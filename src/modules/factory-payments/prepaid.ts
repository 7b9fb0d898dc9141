import { type Field, field, type Key } from '@/kit/card/field'
import type { PrepaidPart } from './records'

/** What a line tells of prepayments, as soon as one has paid a part of it. */
export const ofPrepayment = <L extends PrepaidPart>(label: string, value: Key<L>, look?: Field<L>['look']): Field<L> =>
  field(label, value, {
    look,
    when: ({ fFCbillNo, frelationAmount, frelationedAmount, frelationedAmountSOSUM }) =>
      !!fFCbillNo || [frelationAmount, frelationedAmount, frelationedAmountSOSUM].some((amount) => Number(amount)),
  })
