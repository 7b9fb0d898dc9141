import { dayOf, givenTime } from '@/kit/dates'
import { textsOf } from '@/kit/form/definition'
import { noPortrait } from '@/kit/look/portrait'
import type { PictureAreas } from '@/kit/pictures/attachments'
import { replaceEmpty } from '@/kit/texts'
import { calendarFields, lunar, solar } from './anniversaries'
import type { CustomerForm } from './fields'
import { type CustomerRecord, type CustomerText, customerTexts, type Flags } from './records'

const days: CustomerText[] = ['Birthday', 'HomeDay', 'MerryDay']

/** A form as it shows a record; what the record lacks is empty. */
export function customerForm(record: Partial<CustomerRecord>, flags: Flags = {}): CustomerForm {
  const texts = textsOf(record as CustomerRecord, [...customerTexts])
  for (const day of days) texts[day] = dayOf(texts[day])
  // Whatever isn't 公历 counts as 农历.
  for (const calendar of calendarFields) if (texts[calendar] !== solar) texts[calendar] = lunar
  return {
    ...texts,
    PreDate: givenTime(texts.PreDate),
    HeadPortrait: texts.HeadPortrait === noPortrait ? '' : texts.HeadPortrait,
    fJdProcess: replaceEmpty(texts.fJdProcess),
    flags,
    stored: record,
    tagNames: '',
    tagCodes: '',
    storedTags: '',
  }
}

/** The portrait as it is sent. */
export const portraitSent = ({ HeadPortrait }: { HeadPortrait: string }) => HeadPortrait || noPortrait

/** The one picture of a customer. */
export const portraitOf = (whose: string): PictureAreas<'HeadPortrait'> => ({
  areas: [{ id: 'HeadPortrait', caption: '头像', part: 'uploadkey' }],
  upload: '/upfileload/UploadImg2',
  first: 1,
  purpose: { camera: `用于拍照上传${whose}头像`, gallery: `用于相册选择图片上传${whose}头像` },
})
