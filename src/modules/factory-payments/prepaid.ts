import { type Field, field, type Key } from '@/kit/card/field'
import type { PrepaidPart } from './records'

const isPrepaid = ({ fFCbillNo, frelationAmount }: PrepaidPart) => !!fFCbillNo || !!Number(frelationAmount)

/** What a line tells of its prepayment, as soon as it has one. */
export const ofPrepayment = <L extends PrepaidPart>(
  label: string,
  key: Key<L>,
  how?: Pick<Field<L>, 'look'>,
): Field<L> =>
  field<L>(
    label,
    (line) => (isPrepaid(line) ? ((line[key] as string | number | null | undefined) ?? '') : undefined),
    how,
  )
