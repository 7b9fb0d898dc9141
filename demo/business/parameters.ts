import { records } from './business.ts'

/** A switch that the business sets for all its staff. */
export interface Parameter {
  id: string
  value: string
}

export const parameters = records<Parameter>('parameters', () => [
  // Order lines: another colour may be chosen, prices may be changed, those of custom-made pieces as well.
  { id: 'OrderUpdateColor', value: '1' },
  { id: 'OrderUpdatePrice', value: '1' },
  { id: 'fdzOrderNoUpdatePrice', value: '0' },
  // Orders and receipts can be saved with a picture only.
  { id: 'sysOrderHaveimagecanSave', value: '0' },
  { id: 'syspaybillHaveimagecanSave', value: '0' },
  // Daily reports tell where customers came from.
  { id: 'sysSKDailyCustFrom', value: '1' },
])
