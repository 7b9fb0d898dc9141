import { customerFact } from '@/business/customer/fields'
import type { CustomerRecord } from '@/business/customer/records'
import { type Field, field } from '@/kit/card/field'
import { textOf } from '@/kit/values'

/** In the place of their WeChat id some customers leave a second number. */
const holdsNumber = ({ CustTel }: CustomerRecord) => /^[+\d][\d\s-]{6,}$/.test(textOf(CustTel).trim())

/** What leads a customer's card; a tap on a second number can ring it. */
export const basicFacts = (rings: Pick<Field<CustomerRecord>, 'does' | 'icon'> = {}) => [
  customerFact('PreDate'),
  field<CustomerRecord>('客户代号', 'CustCode'),
  customerFact('CustMob'),
  customerFact('CustGrade', { look: 'strong' }),
  field<CustomerRecord>('微信', 'CustTel', { wide: true, when: holdsNumber, ...rings }),
  field<CustomerRecord>('微信', 'CustTel', { wide: true, when: (record) => !holdsNumber(record) }),
  customerFact('CustLinkName'),
  customerFact('SJSName'),
  customerFact('fJobLinkName'),
]
export const lossFact = field<CustomerRecord>('流失原因', ({ FLoseReason }) => FLoseReason ?? undefined, { wide: true })
