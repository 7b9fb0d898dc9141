import { customerFact } from '@/business/customer/fields'
import { type CustomerRecord, isShown } from '@/business/customer/records'
import { field } from '@/kit/card/field'

const basics = [
  customerFact('CustName'),
  customerFact('CustZipCode'),
  field<CustomerRecord>('设计师代号', (record) => (isShown(record, 'bshowCustCode') ? record.CustCode : undefined)),
  customerFact('CustMob'),
  customerFact('CustTel'),
  customerFact('QQ'),
  customerFact('Email', { wide: true }),
  customerFact('CustAddress', { wide: true }),
  customerFact('CustDept', { wide: true }),
  customerFact('CustInstrest', { wide: true }),
]
const days = [
  customerFact('Birthday', { wide: true }),
  customerFact('HomeDay', { wide: true }),
  customerFact('MerryDay', { wide: true }),
]

/** What cards tell of a designer. */
export const designerFacts = [
  { heading: '基本信息', fields: basics },
  { heading: '更多信息', fields: days },
]
