/** A message that the business has prepared. */
export interface SmsTemplateEntry {
  FSMSTitle: string
  FSMSContent: string
}
