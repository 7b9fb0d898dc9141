import type { Row } from '@/kit/form/definition'
import type { Payment } from './bill'

/** What a payment is written for: it leads its form. */
export const amountRow = (label: string) =>
  ({ label, key: 'PayAmount', as: 'money', leads: true, look: 'red', unit: '元', hint: '0.00' }) satisfies Row<Payment>
