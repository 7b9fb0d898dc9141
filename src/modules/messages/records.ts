/** A message that the business has prepared. */
export interface SmsTemplateEntry {
  FSMSTitle: string
  FSMSContent: string
}

/** A text to start from. */
export interface Template {
  title: string
  text: string
}
